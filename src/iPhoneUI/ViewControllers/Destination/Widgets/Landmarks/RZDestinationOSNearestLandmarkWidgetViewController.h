#pragma once

#include "iPhoneUI/ViewControllers/Destination/Widgets/RZDestinationOSWidgetController.h"

// The landmarks near the property, from the first card of the destination extras.
class RZDestinationOSNearestLandmarkWidgetViewController : public RZDestinationOSWidgetController
{
public:
    explicit RZDestinationOSNearestLandmarkWidgetViewController(std::shared_ptr<RZCompletedResvana> resvana);

    void extrasDidLoad() override;
    void didSelectActionAtIndexPath(const IndexPath &path) override;
};
