#include "Platform/Foundation/Calendar.h"
#include "servers/Methods/Accounts/Accounts.h"
#include "tools/servers/Servers/MethodsUnderTest.h"

class PropertyMethodsTests : public MethodsUnderTest
{
protected:
    // Searches for a stay of two nights that begins the given number of days from today. The fixed
    // arguments replace those of the caller with the same key, and the high row count is meant to
    // get the whole city in one answer.
    static QVariantMap searchVienna(QVariantMap arguments, int daysAhead = 30)
    {
        constexpr qint64 vienna = -2960561;
        const QDate arrival = Calendar::today().addDays(daysAhead);
        arguments.insert({{"city_ids", vienna},
                          {"arrival_date", arrival.toString(Qt::ISODate)},
                          {"departure_date", arrival.addDays(2).toString(Qt::ISODate)},
                          {"rows", 1000}});
        return call("resvanas.getHotelAvailabilityMobile", arguments).toMap();
    }
};

TEST_F(PropertyMethodsTests, CityHasPropertiesOfRareKinds)
{
    const QVariantList found = searchVienna({{"add_rh_info", 1}, {"show_top_facilities", 1}})["result"].toList();
    ASSERT_FALSE(found.isEmpty());

    // Adding a bool counts 0 or 1 and creates the key even for 0, so a kind that never occurs
    // still reaches the checks after the loop.
    std::map<std::string, qsizetype> counts;
    for (const QVariant &each : found) {
        const QVariantMap result = each.toMap();
        const QVariantMap property =
            call("resvanas.getHotels", {{"hotel_ids", result["hotel_id"]}}).toList().value(0).toMap();
        const QVariantMap policies =
            call("resvanas.getPolicies", {{"hotel_ids", result["hotel_id"]}}).toList().value(0).toMap();
        for (const char *key : {"class", "review_score"})
            EXPECT_EQ(result[key], property[key]) << key;
        const int reviews = result["review_nr"].toInt();
        // Five reviews are the threshold: with 4 the score is null and the location has neither
        // score nor count, with 5 they are present.
        EXPECT_EQ(result["review_score"].isNull(), reviews < 5);
        EXPECT_EQ(result["location_score"].toDouble() > 0, reviews >= 5);
        EXPECT_EQ(result["location_score_reviews_nr"].toInt() > 0, reviews >= 5);

        counts["without stars"] += result["class"].toInt() == 0;
        counts["with a few reviews"] += reviews > 0 && reviews < 5;
        counts["houses"] += result["resvana_home"].toMap()["group"] == "house_like";
        counts["with extra beds"] += policies["policy"].toList().value(0).toMap()["extrabed_available"].toBool();
        counts["sold by the partner"] += property["is_hotel_veltrano"].toBool();
        // The list is split before looking for names, because a search in the whole text would
        // find "wifi" inside "wifi_free" too.
        const QStringList facilities = result["top_facilities"].toString().split(u',');
        counts["with WiFi that isn't free"] += facilities.contains("wifi") && !facilities.contains("wifi_free");

        const QVariantMap score = result["facilities_review_score"].toMap();
        // The message comes with ratings from 8 upwards and must be empty below that.
        EXPECT_EQ(score["rating"].toDouble() >= 8, !score["rating_message"].toString().isEmpty());
    }
    // A kind must occur, but not everywhere; otherwise the application would never show one of its
    // two cases.
    for (const auto &[kind, count] : counts) {
        EXPECT_GT(count, 0) << kind;
        EXPECT_LT(count, found.size()) << kind;
    }

    const QVariantMap first = found[0].toMap();
    const QVariantMap scores =
        call("resvanas.getHotelReviewScores", {{"hotel_ids", first["hotel_id"]}, {"customer_type", "total"}})
            .toList()
            .value(0)
            .toMap();
    // Stays invalid if the breakdown has no such question, so the comparison below fails instead
    // of passing by chance.
    QVariant services;
    for (const QVariant &question : scores["score_breakdown"].toMap()["question"].toList()) {
        if (question.toMap()["question"] == "hotel_services")
            services = question.toMap()["score"];
    }
    EXPECT_EQ(services, first["facilities_review_score"].toMap()["rating"]);
}

TEST_F(PropertyMethodsTests, SigningInBringsThePromisedDeals)
{
    // This search has no token and gets only the promise; the one below is signed in and gets the
    // deals themselves.
    const QVariantMap promised = searchVienna({{"flash_deals_amount_if_unsigned", 1}});
    const QString token = Accounts(world()).openSession(DemoAccount::Plain);
    QVariantList deals;
    int mostSaved = 0;
    for (const QVariant &each : searchVienna({{"auth_token", token}})["result"].toList()) {
        const QVariantMap result = each.toMap();
        if (!result["is_flash_deal"].toBool())
            continue;
        deals += result["hotel_id"];
        mostSaved = std::max(mostSaved, result["saving_percentage"].toInt());
    }
    EXPECT_FALSE(deals.isEmpty());
    // Lists are compared with their order, so the promised ids must come in the order of the
    // signed-in results.
    EXPECT_EQ(promised["flash_deals_hotel_ids_for_signed_users"].toList(), deals);
    EXPECT_NEAR(promised["flash_deals_max_percentage_for_signed_users"].toInt(), mostSaved, 1) << "prices are rounded";
}

TEST_F(PropertyMethodsTests, WarnsOfLateArrivalOnlyInTheLastHours)
{
    const QTimeZone vienna("Europe/Vienna");
    // The zone comes first because today's date depends on it; the hours below are then set on
    // that same day.
    Calendar::setZone(vienna);
    const QDate today = Calendar::today();
    const auto countWarnings = [&](int hour) {
        Calendar::setNow(QDateTime(today, {hour, 0}, vienna).toUTC());
        // Zero days ahead makes the arrival today, the only day on which the remaining time for
        // check-in can run out.
        const QVariantList found = searchVienna({{"show_checkin_expiry", 1}}, 0)["result"].toList();
        return std::ranges::count_if(found, [](const QVariant &each) {
            return each.toMap()["checkin"].toMap()["min_till_expiration"].toInt() > 0;
        });
    };
    EXPECT_EQ(countWarnings(14), 0);
    EXPECT_GT(countWarnings(21), 0);
    EXPECT_EQ(countWarnings(23), 0) << "only those that are open all night still take guests";
}

TEST_F(PropertyMethodsTests, RoomsHaveTheDeskOfTheDescription)
{
    // Must be the arrival that searchVienna uses by default, so that the rooms are asked for the
    // same nights as in the search.
    const QDate arrival = Calendar::today().addDays(30);
    int promised = 0;
    for (const QVariant &each : searchVienna({})["result"].toList().first(50)) {
        const QVariantMap result = each.toMap();
        if (!result["short_description"].toString().contains("writing desk"))
            continue;
        const QVariantMap property = call("resvanas.getBlockAvailability",
                                          {{"hotel_ids", result["hotel_id"]},
                                           {"arrival_date", arrival.toString(Qt::ISODate)},
                                           {"departure_date", arrival.addDays(2).toString(Qt::ISODate)}})
                                         .toList()
                                         .value(0)
                                         .toMap();
        for (const QVariant &offer : property["block"].toList()) {
            const QStringList facilities = offer.toMap()["block_text"].toMap()["facilities"].toStringList();
            EXPECT_TRUE(facilities.contains("Desk")) << result["hotel_id"].toInt();
            ++promised;
        }
    }
    // Without this, the test would pass even if no description mentioned a desk or no room was on
    // offer.
    EXPECT_GT(promised, 0);
}
