/*
 * Tells whether server-made confirmation items are on by testing groups of experiment tags, where
 * one tag with a non-zero variant is enough for its group.
 */
#include "Core/DataModel/CompletedReservation/RZInjectServerContentExp.h"

#include "Core/Tracking/RZFlatExperimentsController.h"

static bool isAnyInjectionOn(std::initializer_list<std::string_view> tags)
{
    return std::ranges::any_of(tags, [](std::string_view tag) { return trackVariant(tagForDevice(tag)) != 0; });
}

bool RZInjectServerContentExp::isLocationInjectionEnabled()
{
    return isAnyInjectionOn({"pb_inject_closest_station_in_confirmation", "pb_inject_top_location_in_confirmation"});
}

bool RZInjectServerContentExp::isContentInjectionEnabled()
{
    // The location tags are asked first, and the remaining tags are not looked up once one is on.
    return isLocationInjectionEnabled()
        || isAnyInjectionOn({"pb_inject_breakfast_included_confirmation_summary",
                             "pb_inject_max_guests_confirmation_summary", "pb_inject_il_vat_not_included",
                             "pb_inject_dates_confirmation_summary"});
}
