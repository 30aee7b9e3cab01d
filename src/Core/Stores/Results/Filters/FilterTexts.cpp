/*
 * Puts filters into words, for a price or distance range and for the list of what currently
 * restricts the results. The range texts choose a phrase by which ends are set, and fall back to
 * an "any" text when both are open. activeFilters takes the titles of choices from their group,
 * and those of whole filters from titleOf.
 */
#include "Core/Stores/Results/Filters/FilterTexts.h"

#include "Core/Localization/Currencies/PriceText.h"
#include "Core/Localization/Strings/ResultsStrings.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Localization/UnitText.h"
#include "Core/Stores/Results/Filters/HotelFilters.h"

QString priceText(const CurrencyCode &currency, double price)
{
    return formatPriceWithDigits(currency, 0, price);
}

QString priceRangeText(const CurrencyCode &currency, const FilterRange &range)
{
    const QString night = nightsText(1);
    if (range.minimum && range.maximum)
        return localizedPriceFilterFormat(priceText(currency, *range.minimum), priceText(currency, *range.maximum),
                                          night);
    if (range.minimum)
        return localizedPriceFilterFormatFrom(priceText(currency, *range.minimum), night);
    if (range.maximum)
        return localizedPriceFilterFormatUpTo(priceText(currency, *range.maximum), night);
    return translatedStringForTag("filters_price_any");
}

QString distanceText(double distance)
{
    // The value comes in the user's unit, but distanceString is given kilometres.
    return distanceString(true, inKilometres(distance));
}

QString distanceRangeText(const FilterRange &range)
{
    if (range.minimum && range.maximum) {
        return translatedStringForTag("filters_distance_between", distanceText(*range.minimum),
                                      distanceText(*range.maximum));
    }
    if (range.minimum)
        return translatedStringForTag("filters_distance_from", distanceText(*range.minimum));
    if (range.maximum)
        return translatedStringForTag("filters_distance_up_to", distanceText(*range.maximum));
    return translatedStringForTag("filters_distance_any");
}

static QString titleOf(const HotelFilters &filters, const HotelLocalFilter &filter)
{
    switch (filter.filterType()) {
    case HotelFilterType::Price: return priceRangeText(filters.price.currency(), filters.price.range());
    // The filter keeps kilometres, while distanceRangeText expects the user's unit. The factor is
    // what one kilometre amounts to in that unit.
    case HotelFilterType::Distance: return distanceRangeText(filters.distance.range().scaled(inUsersUnit(1)));
    case HotelFilterType::MapArea: return translatedStringForTag("selected_area");
    // An empty title makes activeFilters leave the filter out, as happens for the name and the
    // hidden properties.
    default: return {};
    }
}

std::vector<ActiveFilter> activeFilters(const HotelFilters &filters)
{
    std::vector<ActiveFilter> active;
    for (HotelLocalFilter *filter : filters.all()) {
        // A filter that is still being edited isn't listed, even if it already restricts the
        // results.
        if (!filter->isFiltering() || filter->isEditing())
            continue;
        if (const auto group = dynamic_cast<HotelGroupFilter *>(filter)) {
            // Each selected choice gets its own entry, so a group with three choices yields three.
            for (const qint64 choice : group->selection())
                active.push_back({filter, choice, group->titleOf(choice)});
        } else if (const QString title = titleOf(filters, *filter); !title.isEmpty()) {
            active.push_back({filter, 0, title});
        }
    }
    return active;
}
