#pragma once

#include "Core/Networking/HotelCalls/HotelLists.h"
#include "Platform/Foundation/Cancellable.h"
#include "Platform/Foundation/Error.h"

// Why a search was started; passed back with every callback.
struct RZHotelDownloadUserData
{
    int reason = 0;
    QString downloadTag = {};

    friend bool operator==(const RZHotelDownloadUserData &, const RZHotelDownloadUserData &) = default;
};

// A handle to a running search.
class HotelSearchCall : public Object, public Cancellable
{
public:
    virtual int batchesDownloaded() const = 0;
};

// Main thread only.
class HotelSearchCallDelegate
{
public:
    virtual ~HotelSearchCallDelegate() = default;
    // With each batch; completed with the last one.
    virtual void hotelSearchCallReceivedResults(HotelSearchCall &call, const HotelsByID &hotels, bool completed,
                                                const RZHotelDownloadUserData &userData) = 0;
    virtual void hotelSearchCallFailed(HotelSearchCall &call, const Error &error,
                                       const RZHotelDownloadUserData &userData) = 0;
    // Another search has replaced this one, or its results were cleared.
    virtual void hotelSearchCallInterrupted(HotelSearchCall &call) = 0;
};
