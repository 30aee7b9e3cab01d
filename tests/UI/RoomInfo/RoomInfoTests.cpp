#include "Core/DataModel/Reservation/ResvanaPrices.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Rooms/PropertyWithOffers.h"
#include "Core/Rooms/RoomInfoTexts.h"
#include "Core/Support/ApplicationDouble.h"
#include "Core/Tracking/ExperimentVariant.h"
#include "Platform/Containers/Navigation/UINavigationController.h"
#include "Platform/Foundation/Device.h"
#include "UI/Navigation/Routes/ReservingRoutes.h"
#include "UI/RoomInfo/Controls/RZRoomActionView.h"
#include "UI/RoomInfo/RoomInfoViewController.h"
#include "UI/ScreensUnderTest.h"

namespace {

// Plays the list of rooms while the user is adding one. It only notes the room, so any change to
// the stay would have to come from the page itself.
class AddingList : public Object, public RoomInfoResvanaActionsDelegate
{
public:
    bool addingRooms() const override { return true; }
    void roomInfoViewControllerWantsToAddRoom(const RZRoomBlock &room) override { added << room.blockId; }

    QStringList added;
};

class RoomInfoTests : public ScreensUnderTest
{
protected:
    RoomInfoTests()
    {
        ApplicationServices::plugIn(application);
        twin.nameWithoutPolicies = "Twin room";
        // Two alternatives, not three beds: one double bed at index 0, or two single beds at index
        // 1.
        twin.bedConfigurations = {{{{"double bed", 1, {}, {}}}}, {{{"single beds", 2, {}, {}}}}};
    }

    // Copies the twin on each call. A change to the twin reaches the hotel only when this is
    // called again, while the suite is shared.
    RZRoomBlocks offers() const { return {std::make_shared<RZRoomBlock>(twin), suite}; }

    // Relies on the twin being the first offer. The empty controller below the page gives it
    // somewhere to return to when it closes itself.
    void openTwin(Weak<RoomInfoResvanaActionsDelegate> delegate = {})
    {
        hotel = chooseProperty(offers());
        screen = std::make_shared<RoomInfoViewController>(RoomInfoRoute{stay, hotel->rooms().front(), {}, delegate});
        const auto navigation = std::make_shared<UINavigationController>(std::make_shared<UIViewController>());
        navigation->pushViewController(screen, false);
        driver.open(navigation);
        driver.settle();
    }

    const std::shared_ptr<ApplicationDouble> application = std::make_shared<ApplicationDouble>();
    const std::shared_ptr<Resvana> stay = Resvana::currentResvana();
    // Prices are totals by number of rooms: one costs 100, two cost 190.
    RZRoomBlock twin = namedOffer("twin", {100, 190});
    const std::shared_ptr<const RZRoomBlock> suite = std::make_shared<RZRoomBlock>(namedOffer("suite", {300}));
    std::shared_ptr<Hotel> hotel;
    std::shared_ptr<RoomInfoViewController> screen;

