/*
 * Carries the sort order between the shared HotelResults and the user interface. Setup hides the
 * orders that don't apply and copies the current one into a picker; applySort writes a chosen
 * order back and logs it.
 */
#include "iPhoneUI/ViewControllers/Results/Sorting/ResultsSorting.h"

#include "Core/Localization/Strings/ResultsStrings.h"
#include "Core/Stores/Results/HotelResults.h"
#include "Core/Tracking/EventLog.h"

void setupSortPicker(SortPickerSetup &picker)
{
    const HotelResults &results = HotelResults::instance();
    const RZSearchOptions &search = orEmpty(results.searchOptions());
    const bool wasAnyViewed =
        std::ranges::any_of(results.primaryRelevant(), [](const auto &hotel) { return hotel->lastViewed.isValid(); });
    // The current order stays in the menu, where another one can then be chosen.
    picker.setSortTypeHidden(HotelSortType::RecentlyViewed,
                             !wasAnyViewed && results.sortType() != HotelSortType::RecentlyViewed);
    for (const HotelSortType type : {HotelSortType::LumaroProperties, HotelSortType::DistanceFromCurrentLocation,
                                     HotelSortType::DistanceFromCityCentre})
        picker.setSortTypeHidden(type, !isOffered(type, search));
    // Follows the hiding because the picker checks the type against the options left at this
    // moment, and would take the first one in place of a hidden type.
    picker.setSelectedSort(results.sortType());
}

void applySort(HotelSortType type)
{
    // Choosing the current order again neither sets it anew nor logs an event.
    if (type == HotelResults::instance().sortType())
        return;
    HotelResults::instance().setSortType(type);
    EventLog::skrell("sort_hotels", {{"sort type", int(type)}});
}

QString localizedSortOrderTitleFull()
{
    return localizedSortedBy(sortTypeName(HotelResults::instance().sortType()));
}
