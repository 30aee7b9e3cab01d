#pragma once

#include "iPhoneUI/ViewControllers/Search/Purpose/RZTravelPurposeView.h"

// A button for each purpose. On phones a second tap takes the choice back.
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
