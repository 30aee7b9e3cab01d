#pragma once

#include "iPhoneUI/ViewControllers/Manage/Base/ReservationChangeScreen.h"

// Tells the user that a request has reached the property.
class RZSpecialRequestConfirmationViewController : public ReservationChangeScreen
{
public:
    explicit RZSpecialRequestConfirmationViewController(std::function<void()> didReturn);

    void viewDidLoad() override;
    void viewWillAppear(bool animated) override;

private:
    void didPressDoneButton();

    const std::function<void()> didReturn_;
};
