#include "servers/Methods/Messaging/Conversations.h"

#include "Platform/Foundation/Calendar.h"
#include "servers/World/World.h"

Conversations::Conversations(World &world) : world_(world), table_(world.table("conversations")) {}

StoredRecord Conversations::of(const StoredRecord &reservation)
{
    if (auto conversation = table_.findByKey(reservation.key))
        return *conversation;
    StoredRecord conversation{.owner = reservation.owner, .key = reservation.key, .values = {}};
    addMessage(conversation, "Hotel", {{"phrase", "message_welcome"}});
    conversation.id = table_.save(conversation);
    return conversation;
}

QVariantMap Conversations::addMessage(StoredRecord &conversation, const char *sender, QVariantMap message)
{
    QVariantList messages = conversation.values["messages"].toList();
    const qint64 last = messages.isEmpty() ? 0 : messages.last().toMap()["id"].toLongLong();
    message.insert({{"id", QString::number(last + 1)},
                    {"sender", sender},
                    {"time", double(Calendar::now().toMSecsSinceEpoch()) / 1000}});
    if (QVariantMap *replaced = messageWithID(messages, message["supersedes"].toString()))
        replaced->insert("superseded_by", message["id"]);
    messages.append(message);
    conversation.values["messages"] = messages;
    return message;
}

QVariantMap *Conversations::messageWithID(QVariantList &messages, const QString &id)
{
    for (QVariant &message : messages) {
        auto *const values = static_cast<QVariantMap *>(message.data());
        if (values->value("id").toString() == id)
            return values;
    }
    return nullptr;
}

QVariantMap Conversations::addRequest(StoredRecord &conversation, const char *sender, QVariantMap request,
                                      const QString &text)
{
    QVariantList requests = conversation.values["requests"].toList();
    // Unique across conversations, because answers name only the request.
    request["id"] = conversation.key.toLongLong() * 100 + requests.size() + 1;
    request["created"] = request["last_change"] = Calendar::now().toSecsSinceEpoch();
    const QVariantMap message = addMessage(conversation, sender,
                                           {{"type", "GuestRequest_1"},
                                            {"text", text},
                                            {"request_id", request["id"]},
                                            {"status", request["status"]},
                                            {"client_uuid", request["uuid"]}});
    request["message_id"] = message["id"];
    requests.append(request);
    conversation.values["requests"] = requests;
    return request;
}

bool Conversations::changeRequest(StoredRecord &conversation, qint64 id, const char *sender, const QString &status)
{
    QVariantList requests = conversation.values["requests"].toList();
    QVariantMap *request = messageWithID(requests, QString::number(id));
    if (!request)
        return false;
    const QVariantMap message = addMessage(conversation, sender,
                                           {{"type", "GuestRequest_1"},
                                            {"phrase", "request_" + status},
                                            {"request_id", id},
                                            {"status", status},
                                            {"supersedes", request->value("message_id")}});
    request->insert(
        {{"status", status}, {"last_change", Calendar::now().toSecsSinceEpoch()}, {"message_id", message["id"]}});
    conversation.values["requests"] = requests;
    return true;
}
