/*
 * Drives the room list of a property on the tablet: selecting, reserving, recommendations for
 * groups and filters, a failed load, and the lowest price seen. Most tests set guests and dates on
 * the current reservation, search Lisbon, open a result and then show its rooms. The helpers share
 * that reservation, and opening a property gives it the hotel whose rooms are read afterwards.
 * Checks compare what the screen says with the reservation and its hotel.
 */
#include "Core/DataModel/Hotel/HotelPrices.h"
#include "Core/DataModel/Reservation/Resvana.h"
#include "Core/DataModel/Reservation/ResvanaPrices.h"
#include "Core/Localization/DisplayFormat.h"
#include "Core/Stores/Results/DisplayCurrency.h"
#include "Core/Tracking/ExperimentVariant.h"
#include "Journeys/Tablet/TabletJourney.h"
#include "UI/Navigation/Routes/RoomRoutes.h"
#include "UI/ServerDrivenViews/ComponentsUnderTest.h"

namespace {

class TabletRoomsTests : public TabletJourney
{
protected:
    // Fetched on each call, so it follows the current reservation when its hotel is replaced.
    static Resvana &stay() { return *Resvana::currentResvana(); }
    static const RZRoomBlock &firstRoom() { return *stay().hotel()->rooms().front(); }

    static Hotels results() { return HotelResults::instance().allRelevant(); }

    void openProperty(const Hotel &hotel)
    {
        driver.tap({QAccessible::ListItem, hotel.localizedName()});
        waitForPropertyPage();
    }

    // Gets to the rooms by opening their route on the visible screen, not by swiping. The route
    // takes the hotel of the reservation, so a property must have been opened before.
    void scrollToRooms()
    {
        EXPECT_TRUE(open(*RZUI::shared().visibleScreen(), AvailabilityRoute{stay().hotel()}));
        driver.settle();
    }

    // Guests and check-in are set after the launch but before the search, so that the search
    // already uses them.
    void openRooms(int adults = 2)
    {
        launch();
        stay().setGuestInfo(RZGuestInfo(adults));
        stay().setCheckin(Calendar::today().addDays(40));
        searchLisbon();
        openProperty(*results().at(1));
        scrollToRooms();
    }

    void openFirstRoom()
    {
        // Taps the room's row at the height of its button but at x = 200, so that the room opens
        // instead of being added.
        driver.tap(QPointF(200, driver.find(button("Add a room")).frame().center().y()));
        driver.waitFor(button("Done"));
    }
};

} // namespace

TEST_F(TabletRoomsTests, SelectsRoomsAndShowsTheirTotal)
{
    openRooms();
    changeDisplayCurrency(CurrencyCode("JPY"), [](const Error &) {});
    driver.waitFor("¥");
    screenshot("rooms");
    driver.tap(button("Add a room"));
    screenshot("rooms with a selection");
    ASSERT_EQ(totalNumberOfRooms(stay()), 1);
    // Shows the list again with just the last room, while the expected total still comes from the
    // whole reservation.
    open(*RZUI::shared().visibleScreen(),
         AvailabilityRoute{.hotel = stay().hotel(), .roomsToDisplay = {stay().hotel()->rooms().back()}});
    screenshot("total of the rooms");
    EXPECT_TRUE(driver.find("Total price").name().contains(totalPriceInUserCurrencyString(stay())));
}

TEST_F(TabletRoomsTests, ReservesFromRoomPopover)
{
    openRooms();
    driver.tap(button("Add a room"));
    openFirstRoom();
    screenshot("room information");
    driver.tap("Photos of the room");
    screenshot("room photos");
    driver.tap(button("Close"));
    driver.tap(button("Back"));
    driver.settle();
    driver.tap(button("Reserve now"));
    driver.waitFor("1 x " + firstRoom().name);
    driver.waitFor(button("Back to the property"));
    EXPECT_FALSE(driver.sees(button("Done")));
    // The room was added once before its details were opened; looking at them and reserving must
    // leave the count at 1.
    EXPECT_EQ(totalNumberOfRooms(stay()), 1);
}

TEST_F(TabletRoomsTests, ReservesFromPhoneLayoutUnderExperiment)
{
    // Set before the launch in openRooms, so the app starts with this variant.
    const ExperimentVariant sameScreen("hp_ipad_use_same_screen_room_detail_ipad", 1);
    openRooms();
    openFirstRoom();
    screenshot("room information in the phone layout");
    driver.tap(button("Reserve"));
    // Nothing was added beforehand, so the one booked room comes from Reserve itself.
    EXPECT_EQ(stay().bookedCountForRoom(firstRoom()), 1);
}

TEST_F(TabletRoomsTests, RecommendsRoomsToGroup)
{
    openRooms(7);
    screenshot("rooms for a group");
    EXPECT_TRUE(driver.sees("These rooms don't hold 7 adults"));
    driver.tap(" x " + stay().hotel()->roomRecommendations().at(0).roomBlock->nameWithoutPolicies);
    driver.waitFor(button("Done"));
    screenshot("recommended room");
    EXPECT_FALSE(driver.sees(button("Reserve now")));
}

