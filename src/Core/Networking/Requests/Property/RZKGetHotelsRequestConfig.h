#pragma once

#include "Core/Networking/Requests/RZKRequestConfig1.h"

// The records of properties, without availability.
class RZKGetHotelsRequestConfig : public RZKRequestConfig1
{
public:
    static RZKGetHotelsRequestConfig requestForHotels(std::vector<qint64> hotels, bool includingDescriptions);

    QString receiver() const override { return "resvanas.getHotels"; }
    const Fields &fields() const override;

    quint8 addRhInfo = unset;
    quint8 addVeltranoInfo = unset;
    QStringList requiredFields;
    quint8 getDescriptionTranslations = unset;
    std::vector<qint64> hotelIds;
    quint8 includeDefaultLanguage = unset;
    quint8 includeLumaroFreebies = unset;
    qint64 includeTranslations = unset;
    quint8 newHotelType = unset;
    quint64 offset = unset;
    QString rows;
    quint8 showFacilities = unset;
    quint8 showLanguagesSpoken = unset;
    quint8 showTest = unset;
    quint8 supportsPolicies = unset;
};
