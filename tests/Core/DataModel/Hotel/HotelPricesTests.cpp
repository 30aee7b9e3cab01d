/*
 * Checks what a property costs and how it can be paid: the lowest price, budgets, urgency
 * messages, accepted cards, refund deadlines and the list of charges. Prices come from two
 * sources, the offers of the property and the price found by the search, and the reservation
 * decides which one applies. The tests change the fixture's property and reservation step by step,
 * so later expectations build on earlier assignments.
 */
#include "Core/DataModel/Hotel/HotelPrices.h"

#include "Core/DataModel/Hotel/HotelPayment.h"
#include "Core/DataModel/Responses/Hotels/RZJSONCreditCard.h"
#include "Core/DataModel/Rooms/ChosenRooms.h"
#include "Core/DataModel/Rooms/OffersInTests.h"
#include "Core/DataModel/Rooms/ReservationDouble.h"
#include "Core/Localization/CurrencyServerDouble.h"

namespace {

// Starts with two adults in one room and a search price of 70 euros. No offer used here for the
// lowest price costs 70, so that result shows that the search price was taken.
class HotelPricesTests : public ReservationTests
{
protected:
    HotelPricesTests()
    {
        reservation_->adults = 2;
        reservation_->rooms = 1;
        hotel_.searchedMinPrice = Price{70, euro};
    }

    Hotel hotel_;
};

// Marks an offer as passing the filters, which minPriceAmount() requires once there are offers.
RZRoomBlock matching(RZRoomBlock room)
{
    room.matchesFilters = true;
    return room;
}

} // namespace

TEST_F(HotelPricesTests, MinPriceUsesOfferThatFitsAllAdults)
{
    EXPECT_EQ(minPriceAmount(hotel_), 70);
    // The third argument of offer() is the number of guests it sleeps, and the list holds the
    // total price for one room, two rooms and so on.
    hotel_.setRooms(offers(matching(offer("family", {150}, 4)), matching(offer("pair", {90, 170})),
                           matching(offer("same price", {90})), offer("filtered out", {50})));
    // The offer for 50 is cheaper but does not pass the filters. Of the two offers at 90 the one
    // listed first wins.
    EXPECT_EQ(minPriceAmount(hotel_), 90);
    EXPECT_EQ(getMinPrice(hotel_).room->blockId, "pair");
    // This list disregards the filters and starts with the cheapest offer, although that was given
    // last.
    EXPECT_EQ(possibleRoomsForCurrentOccupancy(hotel_).front()->blockId, "filtered out");

    reservation_->terms = OfferTerm::Breakfast;
    EXPECT_EQ(minPriceAmount(hotel_), 90) << "no room has breakfast";
    reservation_->terms = {};

    // Only the family room, which sleeps four, takes three adults. Five fit nowhere, so the
    // property becomes unavailable and the price falls back to the 70 of the search.
    reservation_->adults = 3;
    EXPECT_EQ(minPriceAmount(hotel_), 150) << "other guests need another room";
    reservation_->adults = 5;
    EXPECT_FALSE(isAvailable(hotel_));
    EXPECT_EQ(minPriceAmount(hotel_), 70);

    reservation_->adults = 2;
    reservation_->rooms = 2;
    EXPECT_EQ(minPriceAmount(hotel_), 70) << "for two rooms, the price comes from the search";
    reservation_->rooms = 1;
    // A group also gets the search price, although the offer for 90 would fit one room again.
    reservation_->isGroup = true;
    EXPECT_EQ(minPriceAmount(hotel_), 70);
    hotel_.searchedMinPrice.reset();
    // Without any usable price the result is -1, which must not be converted like an amount.
    EXPECT_EQ(minPriceAmount(hotel_), -1);
    EXPECT_EQ(minPriceAmountConverted(hotel_), -1);
}

