#pragma once

#include "iPhoneUI/ViewControllers/Search/Purpose/RZTravelPurposeView.h"

// A single button that shows the purpose. The owner presents the picker.
class TravelPurposeChoice : public RZTravelPurposeView
{
public:
    explicit TravelPurposeChoice(Weak<RZTravelPurposeViewDelegate> delegate);

    void update() override;
    void reloadLabels() override;

private:
    void selectTravelPurposeButtonTapped();

    const std::shared_ptr<UIButton> selectTravelPurposeButton_;
};
