/*
 * Plays how a traveller fills and reads the list of reservations and the start screen, on the
 * phone and once on the tablet. Stays reach the store by an import with number and PIN, by signing
 * in, or by addDeviceResvana(); the tests then compare the screen and the sections of list() with
 * store() and activeTrips(). Downloads go on after a step has returned, so a test has to wait for
 * the store's state before it counts or scrolls. Variants, the tablet and similar settings that
 * shape the start are put in place before launch().
 */
#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/Stores/Results/DisplayCurrency.h"
#include "Core/Tracking/ExperimentVariant.h"
#include "Core/Trips/Trips.h"
#include "Journeys/Stays/TripsJourney.h"
#include "Platform/Foundation/Calendar.h"
#include "Platform/TextInput/UITextField.h"
#include "UI/Navigation/RZUIOpener.h"
#include "UI/Navigation/Routes/TripRoutes.h"

class MyReservationsTests : public TripsJourney
{
protected:
    // Sets the variant on the servers, so the app learns of it by asking them.
    static void useVariant(const char *experiment) { servers().world().experiments[experiment] = 1; }

    // Variants that decide the first screen apply from the next launch.
    void launchWithVariant(const char *experiment)
    {
        useVariant(experiment);
        launch();
        // The first launch serves to fetch the variant. Restarting before it has arrived would
        // build the first screen without it.
        driver.waitUntil([&] { return trackVariant(experiment) == 1; });
        restart();
    }

    static ViewQuery listItem(const QString &name) { return {QAccessible::ListItem, name}; }
    static QString nameOf(const RZCompletedResvana &stay) { return stay.hotel->localizedName(); }
};

TEST_F(MyReservationsTests, ImportsStayAndListsItOfflineAfterRestart)
{
    launch();
    openList();
    screenshot("no reservations");
    driver.tap(button("Import your reservation"));
    // With nothing entered yet, the import can't be sent.
    EXPECT_FALSE(driver.find(listItem("Import")).isEnabled());
    enterNumberAndPin("123");
    screenshot("import");
    driver.press(Qt::Key_Return);
    dismissAlert("We couldn't find a reservation");
    // End puts the cursor behind the rejected 123, so typing 4 makes it 1234, which the servers
    // accept. This relies on the form keeping a wrong PIN, unlike the newer import screen.
    driver.tap(field("PIN"));
    driver.press(Qt::Key_End);
    driver.type("4");
    driver.tap(listItem("Import"));
    driver.waitFor(heading("Upcoming stay"));
    driver.settle();
    const QString property = nameOf(*store().resvanas().at(0));

    // Without a connection, the start screen and the list have to be filled from what was stored
    // before the restart.
    restartOffline();
    driver.waitFor(heading("You have an upcoming stay"));
    openList();
    EXPECT_TRUE(driver.sees(button(property)));
    EXPECT_FALSE(driver.sees(button("Import your reservation")));
    screenshot("reservation offline");
}

TEST_F(MyReservationsTests, NewerImportClearsPinOnlyWhenItIsWrong)
{
    launchWithVariant("ios_improved_resvana_import_screen");
    openList();
    driver.tap(button("Add a reservation"));
    // Nine digits and a letter are typed. The field drops the letter and keeps eight digits.
    enterNumberAndPin("9x99999999");
    EXPECT_EQ(driver.find(field("PIN")).value(), "99999999");
    screenshot("newer import");
    driver.press(Qt::Key_Return);
    dismissAlert("We couldn't find a reservation");
    EXPECT_EQ(driver.find(field("PIN")).view<UITextField>().text(), "");

    goOffline();
    driver.find(field("PIN")).type("1234");
    driver.tap(listItem("Import reservation"));
    dismissAlert("No internet connection");
    goOnline();
    driver.settle();
    // The PIN isn't typed again: a missing connection says nothing about whether it is right, so
    // it has to be still in the field.
    driver.tap(listItem("Import reservation"));
    driver.waitFor(heading("Upcoming stay"));
}

