/*
 * Registers the trip screens with the app: routes, menu entries, a part of the start screen and a
 * catalogue page. It hands over functions that make the screens, not the screens themselves. The
 * two conditions belong together: where the trips tab is listed, the separate list of reservations
 * is listed only for variant 0 of an experiment.
 */
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Platform/Foundation/Device.h"
#include "UI/Navigation/FeatureRegistry.h"
#include "UI/Navigation/RZTabBarController.h"
#include "UI/Navigation/Routes/TripRoutes.h"
#include "UI/Presentation/ResvanaNavigationController.h"
#include "iPhoneUI/ViewControllers/Trips/Cards/RZResvanaCardViewController.h"
#include "iPhoneUI/ViewControllers/Trips/Catalogue/Pages.h"
#include "iPhoneUI/ViewControllers/Trips/List/ResvanaListWithActionViewController.h"
#include "iPhoneUI/ViewControllers/Trips/SingleResvanaViewController.h"
#include "iPhoneUI/ViewControllers/Trips/Strip/UpcomingResvanasViewController.h"

static bool hasTripsTab()
{
    return !Device::isTablet() && RZTabBarController::isTabControllerDisplay();
}

static bool listsMyResvanas()
{
    // Without the tab the first test decides, so the entry is listed and trackVariant isn't
    // called. With the tab, variant 0 keeps the entry and any other hides it.
    return !hasTripsTab() || trackVariant("destos_remove_resvanas_entry_point_iphone") == 0;
}

static std::shared_ptr<UIViewController> makeTripsTab()
{
    const auto cards = std::make_shared<RZResvanaCardViewController>();
    const auto navigation = std::make_shared<ResvanaNavigationController>(cards);
    // Has to follow the line above, which puts the cards in their navigation controller.
    cards->updateNotViewedResvanasBadge();
    return navigation;
}

static std::shared_ptr<UIViewController> makeSingleResvana(const SingleResvanaRoute &route)
{
    // Wrapped because the page sets a title, which needs a navigation bar to show in.
    return std::make_shared<ResvanaNavigationController>(std::make_shared<SingleResvanaViewController>(route.resvana));
}

void installTripScreens(FeatureRegistry &app)
{
    app.route<MyResvanasRoute>(pushing([](const auto &) { return std::make_shared<ResvanasListViewController>(); }));
    app.route<SingleResvanaRoute>(presenting(makeSingleResvana));
    // isListed gets the function itself, not its result at the time of registration.
    app.addMenuEntry({.order = 200,
                      .identifier = "trips",
                      .title = "trips_tab"_tag,
                      .icon = "ricon-suitcase",
                      .make = makeTripsTab,
                      .isTab = true,
                      .isListed = hasTripsTab});
    // The lambda lets the scope take its default, All, which a plain pointer to the function would
    // lose. The experiment is read when the screen is made.
    app.addMenuEntry({.order = 300,
                      .identifier = "my-resvanas",
                      .title = "ios_sidebar_menu_resvanas"_tag,
                      .icon = "ricon-suitcase",
                      .make = [] { return createMyResvanasViewController(); },
                      .isListed = listsMyResvanas,
                      .hasOwnMenuItem = true});
    app.addStartScreenPart({350, [] { return std::make_shared<UpcomingResvanasViewController>(); }});
    app.addCataloguePage({"Trips", "The card and the page of a reservation", showTrips});
}
