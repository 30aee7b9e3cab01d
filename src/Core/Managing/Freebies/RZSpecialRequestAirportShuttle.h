#pragma once

#include "Core/Managing/Freebies/RZSpecialRequest.h"

#include <QDateTime>

struct RZSRAirport
{
    explicit RZSRAirport(const QVariantMap &airportInfo);

    QString IATA, name, localisedName, englishName;
};

// The one freebie that the property needs details for.
class RZSpecialRequestAirportShuttle : public RZSpecialRequest
{
public:
    RZSpecialRequestAirportShuttle(const QString &requestType, const QVariantMap &requestInfo);

    std::vector<RZSRAirport> airports; // those that the property serves
    QString airport, flightNumber;
    QDateTime arrivalTime; // the wall-clock time at the airport, held as UTC

    bool hasDetails() const { return !airport.isEmpty() && !flightNumber.isEmpty() && arrivalTime.isValid(); }
    void configureRequest(RZKLumaroFreebieRequestRequestConfig &request) const override;
};
