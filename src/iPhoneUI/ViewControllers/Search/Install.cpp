/*
 * Connects the search form to the app: its routes, title views, start screen part, catalogue pages
 * and a timer for outdated dates. The route handlers fetch the form from the shared RZUI, bring
 * the home page to the front and then pass the request on. They and the timer work on the shared
 * form and the current Resvana, not on state of their own.
 */
#include "Core/DataModel/Reservation/Resvana.h"
#include "Core/DataModel/Reservation/ResvanaDates.h"
#include "Core/Stores/Results/HotelResults.h"
#include "Platform/Foundation/Clock.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "ServerDrivenViews/Layouts/SSVViewRegistry.h"
#include "UI/Navigation/FeatureRegistry.h"
#include "UI/Navigation/RZUI.h"
#include "UI/Navigation/Routes/SearchRoutes.h"
#include "UI/PropertyPage/DatesChange.h"
#include "iPhoneUI/ViewControllers/Search/Catalogue/Pages.h"
#include "iPhoneUI/ViewControllers/Search/Parts/RZSearchTitleView.h"
#include "iPhoneUI/ViewControllers/Search/Parts/RZSearchTitleViewCompact.h"
#include "iPhoneUI/ViewControllers/Search/YellowSearchOptionsViewController.h"

// Returns false before anything has changed if there is no form, as the other two handlers do.
static bool openDestinationPickerRoute(UIViewController &, const DestinationPickerRoute &route)
{
    StartSearch *const form = RZUI::shared().startSearch();
    if (!form)
        return false;
    RZUI::shared().openHomePage();
    form->searchDestination(route.text);
    return true;
}

static bool openSearchLocationRoute(UIViewController &, const SearchLocationRoute &route)
{
    StartSearch *const form = RZUI::shared().startSearch();
    if (!form)
        return false;
    RZUI::shared().openHomePage(); // first, because a closing list puts back the place that it had searched
    // The stay and the sort order have to be set before actionSearch below, which starts the
    // search for them.
    Resvana &stay = *Resvana::currentResvana();
    stay.setSearchLocation(route.location);
    stay.setDestination(route.location);
    stay.setIsDefaultDestination(false);
    // Without a sort type in the route, the search sorts by popularity.
    HotelResults::instance().setSortTypeOfNextSearch(route.sortType.value_or(HotelSortType::Popularity),
                                                     orEmpty(route.location));
    form->reset();
    form->actionSearch();
    return true;
}

static bool openChangeSearchDatesRoute(UIViewController &, const ChangeSearchDatesRoute &route)
{
    StartSearch *const form = RZUI::shared().startSearch();
    if (!form)
        return false;
    RZUI::shared().openHomePage();
    form->changeSearchDates(route.checkin, route.checkout);
    return true;
}

// The form checks its dates when it appears, but another screen may stay open overnight. Called every minute, because
// it waits while the user is busy.
static void leavePastNight()
{
    Resvana &stay = *Resvana::currentResvana();
    // Without a valid check-in there is nothing to drop. If the user is busy, the dates stay as
    // they are and the next call, a minute later, tries again.
    if (!stay.checkin().isValid() || isCheckinDateAllowed(stay) || RZUI::shared().isUserBusy())
        return;
    dropPastCheckin(stay);
    // The dates are corrected first, so that the reload and the observers of the notification find
    // the new ones.
    reloadResults(stay);
    NotificationCenter::post(HotelViewControllerDidChangeDatesNotification);
}

void installSearchForm(FeatureRegistry &app)
{
    app.keep(Clock::every(60, leavePastNight));
    // These names equal the component names that the two views pass to their base class, so change
    // them together.
    SSVViewRegistry::shared().add<RZSearchTitleView>("RZSearchTitleView");
    SSVViewRegistry::shared().add<RZSearchTitleViewCompact>("RZSearchTitleViewCompact");
    app.route<ChangeSearchDatesRoute>(openChangeSearchDatesRoute);
    app.route<DestinationPickerRoute>(openDestinationPickerRoute);
    app.route<SearchLocationRoute>(openSearchLocationRoute);
    // Passes a factory, so the controller is created when the part is asked for and not during
    // installation.
    app.addStartScreenPart({100, [] { return std::make_shared<YellowSearchOptionsViewController>(); }});
    app.addCataloguePage({"Search form", "Where, when, who and what for", showSearchForm});
    app.addCataloguePage({"Search parts", "Titles, nights, the search box", showSearchParts});
}
