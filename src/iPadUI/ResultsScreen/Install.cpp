/*
 * Makes HotelResultsRoute push a newly built results screen on tablets; other devices are not
 * covered by this registration.
 */
#include "UI/Navigation/FeatureRegistry.h"
#include "UI/Navigation/Routes/SearchRoutes.h"
#include "iPadUI/ResultsScreen/RZSearchResultsRootViewController.h"

void installTabletResultsScreen(FeatureRegistry &app)
{
    app.route<HotelResultsRoute>(
        pushing([](const HotelResultsRoute &) { return std::make_shared<RZSearchResultsRootViewController>(); }),
        RouteDevices::Tablet);
}
