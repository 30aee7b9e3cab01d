/*
 * Checks that the parser keeps missing amounts apart from zero, and rejects the whole answer for
 * one malformed entry. Each test adds its own text after a valid total, so that text begins with a
 * comma and closes what it opens.
 */
#include "Core/Reserving/Prices/RZPriceBreakdownParser.h"

#include <QJsonDocument>
#include <gtest/gtest.h>

static auto parseBreakdownWith(const QByteArray &rest)
{
    const QByteArray json = R"({"price_and_breakdown": {"total":
        {"sum_incexcluded": "€9", "sum_total": "€9", "sum_total_raw": "9.5", "sum_included": "€8"})"
        + rest + "}}";
    return RZPriceBreakdownParser::parseJSON(QJsonDocument::fromJson(json).toVariant());
}

TEST(RZPriceBreakdownParserTests, KeepsAbsentAmountsAbsent)
{
    const auto breakdown =
        parseBreakdownWith(R"(, "blocks": {"a": {"incremental_prices": [100, "120.5"]}})").value().breakdown;
    // The raw total is text and still becomes a number. The included sum has no raw value, so it
    // stays empty.
    EXPECT_EQ(breakdown.total->sumTotal->rawValue, 9.5);
    EXPECT_FALSE(breakdown.total->sumIncluded->rawValue);
    EXPECT_EQ(breakdown.blocks["a"].incrementalPrices, std::vector({100.0, 120.5}));
}

TEST(RZPriceBreakdownParserTests, FailsForOneMalformedEntry)
{
    // Left open so that two cases differ in one key: completed with incalculable the charge is
    // accepted, closed without it the whole answer fails.
    const QByteArray charge =
        R"(, "charges": [{"charge_group": "", "name": "", "inclusion_type": "", "value_desc": "")";
    EXPECT_TRUE(parseBreakdownWith(charge + R"(, "incalculable": true}])"));
    for (const QByteArray &rest : QByteArrayList{charge + "}]", R"(, "blocks": {"a": []})",
                                                 R"(, "blocks": {"a": {"incremental_prices": [100, null]}})",
                                                 R"(, "blocks": {"a": {"incremental_prices": ["soon"]}})",
                                                 R"(, "blocks": {"a": {"price_and_breakdown_per_stay": [{}]}})"})
        EXPECT_FALSE(parseBreakdownWith(rest)) << rest.constData();
    // A list at the top level is refused as well.
    EXPECT_FALSE(RZPriceBreakdownParser::parseJSON(QVariantList()));
}