TEST_F(TabletRoomsTests, RecommendsRoomThatFulfilsFilters)
{
    launch();
    stay().setCheckin(Calendar::today().addDays(40));
    searchLisbon();
    driver.tap(button("Free cancellation"));
    driver.settle();
    const Hotels found = results();
    // Finds a property where the filter matters. If its searched minimum is 100 but the price
    // listed under the filter is 120, it qualifies, and the recommendation must cost 120. With 100
    // and 100 it would not show whether the filter was respected.
    const auto dearer = std::ranges::find_if(
        found, [](const auto &hotel) { return minPriceAmount(*hotel) > hotel->searchedMinPrice->amount; });
    ASSERT_NE(dearer, found.end());
    const double listed = minPriceAmount(**dearer);
    // Read again on each call, because new dates bring another hotel object with its own
    // recommendations.
    const auto recommended = [] { return stay().hotel()->roomRecommendations().at(0).roomBlock; };
    openProperty(**dearer);
    scrollToRooms();
    screenshot("recommended room with free cancellation");
    EXPECT_TRUE(recommended()->refundable);
    EXPECT_EQ(recommended()->basePrice(), listed);

    driver.tap("Check-out date");
    driver.tap(inDisplayFormat(stay().checkout().addDays(1), DisplayFormat::EEEEdMMMM));
    // A different hotel object alone is not enough: its recommendations must have arrived too, as
    // the checks below read the first one.
    driver.waitUntil([&] { return stay().hotel() != *dearer && !stay().hotel()->roomRecommendations().empty(); });
    EXPECT_TRUE(recommended()->refundable);
    // Check-out moved by one day, so the same kind of room now costs more than the price listed
    // for the shorter stay.
    EXPECT_GT(recommended()->basePrice(), listed);
}

TEST_F(TabletRoomsTests, DownloadedLayoutRecommendsRoomsToGroup)
{
    // Both components are put in force before openRooms launches the app.
    control("putComponentInForce", {{"name", "RZGroupSearchRoomRecommendationCell"}});
    control("putComponentInForce", {{"name", "RZGroupSearchRoomRecommendationsView"}, {"experiment_id", 9001}});
    openRooms(7);
    screenshot("downloaded recommendation");
    driver.tap(" x " + stay().hotel()->roomRecommendations().at(0).roomBlock->nameWithoutPolicies);
    driver.waitFor(button("Done"));
    EXPECT_EQ(numberOfSSVErrors(), 0);
}

TEST_F(TabletRoomsTests, ExplainsRecommendationThatCannotBeReserved)
{
    openRooms(7);
    stay().hotel()->loadedRoomRecommendations.front().roomBlock = nullptr; // the property no longer offers it
    // The button has one of two labels, so the one on screen is tapped.
    driver.tap(button(driver.sees(button("Reserve your stay")) ? "Reserve your stay" : "Reserve these 2 rooms"));
    driver.settle();
    screenshot("recommendation that can't be reserved");
    // Two outcomes count as handled: a message to confirm, or the form for the guest's details.
    EXPECT_TRUE(driver.sees(button("OK")) || driver.sees(field("First name")));
}

TEST_F(TabletRoomsTests, FindsPropertiesForGroupThatFitsInNoRoom)
{
    launch();
    stay().setGuestInfo(RZGuestInfo(7));
    stay().setCheckin(Calendar::today().addDays(40));
    searchLisbon();
    screenshot("results for a group");
    const Hotels found = results();
    // Fewer than half may be sold out. Of 10 found, 4 pass (8 < 10) and 5 fail (10 < 10); an empty
    // list fails as well.
    EXPECT_LT(std::ranges::count(found, true, &Hotel::soldout) * 2, std::ssize(found));

    openProperty(**std::ranges::find(found, false, &Hotel::soldout));
    EXPECT_FALSE(stay().hotel()->roomRecommendations().empty());
}

TEST_F(TabletRoomsTests, ShowsFailedLoadAndRetries)
{
    launch();
    searchLisbon();
    // Injected after the search, so the results are there and the failure hits the loading of
    // rooms.
    injectFault({{"fault", "status"}, {"amount", 500}, {"calls", "resvanas.getBlockAvailability"}});
    openProperty(*results().front());
    driver.waitFor(button("Cancel")).tap();
    driver.settle();
    scrollToRooms();
    screenshot("rooms not loaded");
    // A failed load must not be presented as a property without rooms.
    EXPECT_FALSE(driver.sees("No rooms available"));
    // The fault has to go before the tap, or the retry would fail the same way.
    servers().faults().clear();
    driver.tap("The rooms couldn't be loaded");
    driver.waitFor(button("Add a room"));
}

TEST_F(TabletRoomsTests, MarksRoomWithLowestPriceViewed)
{
    launch();
    searchLisbon();
    Hotels two{results().at(0), results().at(1)};
    // Dearer first: prices of 90 and 150 are visited as 150, then 90. The first visit has nothing
    // to beat, and the second sets the lowest price.
    std::ranges::sort(two, std::greater(), [](const auto &hotel) { return minPriceAmount(*hotel); });
    openProperty(*two[0]);
    scrollToRooms();
    EXPECT_FALSE(driver.sees("The lowest price you've seen"));

    driver.tap(button("Back"));
    driver.settle();
    openProperty(*two[1]);
    scrollToRooms();
    screenshot("room with the lowest price");
    EXPECT_TRUE(driver.sees("The lowest price you've seen in Lisbon"));
}
