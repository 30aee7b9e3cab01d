/*
 * Tests the list in which a guest chooses rooms: counting and prices, the checks before reserving,
 * and what happens when offers change, run out or become outdated. Each test starts with a
 * property of two offers and the current stay, both shared with the screen, so it can prepare a
 * choice before opening the list or change the offers beneath it. Changes reach the screen through
 * the hotel itself or through notifications. The reservation form is replaced by a counter, which
 * shows whether a tap got that far.
 */
#include "Core/DataModel/Hotel/OutdatedOffers.h"
#include "Core/DataModel/Reservation/ResvanaPrices.h"
#include "Core/PropertyPage/HotelPageData.h"
#include "Core/Rooms/PropertyWithOffers.h"
#include "Core/Support/CoreNotifications.h"
#include "Core/Tracking/ExperimentVariant.h"
#include "Platform/Foundation/Calendar.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "UI/Navigation/Router.h"
#include "UI/Navigation/Routes/ReservingRoutes.h"
#include "UI/Presentation/Alerts/QuickAlerts.h"
#include "UI/Presentation/ResvanaNavigationController.h"
#include "UI/ScreensUnderTest.h"
#include "iPhoneUI/ViewControllers/Rooms/HotelAvailabilityViewController.h"

class RoomListTests : public ScreensUnderTest
{
protected:
    void openList(const AvailabilityRoute &route = {})
    {
        driver.open(
            std::make_shared<ResvanaNavigationController>(std::make_shared<HotelAvailabilityViewController>(route)));
        driver.settle();
    }

    Resvana &stay = *Resvana::currentResvana();
    // Prices are totals by number of rooms: one Double costs 100 and two cost 180. Two prices also
    // mean that at most two can be chosen.
    const std::shared_ptr<Hotel> hotel =
        chooseProperty(offers(namedOffer("Double", {100, 180}), namedOffer("Single", {60, 120}, 1)));
    int formsOpened = 0;
    // Always true, since the counter is raised before it is compared. The route thus counts as
    // handled and no real form opens.
    const Subscription form =
        provideRoute<ReservationFormRoute>([this](auto &, const auto &) { return ++formsOpened > 0; });
};

TEST_F(RoomListTests, CountsRoomsUpToTheNumberLeft)
{
    openList();
    // Two rooms use up the offer. The total is the 180 for two, shown as 180 / 2 = 90 per room,
    // and not twice the 100 for one.
    driver.tap(button("Add a room: Double"));
    driver.tap(button("Add a room: Double"));
    EXPECT_FALSE(driver.find(button("Add a room: Double")).isEnabled());
    EXPECT_TRUE(driver.sees("Total: €180"));
    EXPECT_TRUE(driver.sees("€90 (per room)"));
    EXPECT_TRUE(driver.sees("It only takes 2 minutes"));

    driver.tap(button("Remove a room: Double"));
    EXPECT_TRUE(driver.sees("Total: €100"));
}

TEST_F(RoomListTests, ChecksSelectionBeforeOpeningForm)
{
    openList();
    driver.tap(button("Reserve now"));
    EXPECT_TRUE(driver.sees("No room selected"));
    driver.tap(button("OK"));

    // Unlike the empty selection, this one only raises a question. The form waits for its OK and
    // then opens without another tap on Reserve now.
    driver.tap(button("Add a room: Single"));
    driver.tap(button("Reserve now"));
    EXPECT_EQ(formsOpened, 0);
    driver.tap(button("OK"));
    EXPECT_EQ(formsOpened, 1);
}

TEST_F(RoomListTests, PrefersInstantReservation)
{
    const Subscription instant = provideRoute<InstantReservationRoute>([](auto &, const auto &) { return true; });
    openList();
    driver.tap(button("Add a room: Double"));
    driver.tap(button("Reserve now"));
    // With a handler for the instant route, the ordinary form must not open as well.
    EXPECT_EQ(formsOpened, 0);
}

TEST_F(RoomListTests, RowButtonReplacesAbandonedSelection)
{
    const ExperimentVariant experiment("room_list_new_room_selection_iphone", 1);
    // Two Singles are left from earlier, worth 120. Reserving the Double from its row drops them,
    // so the total is 100 and not 220.
    stay.setBookedCount(2, *hotel->rooms()[1]);
    openList();
    Driver::saveScreenshot("room list with row buttons");
    driver.tap(button("Reserve"));
    EXPECT_EQ(totalPrice(stay), 100);
    EXPECT_EQ(formsOpened, 1);
}

