#include "iPhoneUI/ViewControllers/Results/Sorting/ResultsSorting.h"

#include "Core/Localization/Strings/ResultsStrings.h"
#include "Core/Stores/Results/HotelResults.h"
#include "Core/Support/Identity/RequestIdentity.h"
#include "Core/Tracking/EventLog.h"

void setupSortPicker(SortPickerSetup &picker)
{
    const HotelResults &results = HotelResults::instance();
    const RZSearchOptions &search = orEmpty(results.searchOptions());
    const bool wasAnyViewed =
        std::ranges::any_of(results.primaryRelevant(), [](const auto &hotel) { return hotel->lastViewed.isValid(); });
    picker.setSortTypeHidden(HotelSortType::RecentlyViewed, !wasAnyViewed);
    picker.setSortTypeHidden(HotelSortType::LumaroProperties, !RequestIdentity::current().isLumaro);
    picker.setSortTypeHidden(HotelSortType::DistanceFromCurrentLocation,
                             !search.shouldShowDistanceFromCurrentLocation());
    picker.setSortTypeHidden(HotelSortType::DistanceFromCityCentre,
                             !search.shouldAllowSortByDistanceFromCityCentreForNonCurrentLocation());
    picker.setSelectedSort(results.sortType());
}

void applySort(HotelSortType type)
{
    if (type == HotelResults::instance().sortType())
        return;
    HotelResults::instance().setSortType(type);
    EventLog::skrell("sort_hotels", {{"sort type", int(type)}});
}

QString localizedSortOrderTitleFull()
{
    return localizedSortedBy(sortTypeName(HotelResults::instance().sortType()));
}
