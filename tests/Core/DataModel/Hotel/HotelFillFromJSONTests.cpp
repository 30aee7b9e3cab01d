/*
 * Fills a Hotel from server responses given as JSON text and checks which fields change, which are
 * kept and which responses are ignored. Availability goes through fillFromAvailabilityJSON(),
 * while cards, policy groups and descriptions each have their own add function. The fixture's
 * hotel has id 7, and a response that names another id must leave it alone.
 */
#include "Core/DataModel/Hotel/HotelFillFromJSON.h"

#include "Core/DataModel/References/CreditCardType.h"
#include "Core/DataModel/Responses/Hotels/RZJSONCreditCard.h"
#include "Core/DataModel/Responses/Hotels/RZJSONHotelAvailability.h"
#include "Core/DataModel/Responses/Hotels/RZJSONHotelDescription.h"
#include "Core/DataModel/Responses/Hotels/RZJSONPoliciesGroup.h"
#include "Core/DataModel/Responses/ResponseFromText.h"
#include "Core/Localization/ResvanaI18N.h"
#include "Platform/Foundation/NotificationCenter.h"

#include <gtest/gtest.h>

namespace {

struct HotelFillFromJSONTests : testing::Test
{
    HotelFillFromJSONTests() { hotel.hotel_id = 7; }

    void fillAvailability(const char *json)
    {
        // Dereferences the parse result at once, so the JSON given must parse into a response.
        fillFromAvailabilityJSON(hotel, *parseResponse<RZJSONHotelAvailability>(json));
    }

    template <class Response, class Add>
    void response(Add add, const char *json)
    {
        add(hotel, *RZJSONWrapper::fromJSONArray<Response>(parsedJSON(json)));
    }

    Hotel hotel;
};

} // namespace

TEST_F(HotelFillFromJSONTests, FillsFieldsAndSortsOffers)
{
    // Values set beforehand show what happens to fields the response does not mention: the address
    // is cleared and the deal flag stays.
    hotel.translatedAddress = "Known from the search";
    hotel.isLumaroDeal = true;
    fillAvailability(R"({
        "hotel_id": 7, "cc_required": true, "default_language": "de", "timezone": "Europe/Berlin",
        "block": [
            {"block_id": "dear", "rack_rate": [], "incremental_price": [{"price": 200, "currency": "EUR"}]},
            {"block_id": "cheap", "rack_rate": [], "incremental_price": [{"price": 100, "currency": "EUR"}]}],
        "room_recommendation": [{"block_id": "dear", "adults": 2, "number_of_extra_babycots": 1}],
        "hotel_text": {"policies": [{"class": "POLICY_HOTEL_PETS", "content": "No pets"}]}})");

    ASSERT_EQ(hotel.rooms().size(), 2);
    // Offers are sorted by price, so "cheap" moves ahead although it came second.
    EXPECT_EQ(hotel.rooms().front()->blockId, "cheap");
    EXPECT_EQ(hotel.rooms().front()->hotelId, 7);
    // The policy was given for the hotel, yet it is found through the room.
    EXPECT_EQ(orEmpty(hotel.rooms().front()->policyForType(HotelPolicyType::Pets)).text, "No pets");
    // A recommendation is linked to its offer by block_id, and so still points at "dear" after the
    // sort.
    EXPECT_EQ(hotel.roomRecommendations().front().roomBlock, hotel.rooms().back());
    EXPECT_EQ(hotel.roomRecommendations().front().extraBedsCount(), 1);
    EXPECT_EQ(hotel.currencyCode.code(), "EUR");
    EXPECT_EQ(hotel.language, "de");
    EXPECT_FALSE(hotel.cvcRequired);
    EXPECT_TRUE(hotel.translatedAddress.isEmpty());
    EXPECT_TRUE(hotel.isLumaroDeal) << "on phones the value comes from the search";
}

TEST_F(HotelFillFromJSONTests, NoOffersMeanSoldOut)
{
    fillAvailability(R"({"hotel_id": 7, "block": []})");
    EXPECT_TRUE(hotel.soldout);
    // An offer without prices still counts as an offer, and it takes back the sold-out flag of the
    // call before.
    fillAvailability(R"({"hotel_id": 7, "block": [{"block_id": "1", "incremental_price": [], "rack_rate": []}]})");
    EXPECT_FALSE(hotel.soldout);
    EXPECT_EQ(hotel.rooms().size(), 1);
}

TEST_F(HotelFillFromJSONTests, PriceOfZeroEndsTheIncrementalPrices)
{
    fillAvailability(R"({"hotel_id": 7, "block": [{"block_id": "1", "rack_rate": [],
        "incremental_price": [{"price": 100}, {"price": 0}, {"price": 300}]}]})");
    // 100 is kept, 0 ends the list, and the 300 after it is dropped as well.
    EXPECT_EQ(hotel.rooms().at(0)->incrementalPrice.size(), 1);
}

