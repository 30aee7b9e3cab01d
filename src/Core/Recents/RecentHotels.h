#pragma once

#include "Core/Networking/HotelCalls/AvailabilityHotelDownloader.h"
#include "Core/Stores/Hotels/HotelCollection.h"

class RZSearchOptions;

using RecentHotels = std::vector<std::shared_ptr<Hotel>>;

// The most recently viewed first.
RecentHotels recentHotelsInCollection(HotelCollection collection);

// From check-in to check-out. A stay whose check-in has passed keeps its length and starts today.
std::pair<QDate, QDate> pricedDates(const RZSearchOptions &search);
// Loads the lowest prices for these dates and the guests of the search.
void loadPriceForHotels(AvailabilityHotelDownloader &downloader, const RecentHotels &hotels,
                        const RZSearchOptions &search, AvailabilityHotelDownloader::Completion completion);
