/*
 * Covers an offer from its creation out of a parsed response to its prices, savings, sort order,
 * urgency, policies, charges and addons. Many results depend on more than the offer itself: the
 * fixture's `reservation_` supplies the adults, the cancelled rooms and, by offer id, the booked
 * rooms, so a test sets these before it asks the offer. The helper offer() takes an id and a list
 * of prices, in which the nth price is the total for n rooms and the length is the number of rooms
 * left. A few settings are static and outlive a single offer, so their place within a test
 * matters.
 */
#include "Core/DataModel/Responses/Hotels/RZJSONHotelText.h"
#include "Core/DataModel/Responses/ResponseFromText.h"
#include "Core/DataModel/Responses/Rooms/RZJSONRoomBlock.h"
#include "Core/DataModel/Rooms/CardCharge.h"
#include "Core/DataModel/Rooms/OffersInTests.h"
#include "Core/DataModel/Rooms/RZRoomBlockCreateFromJSON.h"
#include "Core/DataModel/Rooms/ReservationDouble.h"
#include "Core/Localization/ResvanaI18N.h"

namespace {

// The base amount is the rate of the charge, such as 10 for 10%, and the total is what it comes
// to, such as 9 on a price of 90.
PriceExtraCharge charge(const char *name, double base, double total,
                        PriceExtraCharge::PriceMode mode = PriceExtraCharge::PriceMode::PerNight)
{
    PriceExtraCharge charge;
    charge.name = name;
    charge.baseAmount = base;
    charge.totalAmount = total;
    charge.priceMode = mode;
    return charge;
}

} // namespace

using OfferTests = ReservationTests;

TEST_F(OfferTests, UsesIncrementalPriceForSeveralRooms)
{
    const RZRoomBlock room = offer("1", {90, 170, 240});
    // A count outside the list uses the nearest end: 0 rooms give the first price and 5 rooms the
    // last. Two rooms cost their own total of 170, not twice 90.
    EXPECT_EQ(room.totalPriceForNumberOfRooms(0), 90);
    EXPECT_EQ(room.totalPriceForNumberOfRooms(2), 170);
    EXPECT_EQ(room.totalPriceForNumberOfRooms(5), 240);
    // With one cancelled room, asking for 2 gives the price of one room, and asking for 1 doesn't
    // fall below it.
    reservation_->cancelled = 1;
    EXPECT_EQ(room.totalPriceForNumberOfRooms(2), 90);
    EXPECT_EQ(room.totalPriceForNumberOfRooms(1), 90);
    // An offer without prices answers -1, which cannot be mistaken for an amount.
    EXPECT_EQ(offer("sold out", {}).totalPriceForNumberOfRooms(1), -1);

    // priceDetails() takes its count from the rooms booked under this id. The cancelled room set
    // above doesn't lower it, so 2 rooms give 170, and 9 rooms end at the last price.
    reservation_->booked["1"] = 2;
    EXPECT_EQ(room.priceDetails()->amount, 170);
    reservation_->booked["1"] = 9;
    EXPECT_EQ(room.priceDetails()->amount, 240);
}

