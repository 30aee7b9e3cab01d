/*
 * Reads what the shuttle has beyond other freebies, namely the airports on offer and the details
 * sent earlier, and writes the details into a new request. The base class does the common part,
 * both on construction and in configureRequest().
 */
#include "Core/Managing/Freebies/RZSpecialRequestAirportShuttle.h"

#include "Core/Networking/Requests/ReservationChanges/RZKLumaroFreebieRequestRequestConfig.h"
#include "Core/Support/Dates/Dates.h"
#include "Core/Support/TypedValues.h"

RZSRAirport::RZSRAirport(const QVariantMap &airportInfo)
    : IATA(stringForKey(airportInfo, "iata")), name(stringForKey(airportInfo, "name")),
      localisedName(stringForKey(airportInfo, "translated_label")),
      englishName(stringForKey(airportInfo, "english_label"))
{
}

RZSpecialRequestAirportShuttle::RZSpecialRequestAirportShuttle(const QString &requestType,
                                                               const QVariantMap &requestInfo)
    : RZSpecialRequest(requestType, requestInfo)
{
    for (const QVariantMap &info : arrayOfDictsForKey(dictionaryForKey(requestInfo, "b_additional_tags"), "b_airports"))
        airports.emplace_back(info);

    const QVariantMap sent = dictionaryForKey(requestInfo, "requested_params");
    airport = stringForKey(sent, "b_lumaro_freebie_airport");
    flightNumber = stringRepresentationForKey(sent, "b_lumaro_freebie_flight_number");
    arrivalTime = dateFromJSONString(stringForKey(sent, "b_lumaro_freebie_time"));
}

void RZSpecialRequestAirportShuttle::configureRequest(RZKLumaroFreebieRequestRequestConfig &request) const
{
    RZSpecialRequest::configureRequest(request);
    // Details go out together or not at all: with an airport and a time but no flight number, the
    // request carries only its type.
    if (!hasDetails())
        return;
    request.airport = airport;
    request.flightNumber = flightNumber;
    // Written without a zone, because it is the local time at the airport and must not be
    // converted.
    request.arrivalTime = arrivalTime.toString(u"yyyy-MM-dd HH:mm:ss");
}
