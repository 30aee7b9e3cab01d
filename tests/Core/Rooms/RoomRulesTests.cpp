/*
 * Checks the rules for choosing rooms: availability, grouping, recommended combinations, extra
 * beds, and the texts shown for them. A test builds offers, makes them the property of the
 * reservation in progress with chooseProperty(), and adds recommendations where needed. It then
 * selects rooms and reads prices and texts back from that same reservation. Language, time zone
 * and clock are set for the whole application, so a test sets those it depends on.
 */
#include "Core/DataModel/Hotel/HotelPrices.h"
#include "Core/DataModel/Hotel/OfferTerms.h"
#include "Core/DataModel/Reservation/ResvanaPrices.h"
#include "Core/Localization/ResvanaI18N.h"
#include "Core/Rooms/FreeCancellationDateFormatter.h"
#include "Core/Rooms/PropertyWithOffers.h"
#include "Core/Rooms/Recommendations/RZGroupCellRecommendationModel.h"
#include "Core/Rooms/Recommendations/RecommendedRooms.h"
#include "Core/Rooms/RoomGroups.h"
#include "Core/Rooms/RoomSelection.h"
#include "Core/Tracking/ExperimentVariant.h"
#include "Platform/Foundation/Calendar.h"

#include <gtest/gtest.h>

class RoomRulesTests : public testing::Test
{
protected:
    // Some tests switch the language, so each one starts by going back to English.
    RoomRulesTests() { ResvanaI18N::setCurrentLanguageCode(LanguageCode("en")); }

    // Only the bed is an add-on.
    RZRoomBlock chooseRoomWithExtraBedAndCot()
    {
        // The recommendation asks for a child's bed and a cot, but the offer has an add-on just
        // for the bed. The bed can thus be switched off by its ID "23", while the cot stays in the
        // request. The returned block identifies the booked room in later calls.
        RZRoomBlock family = namedOffer("family", {100});
        RoomAddon &bed = family.possibleAddons.emplace_back();
        bed.ID = "23";
        bed.type = RoomAddon::extraBed;
        const auto hotel = chooseProperty(offers(family));
        RZRoomRecommendation &room = recommend(*hotel, hotel->rooms()[0]);
        room.extraBedsForChildrenCount = room.extraBabyCotsCount = 1;
        bookRecommendedRooms(stay);
        return family;
    }

    // The same object that chooseProperty() gives the hotel to, so the tests see its effect
    // through this reference.
    Resvana &stay = *Resvana::currentResvana();
};

TEST_F(RoomRulesTests, OffersOfOneRoomTypeShareItsRoomsUnderExperiment)
{
    // Two amounts per offer mean that up to two rooms can be booked. With one of each taken, saver
    // has a second one left if counted alone, but none if both offers draw on the same two rooms.
    RZRoomBlock flexible = namedOffer("flexible", {100, 200}), saver = namedOffer("saver", {90, 180});
    flexible.roomId = saver.roomId = "double";
    chooseProperty(offers(flexible, saver));
    stay.setBookedCount(1, flexible);
    stay.setBookedCount(1, saver);
    EXPECT_TRUE(canAddRoom(stay, saver));

    const ExperimentVariant shared("rhpb_fix_room_selection", 1);
    EXPECT_FALSE(canAddRoom(stay, saver));
}

TEST_F(RoomRulesTests, OfferWithoutPricesHasNoPriceAndCannotBeSelected)
{
    const RZRoomBlock room = namedOffer("double", {100}), withdrawn = namedOffer("withdrawn", {});
    chooseProperty(offers(room, withdrawn));
    stay.setBookedCount(1, room);
    EXPECT_FALSE(pricePerRoom(stay, withdrawn));
    // A refused selection must leave the previous one alone, which the next line checks.
    EXPECT_FALSE(selectOnly(stay, withdrawn));
    EXPECT_EQ(stay.bookedCountForRoom(room), 1);
}