    std::vector<double> formTotals;
    // Returning true marks the route as handled, so no real form opens. Declared after the totals,
    // it is also destroyed before them.
    const Subscription form = provideRoute<ReservationFormRoute>([this](auto &, const ReservationFormRoute &route) {
        formTotals.push_back(totalPrice(*route.stay));
        return true;
    });
};

TEST_F(RoomInfoTests, TabletShowsFreeCancellationAndLoyaltyBenefits)
{
    Device::setTablet(true);
    twin.refundable = true;
    twin.isLumaroDeal = true;
    hotel = chooseProperty(offers());
    RoomInfoRoute route{stay, hotel->rooms().front()};
    // Here the page gets its hotel in the route and opens without a navigation controller.
    route.hotel = hotel;
    driver.open(std::make_shared<RoomInfoViewController>(route));
    driver.settle();
    EXPECT_TRUE(driver.sees("Free cancellation included"));
    EXPECT_TRUE(driver.sees("Lumaro benefits here"));
}

TEST_F(RoomInfoTests, SpeaksTheNameInTheTitleUnlessTheFirstRowDoes)
{
    openTwin();
    EXPECT_TRUE(driver.sees(heading(twin.name)));
    // On a phone the title carries the room's name; on a tablet it reads "Room details" instead.
    Device::setTablet(true);
    openTwin();
    EXPECT_TRUE(driver.sees(heading("Room details")));
}

TEST_F(RoomInfoTests, ShowsAndReservesOneRoomWhateverIsSelected)
{
    chooseProperty(offers());
    // Two twins and a suite would cost 190 + 300 = 490. The page must still show 100, and
    // reserving has to replace this selection with a single twin.
    stay->setBookedCount(2, twin);
    stay->setBookedCount(1, *suite);
    openTwin();
    EXPECT_TRUE(driver.sees("€100"));
    driver.tap({QAccessible::ListItem, "2 single beds"});
    driver.tap(button("Reserve"));
    EXPECT_EQ(formTotals, std::vector{100.0});
    // The tapped single beds are the second alternative, hence index 1.
    EXPECT_EQ(stay->bookedRoomInstancesForRoom(twin).at(0).preferredBedConfigurationIndex, 1u);
}

TEST_F(RoomInfoTests, PrefersInstantReservation)
{
    int openedSheets = 0;
    // The raised count converts to true, which marks the route as handled and keeps the form from
    // opening.
    const auto instant = provideRoute<InstantReservationRoute>([&](auto &, const auto &) { return ++openedSheets; });
    openTwin();
    driver.tap(button("Reserve"));
    EXPECT_EQ(openedSheets, 1);
    EXPECT_TRUE(formTotals.empty());
}

TEST_F(RoomInfoTests, LetsInstantReservationOpenForm)
{
    // The instant reservation may hand over to the form through the route's own callback, and that
    // must open it exactly once.
    const auto instant = provideRoute<InstantReservationRoute>([](UIViewController &from, const auto &route) {
        route.openForm(from);
        return true;
    });
    openTwin();
    driver.tap(button("Reserve"));
    EXPECT_EQ(formTotals.size(), 1);
}

TEST_F(RoomInfoTests, FollowsRefreshedAndWithdrawnOffer)
{
    openTwin();
    // Changes the fixture's twin only; the open page follows once the hotel receives new offers.
    twin.incrementalPrice.front().amount = 120;
    hotel->setRooms(offers());
    driver.settle();
    EXPECT_TRUE(driver.sees("€120"));

    // The twin is missing from these offers, so the page has to disable its button although it is
    // still open.
    hotel->setRooms({suite});
    driver.settle();
    EXPECT_FALSE(driver.find(button("Not available")).isEnabled());
}

TEST_F(RoomInfoTests, OfferWithoutPricesCannotBeReserved)
{
    // Cleared before opening, because the offers are copied at that point.
    twin.incrementalPrice.clear();
    openTwin();
    EXPECT_FALSE(driver.sees("€"));
    EXPECT_FALSE(driver.find(button("Not available")).isEnabled());
}

TEST_F(RoomInfoTests, LeavesAddingToTheList)
{
    const auto list = std::make_shared<AddingList>();
    // The page holds the delegate weakly, so the shared pointer above has to keep the list alive.
    openTwin(list.get());
    driver.tap(button("Add room"));
    EXPECT_EQ(list->added, QStringList{"twin"});
    EXPECT_TRUE(stay->roomBlocks().empty());
}

TEST_F(RoomInfoTests, AsksBeforeSelectingAndReturnsToOtherSelectedRooms)
{
    openTwin();
    // With nothing selected, the page asks first and then selects the twin, which gives a total of
    // 100.
    screen->actions().actionBook();
    driver.waitFor(button("Yes, continue")).tap();
    driver.settle();
    EXPECT_EQ(formTotals, std::vector{100.0});

    // Now the stay also holds another room. Instead of opening the form a second time, the page
    // asks to check the rooms and goes back.
    stay->setBookedCount(1, *suite);
    screen->actions().actionBook();
    driver.waitFor("Check your rooms");
    driver.tap(button("OK"));
    driver.settle();
    EXPECT_FALSE(screen->isVisible());
    EXPECT_EQ(formTotals.size(), 1u);
}

TEST_F(RoomInfoTests, NamesConditions)
{
    struct Case
    {
        bool refundable, deposit, special;
        QString expected;
    };
    // Free cancellation wins even when a deposit is required. Without it, "Pay later" appears only
    // if there is no deposit, and special conditions come first. The non-refundable text remains
    // for a deposit without special conditions.
    for (const Case &each : {Case{true, true, false, "Free cancellation"},
                             {false, false, false, "Pay later"},
                             {false, false, true, "Special conditions, Pay later"},
                             {false, true, true, "Special conditions"},
                             {false, true, false, translatedStringForTag("non_refundable")}}) {
        twin.refundable = each.refundable;
        twin.isDepositRequired = each.deposit;
        twin.hasSpecialConditions = each.special;
        openTwin();
        EXPECT_TRUE(driver.names().contains(each.expected, Qt::CaseInsensitive)) << qPrintable(each.expected);
    }
}

TEST_F(RoomInfoTests, NumbersOnlyBedConfigurationsWithBeds)
{
    // The empty configuration comes first but gets no number, so the double bed is still option 1.
    twin.bedConfigurations.insert(twin.bedConfigurations.begin(), RoomBedConfiguration());
    EXPECT_EQ(beddingOptionsText(twin), "Option 1\n1 x double bed\n\nOption 2\n2 x single beds");
}

TEST_F(RoomInfoTests, ActionViewSharesTheLimitOfItsRoomTypeUnderExperiment)
{
    RZRoomBlock withBreakfast = namedOffer("breakfast", {120, 240});
    // The same room id makes both offers one room type. Two prices allow two rooms, and both are
    // already taken by the offer with breakfast.
    withBreakfast.roomId = twin.roomId;
    hotel = chooseProperty({std::make_shared<RZRoomBlock>(twin), std::make_shared<RZRoomBlock>(withBreakfast)});
    stay->setBookedCount(2, withBreakfast);
    const auto view = std::make_shared<RZRoomActionView>(nullptr);
    view->setHotel(hotel);
    view->setRoom(hotel->rooms().front());
    driver.open(view);

    for (const int variant : {0, 1}) {
        // The variant lasts for one round, and the view has to reload after it is set. In variant
        // 0 the twin can still be added; in variant 1 the two rooms with breakfast use up the
        // shared limit.
        const ExperimentVariant limit("disable_invalid_room_combinations_iphone", variant);
        view->reloadData();
        EXPECT_EQ(driver.find(button("Add a room")).isEnabled(), variant == 0);
    }
}

} // namespace
