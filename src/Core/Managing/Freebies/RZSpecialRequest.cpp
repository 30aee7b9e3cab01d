/*
 * Turns a map of freebies into objects, one for each entry, and tells from the flag and status
 * code how far a request has got. The key of an entry decides its class, as the shuttle has a
 * subclass that adds its own details to the request.
 */
#include "Core/Managing/Freebies/RZSpecialRequest.h"

#include "Core/Managing/Freebies/RZSpecialRequestAirportShuttle.h"
#include "Core/Networking/Requests/ReservationChanges/RZKLumaroFreebieRequestRequestConfig.h"
#include "Core/Support/TypedValues.h"

static constexpr qint64 answeredStatus = 3, lapsedStatus = -6;

RZSpecialRequest::RZSpecialRequest(const QString &requestType, const QVariantMap &requestInfo)
    : requestType(requestType), statusCode(longLongForKey(requestInfo, "status_code")),
      hotelResponseStatusCode(longLongForKey(requestInfo, "hotel_response")),
      hotelResponseString(stringForKey(requestInfo, "answer")),
      availableNow(boolForKey(requestInfo, "b_available_now")),
      actionRequired(boolForKey(requestInfo, "b_user_action_required")), requested(boolForKey(requestInfo, "requested"))
{
}

SpecialRequests RZSpecialRequest::specialRequestsFromDictionary(const QVariantMap &freebies)
{
    SpecialRequests requests;
    // A QMap is walked in key order, which gives the list its order.
    for (const auto &[type, info] : freebies.asKeyValueRange()) {
        if (type == u"b_lumaro_perks_widget_shuttle")
            requests.push_back(std::make_shared<RZSpecialRequestAirportShuttle>(type, info.toMap()));
        else
            requests.push_back(std::make_shared<RZSpecialRequest>(type, info.toMap()));
    }
    return requests;
}

// Without the flag the status code has no say. A requested freebie that lapsed still counts as
// Sent, so hotelDidNotRespondInTime() is needed to tell it apart.
RZSpecialRequest::State RZSpecialRequest::state() const
{
    if (!requested)
        return State::NotRequested;
    return statusCode == answeredStatus ? State::Answered : State::Sent;
}

bool RZSpecialRequest::hotelDidNotRespondInTime() const
{
    return statusCode == lapsedStatus;
}

void RZSpecialRequest::configureRequest(RZKLumaroFreebieRequestRequestConfig &request) const
{
    request.lumaroFreebieType = requestType;
}
