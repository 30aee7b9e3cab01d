#pragma once

#include "servers/Methods/Reservations/Reservations.h"

// The reservation that a call names with "bn" and "pincode". Values besides those in Reservations.h:
//   "fixed_dates": the dates can't be changed; "refuses_changes": every change is turned down
//   "price_of_guest": what one guest more or less changes in a room's price for the stay; 0 without it
//   "requests": what the guest asked for, oldest first; "freebies": the status of each requested one, by type
class ManagedReservation
{
public:
    // Sets `fault` for a wrong PIN, and for a reservation that is cancelled.
    ManagedReservation(const ServerCall &call, World &world);

    QVariant fault;
    StoredRecord record;
    const WorldProperty *property = nullptr;
    QList<QVariantMap> rooms;

    QDate checkin() const { return record.values["checkin"].toDate(); }
    int nights() const { return record.values["nights"].toInt(); }
    bool refusesChanges() const { return record.values["refuses_changes"].toBool(); }
    QDate today() const; // at the property
    bool canCancel() const;
    bool canChangeDates() const;
    double cancellationFee(const QVariantMap &room) const;
    // Charges the fee. A room that is already cancelled stays as it is.
    void cancel(QVariantMap &room) const;
    int capacity(const QVariantMap &room) const;
    // The room that "rres_id" names; null if there is none or it is cancelled.
    QVariantMap *requestedRoom();

    void addRequest(const QVariantMap &request);
    // Returns the response of a call that succeeded.
    QVariantMap save();
    // The same, for a change that the confirmation announces.
    QVariantMap saveChange();

private:
    const ServerCall &call_;
    World &world_;
    double paid_ = 0; // before the change
};

inline const QVariantMap refusedChange{{"status", "failed"}};

// The "lumaro_reservation_freebies" of a reservation at the member rate.
QVariantMap freebiesResponse(const ManagedReservation &reservation, const ServerCall &call, World &world);
