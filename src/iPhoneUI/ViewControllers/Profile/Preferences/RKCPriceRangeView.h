/*
 * Declares a view that has two sources of change: the user, through userChanged, and its own
 * slider, for which it acts as the delegate.
 */
#pragma once

#include "UI/DesignSystem/Controls/TTRangeSlider.h"
#include "iPhoneUI/ViewControllers/Profile/RZUserUpdater.h"

class UILabel;

// The price ranges between which the user usually stays.
class RKCPriceRangeView : public UIView, public RZUserUpdater, public TTRangeSliderDelegate
{
public:
    RKCPriceRangeView();

    void rangeSliderDidChangeSelectedValues(TTRangeSlider &slider, double minimum, double maximum) override;

private:
    // Reads both ends from the profile again and overwrites what the label and slider show.
    void userChanged() override;

    const std::shared_ptr<UILabel> labelTitle_, labelRange_;
    const std::shared_ptr<TTRangeSlider> sliderPriceRange_;
};
