#pragma once

#include "servers/Methods/ServerCall.h"
#include "servers/World/StoredTable.h"

// The conversation between the guest of a reservation and the property. Each is a record whose key is the reservation's
// number. Its values:
//   "messages": oldest first; "last_read": the ID of the newest message that the guest has read
//   "requests": what the guest asked for and what the property offers, see addRequest()
//   optional: "readonly", "old", "non_responsive", "no_phone"
class Conversations
{
public:
    explicit Conversations(World &world);

    // Starts the conversation if there is none, with the property's welcome unless the reservation is cancelled.
    StoredRecord of(const StoredRecord &reservation);
    void save(const StoredRecord &conversation) { table_.save(conversation); }

    // Whether the property answers messages of this reservation's guest.
    bool areAnswered(const QString &reservationNumber) const;
    // The "parameters" of the guest's requests of this type whose status begins with that. Requests made without an
    // account are missing, also after the reservation has been linked to one.
    QVariantList requested(const QString &type, const StoredRecord &reservation, const QString &status = {}) const;
    // Of the "checkin" or the "checkout": from this hour to the next. Empty if the property has confirmed none.
    std::optional<int> agreedHour(const QString &event, const StoredRecord &reservation) const;

    // From the property, on the day of the reservation.
    static void addWelcome(StoredRecord &conversation, const StoredRecord &reservation);
    // A message has "text", the tag of a "phrase" and optionally its "language", or the request that was "asked" and
    // optionally the "price" of that; and optionally "time" (by default now), "type", "request_id", "client_uuid" and
    // "supersedes". Completes and returns it.
    static QVariantMap addMessage(StoredRecord &conversation, const char *sender, QVariantMap message);
    // Finds a message or request. Null if there is none.
    static QVariantMap *entryWithID(QVariantList &entries, const QString &id);

    // A request has "type", "status" and optionally "uuid", "parameters", "rres_ids", "price", "approve_question" and
    // "nights": how many were left when it was made. Its message shows how far it has got.
    static QVariantMap addRequest(StoredRecord &conversation, const char *sender, QVariantMap request,
                                  QVariantMap message);
    // Replaces the request's message by one with the new status, and returns that; empty for an unknown ID. The
    // property asks whether the guest accepts a price.
    static QVariantMap changeRequest(StoredRecord &conversation, qint64 id, const char *sender, const QString &status,
                                     double price = 0);
    // Its beds and meals. Hours are for the whole stay, even if a stored request names a room with them.
    void withdrawRequestsForRoom(const QString &roomReservationID, const StoredRecord &reservation);

private:
    StoredTable table_;
};

void seedDemoConversations(StoredTable &table, World &world);
