/*
 * Reports changes to the filters as analytics events. filtersDidChange flattens the active filters
 * into a set of pairs of type and choice, compares it with the set from the previous call and
 * reports the differences, removals first. It has to run after each change, or several changes are
 * reported as one difference.
 */
#include "Core/Stores/Results/Filters/FilterTracking.h"

#include "Core/Stores/Results/Filters/HotelFilters.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"

void trackHotelFilterApplied(const QString &action, const QString &label)
{
    GoogleAnalyticsHelper::trackEvent(action, "Filter Applied", label);
}

void trackHotelFilterRemoved(const QString &action, const QString &label)
{
    GoogleAnalyticsHelper::trackEvent(action, "Filter Removed", label);
}

static QString actionFor(HotelFilterType type)
{
    switch (type) {
    case HotelFilterType::Price: return "Filter by Price";
    case HotelFilterType::ReviewScore: return "Filter by Review Score";
    case HotelFilterType::Stars: return "Filter by Stars";
    case HotelFilterType::District: return "Filter by District";
    case HotelFilterType::Distance: return "Filter by Distance";
    case HotelFilterType::PropertyType: return "Filter by Property Type";
    case HotelFilterType::FreeCancellation: return "Filter by Free Cancellation";
    case HotelFilterType::Meals: return "Filter by Meals";
    case HotelFilterType::Facilities: return "Filter by Facilities";
    case HotelFilterType::Beds: return "Filter by Beds";
    case HotelFilterType::Deals: return "Filter by Deals";
    case HotelFilterType::HotelID: return "Filter by Hidden Hotels";
    case HotelFilterType::Budget: return "Filter by Budget";
    case HotelFilterType::MapArea: return "Filter by Map Area";
    case HotelFilterType::Name: break;
    }
    // Only the name gets here, and filtersDidChange doesn't collect it.
    return {};
}

void FilterTracking::filtersDidChange(const HotelFilters &filters)
{
    decltype(applied_) applied;
    for (const HotelLocalFilter *filter : filters.active()) {
        const HotelFilterType type = filter->filterType();
        if (const auto group = dynamic_cast<const HotelGroupFilter *>(filter)) {
            // A selection that goes from 3 and 4 to 4 and 5 reports 3 as removed and 5 as applied.
            for (const qint64 choice : group->selection())
                applied.emplace(type, choice);
        } else if (type != HotelFilterType::Name) {
            // The pair holds no range or outline, so moving the ends of an active price filter
            // reports nothing.
            applied.emplace(type, -1);
        }
    }
    // The -1 of a filter without choices becomes an empty label.
    const auto labelOf = [](qint64 choice) { return choice < 0 ? QString() : QString::number(choice); };
    for (const auto &[type, choice] : applied_) {
        if (!applied.contains({type, choice}))
            trackHotelFilterRemoved(actionFor(type), labelOf(choice));
    }
    for (const auto &[type, choice] : applied) {
        if (!applied_.contains({type, choice}))
            trackHotelFilterApplied(actionFor(type), labelOf(choice));
    }
    // The new set replaces the old one only after both comparisons, which need the two side by
    // side.
    applied_ = std::move(applied);
}
