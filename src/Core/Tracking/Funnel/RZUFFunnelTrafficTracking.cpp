/*
 * Derives a list of experiment tags from a search and reports the exposure or stage for each of
 * them. The list is worked out again on every call, so a search that changes between two screens
 * can count for different kinds at each.
 */
#include "Core/Tracking/Funnel/RZUFFunnelTrafficTracking.h"

#include "Core/DataModel/Search/RZSearchOptions.h"
#include "Core/Tracking/RZFlatExperimentsController.h"

static std::vector<std::string> funnelTags(const RZSearchOptions &search)
{
    // The kinds overlap. A last-minute search for one adult that isn't a family search has three
    // tags on a phone: the general one, "_solo" and "_last_minute", each followed by "_iphone".
    const std::pair<const char *, bool> kinds[] = {
        {"", true},
        {"_family", search.isFamilySearch()},
        {"_group", search.isGroupSearch()},
        {"_solo", search.guestInfo().adultsCount() == 1 && !search.isFamilySearch()},
        {"_last_minute", search.isLastMinuteSearch()},
        {"_around_me", search.isAroundCurrentLocationSearch()},
        {"_single_property", search.isHotelSearch()},
    };
    std::vector<std::string> tags;
    for (const auto &[suffix, matches] : kinds) {
        // The suffix of the current device is added here, so the device check in trackExposure and
        // trackStage lets these tags through.
        if (matches)
            tags.push_back(tagForDevice(std::string("ios_uf_funnel_traffic") + suffix));
    }
    return tags;
}

void RZUFFunnelTrafficTracking::trackUserArriveToSearchResultsPage(const RZSearchOptions &search)
{
    for (const std::string &tag : funnelTags(search))
        trackExposure(tag);
}

void RZUFFunnelTrafficTracking::trackFunnelStage(int stage, const RZSearchOptions &search)
{
    for (const std::string &tag : funnelTags(search))
        trackStage(stage, tag);
}
