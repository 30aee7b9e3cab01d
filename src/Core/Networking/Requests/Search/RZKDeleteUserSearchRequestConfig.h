/*
 * Holds the arguments of a call that deletes searches. Callers fill the public members, and
 * fields() pairs them with their argument names.
 */
#pragma once

#include "Core/Networking/Requests/RZKRequestConfig2.h"

// Deletes one or all of the account's searches.
class RZKDeleteUserSearchRequestConfig : public RZKRequestConfig2
{
public:
    QString receiver() const override { return "mobile.deleteUserSearch"; }
    const Fields &fields() const override;

    // Strings need no initialiser, as they start out null.
    QString destId;
    QString destType;
    quint64 createdEpoch = unset; // seconds since 1970
    QDate checkin;
    QDate checkout;
    quint64 totalAdults = unset;
    quint64 totalChildren = unset;
    quint64 totalRooms = unset;
    quint8 deleteAll = unset;
};
