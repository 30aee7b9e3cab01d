/*
 * Parses JSON text into themes, inspiration lists, favourite destinations and attraction passes,
 * and checks what survives. An unusable entry is dropped without harm to its neighbours, but a
 * reply without its essential part gives no object. The pass test also writes parsed data to a
 * dictionary and reads it back.
 */
#include "Core/DataModel/Responses/Attractions/RZJSONCreatedAttractionPass.h"
#include "Core/DataModel/Responses/Destinations/RZJSONFavoriteDestinationInfo.h"
#include "Core/DataModel/Responses/Destinations/RZJSONGetInspirationTheme.h"
#include "Core/DataModel/Responses/Destinations/RZJSONThemeDetails.h"
#include "Core/DataModel/Responses/ResponseFromText.h"

#include <gtest/gtest.h>

TEST(DestinationResponsesTests, ThemeDropsIncompleteEntries)
{
    EXPECT_FALSE(parseResponse<RZJSONThemeDetails>(R"({"sort": []})"));
    const auto theme = parseResponse<RZJSONThemeDetails>(R"({
        "destinations": [{"location": "Nowhere"},
                         {"dest_info": {"id": 1}, "sorting_fields": {"sun": {"value": 2.5}, "snow": {"text": "?"}},
                          "other_top_endorsements": [{"count": 1, "icon": "i", "name": "n"}]}],
        "sort": [{"name": "Sun", "key": "sun", "description": []}, {"name": "Snow", "key": "snow"}]})");
    ASSERT_TRUE(theme);
    ASSERT_EQ(theme->destinations.size(), 1);
    // "snow" has a text but no value, so its key is left out of the map.
    EXPECT_EQ(theme->destinations[0]->sorting_fields.keys(), QStringList{"sun"});
    // A count, an icon and a name are not enough to make an endorsement valid.
    EXPECT_TRUE(theme->destinations[0]->other_top_endorsements.empty());
    // Sun has a description, though an empty one. Snow has none and is dropped.
    ASSERT_EQ(theme->sort.size(), 1);
    EXPECT_EQ(theme->sort[0]->key, "sun");
}

TEST(DestinationResponsesTests, ListsKeepOnlyIdentifiedEntries)
{
    // "ski" is not a number and the last entry has no id, which leaves one theme of three.
    EXPECT_EQ(RZJSONWrapper::fromJSONArray<RZJSONGetInspirationTheme>(parsedJSON(R"([{"id": 1}, {"id": "ski"}, {}])"))
                  ->size(),
              1);
    const auto favourites = [](const char *text) {
        return RZJSONWrapper::fromJSONArray<RZJSONFavoriteDestinationInfo>(parsedJSON(text));
    };
    // When no entry is usable the result is no list at all, not an empty one.
    EXPECT_FALSE(favourites(R"([{"object_id": 42}])"));
    EXPECT_EQ(favourites(R"([{"object_id": "42", "object_type": "ufi"}])")->at(0)->object_id, 42);
}

TEST(AttractionPassResponsesTests, PassSurvivesSavingAndOnlyCodesProveAPurchase)
{
    const auto purchase = [](const char *text) { return parseResponse<RZJSONCreatedAttractionPass>(text); };
    // Permission to create a pass is not a purchase. The next reply has no success flag, but it
    // has a pass code and therefore counts as bought.
    EXPECT_FALSE(purchase(R"({"success": false, "data": {"allow_pass_creation": 1}})")->isBought());
    const auto bought = purchase(R"({"data": {"pass_info": {"last_4": "1111", "end_epoch": 4102444800,
                                                            "pass_codes": [{"pass_code": "A1", "pass_type": "adult"}]}}})");
    EXPECT_TRUE(bought->isBought());

    const auto restored = RZJSONWrapper::fromJSON<RZJSONAttractionPassInfo>(bought->data->asDictionary())->pass_info;
    EXPECT_EQ(restored->pass_codes.at(0)->pass_code, "A1");
    // This number is above 2147483647, so a signed 32-bit member could not hold it.
    EXPECT_EQ(restored->end_epoch, 4102444800);
}
