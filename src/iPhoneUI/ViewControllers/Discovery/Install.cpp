/*
 * Connects the discovery routes and the explore menu entry to the screens that serve them.
 * installDiscoveryScreens() hands factories to the registry, so a screen is made when its route or
 * entry is opened and not at installation. The city route goes through openCityPage(), which may
 * lead elsewhere.
 */
#include "Core/Tracking/RZDestinationDiscoveryTracking.h"
#include "Platform/Foundation/Device.h"
#include "UI/Navigation/FeatureRegistry.h"
#include "UI/Navigation/Routes/DiscoveryRoutes.h"
#include "UI/Navigation/Routes/SearchRoutes.h"
#include "iPhoneUI/ViewControllers/Discovery/City/RZCityViewController.h"
#include "iPhoneUI/ViewControllers/Discovery/Explore/ExploreViewController.h"
#include "iPhoneUI/ViewControllers/Discovery/Favorites/DestinationFavoritesViewController.h"
#include "iPhoneUI/ViewControllers/Discovery/Theme/ThemeViewController.h"

static bool openCityPage(UIViewController &from, const CityPageRoute &route)
{
    // Without city pages the landing page takes over. It gets only the city; the rest of the
    // route, such as the photo and the similar places, is dropped.
    if (!RZDestinationDiscoveryTracking::hasCityPages())
        return open(from, LandingPageRoute{.location = route.city, .isPushed = true});
    return pushScreen(from, [&] { return std::make_shared<RZCityViewController>(route); });
}

void installDiscoveryScreens(FeatureRegistry &app)
{
    // The explore entry is left off the list on tablets.
    app.addMenuEntry({.order = 75,
                      .identifier = "explore",
                      .title = "ios_explore_title"_tag,
                      .icon = "ricon-leisure",
                      .make = [] { return std::make_shared<ExploreViewController>(); },
                      .isListed = [] { return !Device::isTablet(); }});
    app.route<ThemeRoute>(
        pushing([](const ThemeRoute &route) { return std::make_shared<ThemeViewController>(route); }));
    app.route<CityPageRoute>(openCityPage);
    app.route<DestinationFavoritesRoute>(
        pushing([](const auto &) { return std::make_shared<DestinationFavoritesViewController>(); }));
}