TEST_F(HotelFillFromJSONTests, IgnoresResponsesForOtherProperties)
{
    // Had this been applied, the empty block list would have marked the hotel as sold out.
    fillAvailability(R"({"hotel_id": 8, "block": []})");
    response<RZJSONCreditCard>(addCreditCards,
                               R"([{"hotel_id": 8, "creditcard_id": 2, "payable": 1, "cvc_required": 1}])");
    response<RZJSONPoliciesGroup>(addPoliciesGroups,
                                  R"([{"hotel_id": 8, "name": "Others", "policy": [{"policy_id": 1}]}])");
    response<RZJSONHotelDescription>(
        addDescriptions, R"([{"hotel_id": 8, "languagecode": "en", "descriptiontype_id": 6, "description": "Other"}])");
    EXPECT_FALSE(hotel.soldout);
    EXPECT_TRUE(hotel.ccRequired);
    EXPECT_TRUE(hotel.ccTypesById.empty());
    EXPECT_TRUE(hotel.creditCardIdsThatRequireCVC.empty());
    EXPECT_TRUE(hotel.policyGroups.empty());
    EXPECT_TRUE(hotel.info.isEmpty());
}

TEST_F(HotelFillFromJSONTests, AccumulatesCardsPerProperty)
{
    int announcements = 0;
    const Subscription observation = NotificationCenter::observe(HotelDidAddRequiredCreditCardNotification, &hotel,
                                                                 [&](const Notification &) { ++announcements; });
    response<RZJSONCreditCard>(addCreditCards, R"([{"hotel_id": 7, "creditcard_id": 1, "payable": 1, "bookable": 0},
                                                 {"hotel_id": 7, "creditcard_id": 2, "bookable": 1}])");
    EXPECT_EQ(announcements, 0);
    response<RZJSONCreditCard>(addCreditCards, R"([{"hotel_id": 7, "creditcard_id": 3, "payable": 1},
                                                 {"hotel_id": 7, "creditcard_id": 5, "cvc_required": 1}])");
    EXPECT_EQ(announcements, 1);
    // Cards 1 and 2 come from the first response and 3 from the second. Card 5 is neither payable
    // nor bookable, so it is noted only for its CVC.
    EXPECT_EQ(hotel.ccTypesById.size(), 3);
    EXPECT_EQ(hotel.creditCardIdsThatRequireCVC, std::set<qint64>{5});

    Hotel other;
    other.hotel_id = 8;
    addCreditCards(other,
                   *RZJSONWrapper::fromJSONArray<RZJSONCreditCard>(
                       parsedJSON(R"([{"hotel_id": 8, "creditcard_id": 1, "bookable": 1}])")));
    EXPECT_TRUE(other.ccTypesById.at(1)->isBookable());
    // Card 1 is bookable at the other hotel only; a card type object shared by both would carry
    // the flag over.
    EXPECT_FALSE(hotel.ccTypesById.at(1)->isBookable());
}

TEST_F(HotelFillFromJSONTests, KeepsPolicyGroupNamesUnique)
{
    // Groups without a name or without policies are skipped. The last one has no hotel_id and is
    // still accepted, and it wins over the earlier group of the same name, so Children is found
    // instead of Pets.
    response<RZJSONPoliciesGroup>(addPoliciesGroups, R"([
        {"hotel_id": 7, "name": "House rules", "policy": [{"policy_id": 1, "type": "POLICY_HOTEL_PETS"}]},
        {"hotel_id": 7, "policy": [{"policy_id": 2}]},
        {"hotel_id": 7, "name": "Empty", "policy": []},
        {"name": "House rules", "policy": [{"policy_id": 3, "type": "POLICY_CHILDREN"}]}])");
    ASSERT_EQ(hotel.policyGroups.size(), 1);
    EXPECT_EQ(hotel.policyGroups.front().policies.front().policyType(), HotelPolicyType::Children);
}

TEST_F(HotelFillFromJSONTests, PicksDescriptionsInPreferredLanguage)
{
    ResvanaI18N::setCurrentLanguageCode(LanguageCode("de"));
    // Type 6 arrives in English, German and English again: the preferred German replaces the
    // first, and the later English does not replace it. Neither the French text nor type 4711,
    // although German, is kept.
    response<RZJSONHotelDescription>(addDescriptions, R"([
        {"hotel_id": 7, "languagecode": "en", "descriptiontype_id": 6, "description": "By the sea"},
        {"hotel_id": 7, "languagecode": "fr", "descriptiontype_id": 7, "description": "Au bord de la mer"},
        {"hotel_id": 7, "languagecode": "de", "descriptiontype_id": 6, "description": "Am Meer"},
        {"hotel_id": 7, "languagecode": "en", "descriptiontype_id": 6, "description": "By the sea again"},
        {"hotel_id": 7, "languagecode": "de", "descriptiontype_id": 4711, "description": "Unbekannt"}])");
    EXPECT_EQ(hotel.info, "Am Meer");
    EXPECT_EQ(hotel.descriptions, (std::map<qint64, QString>{{6, "Am Meer"}}));
}
