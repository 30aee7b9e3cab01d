/*
 * Drives the tablet app through its lists of recent searches, viewed properties and reservations,
 * and checks what each leads to. Every test launches first, then prepares data by searching, by
 * signing in or by making reservations on the server, and then opens the list through the menu or
 * the route. Expectations compare the screen with shared state: the current Resvana, which holds
 * the stay being searched for, and AggregateResvanaCloud, which holds the known reservations.
 * Since that state changes asynchronously, steps wait for a condition or let the driver settle
 * before they look.
 */
#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/DataModel/Reservation/Resvana.h"
#include "Core/Localization/Currencies/PriceText.h"
#include "Core/Localization/RightToLeftText.h"
#include "Core/Stores/Hotels/HotelCloud.h"
#include "Core/Stores/Reservations/AggregateResvanaCloud.h"
#include "Journeys/Tablet/TabletJourney.h"
#include "UI/Navigation/Routes/TabletMenuRoutes.h"

class TabletRecentsTests : public TabletJourney
{
protected:
    // Makes the reservation through the control channel first, then hands the returned "bn" and
    // "pincode" to the store. A negative number gives a stay in the past: -10 checks in ten days
    // ago. The callback writes to a local variable through a reference, so the wait has to come
    // before the method returns.
    void addReservation(int daysFromToday)
    {
        const QVariantMap values{{"checkin", Calendar::today().addDays(daysFromToday).toString(Qt::ISODate)}};
        const QVariantMap made = control("addReservation", {{"values", values}});
        bool isStored = false;
        AggregateResvanaCloud::instance()->addResvana(made["bn"].toString(), made["pincode"].toString(),
                                                      [&](const auto &, const Error &) { isStored = true; });
        driver.waitUntil([&] { return isStored; });
    }
    void openReservations()
    {
        ASSERT_TRUE(open(*RZUI::shared().homePage(), TabletReservationsRoute{}));
        driver.settle();
    }
};

TEST_F(TabletRecentsTests, OpensRecentSearchAndViewedProperty)
{
    launch();
    searchLisbon();
    const auto hotel = HotelResults::instance().primaryRelevant().front();
    HotelCloud::instance()->saveHotel(*hotel, HotelCollection::Viewed);
    driver.swipeBack();
    Resvana &stay = *Resvana::currentResvana();
    const QDate checkin = stay.checkin();
    // Moves the stay away from the date that was searched. Only then does the later comparison
    // prove that tapping the recent search brought the old date back, rather than that nothing had
    // changed.
    stay.setCheckin(checkin.addDays(10));

    openFromAccountMenu("Recent searches");
    screenshot("recent searches");
    driver.tap("Check-in date: ");
    waitForAllResults();
    EXPECT_EQ(stay.checkin(), checkin);
    driver.swipeBack();

    openFromAccountMenu("Recently viewed");
    // The price comes from the search result saved above, so the row has to show the same amount,
    // converted for display.
    driver.waitFor(formatPriceConverted(hotel->currencyCode, hotel->searchedMinPrice->amount));
    screenshot("recently viewed");
    driver.tap(hotel->localizedName());
    // The stay may have no hotel yet while the page is opening; orEmpty lets the condition be
    // polled in the meantime.
    driver.waitUntil([&] { return orEmpty(stay.hotel()).hotel_id == hotel->hotel_id; });
    driver.settle();
    EXPECT_FALSE(driver.sees(heading("Recently viewed")));
}

TEST_F(TabletRecentsTests, TranslatesNamesOfSearchedPlaces)
{
    launch();
    searchLisbon();
    driver.swipeBack();
    // The search was made before the switch, so the German name has to reach an entry that already
    // exists, both in the prompt to resume and in the list.
    setLanguage("de");
    driver.waitFor(translatedStringForTag("resume_search") + listSeparator() + "Lissabon");
    driver.tap(button(translatedStringForTag("tablet_menu_account")));
    driver.settle();
    driver.tap(translatedStringForTag("ios_sidebar_menu_searched"));
    driver.waitFor({QAccessible::ListItem, "Lissabon"});
}

