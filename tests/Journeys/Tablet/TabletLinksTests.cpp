/*
 * Enters the application from outside, through links and quick actions, and checks what closes on
 * signing out. A link can arrive with the launch or while the application runs, and both ways are
 * used here. The tests on signing out first build up screens or tabs that belong to a user and
 * then call account().logout() directly, so the screens have to react to the account and not to a
 * button.
 */
#include "Core/DataModel/CompletedReservation/RZCompletedResvana.h"
#include "Core/Stores/Reservations/AggregateResvanaCloud.h"
#include "Journeys/Tablet/TabletJourney.h"
#include "Platform/Pictures/SavedPicture.h"
#include "UI/Navigation/Router.h"
#include "UI/Navigation/Routes/ConfirmationRoutes.h"
#include "UI/Navigation/Routes/ReservationRoutes.h"
#include "iPadUI/Tabs/RZHotelTabsViewDataSource.h"

using TabletLinksTests = TabletJourney;

TEST_F(TabletLinksTests, OpensLinksAndQuickActions)
{
    const WorldProperty &property = mostPopularPropertyIn("Lisbon");
    // This link is handed to launch(), so it has to wait until the application has started. It
    // opens the property with its reviews on top.
    launch(QString("resvana://hotel/%1?component=review").arg(property.id));
    driver.waitFor(heading(property.name()));
    driver.waitFor(button("Done"));
    screenshot("linked reviews");

    // The following links reach the running application, above whatever the one before left open.
    resvana->open(QString("resvana://searchresults?dest_id=%1&dest_type=city").arg(property.city->place().id));
    waitForAllResults();
    screenshot("linked results");
    resvana->open("shortcut_recent_searches");
    driver.waitFor("Recent searches");
    screenshot("recent searches from quick action");
    driver.tap(button("Done"));
    driver.settle();
    // The heading must have gone before the next quick action opens its own screen.
    EXPECT_FALSE(driver.sees(heading("Recent searches")));
    resvana->open("shortcut_resvanas");
    driver.waitFor("Reservations");
    screenshot("reservations from quick action");
}

TEST_F(TabletLinksTests, SignOutClosesTabsOfProperties)
{
    launch();
    signIn("plain@example.com");
    searchLisbon();
    // Going back after each property keeps its tab, so four visits leave four tabs. The picture is
    // taken at the last one, when there are most tabs to see.
    for (size_t index : {0, 1, 2, 3}) {
        const auto hotel = HotelResults::instance().allRelevant().at(index);
        driver.tap({QAccessible::ListItem, hotel->localizedName()});
        waitForPropertyPage();
        if (index == 3)
            screenshot("property with tabs");
        driver.tap(button("Back"));
        driver.settle();
    }
    screenshot("results with tabs");
    EXPECT_EQ(RZHotelTabsViewDataSource::shared().count(), 4U);
    account().logout();
    driver.settle();
    // The data source is checked and not just the screen, since tabs that are merely hidden would
    // come back later.
    EXPECT_TRUE(RZHotelTabsViewDataSource::shared().isEmpty());
    screenshot("results after signing out");
}

TEST_F(TabletLinksTests, SignOutClosesReservationAndItsChanges)
{
    launch();
    signIn("plain@example.com");
    // Signing in starts loading the reservations, and front() needs at least one.
    driver.waitUntil([] { return !AggregateResvanaCloud::instance()->resvanas().empty(); });
    const auto reservation = AggregateResvanaCloud::instance()->resvanas().front();
    open(*RZUI::shared().visibleScreen(), ConfirmationRoute{reservation});
    driver.waitFor(reservation->resvana_id);
    driver.settle();
    // Opened above the confirmation, so that signing out has two screens to close.
    open(*RZUI::shared().visibleScreen(), ManageReservationRoute{reservation});
    driver.waitFor(heading("Manage reservation"));
    driver.settle();
    account().logout();
    driver.settle();
    EXPECT_FALSE(driver.sees(heading("Manage reservation")));
    EXPECT_FALSE(driver.sees(reservation->resvana_id));
    // The search button shows that the user has landed on the start screen and not on an empty
    // one.
    EXPECT_TRUE(driver.sees(button("Search")));
}

TEST_F(TabletLinksTests, PostsPhotoOfLinkedProperty)
{
    const WorldProperty &property = mostPopularPropertyIn("Lisbon");
    // The picture has to be in the library before the link opens the chooser.
    savePicture("Front door");
    launch();
    signIn("plain@example.com");
    resvana->open(QString("resvana://hotel/%1?component=photo&action=create").arg(property.id));
    driver.waitFor("Front door").tap();
    driver.waitFor(button("Use this photo"));
    screenshot("photo of a property");
    driver.tap(button("Use this photo"));
    driver.waitFor("Thank you for your photo");
    // The thanks may appear before the upload has reached the server, so the test waits for the
    // server's own list.
    driver.waitUntil([] { return control("listPhotoUploads")["uploads"].toList().size() == 1; });
}
