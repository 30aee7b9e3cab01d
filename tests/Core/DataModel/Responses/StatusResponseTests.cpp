/*
 * Parses replies about exchange rates, app updates and wishlists, where a wrong default would
 * mislead the caller. Bad list entries are dropped, and absent parts of an update are tolerated. A
 * wishlist reply, however, has to carry its success flag.
 */
#include "Core/DataModel/Responses/Application/RZJSONCurrencies.h"
#include "Core/DataModel/Responses/Application/RZJSONGetAppUpdate.h"
#include "Core/DataModel/Responses/ResponseFromText.h"
#include "Core/DataModel/Responses/Wishlists/RZJSONWishlistCreated.h"
#include "Core/DataModel/Responses/Wishlists/RZJSONWishlists.h"

#include <gtest/gtest.h>

TEST(StatusResponseTests, RejectsNonPositiveExchangeRate)
{
    const auto currencies = parseResponse<RZJSONCurrencies>(R"({"exchange_rates": [
        {"currency": "USD", "exchange_rate_buy": 0.9}, {"currency": "CHF"}, {"currency": "SEK", "exchange_rate_buy": 0},
        {"currency": "PLN", "exchange_rate_buy": -2}, {"currency": "JPY", "exchange_rate_buy": "0.006"}]})");
    // CHF has no rate, SEK has 0 and PLN has -2, so USD and JPY remain. The JPY rate is read from
    // text.
    ASSERT_EQ(currencies->exchange_rates.size(), 2u);
    EXPECT_EQ(currencies->exchange_rates[0]->exchange_rate_buy, 0.9);
    EXPECT_EQ(currencies->exchange_rates[1]->currency, "JPY");
}

TEST(StatusResponseTests, ParsesValidPartsOfAppUpdate)
{
    const auto update = parseResponse<RZJSONGetAppUpdate>(R"({"proceed": 1, "usp_figures": [], "mute_skrells": "noise",
        "freeze_threshold": "2.5", "patch_data": [{"a": 1}, 2], "auth_token_validation": {"status": "3"}})");
    EXPECT_TRUE(update->proceed);
    // An empty array in place of the object gives null, not an object with defaults.
    EXPECT_EQ(update->usp_figures, nullptr);
    EXPECT_EQ(update->mute_skrells, QStringList{"noise"});
    EXPECT_EQ(update->freeze_threshold, 2.5);
    // The 2 is not an object and is dropped.
    EXPECT_EQ(update->patch_data, (std::vector<QVariantMap>{{{"a", 1}}}));
    EXPECT_EQ(update->auth_token_validation->status, 3);
    EXPECT_NE(parseResponse<RZJSONGetAppUpdate>("{}"), nullptr);
}

TEST(StatusResponseTests, ParsesSuccessFlag)
{
    // The list is there but the flag is not, so the reply is refused.
    EXPECT_EQ(parseResponse<RZJSONWishlists>(R"({"lists": []})"), nullptr);
    EXPECT_EQ(parseResponse<RZJSONWishlistCreated>(R"({"id": 3})"), nullptr);
    // A reported failure is still a valid reply, unlike the two before it.
    EXPECT_FALSE(parseResponse<RZJSONSuccess>(R"({"success": 0})")->success);
    const auto lists = parseResponse<RZJSONWishlists>(
        R"({"success": 1, "lists": [{"id": "17", "name": "Sea", "hotels": [{"wishlist_note": "May"}]}]})");
    EXPECT_EQ(lists->lists.at(0)->_id, 17);
    // A hotel without an id stays in the list with id 0.
    EXPECT_EQ(lists->lists[0]->hotels.at(0)->_id, 0);
}