TEST_F(OfferTests, SavingsAreRoundedToWholePercent)
{
    // A saving is the part of the higher rate that is not paid: 120 against 100 saves 20 / 120, or
    // 16.7%, rounded to 17. Without a rack rate the minimum rate takes its place, but only for a
    // Lumaro deal, as the fifth and sixth cases show. In the last case the two savings differ: 50
    // / 150 gives 33 and 20 / 120 gives 17.
    const struct
    {
        double rackRate, minRate, price;
        bool isLumaro;
        int saving, lumaroSaving;
    } cases[] = {
        {120, 0, 100, false, 17, 0},   {59.9, 0, 47.92, false, 20, 0}, {108, 0, 97, false, 10, 0},
        {100, 0, 100, false, 0, 0},    {0, 120, 100, true, 17, 17},    {0, 120, 100, false, 0, 0},
        {150, 120, 100, true, 33, 17},
    };
    // A static setting that applies to all offers, so it has to be on before the cases run.
    RZRoomBlock::setUseNoLumaroMinRate(true);
    for (const auto &expected : cases) {
        RZRoomBlock room = offer("1", {expected.price});
        room.givenRackRate = expected.rackRate;
        room.noLumaroMinRate = expected.minRate;
        room.isLumaroDeal = expected.isLumaro;
        EXPECT_EQ(room.rackRateSavingPercentage(), expected.saving) << (&expected - cases);
        EXPECT_EQ(room.lumaroRateSavingsPercentage(), expected.lumaroSaving) << (&expected - cases);
        // With no price to compare, a saving is 0 whatever the rates are.
        room.incrementalPrice.clear();
        EXPECT_EQ(room.rackRateSavingPercentage(), 0);
        EXPECT_EQ(room.lumaroRateSavings(), 0);
    }
    // Switched off for the tests that follow as well. The minimum rate of 120 then no longer
    // serves as a rack rate.
    RZRoomBlock::setUseNoLumaroMinRate(false);
    RZRoomBlock room = offer("1", {100});
    room.noLumaroMinRate = 120;
    room.isLumaroDeal = true;
    EXPECT_EQ(room.rackRate(), 0);
}

TEST_F(OfferTests, SortsByFitThenPrice)
{
    reservation_->adults = 3;
    // Two booked rooms make "pair" count with its total of 160, so it comes after "family" at 150
    // and not first at 80. "small" is the cheapest, but it comes last because it doesn't fit three
    // adults.
    reservation_->booked["pair"] = 2;
    const RZRoomBlock small = offer("small", {50}), family = offer("family", {150}, 4);
    const RZRoomBlock triple = offer("triple", {120}, 3), pair = offer("pair", {80, 160}, 3);
    const std::vector<const RZRoomBlock *> expected{&triple, &family, &pair, &small};
    // The offers are sorted as pointers, so the comparison below checks that they are the very
    // same objects.
    std::vector<const RZRoomBlock *> sorted{&small, &pair, &family, &triple};
    std::ranges::sort(sorted, [](auto *a, auto *b) { return a->compare(*b) < 0; });
    EXPECT_EQ(sorted, expected);
    // By price alone the fit is ignored, and 50 comes before 160.
    EXPECT_TRUE(small.compareByPrice(pair) < 0);
}

TEST_F(OfferTests, ReportsUrgencyWhenFewRoomsAreLeft)
{
    // Only the number of prices matters here: five rooms left is urgent, six is not.
    const RZRoomBlock five = offer("five", {1, 2, 3, 4, 5}), six = offer("six", {1, 2, 3, 4, 5, 6});
    EXPECT_TRUE(five.roomHasUrgency());
    EXPECT_FALSE(six.roomHasUrgency());
    EXPECT_EQ(five.urgencyMessageIncludingSelection(), "Only 5 rooms left");
    EXPECT_TRUE(six.urgencyMessageIncludingSelection().isNull());
    // Booked rooms are taken off what is left. Five minus five leaves none, and six minus five
    // leaves one, so "six" gets a message although it has no urgency of its own.
    reservation_->booked = {{"five", 5}, {"six", 5}};
    EXPECT_EQ(five.urgencyMessageIncludingSelection(), "No more rooms left");
    EXPECT_EQ(six.urgencyMessageIncludingSelection(), "Only 1 room left");
    EXPECT_EQ(offer("sold out", {}).roomUrgencyMessage(), "No more rooms left");
}

