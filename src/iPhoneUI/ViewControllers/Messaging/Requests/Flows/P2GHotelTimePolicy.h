#pragma once

#include <QDateTime>
#include <QTimeZone>

class RZCompletedResvana;

// When a property lets guests in or out. Either end may be unknown.
struct P2GHotelTimePolicy
{
    QDateTime startTime, endTime;
    QTimeZone timeZone;

    // The times in the property's zone. Empty if they or the zone are unknown.
    QString checkinText() const;
    QString checkoutText() const;
};

P2GHotelTimePolicy checkinTimePolicy(const RZCompletedResvana &resvana);
P2GHotelTimePolicy checkoutTimePolicy(const RZCompletedResvana &resvana);
