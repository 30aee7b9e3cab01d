#include "UI/Navigation/FeatureRegistry.h"
#include "UI/Navigation/Routes/SearchRoutes.h"
#include "iPadUI/ResultsScreen/RZSearchResultsRootViewController.h"

void installTabletResultsScreen(FeatureRegistry &app)
{
    app.route<HotelResultsRoute>(pushing([](const HotelResultsRoute &route) {
                                     return std::make_shared<RZSearchResultsRootViewController>(route.settings);
                                 }),
                                 RouteDevices::Tablet);
}
