#pragma once

#include "Core/Networking/HotelCalls/GetHotelDescriptionPhotosXMLCall.h"
#include "Platform/Foundation/Object.h"

#include <list>

// Keeps each property's list of photos until memory is low, so that it is requested once. Main thread only.
class RZHotelDescriptionPhotosCache : public Object
{
public:
    using Completion = std::function<void(const DescriptionPhotosByHotel &, const Error &, bool isFromCache)>;

    static RZHotelDescriptionPhotosCache &sharedInstance();

    // Completes at once for a cached property, and without photos for the ID 0. The request outlives its caller, so use
    // guarded().
    void descriptionForHotelId(qint64 hotelId, Completion completion);

private:
    // One of the two is in use.
    struct Request
    {
        GetHotelDescriptionPhotosXMLCall legacyCall;
        RequestHandle call;
    };

    RZHotelDescriptionPhotosCache();
    static void send(Request &request, qint64 hotelId, DescriptionPhotosCompletion completion);

    DescriptionPhotosByHotel photos_;
    std::list<Request> requests_;
    Subscription memoryWarning_;
};
