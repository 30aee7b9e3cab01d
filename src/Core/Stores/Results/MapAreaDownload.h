#pragma once

#include "Core/Networking/HotelCalls/HotelGeoCall.h"
#include "Core/Networking/HotelCalls/HotelLists.h"
#include "Platform/Foundation/Subscription.h"
#include "Platform/Foundation/Weak.h"

class RZSearchOptions;

// Downloads the properties in the area that a map shows, shortly after it stops moving. A failure keeps the properties
// of the previous area. Main thread only.
class MapAreaDownload : public Object
{
public:
    // The callback runs when hotels() or isLoading() may have changed.
    explicit MapAreaDownload(std::function<void()> didChange) : didChange_(std::move(didChange)) {}

    // Drops the properties, whose prices were for the previous search.
    void setSearch(const RZSearchOptions &search);
    const MKCoordinateRegion &region() const { return region_; }
    void setRegion(const MKCoordinateRegion &region);
    // Nothing is downloaded while the map is hidden.
    void setMapIsVisible(bool isVisible);

    const HotelsByID &hotels() const { return hotels_; }
    bool isLoading() const { return isLoading_; }

private:
    void restart();
    void download();
    void take(HotelsByID hotels);
    void setLoading(bool isLoading);

    const std::function<void()> didChange_;
    QDate checkin_, checkout_;
    RZGuestInfo guests_;
    MKCoordinateRegion region_;
    bool mapIsVisible_ = false;

    Subscription delay_;
    HotelGeoCall call_;
    bool isLoading_ = false;
    HotelsByID hotels_;
};
