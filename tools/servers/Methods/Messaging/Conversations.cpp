/*
 * Keeps the messages and requests of a reservation together in one record of the "conversations"
 * table. Instance methods read or start records there, while the static ones change a StoredRecord
 * in the caller's hands, so their changes last only once that record is saved. A request and its
 * messages refer to each other: addRequest() adds both, and changeRequest() appends a message that
 * supersedes the previous one and points the request to it. Both lists are copied out of the
 * record, edited and put back.
 */
#include "servers/Methods/Messaging/Conversations.h"

#include "Platform/Foundation/Calendar.h"
#include "servers/Methods/Reservations/Reservations.h"
#include "servers/World/World.h"

Conversations::Conversations(World &world) : table_(world.table("conversations", seedDemoConversations)) {}

StoredRecord Conversations::of(const StoredRecord &reservation)
{
    if (auto conversation = table_.findByKey(reservation.key))
        return *conversation;
    StoredRecord conversation{.owner = reservation.owner, .key = reservation.key, .values = {}};
    if (hasHeldRoom(reservation)) {
        addWelcome(conversation, reservation);
        if (checkoutOf(reservation) < Calendar::today())
            conversation.values["last_read"] = "1"; // a welcome is out of date after the stay
    }
    conversation.id = table_.save(conversation);
    return conversation;
}

bool Conversations::areAnswered(const QString &reservationNumber) const
{
    const auto conversation = table_.findByKey(reservationNumber);
    // Without a stored conversation the property counts as answering.
    return !conversation || !conversation->values["non_responsive"].toBool();
}

QVariantList Conversations::requested(const QString &type, const StoredRecord &reservation, const QString &status) const
{
    const auto conversation = reservation.owner ? table_.findByKey(reservation.key) : std::nullopt;
    QVariantList parameters;
    for (const QVariant &each : conversation ? conversation->values["requests"].toList() : QVariantList()) {
        const QVariantMap request = each.toMap();
        // An empty status matches any; "approved" matches both "approved_free" and
        // "approved_charge".
        if (request["type"] == type && request["status"].toString().startsWith(status))
            parameters << request["parameters"];
    }
    return parameters;
}

std::optional<int> Conversations::agreedHour(const QString &event, const StoredRecord &reservation) const
{
    const QVariantList agreed = requested(event + "_time", reservation, "approved");
    // New requests are appended, so the last approved one is the one made latest. For "checkout"
    // with the parameters {"checkout": 13} the result is 13.
    return agreed.isEmpty() ? std::nullopt : std::optional(agreed.last().toMap()[event].toInt());
}

void Conversations::addWelcome(StoredRecord &conversation, const StoredRecord &reservation)
{
    addMessage(conversation, "Hotel", {{"phrase", "message_welcome"}, {"time", reservation.values["created"]}});
}

QVariantMap Conversations::addMessage(StoredRecord &conversation, const char *sender, QVariantMap message)
{
    QVariantList messages = conversation.values["messages"].toList();
    // Messages are appended with rising IDs, so the last one has the highest.
    const qint64 last = messages.isEmpty() ? 0 : messages.last().toMap()["id"].toLongLong();
    message.insert({{"id", QString::number(last + 1)}, {"sender", sender}});
    if (!message.contains("time"))
        message["time"] = double(Calendar::now().toMSecsSinceEpoch()) / 1000;
    // The pointer leads into the local list, so it has to be used before append() can move the
    // entries.
    if (QVariantMap *replaced = entryWithID(messages, message.value("supersedes").toString()))
        replaced->insert("superseded_by", message["id"]);
    messages.append(message);
    conversation.values["messages"] = messages;
    return message;
}

QVariantMap *Conversations::entryWithID(QVariantList &entries, const QString &id)
{
    for (QVariant &entry : entries) {
        // data() gives access to the map inside the variant, so changes through the result reach
        // the list itself. Entries must hold a QVariantMap, and the pointer lasts only until the
        // list is changed or gone.
        auto *const values = static_cast<QVariantMap *>(entry.data());
        if (values->value("id").toString() == id)
            return values;
    }
    return nullptr;
}

QVariantMap Conversations::addRequest(StoredRecord &conversation, const char *sender, QVariantMap request,
                                      QVariantMap message)
{
    // Requests stay in the list when they end, so its size gives the next number: the third
    // request of reservation 1234 gets 1234 * 100 + 2 + 1 = 123403. changeOwnRequest() gets the
    // reservation back by dividing by 100, which leaves room for 99 requests per conversation.
    QVariantList requests = conversation.values["requests"].toList();
    // Unique across conversations, because answers name only the request.
    request["id"] = conversation.key.toLongLong() * 100 + requests.size() + 1;
    request["created"] = request["last_change"] = Calendar::now().toSecsSinceEpoch();
    message.insert({{"type", "GuestRequest_1"},
                    {"request_id", request["id"]},
                    {"status", request["status"]},
                    {"client_uuid", request["uuid"]}});
    request["message_id"] = addMessage(conversation, sender, message)["id"];
    requests.append(request);
    conversation.values["requests"] = requests;
    return request;
}

QVariantMap Conversations::changeRequest(StoredRecord &conversation, qint64 id, const char *sender,
                                         const QString &status, double price)
{
    QVariantList requests = conversation.values["requests"].toList();
    QVariantMap *request = entryWithID(requests, QString::number(id));
    if (!request)
        return {};
    const QVariantMap asked{{"type", request->value("type")}, {"parameters", request->value("parameters")}};
    // addMessage() touches just "messages", so the request pointer stays valid. It must run before
    // the insert below, which overwrites the message_id that the new message supersedes.
    const QVariantMap message = addMessage(conversation, sender,
                                           {{"type", "GuestRequest_1"},
                                            {"phrase", price > 0 ? "offer_charge" : "request_" + status},
                                            {"price", price},
                                            {"asked", asked},
                                            {"request_id", id},
                                            {"status", status},
                                            {"supersedes", request->value("message_id")}});
    // A call without a price sets it to 0, so an answer to an offer clears the charge from the
    // request.
    request->insert({{"status", status},
                     {"last_change", Calendar::now().toSecsSinceEpoch()},
                     {"message_id", message["id"]},
                     {"price", price}});
    conversation.values["requests"] = requests;
    return message;
}

void Conversations::withdrawRequestsForRoom(const QString &roomReservationID, const StoredRecord &reservation)
{
    auto conversation = table_.findByKey(reservation.key);
    if (!conversation)
        return;
    // Iterates over a copy, as changeRequest() replaces the list in the record.
    for (const QVariant &each : conversation->values["requests"].toList()) {
        const QVariantMap request = each.toMap();
        const QString status = request["status"].toString();
        const bool isForRoom = request["rres_ids"].toStringList().contains(roomReservationID)
            && !request["type"].toString().endsWith("_time");
        // Approved requests are withdrawn too; those already stopped or declined keep their last
        // message.
        if (isForRoom && status != "stopped_by_guest" && !status.startsWith("declined"))
            changeRequest(*conversation, request["id"].toLongLong(), "Guest", "stopped_by_guest");
    }
    save(*conversation);
}
