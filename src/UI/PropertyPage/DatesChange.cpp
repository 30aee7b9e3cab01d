/*
 * Reloads the hotels, then repeats the search with the new stay's options, but only if the results
 * already have search options.
 */
#include "UI/PropertyPage/DatesChange.h"

#include "Core/DataModel/Reservation/Resvana.h"
#include "Core/Stores/Results/HotelResults.h"
#include "Core/Stores/Results/SearchReason.h"
#include "UI/Navigation/RZUI.h"

void reloadResults(const Resvana &stay)
{
    RZUI::shared().reloadHotels();
    if (HotelResults &results = HotelResults::instance(); results.searchOptions())
        results.search(stay.searchOptions(), "normal_search", {.reason = int(SearchReason::DatesPicked)});
}
