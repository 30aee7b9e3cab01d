#pragma once

#include "Core/Stores/Hotels/HotelCollection.h"
#include "Core/Stores/Hotels/RecentHotelDownloader.h"

// A property in the account's list, and when it was viewed or made a favourite.
struct HotelView
{
    qint64 hotelID = 0;
    QDateTime date;
};

// Parses the responses of mobile.getSeenHotels and mobile.getFavoriteHotels. Incomplete items are skipped.
std::vector<HotelView> viewsFrom_SeenHotelsCall(const QVariant &response);

// Downloads the account's viewed or favourite properties: first the list, then the details of its first 50.
// Destroying the call cancels it.
class UpdateHotelsCall
{
public:
    using Completion = std::function<void(const std::vector<HotelView> &, const HotelsByID &, const Error &)>;

    // The completion may destroy the call.
    UpdateHotelsCall(HotelCollection collection, Completion completion);

private:
    void downloadHotels();
    void finish(const HotelsByID &hotels, const Error &error);

    const HotelCollection collection_;
    Completion completion_;
    std::vector<HotelView> details_;
    RequestHandle call_;
    RecentHotelDownloader downloader_;
};
