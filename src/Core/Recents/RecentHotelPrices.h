#pragma once

#include "Core/DataModel/Search/RZSearchOptions.h"
#include "Core/Recents/RecentHotels.h"

// The lowest prices of a list of properties for one stay. Main thread only.
class RecentHotelPrices
{
public:
    // `loaded` is called after each download, also a failed one.
    explicit RecentHotelPrices(std::function<void()> loaded) : loaded_(std::move(loaded)) {}

    // Requests the prices that are missing, which is all of them if the dates or guests have changed.
    void reloadPrices(const RecentHotels &hotels, const RZSearchOptions &search);
    bool isUpdatingAvailability() const { return downloader_.inProgress(); }
    // In the property's currency.
    std::optional<double> amountForHotel(const Hotel &hotel) const;

private:
    bool isPricedFor(const RZSearchOptions &search) const;
    bool hasUsablePrice(const Hotel &hotel) const;

    const std::function<void()> loaded_;
    AvailabilityHotelDownloader downloader_;
    std::optional<RZSearchOptions> search_;
    HotelsByID hotelCache_;
};
