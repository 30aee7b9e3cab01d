/*
 * Parses small JSON samples into hotel transport options and checks what survives: usable routes
 * are kept, unusable values fall back to defaults or stay absent. The helper turns text into a
 * dictionary first, so the tests go through the same entry as a decoded response.
 */
#include "Core/DataModel/Responses/ResponseFromText.h"
#include "Core/DataModel/Transport/RZHotelTransportOption.h"

#include <gtest/gtest.h>

static std::optional<RZHotelTransportOption> parseTransportOption(const char *json)
{
    return RZHotelTransportOption::fromDictionary(parsedJSON(json).toMap());
}

TEST(RZHotelTransportOptionTests, ParsesRoutesAndSurvivesSaving)
{
    // Of the four entries in "text", the string and the empty object are dropped, which leaves two
    // routes. The bus keeps its price with the code in upper case, and its departure interval of
    // -5 becomes 0. "EU" is no three-letter currency code, so the ferry has no price.
    const auto option =
        parseTransportOption(R"({"name": "Airport", "translated_name": "", "latitude": 38.77, "longitude": -9.13,
        "text": ["junk", {}, {"type": "Bus", "price": 1.85, "currency_code": "eur", "depart_minutes": -5, "duration_minutes": 25},
                 {"type": "ferry", "price": 3, "currency_code": "EU"}]})");
    ASSERT_TRUE(option);
    EXPECT_EQ(option->localizedNameOfDeparturePoint, "Airport");
    ASSERT_EQ(option->transportRoutes.size(), 2u);
    const RZHotelTransportRoute &bus = option->transportRoutes[0], &ferry = option->transportRoutes[1];
    EXPECT_EQ(bus.transportType, RZHotelTransportType::Bus);
    EXPECT_EQ(bus.price, (Price{1.85, CurrencyCode("EUR")}));
    EXPECT_EQ(bus.departureIntervalMinutes, 0);
    EXPECT_EQ(ferry.transportType, RZHotelTransportType::Unknown);
    EXPECT_FALSE(ferry.price);
    EXPECT_EQ(RZHotelTransportOption::decodeFromDictionary(option->encodeToDictionary()), *option);
}

TEST(RZHotelTransportOptionTests, LeavesUnknownLocationAbsent)
{
    EXPECT_FALSE(parseTransportOption("{}"));
    // Latitude 0 counts as an unknown place and 95 lies beyond the pole at 90. Both still give an
    // option, only without its location.
    EXPECT_FALSE(parseTransportOption(R"({"latitude": 0, "longitude": 4})")->locationOfDeparturePoint);
    EXPECT_FALSE(parseTransportOption(R"({"latitude": 95, "longitude": 4})")->locationOfDeparturePoint);
}
