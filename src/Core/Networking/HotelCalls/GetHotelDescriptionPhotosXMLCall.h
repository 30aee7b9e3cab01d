#pragma once

#include "Core/Networking/HotelCalls/HotelDescriptionPhotosResult.h"
#include "Platform/Foundation/DispatchQueue.h"
#include "Platform/Foundation/RequestHandle.h"

// Loads the description photos of properties. Destroying the call cancels it.
class GetHotelDescriptionPhotosXMLCall
{
public:
    // A serial queue that all calls share.
    static const DispatchQueue &deliveryQueue();

    // Completes on the delivery queue. Without IDs it sends nothing and doesn't complete.
    void loadHotelDescriptionPhotosForHotelIds(const std::vector<qint64> &hotelIds,
                                               DescriptionPhotosCompletion completion);
    void cancel() { currentCall_.cancel(); }

private:
    RequestHandle currentCall_;
};
