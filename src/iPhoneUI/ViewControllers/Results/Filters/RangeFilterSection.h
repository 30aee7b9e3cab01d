#pragma once

#include "Core/Stores/Results/Filters/FilterScale.h"
#include "UI/DesignSystem/Controls/TTRangeSlider.h"
#include "iPhoneUI/ViewControllers/Results/Filters/FilterSection.h"

class RZTooltipView;
class UILabel;

// A filter that is set with a range slider, with the range in words above it. A bubble shows the value during a drag.
class RangeFilterSection : public FilterSection, public TTRangeSliderDelegate
{
public:
    void reloadData() override;

protected:
    RangeFilterSection(HotelResults &results, const QString &title, const QString &minimumName,
                       const QString &maximumName);

    // All values are in the unit that is shown.
    virtual std::optional<FilterScale> makeScale() const = 0;
    // Absent without values.
    const std::optional<FilterScale> &scale() const { return scale_; }
    virtual FilterRange range() const = 0;
    virtual void setRange(const FilterRange &range) = 0;
    virtual QString textForValue(double value) const = 0;
    virtual QString textForRange(const FilterRange &range) const = 0;

private:
    void rangeSliderDidChangeSelectedValues(TTRangeSlider &, double minimum, double maximum) override;
    void rangeSliderDidStartDrag(TTRangeSlider &, UIView &handle) override;
    void rangeSliderDidEndDrag(TTRangeSlider &) override;
    void updateTooltip();

    const std::shared_ptr<UILabel> summary_;
    const std::shared_ptr<TTRangeSlider> slider_ = std::make_shared<TTRangeSlider>();
    std::optional<FilterScale> scale_;
    std::shared_ptr<RZTooltipView> tooltip_; // during a drag
    Weak<UIView> draggedHandle_;
};
