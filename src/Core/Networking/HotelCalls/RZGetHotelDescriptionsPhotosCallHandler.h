#pragma once

#include "Core/DataModel/Responses/Hotels/RZJSONHotelDescriptionPhotos.h"
#include "Core/Networking/HotelCalls/HotelDescriptionPhotosResult.h"
#include "Core/Networking/RZBackendResponseHandler.h"

// Parses the response to a descriptionPhotosRequest() that the caller sends itself, on the caller's queue.
class RZGetHotelDescriptionsPhotosCallHandler : public RZBackendResponseHandler<RZJSONHotelDescriptionPhotos>
{
public:
    RZGetHotelDescriptionsPhotosCallHandler(const QStringList &requiredFields, DescriptionPhotosCompletion completion);
};