TEST_F(RoomRulesTests, GroupsSmallAndFilteredOffersApart)
{
    RZRoomBlock filtered = namedOffer("filtered", {80});
    filtered.matchesFilters = false;
    chooseProperty(offers(namedOffer("double", {100}), filtered, namedOffer("single", {50}, 1)));

    // An empty list stands for all the hotel's offers; the last check passes a list of its own and
    // gets just that one offer grouped.
    const RoomGroups groups(stay, {});
    EXPECT_EQ(groups.mainRooms.at(0)->blockId, "double");
    EXPECT_EQ(groups.filteredOutRooms.at(0)->blockId, "filtered");
    EXPECT_EQ(groups.additionalRooms.at(0)->blockId, "single");
    EXPECT_EQ(RoomGroups(stay, offers(filtered)).count(), 1);
}

TEST_F(RoomRulesTests, OffersOnOtherTermsThanTheResultsCountAsFilteredOut)
{
    // All three offers match the filters, yet only twin meets both terms: saver isn't refundable
    // and flexible has no twin beds. The lowest price must therefore be that of twin at 120, not
    // the 80 of saver.
    RZRoomBlock flexible = namedOffer("flexible", {100}), twin = namedOffer("twin", {120});
    flexible.refundable = twin.refundable = true;
    flexible.bedTypes = {"double"};
    twin.bedTypes = {"twin", "double"};
    const auto hotel = chooseProperty(offers(namedOffer("saver", {80}), flexible, twin));
    stay.termsOfFilters = OfferTerm::FreeCancellation | OfferTerm::TwinBeds;

    const RoomGroups groups(stay, {});
    ASSERT_EQ(groups.mainRooms.size(), 1u);
    EXPECT_EQ(groups.mainRooms[0]->blockId, "twin");
    EXPECT_EQ(groups.filteredOutRooms.size(), 2u);
    EXPECT_EQ(getMinPrice(*hotel).room->blockId, "twin");
}

TEST_F(RoomRulesTests, RecommendationTotalEqualsWhatGetsReserved)
{
    // The amounts are totals for one, two and three rooms. Three doubles cost 270, not 3 × 100,
    // and the single adds 60, which makes 330.
    const auto hotel = chooseProperty(offers(namedOffer("double", {100, 190, 270}), namedOffer("single", {60}, 1)));
    for (const size_t index : {0, 0, 0, 1})
        recommend(*hotel, hotel->rooms()[index]);
    // One double is selected beforehand. Booking the recommendation has to replace it, as a fourth
    // double would change the total.
    stay.setBookedCount(1, *hotel->rooms()[0]);

    EXPECT_EQ(RZGroupCellRecommendationModel({}, *hotel, 1).totalPrice(), 330);
    EXPECT_TRUE(bookRecommendedRooms(stay));
    EXPECT_EQ(totalPrice(stay), 330);
    EXPECT_TRUE(isRecommendedRoomCombinationBooked(stay));

    stay.decrementBookedCountForRoom(*hotel->rooms()[0]);
    EXPECT_FALSE(isRecommendedRoomCombinationBooked(stay));
    EXPECT_FALSE(isRecommendedRoomCombinationUnchanged(stay));
}

TEST_F(RoomRulesTests, ReportsRecommendationThatIsSelectedOnlyInPart)
{
    const auto hotel = chooseProperty(offers(namedOffer("double", {100})));
    recommend(*hotel, hotel->rooms()[0]);
    // A recommendation without a room can't be booked, and its extra bed price of 30 must not
    // enter the total either.
    recommend(*hotel, nullptr).extraBedsForAdultsPrice = 30;
    EXPECT_FALSE(bookRecommendedRooms(stay));
    EXPECT_EQ(RZGroupCellRecommendationModel({}, *hotel, 1).totalPrice(), 100);
}

