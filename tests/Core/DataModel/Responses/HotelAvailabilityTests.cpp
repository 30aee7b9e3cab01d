/*
 * Shows how much of a flawed availability reply can still be used. The list of offers has to be
 * there, yet it may be empty, and an offer that lacks a needed part is dropped from it. The second
 * test parses one reply that mixes good and bad parts, then reads what is left of it.
 */
#include "Core/DataModel/Responses/Hotels/RZJSONHotelAvailability.h"
#include "Core/DataModel/Responses/ResponseFromText.h"

#include <gtest/gtest.h>

TEST(HotelAvailabilityTests, AcceptsSoldOutButRejectsMissingList)
{
    EXPECT_TRUE(parseResponse<RZJSONHotelAvailability>(R"({"block": []})")->block.empty());
    EXPECT_TRUE(parseResponse<RZJSONHotelAvailability>(R"({"block": ""})")->block.empty());
    // An offer with only an id is dropped, and the reply stays valid without offers.
    EXPECT_TRUE(parseResponse<RZJSONHotelAvailability>(R"({"block": [{"block_id": "1_2"}]})")->block.empty());
    // Null tells a reply without the list apart from a property that is sold out.
    EXPECT_EQ(parseResponse<RZJSONHotelAvailability>(R"({"hotel_id": 7})"), nullptr);
}

TEST(HotelAvailabilityTests, SkipsOnlyInvalidPartsOfOffers)
{
    const auto availability = parseResponse<RZJSONHotelAvailability>(R"({
        "arrival_date": "2027-03-27",
        "lumaro_freebies": "Late checkout",
        "block": [
            {"block_id": "no prices", "rack_rate": []},
            {"block_id": "no rack rate", "incremental_price": []},
            {"block_id": "1_2", "rack_rate": {"price": 120, "currency": "EUR"},
             "incremental_price": [{"price": "90.5", "extra_charges_breakdown":
                                       {"extra_charge": {"name": "VAT", "excluded": "1"}}}],
             "bed_configurations": [
                 {"bed_types": [{"name": "Twin", "count": 0, "description": "90 cm"}, {"name": "Sofa", "count": 1}]},
                 {"name": "no beds"}],
             "photos": [{"photo_id": 12345678901, "url_max300": "no address", "url_square60": "https://a.test/1.jpg"}],
             "block_text": {"policies": [{"class": "POLICY_CANCELLATION", "content": " Free "}]}}
        ]})");
    EXPECT_EQ(availability->arrival_date, QDate(2027, 3, 27));
    EXPECT_EQ(availability->lumaro_freebies, QStringList{"Late checkout"});
    // The first offer lacks incremental_price and the second lacks rack_rate, so only "1_2"
    // remains.
    ASSERT_EQ(availability->block.size(), 1);
    const RZJSONRoomBlock &block = *availability->block[0];
    // The rack rate came as a single object and is read as a list of one, like extra_charge below.
    EXPECT_EQ(block.rack_rate.at(0)->price, 120);
    EXPECT_EQ(block.incremental_price.at(0)->price, 90.5);
    EXPECT_TRUE(block.incremental_price.at(0)->extra_charges_breakdown->extra_charge.at(0)->excluded);
    ASSERT_EQ(block.bed_configurations.size(), 1);
    // Twin has a count of 0 and is dropped, which leaves Sofa. The configuration without bed types
    // is gone altogether.
    EXPECT_EQ(block.bed_configurations[0]->bed_types.size(), 1);
    // The id is larger than 32 bits can hold.
    EXPECT_EQ(block.photos.at(0)->photo_id, 12345678901);
    // An unreadable address empties only its own member, and the photo keeps its other size.
    EXPECT_TRUE(block.photos[0]->url_max300.isEmpty());
    EXPECT_EQ(block.photos[0]->url_square60, QUrl("https://a.test/1.jpg"));
    EXPECT_EQ(block.block_text->policies.at(0)->_class, "POLICY_CANCELLATION");
    EXPECT_EQ(block.block_text->policies[0]->content, "Free");
}
