#pragma once

#include "Core/DataModel/Responses/Reviews/RZJSONHotelReviewsPhotosDescription.h"
#include "Core/Networking/HotelCalls/HotelDescriptionPhotosResult.h"

class HotelCall;

// Called on the main thread, and never for a load that was cancelled.
class HotelCallDelegate
{
public:
    virtual ~HotelCallDelegate() = default;

    // The load has been stopped.
    virtual void hotelCallDidFail(HotelCall &call, const Error &error) = 0;
    // Pass the response to fillHotel().
    virtual void hotelCallFinished(HotelCall &call, const QVariant &response, const QString &method) = 0;

    // The load continues after a failed photo request.
    virtual void didFinishParsingHotelDescriptionPhotos(const DescriptionPhotosByHotel &photos) = 0;
    virtual void didFailParsingHotelDescriptionPhotos(const Error &error) = 0;
    virtual void didFinishParsingHotelReviewsPhotos(const RZJSONList<RZJSONHotelReviewsPhotosDescription> &reviews) = 0;
    virtual void didFailParsingHotelReviewsPhotos(const Error &error) = 0;
};