TEST_F(HotelPricesTests, BudgetsAreComparedInOneCurrency)
{
    // One dollar is half a euro, so 70 euros are 140 dollars: a budget of 139 is too small and one
    // of exactly 140 suffices.
    readPricesIn(CurrencyCode("USD"), {{euro, 0.5}});
    EXPECT_FALSE(hotelIsWithinBudget(hotel_)) << "without a budget";
    hotel_.budget = RZBudget{.budget = {139, CurrencyCode("USD")}};
    EXPECT_FALSE(hotelIsWithinBudget(hotel_));
    EXPECT_FALSE(roomIsWithinBudget(hotel_, offer("1", {70})));
    hotel_.budget->budget.amount = 140;
    EXPECT_TRUE(hotelIsWithinBudget(hotel_));
    EXPECT_TRUE(roomIsWithinBudget(hotel_, offer("1", {70})));
    // A property without a price passes even without a budget, whereas the priced one above did
    // not.
    EXPECT_TRUE(hotelIsWithinBudget(Hotel()));
}

TEST_F(HotelPricesTests, RejectsBudgetWithoutAmount)
{
    EXPECT_FALSE(RZBudget::newWithDictionary({{"dest_type", "city"}}));
    // The amount may be text, a kind of destination without its own type becomes Other, and an
    // unusable currency is replaced by the user's current one.
    const auto budget = RZBudget::newWithDictionary({{"value", "80"}, {"dest_type", "region"}, {"currency", "?"}});
    ASSERT_TRUE(budget);
    EXPECT_EQ(budget->budgetType, RZBudget::Type::Other);
    EXPECT_EQ(budget->budget, (Price{80, CurrencyManager::instance()->currency()}));
}

TEST_F(HotelPricesTests, ReportsUrgencyWhenFewRoomsAreLeft)
{
    for (const auto &[rooms, isUrgent] : {std::pair{0, false}, {1, true}, {5, true}, {6, false}}) {
        hotel_.availableRooms = rooms;
        EXPECT_EQ(hasUrgency(hotel_), isUrgent) << rooms;
    }

    hotel_.availableRooms = 16;
    EXPECT_EQ(urgencyMessage(hotel_), "");
    // Remaining time is rounded down to whole hours: 179 minutes are 2 hours. The message appears
    // although 16 rooms are no cause for urgency.
    hotel_.checkinTodayUntilMinutes = 179;
    EXPECT_EQ(urgencyMessage(hotel_), "2 hours left to check in today");
    // With 0 minutes the check-in message gives way to the one about rooms.
    hotel_.checkinTodayUntilMinutes = 0;
    hotel_.availableRooms = 5;
    EXPECT_EQ(urgencyMessage(hotel_), "Only 5 rooms left");
}

namespace {

// Goes through the server's response format, so the types under test are created from the same
// fields as in a response.
std::shared_ptr<const CreditCardType> card(int id, bool isBookable, bool isPayable, bool isDirectPayment = false)
{
    RZJSONCreditCard response;
    response.creditcard_id = id;
    response.bookable = isBookable;
    response.payable = isPayable;
    response.is_direct_payment = isDirectPayment;
    return CreditCardType::creditCardWithJSON(response);
}

std::vector<qint64> idsOf(const CreditCardTypes &types)
{
    std::vector<qint64> ids;
    for (const auto &type : types)
        ids.push_back(type->ID());
    return ids;
}

} // namespace

TEST_F(HotelPricesTests, AppliesGlobalAndBritishOnlyCardRules)
{
    // Types 1, 2 and 3 are bookable although the property does not list them. 7 is missing because
    // it can only be used to pay on site, and 14 because it counts only for the country gb.
    hotel_.ccTypesById = {{5, card(5, true, false)}, {7, card(7, false, true)}, {14, card(14, true, false)}};
    EXPECT_EQ(idsOf(ccTypesBookable(hotel_)), (std::vector<qint64>{1, 2, 3, 5}));
    reservation_->country = CountryCode("gb");
    EXPECT_EQ(idsOf(ccTypesBookable(hotel_)), (std::vector<qint64>{1, 2, 3, 5, 14}));
    EXPECT_EQ(idsOf(payableCreditCards(hotel_)), std::vector<qint64>{7});
    EXPECT_FALSE(isCashOnly(hotel_));

    // A payable type is listed here too, but 18 does not keep the property from being cash only,
    // as 7 did above.
    hotel_.ccTypesById = {{18, card(18, false, true)}, {5, card(5, true, false, true)}};
    EXPECT_TRUE(isCashOnly(hotel_));
    EXPECT_TRUE(isRMPHotel(hotel_));
    EXPECT_TRUE(allBookableCreditCardsAreForDirectPaymentOnly(hotel_));
    // Having no cards at all does not count as having only direct payment cards.
    EXPECT_FALSE(allBookableCreditCardsAreForDirectPaymentOnly(Hotel()));
}

