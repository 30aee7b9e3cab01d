#pragma once

#include "Core/Stores/ViewingHistory/RZRecentHotelHistory.h"
#include "Platform/Foundation/DispatchQueue.h"

class Hotel;

// The viewed properties by city, and the last search for each destination. Stored in the caches folder, which the
// system may clear. Writes and completions run on a serial background queue.
class RZRecentCloudHotelHistory
{
public:
    // The first property of a city also saves its search, unless the city already has one.
    static void saveHistoryForHotel(const Hotel &hotel, const RZSearchOptions *search,
                                    std::function<void()> completion = {});
    static void saveSearchOption(const RZSearchOptions &search, std::function<void(bool isSaved)> completion = {});

    // Null if there is no saved search.
    static std::shared_ptr<const RZSearchOptions> restoreSearchOptionForLocation(const UfiWithType &place);
    static std::optional<RZRecentHotelHistory> hotelHistoryForHotel(const Hotel &hotel);
    static void hotelsHistoryInLocation(const UfiWithType &place, DispatchQueue queue,
                                        std::function<void(const std::vector<RZRecentHotelHistory> &)> completion);
    static void removeAllCaches();
};