TEST_F(TabletRecentsTests, OffersChangesOnlyForUpcomingReservation)
{
    launch();
    addReservation(10);
    addReservation(-10);
    openReservations();
    EXPECT_TRUE(driver.sees(heading("Past stays")));
    screenshot("recent reservations");

    // Index 1 is the second row, the stay of ten days ago, because the upcoming one is listed
    // before it. The plain tap on "Check-in " further down reaches the upcoming one, which does
    // offer the change.
    driver.findAll("Check-in ").at(1).tap();
    driver.waitFor(button("Show confirmation"));
    EXPECT_FALSE(driver.sees(button("Change or cancel")));
    driver.settle();
    driver.tap(QPointF(10, 1000));
    driver.settle();
    driver.tap("Check-in ");
    driver.waitFor(button("Change or cancel"));
    screenshot("recent reservation menu");
    driver.tap(button("Show confirmation"));
    const auto stored = AggregateResvanaCloud::instance()->resvanas();
    // The latest check-in picks out the upcoming reservation: of today + 10 and today - 10, the
    // maximum is the former. Its pincode has to appear on the confirmation.
    driver.waitFor(std::ranges::max(stored, {}, &RZCompletedResvana::checkin)->resvana_pincode);
}

TEST_F(TabletRecentsTests, OpensPropertyOfReservation)
{
    launch();
    addReservation(10);
    openReservations();
    const auto reserved = AggregateResvanaCloud::instance()->resvanas().front()->hotel;
    driver.tap("Check-in ");
    driver.settle();
    driver.tap(button(translatedStringForTag("view_hotel")));
    driver.waitUntil([&] { return orEmpty(Resvana::currentResvana()->hotel()).hotel_id == reserved->hotel_id; });
    driver.settle();
    EXPECT_TRUE(driver.sees(reserved->localizedName()));
    EXPECT_FALSE(driver.sees("Check-in date: "));
    screenshot("property of reservation");
}

TEST_F(TabletRecentsTests, KeysLoadFurtherReservations)
{
    launch();
    signIn("frequent@example.com");
    openReservations();
    const auto &store = AggregateResvanaCloud::instance();
    // Both halves matter: the count shows that reservations have arrived, and the refresh flag
    // that loading has ended. With 19, at least 20 must be there; the count then reached becomes
    // the mark that the End key has to pass.
    const auto hasMoreThan = [&](size_t count) {
        return store->resvanas().size() > count && !store->isRefreshingResvanas();
    };
    driver.waitUntil([&] { return hasMoreThan(19); });
    driver.settle();
    const size_t firstPage = store->resvanas().size();
    driver.press(Qt::Key_End);
    driver.waitUntil([&] { return hasMoreThan(firstPage); });
}

TEST_F(TabletRecentsTests, EmptiesListWhenSessionExpiresWhileEditing)
{
    launch();
    signIn("plain@example.com");
    openReservations();
    driver.waitUntil([] { return !AggregateResvanaCloud::instance()->isRefreshingResvanas(); });
    driver.settle();
    EXPECT_TRUE(driver.sees("Check-in "));
    driver.tap(button(translatedStringForTag("edit_list")));
    driver.settle();
    // The token is dropped while the list is in its editing state, so the rows must go even though
    // an edit is under way.
    account().invalidateAuthToken();
    driver.settle();
    EXPECT_FALSE(driver.sees("Check-in "));
}

TEST_F(TabletRecentsTests, RestoresReservationWhenHidingFails)
{
    launch();
    signIn("plain@example.com");
    addReservation(-10);
    openReservations();
    driver.waitUntil([] { return !AggregateResvanaCloud::instance()->isRefreshingResvanas(); });
    driver.settle();
    // Counted once the refresh is over, so that late arrivals can't upset the comparison with
    // stored - 1 at the end.
    const size_t stored = AggregateResvanaCloud::instance()->resvanas().size();
    driver.drag({550, 600}, {550, 250}, 2);
    driver.settle();
    const auto hideFirstPastStay = [&] {
        // Finds the heading anew on each call, since the list may have moved. The point 60 below
        // its centre lies in the first row, and the drag runs 200 to the left, from 100 right of
        // that point to 100 left of it, to bring out the "Hide" button.
        const QPointF row = driver.find(heading("Past stays")).frame().center() + QPointF(0, 60);
        driver.drag(row + QPointF(100, 0), row - QPointF(100, 0), 0.5);
        driver.settle();
        driver.tap(button("Hide"));
    };

    // With status 500 injected, the first attempt fails and raises an alert. The second runs
    // without the fault and must leave exactly one reservation fewer, so the failed attempt may
    // not have cost one.
    injectFault({{"fault", "status"}, {"amount", 500}});
    hideFirstPastStay();
    dismissAlert();
    driver.settle();

    servers().faults().clear();
    hideFirstPastStay();
    driver.waitUntil([&] { return AggregateResvanaCloud::instance()->resvanas().size() == stored - 1; });
}