TEST_F(HotelPricesTests, RequiresSecurityCodeForListedOrAllCards)
{
    // While no ids are listed, the code is required for any card. A list narrows this to its
    // members, and it prevails even when the general flag is off.
    EXPECT_TRUE(isCVCRequiredForCreditCardType(hotel_, *card(1, true, true)));
    hotel_.creditCardIdsThatRequireCVC = {2};
    EXPECT_FALSE(isCVCRequiredForCreditCardType(hotel_, *card(1, true, true)));
    hotel_.cvcRequired = false;
    EXPECT_TRUE(isCVCRequiredForCreditCardType(hotel_, *card(2, true, true)));
}

TEST_F(HotelPricesTests, AllowsSameDayReservationWithoutCard)
{
    EXPECT_TRUE(shouldBookWithCCDetails(hotel_));
    EXPECT_FALSE(noCCRequiredOrNotRequiredForTonight(hotel_));
    hotel_.setNoCCExtended(true);
    EXPECT_TRUE(isCreditCardRequiredForTonight(hotel_)) << "in the base variant";
    // The first flag alone left the card required; together with this one the requirement is
    // lifted.
    hotel_.setNoCCAfterFour(true);
    EXPECT_TRUE(noCCRequiredOrNotRequiredForTonight(hotel_));
}

TEST_F(HotelPricesTests, SelectionIsRefundableUntilEarliestDeadline)
{
    const auto refundableUntil = [](int day) {
        RZRoomBlock room = offer("1", {90});
        room.refundable = true;
        room.refundableUntil = QDateTime(QDate(2027, 5, day), QTime(12, 0), Qt::UTC);
        return room;
    };
    // The earlier deadline is placed last, so taking the first room's date would fail.
    const RZRoomBlocks rooms = offers(refundableUntil(3), refundableUntil(1));
    EXPECT_EQ(findEarliestRefundableUntilDate(rooms), rooms.back()->refundableUntil);
    // One room that is not refundable makes the whole selection non-refundable, shown by an
    // invalid date. An empty selection gives the same result.
    EXPECT_FALSE(findEarliestRefundableUntilDate(offers(refundableUntil(3), offer("2", {80}))).isValid());
    EXPECT_FALSE(findEarliestRefundableUntilDate({}).isValid());
}

TEST_F(HotelPricesTests, ListsChargesOfFirstSelectedRoom)
{
    RZRoomBlock room = offer("chosen", {90});
    room.currencyCode = euro;
    EXPECT_TRUE(priceBreakdownStringForFirstRoom(offers(room), nullptr).isEmpty());
    PriceExtraCharge tax;
    tax.name = "city tax";
    tax.baseAmount = 2;
    tax.currencyCode = euro;
    tax.priceMode = PriceExtraCharge::PriceMode::PerNight;
    // Without a breakdown from the server, the charges stored with the price for one room are
    // listed.
    room.incrementalPrice.front().extraCharges = {tax};
    EXPECT_TRUE(priceBreakdownStringForFirstRoom(offers(room), nullptr).contains("city tax"));

    // Builds a block with two charges; the second has no inclusion type and must not show up in
    // the text.
    const auto chargedAs = [](const char *name, const char *inclusion) {
        return RZBlockPrice{.priceBreakdowns = {{.charges = {{.value = RZPriceValue{"9 EUR", 9},
                                                              .name = name,
                                                              .inclusionType = inclusion,
                                                              .valueDescription = "10%"},
                                                             {.name = "of no known kind"}}}}};
    };
    RZBookPriceBreakdown breakdown;
    // The block is found by its id, not its position: the first one belongs to another room. Its
    // VAT then replaces the city tax stored with the room.
    breakdown.blocks = {{"another", chargedAs("service", "excluded")}, {"chosen", chargedAs("VAT", "included")}};
    EXPECT_EQ(priceBreakdownStringForFirstRoom(offers(room), &breakdown), "including €9 (10%) VAT");
}
