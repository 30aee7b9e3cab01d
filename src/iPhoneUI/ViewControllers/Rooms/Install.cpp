/*
 * Connects the room list to the app's navigation, its catalogue and the registry of server-driven
 * views. installRoomList() registers all of these, and showAvailability() then runs whenever an
 * AvailabilityRoute is opened.
 */
#include "Core/DataModel/Reservation/Resvana.h"
#include "Core/DataModel/Search/BusinessFunnel.h"
#include "Core/Tracking/RZCrashlyticsWrapper.h"
#include "UI/Navigation/FeatureRegistry.h"
#include "UI/Presentation/ResvanaNavigationController.h"
#include "UI/Rooms/Catalogue/Pages.h"
#include "UI/Rooms/Labels/FreeCancellationLabel.h"
#include "UI/Rooms/Recommendations/RZGroupSearchRoomRecommendationsItemView.h"
#include "UI/Rooms/Recommendations/RZGroupSearchRoomRecommendationsView.h"
#include "iPhoneUI/ViewControllers/Rooms/HotelAvailabilityViewController.h"

#include "ServerDrivenViews/Layouts/SSVViewRegistry.h"

// The shared stay gets its hotel before the screen is built, because the list's actions read the
// hotel from the stay and not from the route.
static bool showAvailability(UIViewController &from, const AvailabilityRoute &route)
{
    RZCrashlyticsWrapper::setSelector("showAvailability", from);
    Resvana &stay = *Resvana::currentResvana();
    // For the same property, the stay may have the newer object.
    if (orEmpty(stay.hotel()) != orEmpty(route.hotel))
        stay.setHotel(route.hotel);
    trackBusinessFunnelStep("bbse_aa_availability", *stay.searchOptions());
    // A factory instead of a finished screen. It captures the route by reference, so it must run
    // before this function returns.
    const auto makeList = [&] { return std::make_shared<HotelAvailabilityViewController>(route); };
    if (!route.asRoomsOnlyModal)
        return pushScreen(from, makeList);
    // A modal list is outside the presenter's navigation stack, so it brings a navigation
    // controller of its own.
    return presentScreen(from, [&] { return std::make_shared<ResvanaNavigationController>(makeList()); });
}

void installRoomList(FeatureRegistry &app)
{
    app.route<AvailabilityRoute>(showAvailability);
    app.addCataloguePage({"Rooms", "Occupancy and labels", showRoomViews});
    SSVViewRegistry &views = SSVViewRegistry::shared();
    views.add<FreeCancellationLabel>("FreeCancellationLabel");
    views.add<RZGroupSearchRoomRecommendationsItemView>("RZGroupSearchRoomRecommendationsItemView");
    views.add<RZGroupSearchRoomRecommendationsView>("RZGroupSearchRoomRecommendationsView");
}
