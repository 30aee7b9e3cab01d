#include "UI/Navigation/FeatureRegistry.h"
#include "iPadUI/Tabs/TabbedHotelsViewController.h"
#include "iPhoneUI/ViewControllers/Property/HotelViewController.h"

// TODO(tablet property page): make RZHotelSplitViewController the page, and open HotelWithIDRoute in a tab too.
static bool openHotelInTab(UIViewController &from, const HotelRoute &route)
{
    return TabbedHotelsViewController::openHotel(from, route, makeHotelPage);
}

void installTabletTabs(FeatureRegistry &app)
{
    app.route<HotelRoute>(openHotelInTab, RouteDevices::Tablet);
}
