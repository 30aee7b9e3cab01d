/*
 * Works out what is collected for a reservation, in dated parts, and how much of it has come due.
 * The constructor feeds the rooms' prices, extras and cancellation charges to a PaymentPlan and
 * keeps the resulting parts. The sums are taken from these parts and the clock, so paid() can grow
 * while the object exists.
 */
#include "servers/Methods/Reservations/CollectedPayment.h"

#include "Platform/Foundation/Calendar.h"
#include "servers/Methods/Reservations/Reservations.h"

#include <numeric>

CollectedPayment::CollectedPayment(const StoredRecord &reservation)
{
    const QDate arrival = reservation.values["checkin"].toDate();
    PaymentPlan plan;
    QDate refundableUntil;
    for (const QVariant &each : reservation.values["rooms"].toList()) {
        const QVariantMap room = each.toMap();
        // A cancelled room counts with its charge alone: its extras are dropped and it has no say
        // in the refund day below.
        if (room.contains("cancelled")) {
            plan.add(room["charged"].toDouble(), paymentTimeOf(reservation, room));
            continue;
        }
        plan.add(room["price"].toDouble(), paymentTimeOf(reservation, room));
        plan.add(extrasPrice(room), PaymentTime::AtProperty);
        // The earliest day among the refundable rooms still held wins: of 7 and 10 May, it is 7
        // May. Without such a room the date stays invalid.
        if (const QDate day = lastFreeCancellationDay(room, arrival);
            room["refundable"].toBool() && (!refundableUntil.isValid() || day < refundableUntil))
            refundableUntil = day;
    }
    // Leaves the parts empty, so total() is 0 even if something is to be paid at the property.
    if (plan.paidWhenReserving() == 0)
        return;
    const QVariant paidEarlier = reservation.values["paid"];
    parts = plan.parts(refundableUntil, arrival,
                       paidEarlier.isValid() ? std::optional(paidEarlier.toDouble()) : std::nullopt);
}

bool CollectedPayment::isPaid(const PaymentPlan::Part &part) const
{
    // A part without a due date counts as paid at once, one due on 3 June from 12:00 UTC on that
    // day.
    return !part.due.isValid() || QDateTime(part.due, QTime(12, 0), Qt::UTC) <= Calendar::now();
}

double CollectedPayment::total() const
{
    return std::transform_reduce(parts.begin(), parts.end(), 0.0, std::plus(),
                                 [](const auto &part) { return part.amount; });
}

double CollectedPayment::paid() const
{
    return std::transform_reduce(parts.begin(), parts.end(), 0.0, std::plus(),
                                 [this](const auto &part) { return isPaid(part) ? part.amount : 0; });
}

// A stay that the demonstration data calls prepaid has no terms of its own.
PaymentTime paymentTimeOf(const StoredRecord &reservation, const QVariantMap &room)
{
    // The room's own payment time goes before the reservation's "prepaid".
    if (room.contains("payment"))
        return PaymentTime(room["payment"].toInt());
    return reservation.values["prepaid"].toBool() ? PaymentTime::WhenReserving : PaymentTime::AtProperty;
}
