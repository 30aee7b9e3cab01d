#pragma once

#include "Core/Networking/Requests/RZKRequestConfig1.h"

// The signed-in user's profile. Each flag adds a section to the response. Not used yet.
class RZKGetProfileRequestConfig : public RZKRequestConfig1
{
public:
    QString receiver() const override { return "mobile.getProfile"; }
    const Fields &fields() const override;

    quint8 ccDetailLevel = unset;
    quint8 includeAllCcs = unset;
    quint8 includeBbtoolInfo = unset;
    quint8 includeBusinessCcInfo = unset;
    quint8 includeCcDetails = unset;
    quint8 includeEmailData = unset;
    quint8 includeEmailInfo = unset;
    quint8 includeGoogleState = unset;
    quint8 includeLastStayedResvanas = unset;
    quint8 includePreferred = unset;
    quint8 includePriceBuckets = unset;
    quint8 includeTravellerParty = unset;
    quint8 markLastUsedCreditCard = unset;
    quint8 preferredTravelPurpose = unset;
};