TEST_F(RoomListTests, ModalAddsRoomAndTellsDelegate)
{
    struct Form : Object, ModalRoomSelectionDelegate
    {
        void roomSelectionControllerWillCancel() override {}
        void roomSelectionControllerDidAddRoom() override { ++added; }
        int added = 0;
    };
    const ExperimentVariant experiment("room_list_new_room_selection_iphone", 1);
    const auto delegate = std::make_shared<Form>();
    // Both Doubles are taken, so that row has nothing more to offer. Unlike a row button in the
    // full list, the modal adds to the selection: 180 for the Doubles and 60 for a Single make
    // 240.
    stay.setBookedCount(2, *hotel->rooms()[0]);
    openList({.asRoomsOnlyModal = true, .modalRoomSelectionDelegate = delegate});
    EXPECT_FALSE(driver.find(button("Not available")).isEnabled());
    driver.tap(button("Add room"));
    EXPECT_EQ(delegate->added, 1);
    EXPECT_EQ(totalPrice(stay), 240);
}

TEST_F(RoomListTests, ShowsPricesOfReloadedProperty)
{
    openList();
    driver.tap(button("Add a room: Double"));
    // A copy, as a reload brings a new object. The chosen Double has to be found again among its
    // offers and takes the new price of 110.
    const auto reloaded = hotel->copy();
    reloaded->setRooms(offers(namedOffer("Double", {110})));
    NotificationCenter::post(HotelWasUpdatedNotification, reloaded.get());
    driver.settle();
    EXPECT_TRUE(driver.sees("Total: €110"));
    EXPECT_FALSE(driver.sees("Single"));
}

TEST_F(RoomListTests, TellsOnceWhenChosenRoomIsTaken)
{
    stay.setBookedCount(2, *hotel->rooms()[0]);
    openList();
    const auto reloaded = hotel->copy();
    // Only one price is left, so only one Double can be had. The choice shrinks from two to one,
    // and since it then fits the offers, opening the list again has nothing to tell.
    reloaded->setRooms(offers(namedOffer("Double", {100})));
    stay.setHotel(reloaded);
    EXPECT_TRUE(driver.sees("A room that you chose has just been taken"));
    driver.tap(button("OK"));
    EXPECT_EQ(totalNumberOfRooms(stay), 1);
    openList();
    EXPECT_FALSE(driver.sees("A room that you chose has just been taken"));
}

// Such an alert can say the same.
TEST_F(RoomListTests, SaysNothingAboveOpenAlertWhenChosenRoomIsTaken)
{
    stay.setBookedCount(2, *hotel->rooms()[0]);
    openList();
    showMessage("Another guest was faster.");
    driver.settle();
    // The offers shrink while the other message is open. That message must stay, with no second
    // alert on top.
    hotel->setRooms(offers(namedOffer("Double", {100})));
    driver.settle();
    EXPECT_TRUE(driver.sees("Another guest was faster."));
    EXPECT_FALSE(driver.sees("A room that you chose has just been taken"));
}

TEST_F(RoomListTests, TellsWhenChosenRoomWasTakenBeforeListOpened)
{
    stay.setBookedCount(2, *hotel->rooms()[0]);
    // Changed before any list exists to notice it, so the list has to compare choice and offers
    // when it opens.
    hotel->setRooms(offers(namedOffer("Double", {100})));
    openList();
    EXPECT_TRUE(driver.sees("A room that you chose has just been taken"));
}

TEST_F(RoomListTests, WaitsForReloadedOffersAndClosesWithoutThem)
{
    const auto page = std::make_shared<UIViewController>();
    const auto navigation = std::make_shared<ResvanaNavigationController>(page);
    driver.open(navigation);
    const auto open = [&] {
        navigation->pushViewController(std::make_shared<HotelAvailabilityViewController>(AvailabilityRoute()), false);
        driver.settle();
    };
    // Settles first, because closing may take until the pending events have run.
    const auto isOpen = [&] {
        driver.settle();
        return navigation->topViewController() != page;
    };
    open();
    // While offers are being fetched again the rows go and reserving is blocked, but the list
    // stays open to wait.
    NotificationCenter::post(HotelHasNoRoomsAvailableNotification, hotel.get());
    EXPECT_FALSE(driver.sees("Double"));
    EXPECT_FALSE(driver.find(button("Reserve now")).isEnabled());
    Driver::saveScreenshot("room list while it loads");
    // A new object with the same id but no rooms set. The update alone is no answer yet; only
    // setRooms below brings the rows and the button back.
    const auto reloaded = std::make_shared<Hotel>();
    reloaded->hotel_id = hotel->hotel_id;
    NotificationCenter::post(HotelWasUpdatedNotification, reloaded.get());
    EXPECT_FALSE(driver.find(button("Reserve now")).isEnabled());
    reloaded->setRooms(offers(namedOffer("Double", {110})));
    EXPECT_TRUE(driver.sees("Double"));
    EXPECT_TRUE(driver.find(button("Reserve now")).isEnabled());

    // Setting an empty list is an answer, unlike rooms that were not set, so the list closes.
    reloaded->setRooms({});
    EXPECT_FALSE(isOpen()) << "the page says that there are none";
    reloaded->setRooms(offers(namedOffer("Double", {110})));
    open();
    // A failure alone leaves the old rooms usable. Only when they were withdrawn before, as in the
    // next two lines, is there nothing left to show.
    NotificationCenter::post(HotelOffersDidFailNotification, reloaded.get());
    EXPECT_TRUE(isOpen()) << "the rooms of before are still valid";
    NotificationCenter::post(HotelHasNoRoomsAvailableNotification, reloaded.get());
    NotificationCenter::post(HotelOffersDidFailNotification, reloaded.get());
    EXPECT_FALSE(isOpen());
}