TEST_F(OfferTests, KeepsOnePolicyPerTypeAndEscapesHTML)
{
    RZRoomBlock room = offer("1", {90});
    // An unknown type is ignored, which is why five added policies leave three.
    room.addPolicy(HotelPolicy("POLICY_WEATHER", "Sun"));
    room.addPolicy(HotelPolicy("POLICY_CANCELLATION", "Free"));
    // A later policy of the same type replaces the earlier one, so "Free" is gone. The markup in
    // it must come out as plain text, and the run of blanks and the line break become one blank.
    room.addPolicy(HotelPolicy("POLICY_CANCELLATION", "<b>Never</b>  & \n no refund"));
    room.addPolicy(HotelPolicy("POLICY_HOTEL_MEALPLAN", "None"));
    room.addPolicy(HotelPolicy("POLICY_HOTEL_PETS"));
    // The meal plan of the offer takes precedence over the "None" of the policy. The pets policy
    // has no text and is left out of the description, though it still counts above.
    room.mealPlan = "Breakfast";
    ASSERT_EQ(room.policies().size(), 3);
    EXPECT_EQ(room.policiesDescription(),
              "<p><b>Cancellation</b><br />&lt;b&gt;Never&lt;/b&gt; &amp; no refund</p>"
              "<p><b>Meals</b><br />Breakfast</p>");
}

TEST_F(OfferTests, DescribesIncludedAndExcludedCharges)
{
    RZRoomBlock room;
    EXPECT_EQ(room.includeText(), "");
    // The text is trimmed, and a part that is not given leaves no line behind.
    room.addPolicy(HotelPolicy("POLICY_SUMMARY_EXCLUDED", " city tax "));
    EXPECT_EQ(room.includeText(), "Not included: city tax");
    room.addPolicy(HotelPolicy("POLICY_SUMMARY_INCLUDED", "10% VAT"));
    // Included charges come first, although their policy was added second.
    EXPECT_EQ(room.includeText(), "Included: 10% VAT\nNot included: city tax");
}

TEST_F(OfferTests, AChargeIsCommonWhenEveryRoomHasIt)
{
    using enum PriceExtraCharge::PriceMode;
    const auto room = [](std::vector<PriceExtraCharge> charges) {
        auto room = std::make_shared<RZRoomBlock>(offer("1", {90}));
        // Sets the charges of the first price only, the one for a single room.
        room->incrementalPrice[0].extraCharges = std::move(charges);
        return std::shared_ptr<const RZRoomBlock>(room);
    };
    // VAT comes to 9 in one room and 12 in the other, but it is 10% in both and so counts as
    // common. Towels cost 5 and 6 and are not the same charge.
    const PriceExtraCharge vat = charge("VAT", 10, 9, Percentage), tax = charge("City tax", 2, 4);
    const auto first = room({vat, tax, charge("Towels", 5, 5)});
    const auto second = room({charge("Towels", 6, 6), charge("VAT", 10, 12, Percentage), tax});
    EXPECT_EQ(commonExtraChargesAmongRoomBlocks({first, second}), (std::vector{vat, tax}));
    EXPECT_EQ(commonExtraChargesAmongRoomBlocks({first, second, room({vat})}), std::vector{vat});
    // A room without prices has no charges, so nothing can be common to both.
    EXPECT_TRUE(commonExtraChargesAmongRoomBlocks({first, std::make_shared<RZRoomBlock>()}).empty());
    EXPECT_TRUE(commonExtraChargesAmongRoomBlocks({}).empty());
}

TEST_F(OfferTests, PricesAddonsByGuestsAndNights)
{
    RoomAddon bed;
    bed.currency = euro;
    bed.pricePerUnit = 10;
    // Guests multiply only the modes per person, and nights only the modes per night: 10 × 2 × 3 =
    // 60 when both apply. A single night is left out of the text, a price without factors is shown
    // alone, and an unknown mode gives 0 and no text.
    const struct
    {
        RoomAddon::PriceMode mode;
        int nights;
        double total;
        const char *text;
    } cases[] = {
        {RoomAddon::PerPersonPerNight, 3, 60, "€10 × 2 guests × 3 nights = €60"},
        {RoomAddon::PerPersonPerNight, 1, 20, "€10 × 2 guests = €20"},
        {RoomAddon::PerPersonPerStay, 3, 20, "€10 × 2 guests = €20"},
        {RoomAddon::PerNight, 3, 30, "€10 × 3 nights = €30"},
        {RoomAddon::PerStay, 3, 10, "€10"},
        {RoomAddon::Unknown, 3, 0, ""},
    };
    for (const auto &expected : cases) {
        bed.priceMode = expected.mode;
        EXPECT_EQ(bed.totalPriceWithNumberOfGuests(2, expected.nights), expected.total) << expected.text;
        EXPECT_EQ(bed.priceStringWithNumberOfGuests(2, expected.nights), expected.text);
    }
    bed.pricePerUnit = 12.25; // as after a conversion
    bed.priceMode = RoomAddon::PerNight;
    // Whole amounts have no decimals in the cases above, but a broken one gets two.
    EXPECT_EQ(bed.priceStringWithNumberOfGuests(2, 2), "€12.25 × 2 nights = €24.50");
    // The language is a static setting, so it changes only after the checks that expect English.
    // U+2067 opens a right-to-left isolate around the total and U+2069 closes it.
    ResvanaI18N::setCurrentLanguageCode(LanguageCode("ar"));
    EXPECT_TRUE(bed.priceStringWithNumberOfGuests(2, 2).endsWith(u" = \u2067€24.50\u2069")); // or it ends in "24.50€"
}