TEST_F(MyReservationsTests, CancelledImportStoresStayButKeepsScreen)
{
    launch();
    openList();
    driver.tap(button("Add a reservation"));
    enterNumberAndPin("1234");
    // The delay leaves time to tap Cancel while the import is running. The response still comes in
    // afterwards and puts the stay into the store, although the form stays open.
    injectFault({{"fault", "delay"}, {"amount", 5000}, {"calls", "resvanas.getMyResvana"}});
    driver.tap(listItem("Import"));
    driver.waitFor(button("Cancel")).tap();
    driver.waitUntil([] { return store().resvanas().size() == 1; });
    driver.settle();
    EXPECT_TRUE(driver.sees(field("PIN")));
}

TEST_F(MyReservationsTests, GroupsAccountStaysAndEmptiesOnSignOut)
{
    launch();
    signInAndLoadStays();
    openList();
    ASSERT_EQ(list().numberOfSections(), 4);
    EXPECT_TRUE(driver.sees(heading("Current stay")));
    screenshot("reservations");
    // Sections count from 0, so 3 is the last of the four. It has to be scrolled into view before
    // its heading can be seen.
    scrollToSection(3);
    EXPECT_TRUE(driver.sees(heading("Cancelled reservations")));
    EXPECT_TRUE(driver.sees(button("CANCELLED")));
    screenshot("cancelled reservations");

    account().logout();
    driver.waitFor(button("Import your reservation"));
    EXPECT_EQ(list().numberOfSections(), 0);
}

TEST_F(MyReservationsTests, DownloadsStayThatWasMadeWhileWindowWasBehindOthers)
{
    launch();
    signInAndLoadStays();
    application->setState(UIApplicationState::Inactive);
    // Made while the app is inactive, so it isn't part of what the sign-in downloaded.
    const QString number = control("addReservation", {{"email", "plain@example.com"}})["bn"].toString();
    // The clock moves on by 301 seconds before the app becomes active again. Nothing here asks for
    // a refresh, so the download has to start from the return itself.
    Calendar::setNow(Calendar::now().addSecs(301));
    application->setState(UIApplicationState::Active);
    driver.waitUntil([&] { return store().storedResvanaWithIdentifier(number) != nullptr; });
}

TEST_F(MyReservationsTests, RemovesReservationOfReusedRow)
{
    launch();
    signInAndLoadStays();
    openList();
    // Passing section 2 first lets the table reuse a row for section 3. The remove button must
    // then act on the stay that the row shows now, not on the one it showed before.
    scrollToSection(2);
    scrollToSection(3);
    const Control row(driver, list().cellForRowAtIndexPath({3, 0}));
    const auto isCancelledByProperty = [](const auto &stay) { return stay->cancelledByHotel; };
    row.find(button(translatedStringForTag("ios_pb_option_remove"))).tap();
    driver.tap(button("Remove"));
    driver.waitFor(heading("Cancelled reservation"));
    // The stay to be removed is the one cancelled by the property. Had another been removed in its
    // place, this one would still be found.
    EXPECT_TRUE(std::ranges::none_of(store().resvanas(), isCancelledByProperty));
}

TEST_F(MyReservationsTests, DownloadsNextPagesAtBottom)
{
    launch();
    signInAndLoadStays("frequent@example.com");
    openList();
    ASSERT_EQ(store().resvanas().size(), 10);
    // The store starts with 10 stays, the first round brings it to 20 and the second to 25, the
    // last page being shorter. The last section and row are looked up in each round because the
    // list has grown.
    for (const size_t count : {20, 25}) {
        const int section = list().numberOfSections() - 1;
        scrollToSection(section, list().numberOfRowsInSection(section) - 1);
        driver.drag({180, 500}, {180, 200});
        driver.waitUntil([count] { return store().resvanas().size() >= count; });
        driver.settle();
    }
}

