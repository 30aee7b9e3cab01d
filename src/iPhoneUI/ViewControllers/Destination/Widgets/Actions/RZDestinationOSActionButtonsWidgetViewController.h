#pragma once

#include "UI/ReservationActions/RZResvanaAction.h"
#include "iPhoneUI/ViewControllers/Destination/Widgets/RZDestinationOSWidgetController.h"

// Round buttons for what the user can do with a stay.
class RZDestinationOSActionButtonsWidgetViewController : public RZDestinationOSWidgetController
{
public:
    // The actions open their screens from `screen`.
    RZDestinationOSActionButtonsWidgetViewController(const std::shared_ptr<RZCompletedResvana> &resvana,
                                                     const Weak<UIViewController> &screen);

    QString entryPoint() const override { return "action buttons"; }

private:
    void showActions();

    const Weak<UIViewController> screen_;
    bool offersGuide_ = false;
    Subscription guideChanges_;
};