TEST_F(RoomListTests, AsksForNewOffersIfThoseItOpensWithAreOutdated)
{
    int requests = 0;
    const Subscription observer =
        NotificationCenter::observe(HotelOffersAreOutdatedNotification, [&](const auto &) { ++requests; });
    // A copy, so that load can put the same offers back after the session or the clock has made
    // them outdated.
    const RZRoomBlocks rooms = hotel->rooms();
    const auto load = [&] {
        // Records for which stay and session the offers hold. Both are compared later, so load
        // must run again after either has changed.
        hotel->setOfferedStay(stay.pricedStay(), AccountSession::current());
        hotel->setRooms(rooms);
    };
    load();
    openList();
    EXPECT_EQ(requests, 0);

    // The offers belonged to the ended session. Opening asks for new ones once but keeps the old
    // ones meanwhile.
    AccountSession::end(AccountSession::End::TokenExpired);
    openList();
    EXPECT_EQ(requests, 1);
    EXPECT_EQ(hotel->rooms().size(), rooms.size()) << "an open form needs them";

    load();
    Calendar::setNow(Calendar::now().addDays(400)); // the stay has begun
    openList();
    EXPECT_EQ(requests, 2);
    // A stay cannot begin in the past, so its check-in moves to the new today before offers are
    // requested.
    EXPECT_EQ(stay.checkin(), Calendar::today());
}

TEST_F(RoomListTests, FooterRemovesPhotoFilter)
{
    // Only the first of the two offers is to be shown. Removing the filter brings back the Single
    // and takes the footer away with it.
    openList({.roomsToDisplay = {hotel->rooms()[0]}});
    EXPECT_TRUE(driver.sees("Showing 1 of 2 options"));
    EXPECT_FALSE(driver.sees("Single"));
    Driver::saveScreenshot("room list of a photo");
    driver.tap("Show all options");
    EXPECT_TRUE(driver.sees("Single"));
    EXPECT_FALSE(driver.sees("Show all options"));
}

TEST_F(RoomListTests, ReservesRecommendation)
{
    RZGuestInfo guests;
    guests.setAdultsCount(4);
    stay.setGuestInfo(guests);
    recommend(*hotel, hotel->rooms()[0]);
    // The same offer is recommended twice, which makes two rooms. The child is set only here and
    // not in the guests, through a reference to the stored recommendation, so the list sees the
    // change.
    RZRoomRecommendation &withChild = recommend(*hotel, hotel->rooms()[0]);
    withChild.childrenCount = withChild.extraBedsForChildrenCount = 1;
    withChild.extraBedsForChildrenPrice = 25;
    openList();
    Driver::saveScreenshot("room list for a group");
    EXPECT_TRUE(driver.sees("Recommended for 4 adults and 1 child"));
    driver.tap(button("Reserve your stay"));
    EXPECT_EQ(totalNumberOfRooms(stay), 2);
    EXPECT_EQ(formsOpened, 1);
}

TEST_F(RoomListTests, MirrorsRowsInRightToLeftLanguage)
{
    speak("ar");
    hotel->setNoCCAfterFour(true);
    openList();
    const Control add = driver.find(button("إضافة غرفة"));
    add.tap();
    Driver::saveScreenshot("room list in Arabic");
    // Left to right, adding lies to the right of removing. In Arabic the order turns round, so its
    // x must be the smaller one.
    EXPECT_LT(add.frame().x(), driver.find(button("إزالة غرفة")).frame().x());
}