TEST_F(RoomRulesTests, RoomPriceShowsCentsOnlyIfRoundedPricesDontAddUp)
{
    // Three beds at 8.67 cost 26.01, shown as 26, but three times the rounded 9 is 27, so cents
    // are needed. Three at 9.1 cost 27.3, shown as 27, which equals 3 × 9.
    for (const auto &[price, text] : {std::pair(8.67, "€8.67"), std::pair(9.1, "€9")}) {
        const auto hotel = chooseProperty(offers(namedOffer("bed", {price, 2 * price, 3 * price})));
        for (int bed = 0; bed < 3; ++bed)
            recommend(*hotel, hotel->rooms()[0]);
        const RZGroupCellRecommendationModel model({}, *hotel, 1);
        EXPECT_EQ(model.roomRecommendations().front()->roomPriceText(), text);
    }
}

TEST_F(RoomRulesTests, RequestsAndPricesRecommendedExtraBeds)
{
    const auto hotel = chooseProperty(offers(namedOffer("family", {100})));
    RZRoomRecommendation &room = recommend(*hotel, hotel->rooms()[0]);
    room.extraBedsForAdultsCount = room.extraBedsForChildrenCount = room.extraBabyCotsCount = 1;
    room.extraBedsForAdultsPrice = 40;
    room.extraBedsForChildrenPrice = 20;
    bookRecommendedRooms(stay);

    using Kind = RecommendedExtraBeds::Kind;
    EXPECT_EQ(specialRequest(stay), "Requested by the guest: 2 extra beds and 1 baby cot");
    // The beds of adults and children are taken together: 40 + 20 = 60 for 2 beds and 3 nights is
    // 10 each. No price is set for the cot, so it is free.
    EXPECT_EQ(RecommendedExtraBeds(*hotel, Kind::Beds).pricePlanString(3, false), "€10 per bed per night");
    EXPECT_EQ(RecommendedExtraBeds(*hotel, Kind::BabyCots).pricePlanString(3, false), "Baby cots are free");
    EXPECT_EQ(recommendedExtraBedPrices(*hotel, hotel->rooms()[0]->blockId, 3),
              "€10 per bed per night\nBaby cots are free");
    EXPECT_TRUE(mustShowExtraBedPaidSeparatelyMessageForBlock(stay, *hotel->rooms()[0]));
}

TEST_F(RoomRulesTests, RequestFollowsExtraBedAndLanguageUntilItIsEdited)
{
    const RZRoomBlock family = chooseRoomWithExtraBedAndCot();
    EXPECT_EQ(specialRequest(stay), "Requested by the guest: 1 extra bed and 1 baby cot");
    // The request is worded anew at each call until the guest edits it, so it follows the language
    // and the add-ons.
    ResvanaI18N::setCurrentLanguageCode(LanguageCode("de"));
    EXPECT_EQ(specialRequest(stay), "Vom Gast gewünscht: 1 Zustellbett, 1 Babybett");
    stay.deactivateAddonWithId("23", family, 0);
    EXPECT_EQ(specialRequest(stay), "Vom Gast gewünscht: 1 Babybett");
    // Even an empty text counts as an edit and must not be replaced by the generated one.
    stay.guestDetails.comments = "";
    EXPECT_EQ(specialRequest(stay), "");
}

TEST_F(RoomRulesTests, RequestsNoBedsForRoomsThatWereNotTakenAsRecommended)
{
    const RZRoomBlock family = chooseRoomWithExtraBedAndCot();
    // The same room as recommended, but selected by hand, so the recommended beds no longer apply.
    selectOnly(stay, family);
    EXPECT_EQ(specialRequest(stay), "");
}

TEST_F(RoomRulesTests, RecommendedExtraBedStaysAfterReturnFromForm)
{
    const RZRoomBlock family = chooseRoomWithExtraBedAndCot();

    stay.guestDetails.comments = "A quiet room";
    stay.bookedRoomInstanceForRoom(family, 0)->guestName = "Ada Byron";
    // Drops what was entered in the form, the comment and the guest's name, so the generated
    // request returns. The recommended bed was chosen before the form and stays active.
    stay.resetDataAddedAtResvanaProcess();
    EXPECT_EQ(specialRequest(stay), "Requested by the guest: 1 extra bed and 1 baby cot");
    EXPECT_EQ(stay.bookedRoomInstanceForRoom(family, 0)->guestName, "");
    EXPECT_EQ(stay.activeAddonsForRoom(family, 0).size(), 1u);

    stay.deactivateAddonWithId("23", family, 0);
    // A second reset must not bring back a bed that the guest has switched off.
    stay.resetDataAddedAtResvanaProcess();
    EXPECT_TRUE(stay.activeAddonsForRoom(family, 0).empty()) << "it was switched off";
}

