#pragma once

#include "Core/Networking/HotelCalls/AvailabilityHotelDownloader.h"
#include "Core/Stores/Hotels/HotelCollection.h"

class RZSearchOptions;

using RecentHotels = std::vector<std::shared_ptr<Hotel>>;

// The most recently viewed first.
RecentHotels recentHotelsInCollection(HotelCollection collection);

// Loads the lowest prices for a search. A stay that began in the past keeps its length and starts today.
void loadPriceForHotels(AvailabilityHotelDownloader &downloader, const RecentHotels &hotels,
                        const RZSearchOptions &search, AvailabilityHotelDownloader::Completion completion);
