#pragma once

#include "Core/Stores/ViewingHistory/RZRecentHotelHistory.h"
#include "Platform/Foundation/DispatchQueue.h"

class Hotel;

// The properties that the traveller has looked at, by city, and the last search for each destination. They stand in the
// caches, which the system may empty at any time. What is saved is written in the background, in order; completions run
// there, too.
class RZRecentCloudHotelHistory
{
public:
    // The first property of a city brings along the search that led to it, unless one for that city is known.
    static void saveHistoryForHotel(const Hotel &hotel, const RZSearchOptions *search,
                                    std::function<void()> completion = {});
    static void saveSearchOption(const RZSearchOptions &search, std::function<void(bool isSaved)> completion = {});

    // Null where nothing is known.
    static std::shared_ptr<const RZSearchOptions> restoreSearchOptionForLocation(const UfiWithType &place);
    static std::optional<RZRecentHotelHistory> hotelHistoryForHotel(const Hotel &hotel);
    static void hotelsHistoryInLocation(const UfiWithType &place, DispatchQueue queue,
                                        std::function<void(const std::vector<RZRecentHotelHistory> &)> completion);
    static void removeAllCaches();
};
