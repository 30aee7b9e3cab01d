#pragma once

#include "iPhoneUI/ViewControllers/Destination/Widgets/RZDestinationOSWidgetController.h"

// Leads to the attraction pass of the stay's city, or to its purchase.
class RZDestinationOSAttractionPassWidgetViewController : public RZDestinationOSWidgetController
{
public:
    explicit RZDestinationOSAttractionPassWidgetViewController(std::shared_ptr<RZCompletedResvana> resvana);

    void didSelectActionAtIndexPath(const IndexPath &path) override;

private:
    enum Row { HeaderRow, PassRow, InstructionsRow };

    void showPass();
};
