#pragma once

#include <QVariantMap>

class RZCompletedResvana;

// A period of the day as the server writes it: "14:00".
struct HourWindow
{
    QString from, until;
};

// What can still be done with a reservation, and at what cost.
struct ReservationChangeInfo
{
    ReservationChangeInfo() = default;
    explicit ReservationChangeInfo(const QVariantMap &response);

    bool canChangeDates = false, canCancel = false;
    double cancellationFee = 0;
    QString cancellationCurrency;
    QString hotelPhoneNumber;
    HourWindow checkIn, checkOut;
};

// Updates the dates, the fees, the freebies, the rooms and the property's hours from the same response.
void applyChangeInfo(RZCompletedResvana &resvana, const QVariantMap &response);
