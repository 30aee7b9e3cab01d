/*
 * Checks the free functions that compute totals, deals, date limits and descriptive texts from a
 * stay. The fixture supplies the stay, the twin and suite offers and a fixed clock, with check-in
 * on 1 March 2026. A test changes the offers, hands them to the hotel and then books rooms; the
 * functions read the result from the stay. Sign-in, experiment variants and the clock are shared
 * inputs that some results also depend on.
 */
#include "Core/DataModel/Reservation/ResvanaDates.h"
#include "Core/DataModel/Reservation/ResvanaPrices.h"
#include "Core/DataModel/Reservation/ResvanaTexts.h"
#include "Core/DataModel/Reservation/StayUnderTest.h"
#include "Core/Support/Dates/Dates.h"
#include "Core/Support/Identity/TestAccount.h"
#include "Core/Tracking/ExperimentVariant.h"

namespace {

using ResvanaPricesTests = StayUnderTest;

TEST_F(ResvanaPricesTests, TotalsAreZeroWithoutSelection)
{
    // With nothing selected, conditions over the rooms differ in their default: pay later and
    // cheapest hold for an empty selection, while deal, last available and non-refundable do not.
    EXPECT_EQ(totalPrice(*stay), 0);
    EXPECT_EQ(totalLumaroDiscount(*stay), 0);
    EXPECT_TRUE(isPayLater(*stay));
    EXPECT_TRUE(allRoomsAreCheapest(*stay));
    EXPECT_FALSE(hasAnyNonRefundableRooms(*stay));
    EXPECT_FALSE(commonRefundableUntil(*stay).isValid());
    EXPECT_FALSE(isDeal(*stay));
    EXPECT_FALSE(allRoomsAreLastAvailable(*stay));
}

TEST_F(ResvanaPricesTests, TotalsAreExact)
{
    RoomAddon breakfast;
    breakfast.ID = "breakfast";
    breakfast.priceMode = RoomAddon::PerPersonPerNight;
    breakfast.pricePerUnit = 0.1;
    // The bed has no price set, so it adds nothing to the totals.
    RoomAddon bed;
    bed.ID = "bed";
    bed.type = RoomAddon::extraBed;
    twin.possibleAddons = {breakfast, bed};
    // Entry n is the price for n rooms together, not for the nth room: three twins cost 330.5.
    twin.noLumaroIncrementalPrice = prices({110.1, 220.3, 330.5});
    stay->setNumberOfNights(3);
    stay->setGuestInfo(RZGuestInfo(8, 4)); // two in each room
    stay->hotel()->setRooms(offers(twin, suite));
    stay->setBookedCount(3, twin);
    stay->setBookedCount(1, suite);
    stay->activateAddonWithId("breakfast", twin, 0);
    stay->activateAddonWithId("bed", twin, 1);

    // 0.1 for two guests and three nights. In plain doubles 0.1 × 3 × 2 gives 0.6000000000000001,
    // so the exact comparison demands decimal-precise sums.
    EXPECT_EQ(totalAddonsPrice(*stay), 0.6);
    EXPECT_EQ(totalPrice(*stay), 550.9);
    // The suite has no separate non-member price.
    EXPECT_EQ(totalNoLumaroPrice(*stay), 581.1);
    EXPECT_EQ(totalLumaroDiscount(*stay), 0) << "while nobody is signed in";
    // The discount is 581.1 − 550.9 = 30.2, and it is granted to signed-in users; until then it is
    // zero although both totals are known.
    TestAccount::signIn("token");
    EXPECT_EQ(totalLumaroDiscount(*stay), 30.2);
    EXPECT_EQ(totalNumberOfRooms(*stay), 4);
    EXPECT_EQ(maximumGuestCapacity(*stay), 11);
    EXPECT_TRUE(allRoomsAreLastAvailable(*stay));
    EXPECT_FALSE(allRoomsAreCheapest(*stay));

    // A cancelled room no longer counts, so the price falls to the entry for two twins, 220.3,
    // instead of losing a third of 330.5.
    stay->bookedRoomInstanceForRoom(twin, 2)->cancelled = true;
    EXPECT_EQ(totalNoLumaroPriceForRoom(*stay, twin), 220.3);
}

TEST_F(ResvanaPricesTests, PrefersServerTotal)
{
    stay->hotel()->currencyCode = euro;
    stay->setBookedCount(1, twin);
    // No breakdown has arrived yet, so the total comes from the offer's own price.
    EXPECT_EQ(totalPriceString(*stay), "€100");
    EXPECT_TRUE(isShowingTrueFullPrice(*stay));

    RZPriceBreakdown ofRoom;
    ofRoom.total = RZTotalCharge{.sumIncluded = RZPriceValue{"€112.30", 112.3}};
    ofRoom.charges = {{.value = RZPriceValue{"€3", 3}, .name = "City tax", .inclusionType = "excluded"}};
    RZBookPriceBreakdown breakdown;
    breakdown.total = ofRoom.total;
    // Keyed by block ID, which is how the price of the twin is found in the server's answer.
    breakdown.blocks["twin"].priceBreakdowns = {ofRoom};
    stay->updatePriceBreakdownResults(breakdown, {});
    EXPECT_EQ(totalPriceValue(*stay), 112.3);
    // The number is formatted in the hotel currency without decimals, so 112.3 appears as €112 and
    // the server's text €112.30 is not used.
    EXPECT_EQ(priceWithoutAddonsString(*stay, twin), "€112");
    EXPECT_EQ(totalPriceInHotelCurrencyString(*stay), "€112");
    // The city tax of 3 is listed as excluded from the server total, so the amount shown is not
    // the full price.
    EXPECT_FALSE(isShowingTrueFullPrice(*stay));
}

TEST_F(ResvanaPricesTests, CombinesConditionsOfSelectedRooms)
{
    const QDateTime until({2026, 3, 3}, {12, 0}, Qt::UTC);
    twin.refundable = suite.refundable = true;
    twin.refundableUntil = suite.refundableUntil = until;
    twin.isSmartDeal = true;
    suite.isLastMinuteDeal = true;
    suite.lastMinuteDealPercentage = 20;
    stay->hotel()->setRooms(offers(twin, suite));
    stay->setBookedCount(1, twin);
    // A smart deal counts as a deal but has no deal type of its own. The type appears once the
    // last-minute suite is selected.
    EXPECT_TRUE(isDeal(*stay));
    EXPECT_EQ(dealType(*stay), DealType::None);
    // Booking one twin leaves others free, so there is no last available block.
    EXPECT_EQ(lastAvailableRoomBlock(*stay), nullptr);

    stay->setBookedCount(1, suite);
    EXPECT_EQ(dealType(*stay), DealType::LastMinute);
    EXPECT_EQ(dealDiscount(*stay), 20);
    EXPECT_EQ(lastAvailableRoomBlock(*stay)->blockId, "suite");
    EXPECT_EQ(commonRefundableUntil(*stay), until);
    // Without a date for the suite there is no common date, though both rooms stay refundable. The
    // offers are set again so that the change reaches the hotel.
    suite.refundableUntil = {};
    stay->hotel()->setRooms(offers(twin, suite));
    EXPECT_FALSE(commonRefundableUntil(*stay).isValid());
    EXPECT_FALSE(hasAnyNonRefundableRooms(*stay));
}

TEST_F(ResvanaPricesTests, LimitsStayToThirtyNightsAndSearchableRange)
{
    // Thirty nights from 1 March end on 31 March.
    EXPECT_EQ(maxCheckoutDate(*stay), QDate(2026, 3, 31));
    stay->setNumberOfNights(30);
    EXPECT_FALSE(possibleToAddNight(*stay));
    stay->setNumberOfNights(1);
    EXPECT_TRUE(possibleToAddNight(*stay));
    EXPECT_FALSE(possibleToSubstractNight(*stay));
    // Ten days before the end of the searchable range that end is the nearer limit, so the stay
    // cannot reach thirty nights.
    stay->setCheckin(maxCheckoutDate().addDays(-10));
    EXPECT_EQ(maxCheckoutDate(*stay), maxCheckoutDate());
}

TEST_F(ResvanaPricesTests, AllowsNightInProgressUntilTwo)
{
    stay->setCheckin({2026, 2, 28});
    EXPECT_FALSE(isCheckinDateAllowed(*stay));
    // With this variant, last night's date stays bookable shortly after midnight: at 00:30 on 1
    // March, 28 February is allowed.
    const ExperimentVariant variant("book_after_midnight_for_the_same_night_iphone", 1);
    Calendar::setNow(QDateTime({2026, 3, 1}, {0, 30}, Calendar::zone()));
    EXPECT_TRUE(isCheckinDateAllowed(*stay));
    stay->setCheckin({2026, 2, 24});
    // A check-in that is too old moves to today, not to the night still in progress.
    dropPastCheckin(*stay);
    EXPECT_EQ(stay->checkin(), QDate(2026, 3, 1));

    stay->setCheckin({2026, 2, 28});
    // The subscription has to be alive when the clock moves. At two o'clock the night in progress
    // ends, the observer runs, and the check-in advances to 1 March.
    const Subscription night = observeEarliestCheckin([this] { dropPastCheckin(*stay); });
    Calendar::setNow(QDateTime({2026, 3, 1}, {2, 0}, Calendar::zone()));
    EXPECT_EQ(stay->checkin(), QDate(2026, 3, 1));
}

TEST_F(ResvanaPricesTests, OnlyDefaultCheckinMovesBackWithToday)
{
    const QDate today = Calendar::today(), tomorrow = today.addDays(1);
    // Each case changes a fresh stay and states whether its check-in then counts as chosen by the
    // user. Setting nights or guests does not make it so. Setting dates or restoring a search
    // does, even with unchanged values.
    const struct
    {
        const char *name;
        std::function<void(Resvana &stay)> change;
        bool isChosen;
    } changes[] = {
        {"none", [](Resvana &) {}, false},
        {"nights", [](Resvana &stay) { stay.setNumberOfNights(3); }, false},
        {"guests", [](Resvana &stay) { stay.setGuestInfo(RZGuestInfo(1)); }, false},
        {"same dates", [](Resvana &stay) { stay.setDates(stay.checkin(), stay.checkout()); }, true},
        {"same search", [](Resvana &stay) { stay.restoreSearch(RZSearchOptions(*stay.searchOptions())); }, true},
        {"past check-in",
         [&](Resvana &stay) {
             // Seen from tomorrow, this check-in is past. Following today replaces it, and the
             // replacement counts as a default again.
             stay.setCheckin(today);
             followToday(stay);
         },
         false},
    };
    for (const auto &[name, change, isChosen] : changes) {
        SCOPED_TRACE(name);
        // The clock starts a day ahead so that the new stay takes tomorrow as its default
        // check-in, and it is turned back below.
        Calendar::setNow(QDateTime(tomorrow, {9, 0}, Calendar::zone()));
        Resvana::setCurrentResvana(std::make_shared<Resvana>());
        change(*Resvana::currentResvana());
        // The stay is replaced before the check, so whether the check-in was chosen must carry
        // over to its successor.
        Resvana::resetResvana();
        Resvana &next = *Resvana::currentResvana();
        const int nights = next.numberOfNights();
        Calendar::setNow(QDateTime(today, {9, 0}, Calendar::zone()));
        // A default check-in goes back from tomorrow to today, a chosen one stays, and the number
        // of nights is kept either way.
        followToday(next);
        EXPECT_EQ(next.checkin(), isChosen ? tomorrow : today);
        EXPECT_EQ(next.numberOfNights(), nights);
    }
}

TEST_F(ResvanaPricesTests, UsesPropertyCheckInAndCheckOutTimes)
{
    stay->hotel()->checkInFrom = QString("14:30");
    stay->hotel()->checkOutUntil = QString("11:00");
    // The property's time is read in the calendar's zone and joined to the check-in date;
    // check-out works alike with its own time.
    EXPECT_EQ(checkinDateHotelTimeJoined(*stay), QDateTime({2026, 3, 1}, {14, 30}, Calendar::zone()));
    EXPECT_EQ(checkoutDateHotelTimeJoined(*stay), QDateTime({2026, 3, 2}, {11, 0}, Calendar::zone()));
}

TEST_F(ResvanaPricesTests, FormatsStayDescription)
{
    EXPECT_EQ(pricesForNightsAndGuestsStr(*stay), "for 1 night and 2 guests");
    EXPECT_EQ(pricesForGuestsStr(*stay), "Prices for 2 guests (01 Mar – 02 Mar)");
    stay->setGuestInfo(RZGuestInfo(1));
    EXPECT_EQ(pricesForNightsAndGuestsStr(*stay), "for 1 night and 1 guest");
    stay->setNumberOfNights(2);
    EXPECT_EQ(pricesForNightsAndDatesStr(*stay), "Price for 2 nights (01 Mar – 03 Mar)");
    EXPECT_EQ(nightsAndDatesStr(*stay), "2 nights (01 Mar – 03 Mar)");
    stay->setBookedCount(2, twin);
    // One guest was searched for, but the text says four: once rooms are selected it states how
    // many people they hold, two for each twin.
    EXPECT_EQ(nightsGuestsRoomsStr(*stay), "2 nights, 4 guests, 2 rooms");
    EXPECT_EQ(nightsAndRoomsUpToGuestsMarkup(*stay), "<b>2 nights</b>, 2 rooms for up to 4 guests");
    EXPECT_EQ(checkinStr(*stay), "Sun 01 Mar 2026");
}

}