TEST_F(RoomRulesTests, CancellationDeadlineUsesPropertysDay)
{
    Calendar::setZone(QTimeZone("Asia/Tokyo"));
    Hotel hotel;
    hotel.timeZone = "America/New_York";
    const auto text = [&](int day, QTime time) {
        // The deadline is built in the property's zone. One second before the full hour is shown
        // as that hour, so 23:59:59 reads as 00:00 of the next day, hence "tomorrow".
        const QDateTime deadline({2027, 3, day}, time, cancellationZone(hotel));
        return FreeCancellationDateFormatter::freeCancellationStringForDate(deadline, hotel);
    };
    // 14:00 UTC is 23:00 in Tokyo and 9:00 in New York.
    Calendar::setNow(QDateTime({2027, 3, 1}, {14, 0}, Qt::UTC)); // 1 March in both
    EXPECT_TRUE(text(1, {17, 59, 59}).endsWith("today (property's time)"));
    EXPECT_TRUE(text(1, {23, 59, 59}).endsWith("tomorrow (property's time)"));
    // Now it is 7:00 on 2 March in Tokyo and 17:00 on 1 March in New York. "Today" would be
    // ambiguous, so the full date is expected.
    Calendar::setNow(Calendar::now().addSecs(8 * 60 * 60)); // 2 March in Tokyo only
    EXPECT_EQ(text(1, {17, 59, 59}), "Free cancellation until 18:00 on 1 March 2027 (property's time)");
    EXPECT_EQ(text(1, {23, 59, 59}), "Free cancellation until 00:00 on 2 March 2027 (property's time)");
    const QRegularExpression onNinth("^Free cancellation before .*9.* \\(property's time\\)$");
    EXPECT_TRUE(text(8, {23, 59, 59}).contains(onNinth));

    // London's clocks change on 28 March, and then show the same time as those in Lagos.
    Calendar::setZone(QTimeZone("Europe/London"));
    hotel.timeZone = "Africa/Lagos";
    // It is still 1 March by the set clock, so the offsets on the day of the deadline decide about
    // the note, not the current ones.
    EXPECT_TRUE(text(26, {23, 59, 59}).endsWith(" (property's time)"));
    EXPECT_FALSE(text(29, {23, 59, 59}).contains("property's time"));
    // Without a known zone there is nothing to point out.
    hotel.timeZone.clear();
    EXPECT_FALSE(text(26, {23, 59, 59}).contains("property's time"));
}

TEST_F(RoomRulesTests, CountsBedsInTheWordOrderOfTheLanguage)
{
    // The name comes in the form that suits the count, and the text adds the number in the
    // language's own way. Arabic leaves out a one altogether.
    const struct
    {
        const char *language;
        const char *name;
        int count;
        const char *text;
    } cases[] = {{"en", "single beds", 2, "2 single beds"},
                 {"he", "מיטה זוגית", 1, "מיטה זוגית אחת"},
                 {"ar", "سرير مزدوج", 1, "سرير مزدوج"},
                 {"ar", "أسرّة مفردة", 2, "أسرّة مفردة (2)"},
                 {"ja", "シングルベッド", 2, "シングルベッド2台"},
                 {"zh", "双人床", 1, "1张双人床"}};
    for (const auto &[language, name, count, text] : cases) {
        ResvanaI18N::setCurrentLanguageCode(LanguageCode(language));
        const RoomBedType bed{.name = name, .count = count, .description = {}, .descriptionImperial = {}};
        EXPECT_EQ(RoomBedConfiguration{{bed}}.localizedDescription(), text) << language;
    }
}
