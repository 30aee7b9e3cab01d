#pragma once

#include "iPhoneUI/ViewControllers/Search/Purpose/RZTravelPurposeView.h"

// A button for each purpose. On phones a second tap deselects.
class TravelPurposeButtons : public RZTravelPurposeView
{
public:
    explicit TravelPurposeButtons(Weak<RZTravelPurposeViewDelegate> delegate);

    void update() override;
    void reloadLabels() override;

private:
    std::shared_ptr<UIButton> addButton(TravelPurpose purpose);
    void buttonTapped(TravelPurpose purpose);

    const std::shared_ptr<UIButton> businessResvanaButton_, leisureResvanaButton_;
};
