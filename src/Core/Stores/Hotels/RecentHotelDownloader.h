#pragma once

#include "Core/Networking/HotelCalls/HotelLists.h"
#include "Platform/Foundation/Error.h"
#include "Platform/Foundation/RequestHandle.h"

// Downloads properties by ID. Destroying the downloader cancels its request. Main thread only.
class RecentHotelDownloader : public Object
{
public:
    using Completion = std::function<void(const HotelsByID &, const Error &)>;

    // Replaces a running request. Properties that the server doesn't know are left out; if that leaves none, the
    // request fails with kURLErrorNoHotelsFound.
    void getRecentHotels(const std::vector<qint64> &ids, bool includingDescriptions, Completion completion);
    void cancel();
    // Already false inside the completion.
    bool isLoading() const { return completion_ != nullptr; }

private:
    void parseRecentHotels(const QVariantList &entries);
    void notifyRecentHotels(const HotelsByID &hotels, const Error &error);

    RequestHandle call_;
    Completion completion_;
    int generation_ = 0; // detects results that were parsed for an earlier request
};
