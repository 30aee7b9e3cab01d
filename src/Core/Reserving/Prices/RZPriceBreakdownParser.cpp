/*
 * Turns the server's price response into a breakdown for the whole stay and prices for each block.
 * Parsing goes from the outside in, and a helper returns nullopt when a required value is missing
 * or malformed; its callers pass that on up to parseJSON(), which logs it once. Options and direct
 * payment details are read only after the breakdown has succeeded, and they don't fail the
 * response.
 */
#include "Core/Reserving/Prices/RZPriceBreakdownParser.h"

#include "Core/Support/TypedValues.h"
#include "Core/Tracking/EventLog.h"

namespace {

// Returns nullopt if any element fails.
template <class Parse>
auto parseAll(const QVariantList &list, Parse parse)
    -> std::optional<std::vector<typename std::invoke_result_t<Parse, QVariant>::value_type>>
{
    // An empty list gives an empty vector, which differs from the nullopt of a failed element.
    std::vector<typename std::invoke_result_t<Parse, QVariant>::value_type> parsed;
    for (const QVariant &element : list) {
        auto value = parse(element);
        if (!value)
            return {};
        parsed.push_back(std::move(*value));
    }
    return parsed;
}

std::optional<double> parseAmount(const QVariant &value)
{
    bool isNumber = false;
    const double amount = value.toDouble(&isNumber);
    // QVariant turns true into 1, and text such as "inf" also converts, so both are refused here.
    // The text "12.5" is accepted as 12.5.
    return isNumber && value.typeId() != QMetaType::Bool && std::isfinite(amount) ? std::optional(amount)
                                                                                  : std::nullopt;
}

std::optional<RZPriceValue> parsePriceValue(const QVariantMap &json, const QString &key)
{
    const auto text = objectForKey<QString>(json, key);
    if (!text)
        return {};
    // The text is required but the number isn't: without a usable "_raw" value, only the display
    // text is kept.
    return RZPriceValue{*text, parseAmount(json[key + "_raw"])};
}

std::optional<RZTotalCharge> parseTotalCharge(const QVariantMap &json)
{
    const RZTotalCharge total{parsePriceValue(json, "sum_incexcluded"), parsePriceValue(json, "sum_total"),
                              parsePriceValue(json, "sum_included"), longLongForKey(json, "bb_rewards_points")};
    // The points aren't checked, so a total without them is still valid.
    return total.sumIncexcluded && total.sumTotal && total.sumIncluded ? std::optional(total) : std::nullopt;
}

std::optional<RZCharge> parseCharge(const QVariant &value)
{
    const QVariantMap json = value.toMap();
    const auto text = [&json](const char *key) { return objectForKey<QString>(json, key); };
    const auto group = text("charge_group"), name = text("name"), inclusion = text("inclusion_type"),
               description = text("value_desc");
    const auto amount = parsePriceValue(json, "value");
    const bool isIncalculable = boolForKey(json, "incalculable");
    // A charge needs an amount unless it's marked as incalculable. A value that isn't a map
    // becomes an empty map and fails on the missing texts.
    if (!group || !name || !inclusion || !description || !(amount || isIncalculable))
        return {};
    return RZCharge{amount, *group, *name, *inclusion, *description, isIncalculable};
}

std::optional<RZPriceBreakdown> parsePriceBreakdown(const QVariant &value)
{
    const QVariantMap json = value.toMap();
    const auto total = parseTotalCharge(dictionaryForKey(json, "total"));
    const auto charges = parseAll(arrayForKey(json, "charges"), parseCharge);
    if (!total || !charges)
        return {};
    return RZPriceBreakdown{*charges, total};
}

std::optional<RZBlockPrice> parseBlockPrice(const QVariant &value)
{
    const QVariantMap json = value.toMap();
    const auto prices = parseAll(arrayForKey(json, "incremental_prices"), parseAmount);
    const auto breakdowns = parseAll(arrayForKey(json, "price_and_breakdown_per_stay"), parsePriceBreakdown);
    // Both lists may be empty, so without the type check a block that isn't a map could pass as
    // one without prices.
    if (value.typeId() != QMetaType::QVariantMap || !prices || !breakdowns)
        return {};
    return RZBlockPrice{*prices, *breakdowns};
}

std::optional<RZBookPriceBreakdown> parseBookPriceBreakdown(const QVariantMap &json)
{
    const auto whole = parsePriceBreakdown(json);
    if (!whole)
        return {};
    RZBookPriceBreakdown breakdown{*whole, {}};
    const QVariantMap blocks = dictionaryForKey(json, "blocks");
    for (const auto &[id, block] : blocks.asKeyValueRange()) {
        const auto price = parseBlockPrice(block);
        if (!price)
            return {};
        breakdown.blocks.insert(id, *price);
    }
    return breakdown;
}

RZBookPriceBreakdownOptions parseOptions(const QVariantMap &json)
{
    return {boolForKey(json, "show_pay_at_stay_full_price"), boolForKey(json, "show_pay_today_full_price"),
            boolForKey(json, "show_pay_today_zero")};
}

} // namespace

std::optional<RZPriceBreakdownParserResults> RZPriceBreakdownParser::parseJSON(const QVariant &response)
{
    const QVariantMap json = response.toMap();
    auto breakdown = parseBookPriceBreakdown(dictionaryForKey(json, "price_and_breakdown"));
    if (!breakdown) {
        EventLog::skrell("bookprocessinfo_parser", SkrellType::Error);
        return {};
    }
    // The options come from the top level of the response, beside "price_and_breakdown" and not
    // inside it.
    breakdown->options = parseOptions(json);
    return RZPriceBreakdownParserResults{
        *breakdown, RZDirectPaymentDetails::withDictionary(dictionaryForKey(json, "direct_payment"))};
}