TEST_F(MyReservationsTests, AsksOnceForNextPageWithoutConnection)
{
    launch();
    signInAndLoadStays("frequent@example.com");
    openList();
    // The second page must be complete before the connection goes, or the failure could hit that
    // download and not the one for the third page.
    driver.waitUntil([] { return store().resvanas().size() == 20 && !store().isDownloadingMoreResvanas(); });
    goOffline();
    driver.settle();
    const int section = list().numberOfSections() - 1;
    scrollToSection(section, list().numberOfRowsInSection(section) - 1);
    driver.drag({180, 500}, {180, 200});
    driver.waitUntil([] { return !store().isDownloadingMoreResvanas(); });
    // The failed request has ended. This short wait gives a repeated one the chance to start, and
    // none may, or the list would ask without end while it rests at the bottom.
    driver.wait(0.1);
    EXPECT_FALSE(store().isDownloadingMoreResvanas());

    // The list must stay where it is scrolled to. From an end of 1000, for example, it goes to
    // 940, which is below the limit of 970; if it were pulled back to the bottom, it would be at
    // 1000 and fail.
    const double end = list().contentOffset().y();
    list().scrollBy({0, -60}, true);
    driver.settle();
    EXPECT_LT(list().contentOffset().y(), end - 30);

    // Reaching the bottom again may start another request, so its end is awaited before the
    // connection returns.
    list().scrollBy({0, 60}, true);
    driver.settle();
    driver.waitUntil([] { return !store().isDownloadingMoreResvanas(); });
    goOnline();
    driver.settle(); // begins a refresh, which starts again at the first page
    driver.waitUntil([] { return !store().isRefreshingResvanas() && !store().isDownloadingMoreResvanas(); });
    // The bottom has to be left and reached again for the next page to be requested. More than 20
    // stays means that the third page has arrived.
    list().scrollBy({0, -60}, true);
    driver.settle();
    list().scrollBy({0, 60}, true);
    driver.waitUntil([] { return store().resvanas().size() > 20; });
}

TEST_F(MyReservationsTests, TripsTabCountsUnseenStaysUntilShown)
{
    launchWithVariant("replace_app_side_menu_with_tab_bar_iphone");
    const ViewQuery tab(QAccessible::PageTab, "Trips");
    signInAndLoadStays();
    // The badge counts the account's stays that haven't been shown yet. Opening the tab clears it,
    // and it must stay clear after the restart, when the same stays are loaded again.
    EXPECT_EQ(driver.find(tab).value(), "4");
    driver.tap(tab);
    EXPECT_EQ(driver.find(tab).value(), "");
    screenshot("trips tab");

    restart();
    driver.waitUntil([] { return !store().resvanas().empty(); });
    EXPECT_EQ(driver.find(tab).value(), "");
    driver.tap(tab);
    driver.tap(listItem("View previous trips"));
    EXPECT_TRUE(driver.sees(heading("Past stays")));
    EXPECT_EQ(list().numberOfSections(), 2);
}

TEST_F(MyReservationsTests, TripsTabOffersPreviousTripsWhileSignedOut)
{
    launchWithVariant("replace_app_side_menu_with_tab_bar_iphone");
    // No email is given, so the reservation isn't tied to an account here. Its number and pincode
    // are what the device needs to add it while signed out.
    const QVariantMap past =
        control("addReservation", {{"values", QVariantMap{{"checkin", Calendar::today().addDays(-30)}}}});
    store().addDeviceResvana(past["bn"].toString(), past["pincode"].toString());
    driver.waitUntil([] { return !store().resvanas().empty(); });
    driver.tap(ViewQuery(QAccessible::PageTab, "Trips"));
    driver.tap(button("View previous trips"));
    driver.settle();
    EXPECT_TRUE(driver.sees(heading("Past stay")));
}

TEST_F(MyReservationsTests, StartScreenCardOpensItsStay)
{
    launch();
    signInAndLoadStays();
    EXPECT_TRUE(driver.sees(heading("You have a stay in progress")));
    EXPECT_TRUE(driver.sees(heading("You have 3 upcoming stays")));
    // The stay in progress comes first in activeTrips(), so index 1 is the first upcoming one.
    const auto stay = activeTrips().at(1);
    driver.tap(button(nameOf(*stay)));
    EXPECT_TRUE(driver.sees(heading(stay->hotelCity)));
    screenshot("destination screen");
    driver.tap(button("Close"));
    screenshot("start screen with stays");
}