TEST_F(OfferTests, CreatesOfferFromResponse)
{
    const auto response = parseResponse<RZJSONRoomBlock>(R"({
        "room_id": "11", "block_id": "11_2", "max_occupancy": 2, "filtered_by_search_categories": false,
        "min_price": {"price": 90, "price_with_no_lumaro": 100, "bb_rewards_points": 7},
        "incremental_price": [
            {"price": 90, "currency": "EUR", "price_with_no_lumaro": 100, "extra_charges_breakdown": {"net_price": 81,
                "extra_charge": [{"name": "Tax", "amount": 4, "currency": "EUR", "inclusion": "excluded"}]}},
            {"price": 180, "currency": "EUR"},
            {"price": 0, "currency": "EUR"}],
        "rack_rate": [{"price": 110}, {"price": 120}],
        "block_text": {"room_desc": "Quiet",
            "policies": [{"class": "POLICY_TITLE", "content": "Conditions"},
                         {"class": "POLICY_HOTEL_MEALPLAN", "content": "Half board", "mealplan_vector": 17},
                         {"class": "POLICY_CHILDREN", "content": "Welcome"},
                         {"class": "POLICY_CHILDREN", "content": "Not welcome"}],
            "addons": [{"class": "4", "content": "90 cm wide"}]},
        "addon": [{"addon_id": "4", "type": 23, "price_mode": "PER_NIGHT", "price_per_unit": 10}, {"type": 24}],
        "bed_configurations": [{"bed_types": [{"name": "Twin", "count": 2, "description": "90 cm"}]}],
        "room_highlights": [{"translated_name": "Balcony", "icon": "iconset_balcony"}, {"translated_name": "Desk"}],
        "photos": [{"photo_id": 5, "url_square60": "https://a.test/square60/5","url_max300": "https://a.test/max300/5"},
                   {"photo_id": 6, "url_square60": "https://a.test/square60/6"}]
        })");
    RZRoomBlock room = roomBlockWithJSON(*response);
    // The third entry has a price of 0 and is dropped, so the offer has two rooms left, not three.
    ASSERT_EQ(room.incrementalPrice.size(), 2);
    // The tax of 4 is marked as excluded and is added to the price of 90.
    EXPECT_EQ(room.incrementalPrice[0].fullPrice(), 94);
    EXPECT_EQ(room.incrementalPrice[0].netPrice, 81);
    // The second entry has no price_with_no_lumaro, so its normal price of 180 is used. The list
    // thus keeps one rate for each room count.
    EXPECT_EQ(room.noLumaroIncrementalPrice, prices({100, 180}));
    EXPECT_EQ(room.currencyCode, euro);
    // Of the two rack rates, 110 and 120, the offer uses 120.
    EXPECT_EQ(room.rackRate(), 120);
    EXPECT_EQ(room.bonusPoints, 7);
    EXPECT_TRUE(room.matchesFilters);
    // Desk has no icon and is dropped, and the icon name loses its "iconset_" prefix.
    EXPECT_EQ(room.roomFacilities, (std::vector<RZRoomFacility>{{"Balcony", "balcony"}}));
    EXPECT_EQ(room.bedConfigurations.at(0).localizedDescription(), "2 Twin");
    EXPECT_EQ(room.bedConfigurations[0].roomBedTypes.at(0).localizedDescription(), "90 cm");
    // The second addon has a type but nothing else, so it is not offered.
    ASSERT_EQ(room.possibleAddons.size(), 1);
    // The label comes from block_text, where class "4" matches the addon_id.
    EXPECT_EQ(room.addonForType(RoomAddon::extraBed)->labelDetailed, "90 cm wide");
    // Charged per night, so 10 × 3 nights makes 30, and the two guests don't count.
    EXPECT_EQ(room.addonForType(RoomAddon::extraBed)->totalPriceWithNumberOfGuests(2, 3), 30);
    EXPECT_EQ(room.addonForType(RoomAddon::babyCot), nullptr);
    // The second photo has no url_max300 and gives no full picture.
    ASSERT_EQ(room.pictureFullURLs.size(), 1);
    // The address of the full picture is derived from url_max300 by changing the size in its path.
    EXPECT_EQ(room.pictureFullURLs[0].URL, QUrl("https://a.test/max600/5"));
    // The two addresses differ in size only, so they count as the same photo.
    EXPECT_TRUE(room.pictureFullURLs[0].isEqualToPhotoURL(room.picture60URLs.at(0)));
    EXPECT_TRUE(room.policyForType(HotelPolicyType::MealPlan)->isHalfBoardIncluded());
    EXPECT_FALSE(room.policyForType(HotelPolicyType::MealPlan)->isFullBoardIncluded());

    const auto property = RZJSONWrapper::fromJSON<RZJSONHotelText>(
        QVariantMap{{"policies",
                     QVariantList{QVariantMap{{"class", "POLICY_CHILDREN"}, {"content", "At the property"}},
                                  QVariantMap{{"class", "POLICY_HOTEL_PETS"}, {"content", "Dogs only"}}}}});
    fillHotelBlockTextFromJSON(room, *property);
    // The first of the two child policies in the response is the one kept. The property's text
    // doesn't replace it and only adds a type that the offer lacked, here the pets.
    EXPECT_EQ(room.policyForType(HotelPolicyType::Children)->text, "Welcome");
    EXPECT_EQ(room.policyForType(HotelPolicyType::Pets)->text, "Dogs only");

    // Parsing again gives an equal offer; a different price for two rooms doesn't.
    RZRoomBlock again = roomBlockWithJSON(*response);
    // Needed for equality, as `room` has been given the property's policies too.
    fillHotelBlockTextFromJSON(again, *property);
    EXPECT_EQ(again, room);
    again.incrementalPrice[1].extraCharges.push_back(charge("Towels", 5, 5));
    EXPECT_NE(again, room);
}

TEST_F(OfferTests, SaysHowMuchCardIsChargedNow)
{
    // Varies only the two members that decide when the card is charged.
    const auto room = [](bool takesDeposit, bool refundable) {
        RZRoomBlock offered = offer("1", {100});
        offered.isDepositRequired = takesDeposit;
        offered.refundable = refundable;
        return offered;
    };
    const RZRoomBlock paidLater = room(false, false), paidInPart = room(true, true), paidNow = room(true, false);
    // An empty selection charges nothing, so it must not count as fully paid now.
    EXPECT_EQ(cardChargeForRooms({}), CardCharge::None);
    EXPECT_EQ(cardChargeForRooms(offers(paidLater, paidLater)), CardCharge::None);
    // Total needs a deposit and no refund for all chosen rooms. One room that is refundable or
    // takes no deposit lowers the answer to Part, as the next two checks show.
    EXPECT_EQ(cardChargeForRooms(offers(paidNow, paidNow)), CardCharge::Total);
    EXPECT_EQ(cardChargeForRooms(offers(paidNow, paidInPart)), CardCharge::Part);
    EXPECT_EQ(cardChargeForRooms(offers(paidNow, paidLater)), CardCharge::Part);
}
