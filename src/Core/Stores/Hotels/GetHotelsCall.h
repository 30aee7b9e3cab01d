#pragma once

#include "Core/Stores/Hotels/RecentHotelDownloader.h"
#include "Platform/Foundation/Weak.h"

class HotelCloud;

// A request to HotelCloud that waits for the download of some of its properties.
class GetHotelsCall : public CancellableRequest
{
public:
    using Completion = RecentHotelDownloader::Completion;

    GetHotelsCall(Weak<HotelCloud> parent, HotelsByID hotels, std::set<qint64> missingIDs, Completion completion);

    const std::set<qint64> &missingHotels() const { return missingIDs_; }
    // Completes the call when the last missing property arrives.
    void addHotel(const std::shared_ptr<Hotel> &hotel);
    void failWithError(const Error &error) { complete({}, error); }

    void cancel() override;
    bool inProgress() const override { return completion_ != nullptr; }

private:
    void complete(const HotelsByID &hotels, const Error &error);

    Weak<HotelCloud> parent_;
    HotelsByID hotels_;
    std::set<qint64> missingIDs_;
    Completion completion_;
};
