#pragma once

#include "iPhoneUI/ViewControllers/Destination/Widgets/RZDestinationOSWidgetController.h"

// Check-in and check-out, side by side, in the property's time zone.
class RZDestinationOSDatesWidgetViewController : public RZDestinationOSWidgetController
{
public:
    explicit RZDestinationOSDatesWidgetViewController(std::shared_ptr<RZCompletedResvana> resvana);

    void didSelectActionAtIndexPath(const IndexPath &path) override;
};
