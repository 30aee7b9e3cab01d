/*
 * Shows what screens look like when the servers answer each call with an error. The app first
 * signs in and loads what the routes need, a stay and the list of guides. Only then is the fault
 * switched on, and the menu's screens and several others are opened.
 */
#include "ContactSheets/ScreenTour.h"
#include "Core/Guides/Store/CityGuidesPersistence.h"
#include "UI/Navigation/FeatureRegistry.h"
#include "UI/Navigation/Routes/ConfirmationRoutes.h"
#include "UI/Navigation/Routes/GuideRoutes.h"
#include "UI/Navigation/Routes/HotelRoutes.h"
#include "UI/Navigation/Routes/ReservationRoutes.h"
#include "UI/Navigation/Routes/ReviewRoutes.h"
#include "servers/World/Guides/WorldGuide.h"

using FailureSheets = ScreenTour;

TEST_F(FailureSheets, FailingServers)
{
    launchSignedIn();
    const auto stay = reservation(&RZCompletedResvana::isUpcoming);
    // Waits for the very city whose guide is opened at the end. Once the fault is active, this
    // could no longer succeed.
    driver.waitUntil([] {
        return CityGuidesPersistence::sharedPersistence()->isGuideAvailableForUFI(WorldGuide::cityIds().last());
    });
    injectFault({{"fault", "status"}, {"amount", 500}, {"calls", "*"}});
    for (const TopLevelScreen &entry : resvana->features().menuEntries())
        visit(entry.identifier, [&] { RZUI::shared().openScreen(entry.identifier); });
    visit("Property", HotelWithIDRoute{4880});
    visit("Confirmation", ConfirmationRoute{stay});
    visit("Manage", ManageReservationRoute{stay});
    visit("Conversation", MessageThreadRoute{stay->resvana_id});
    visit("My reviews", MyReviewsRoute{});
    visit("Guide", CityGuideRoute{WorldGuide::cityIds().last()});
}
