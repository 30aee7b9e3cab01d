#pragma once

#include "UI/ReservationActions/RZResvanaAction.h"
#include "iPhoneUI/ViewControllers/Destination/Widgets/RZDestinationOSWidgetController.h"

// Plain rows that lead to the changes and the confirmation of a stay.
class RZDestinationOSActionsListWidgetViewController : public RZDestinationOSWidgetController
{
public:
    // The actions open their screens from `screen`.
    RZDestinationOSActionsListWidgetViewController(const std::shared_ptr<RZCompletedResvana> &resvana,
                                                   const Weak<UIViewController> &screen);

    QString entryPoint() const override { return "action list"; }
    void didSelectActionAtIndexPath(const IndexPath &path) override;

private:
    ResvanaActions resvanaActions_;
};
