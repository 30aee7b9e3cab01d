/*
 * Opens the transport screen by pushing it when a TransportInfoRoute is followed; the route's
 * resvana must not be null.
 */
#include "UI/Navigation/FeatureRegistry.h"
#include "UI/Navigation/Routes/TravelRoutes.h"
#include "iPhoneUI/ViewControllers/TransportInfo/RZHotelTransportInfoViewController.h"

void installTransportInfo(FeatureRegistry &app)
{
    app.route<TransportInfoRoute>(pushing([](const TransportInfoRoute &route) {
        return std::make_shared<RZHotelTransportInfoViewController>(*route.resvana);
    }));
}
