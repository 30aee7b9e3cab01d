/*
 * Sorts a theme's destinations by a field chosen at run time, and words that field for display.
 * Both functions look it up in sorting_fields by the same key, and a destination may lack it.
 */
#include "Core/Discovery/ThemeSorting.h"

#include "Core/Localization/Currencies/PriceText.h"
#include "Core/Localization/RZSettings.h"
#include "Core/Localization/UnitText.h"

#include <algorithm>

// The server names fields after their units.
static constexpr QLatin1StringView celsiusKey("temp_c"), euroKey("price_eur");

RZJSONList<RZJSONDestinationInfo> sortedDestinations(const RZJSONThemeDetails &theme, const QString &sortKey)
{
    const double direction = sortKey == euroKey ? 1 : -1; // the lowest price, but the highest of everything else
    // The sort is ascending, so 30 and 20 degrees rank as -30 and -20, and the warmer place comes
    // first. Infinity isn't multiplied by the direction, which keeps places without the field last
    // either way.
    const auto rank = [&](const auto &destination) {
        const auto field = destination->sorting_fields.value(sortKey);
        return field ? direction * field->value : std::numeric_limits<double>::infinity();
    };
    RZJSONList<RZJSONDestinationInfo> sorted = theme.destinations;
    // Equal ranks keep the theme's order.
    std::ranges::stable_sort(sorted, {}, rank);
    return sorted;
}

QString sortingFieldText(const RZJSONDestinationInfo &destination, const QString &sortKey)
{
    const auto field = destination.sorting_fields.value(sortKey);
    if (!field)
        return {};
    if (sortKey == celsiusKey)
        return temperatureString(RZSettings::shared()->useFahrenheit(), field->value);
    if (sortKey == euroKey)
        return formatPriceConverted(CurrencyCode("EUR"), field->value);
    return field->text;
}