TEST_F(MyReservationsTests, StartScreenOpensCurrentStayOnce)
{
    opensStayInProgress = true;
    launch();
    signInAndLoadStays();
    driver.waitFor(nameOf(*activeTrips().front()));
    driver.tap(button("Close"));
    openList();
    // The current stay has opened by itself once and been closed. Coming back to the start screen
    // must show its card and not open it a second time.
    RZUI::shared().openHomePage();
    driver.settle();
    EXPECT_TRUE(driver.sees(heading("You have a stay in progress")));
}

TEST_F(MyReservationsTests, StartScreenOpensCurrentStayInNewSession)
{
    launch();
    signInAndLoadStays();
    // Makes sure that the stay hasn't opened by itself yet, so a Close button further down belongs
    // to the new session.
    ASSERT_FALSE(driver.sees(button("Close")));
    opensStayInProgress = true;
    returnAfterAnHour();
    driver.waitFor(button("Close"));
    // Gives anything that might still close or replace the screen time to do so before it is
    // checked again.
    driver.wait(2);
    EXPECT_TRUE(driver.sees(button("Close")));
    EXPECT_TRUE(driver.sees(nameOf(*activeTrips().front())));
}

TEST_F(MyReservationsTests, ShowsSameCheckinDayInEveryZone)
{
    launch();
    signInAndLoadStays();
    // The weekday is worked out from the stored date before the zone changes, with the C locale
    // for its English name.
    const QString checkin = QLocale::c().toString(activeTrips().at(1)->checkin, "dddd");
    // These zones lie 23 hours apart on either side of UTC. A check-in treated as a moment in time
    // would slip to another day: midnight UTC is 14:00 on the day before at -10.
    for (const int hours : {-10, 13}) {
        Calendar::setZone(QTimeZone(hours * 3600));
        restart();
        driver.waitUntil([] { return !store().resvanas().empty(); });
        openList();
        scrollToSection(1);
        // Section 0 holds the current stay, so the first row of section 1 is the stay whose
        // weekday was taken above.
        const Control row(driver, list().cellForRowAtIndexPath({1, 0}));
        EXPECT_TRUE(row.find("Check-in").name().contains(checkin)) << hours;
    }
}

TEST_F(MyReservationsTests, FollowsLanguageChange)
{
    launch();
    signInAndLoadStays("member@example.com");
    openList();
    // The list is already open, so it has to translate itself in place.
    setLanguage("ar");
    EXPECT_TRUE(driver.sees(heading(translatedStringForTag("ios_pb_current_resvana"))));
    screenshot("reservations");
}

TEST_F(MyReservationsTests, PricesFollowCurrency)
{
    // Created before launch() and kept to the end of the test, so the list is built with converted
    // prices switched on.
    const ExperimentVariant converted("pb_show_user_currency_resvana_list_iphone", 1);
    launch();
    signInAndLoadStays();
    openList();
    EXPECT_FALSE(driver.sees("JP¥"));
    changeDisplayCurrency(CurrencyCode("JPY"), [](const Error &) {});
    driver.waitFor("JP¥");
}

TEST_F(MyReservationsTests, OpenStayFollowsCurrencyAndLanguage)
{
    const ExperimentVariant converted("pb_show_user_currency_resvana_list_iphone", 1);
    launch();
    signInAndLoadStays();
    const auto stay = activeTrips().at(1);
    ASSERT_TRUE(RZUIOpener::openFromVisibleScreen(SingleResvanaRoute{stay}));
    driver.waitFor(heading("Your stay in"));
    // The screen isn't opened again after this. The prices, and then the heading, have to change
    // on the one already shown.
    changeDisplayCurrency(CurrencyCode("JPY"), [](const Error &) {});
    driver.waitFor("JP¥");
    setLanguage("de");
    driver.waitFor(heading("Ihr Aufenthalt"));
}

TEST_F(MyReservationsTests, TabletImportsFromAccountMenu)
{
    // Has to come before launch(), so that the app starts with the tablet's layout.
    useTablet();
    launch();
    openList();
    screenshot("no reservations");
    driver.tap(button("Import your reservation"));
    enterNumberAndPin("1234");
    screenshot("import");
    driver.tap(listItem("Import"));
    driver.waitFor(heading("Upcoming stay"));
    screenshot("reservations");
}
