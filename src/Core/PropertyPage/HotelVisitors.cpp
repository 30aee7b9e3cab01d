/*
 * Asks the server for a property's visitor count and hands it to the callback only if it is above
 * zero. The callback gets no error, so its silence can mean a failure or a count of zero.
 */
#include "Core/PropertyPage/HotelVisitors.h"

#include "Core/Networking/HotelCalls/HotelResponses.h"
#include "Core/Networking/RPCManager.h"
#include "Core/Networking/Requests/Property/RZKCountHotelVisitorsRequestConfig.h"

RequestHandle countVisitors(qint64 hotelID, std::function<void(int count)> counted)
{
    return RPCManager::sendRequest(RZKCountHotelVisitorsRequestConfig(hotelID),
                                   [counted = std::move(counted)](const QVariant &response, const Error &) {
                                       if (const int count = countVisitorsForHotel(response); count > 0)
                                           counted(count);
                                   });
}
