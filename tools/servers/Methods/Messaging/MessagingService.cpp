#include "servers/Methods/Messaging/Conversations.h"
#include "servers/Methods/Phrases.h"
#include "servers/Methods/PropertyResponses.h"
#include "servers/Methods/Reservations/Reservations.h"
#include "servers/Methods/ServerMethods.h"
#include "servers/World/World.h"
#include "servers/World/WorldPhoto.h"

#include <QJsonDocument>

namespace {

constexpr qsizetype pageSize = 20;

bool isFromProperty(const QVariantMap &message)
{
    return message["sender"] == "Hotel";
}

class ThreadResponse
{
public:
    ThreadResponse(const StoredRecord &reservation, const StoredRecord &conversation, const ServerCall &call,
                   World &world)
        : reservation_(reservation), values_(conversation.values), call_(call),
          property_(*world.property(reservation.values["hotel_id"].toLongLong()))
    {
    }

    QVariantMap thread() const
    {
        const QVariantList messages = values_["messages"].toList();
        const qint64 lastRead = values_["last_read"].toLongLong();
        const auto unread = std::ranges::count_if(messages, [&](const QVariant &each) {
            return isFromProperty(each.toMap()) && each.toMap()["id"].toLongLong() > lastRead;
        });
        const QDate checkin = reservation_.values["checkin"].toDate();
        QVariantMap hotel{{"name", property_.name()},
                          {"images", images()},
                          {"phone_number", telephoneOf(property_)},
                          {"timezone", property_.city->place().timeZone},
                          {"average_response_time", 600 + property_.id % 40 * 300},
                          {"is_non_responsive", values_["non_responsive"].toBool()}};
        if (values_["no_phone"].toBool())
            hotel.remove("phone_number");
        const QDate checkout = checkin.addDays(reservation_.values["nights"].toInt());
        return {{"id", reservation_.key},
                {"message_count", messages.size()},
                {"unread_count", int(unread)},
                {"readonly", values_["readonly"].toBool()},
                {"recent", !values_["old"].toBool()},
                {"last_read", values_["last_read"]},
                {"resvana_info", QVariantMap{{"checkin", checkin}, {"checkout", checkout}}},
                {"hotel_info", hotel}};
    }

    QVariantMap message(const QVariantMap &message) const
    {
        const bool isHotel = isFromProperty(message);
        const QString guest = reservation_.values["first_name"].toString();
        const QString text = message.contains("phrase")
            ? phrase(message["phrase"].toString(), message.value("language", call_.text("lang")).toString(),
                     {{"property", property_.name()}, {"guest", guest}})
            : message["text"].toString();
        QVariantMap content{{"text", text}, {"type", message.value("type", "Plain")}};
        if (message.contains("status")) {
            const QString status = message["status"].toString();
            content.insert({{"request_id", message["request_id"]},
                            {"status", status},
                            {"status_localized_short", phrase("status_" + status, call_.text("lang"))}});
        }
        return {{"message_id", message["id"]},
                {"time", message["time"]},
                {"unread", isHotel && message["id"].toLongLong() > values_["last_read"].toLongLong()},
                {"message", content},
                {"sender",
                 QVariantMap{{"type", message["sender"]},
                             {"name", isHotel ? property_.name() : guest},
                             {"images", isHotel ? images() : QVariantMap()}}},
                {"client_uuid", message["client_uuid"]},
                {"fallback", call_.webURL("/message/" + reservation_.key + '/' + message["id"].toString())},
                {"supersedes", message["supersedes"]},
                {"superseded_by", message["superseded_by"]}};
    }

private:
    QVariantMap images() const
    {
        const std::vector<WorldPhoto> photos = WorldPhoto::of(property_);
        return photos.empty() ? QVariantMap()
                              : QVariantMap{{"square90", photoURL(photos.front().id, "square90", call_)}};
    }

    const StoredRecord &reservation_;
    const QVariantMap &values_;
    const ServerCall &call_;
    const WorldProperty &property_;
};

QVariant getMessages(const StoredRecord &reservation, const ServerCall &call, World &world)
{
    const StoredRecord conversation = Conversations(world).of(reservation);
    const ThreadResponse response(reservation, conversation, call, world);
    const QVariantList messages = conversation.values["messages"].toList();
    const qint64 before = call.integer("before", std::numeric_limits<qint64>::max()), after = call.integer("after");
    QVariantList page;
    bool hasOlder = false;
    for (auto message = messages.rbegin(); message != messages.rend(); ++message) {
        const qint64 id = message->toMap()["id"].toLongLong();
        if (id >= before || id <= after)
            continue;
        hasOlder = page.size() == pageSize && after == 0;
        if (hasOlder)
            break;
        page.prepend(response.message(message->toMap()));
    }
    QVariantMap pages{{"after", messages.isEmpty() ? "0" : messages.last().toMap()["id"]}};
    if (hasOlder)
        pages["before"] = page.first().toMap()["message_id"];
    return QVariantMap{{"messages", page}, {"pages", pages}, {"poll_delay", 5}, {"thread", response.thread()}};
}

QVariant setRead(const StoredRecord &reservation, const ServerCall &call, World &world)
{
    Conversations conversations(world);
    StoredRecord conversation = conversations.of(reservation);
    const qint64 lastRead = std::max(conversation.values["last_read"].toLongLong(), call.integer("message_id"));
    conversation.values["last_read"] = QString::number(lastRead);
    conversations.save(conversation);
    return QVariantMap{{"ok", 1}};
}

std::optional<StoredRecord> reservationOf(const QVariant &thread, World &world)
{
    const QVariantMap values = thread.toMap();
    return Reservations(world).find(values["id"].toString(), values["auth"].toString());
}

QVariant overview(const ServerCall &call, World &world)
{
    QVariantList threads;
    for (const QVariant &thread : call.value("threads").toList()) {
        const auto reservation = reservationOf(thread, world);
        if (!reservation)
            return {};
        const StoredRecord conversation = Conversations(world).of(*reservation);
        const ThreadResponse response(*reservation, conversation, call, world);
        const QVariantList messages = conversation.values["messages"].toList();
        QVariantList latest;
        if (!messages.isEmpty())
            latest << response.message(messages.last().toMap());
        threads << QVariantMap{{"thread", response.thread()}, {"last_messages", latest}};
    }
    return QVariantMap{{"threads", threads}};
}

// The number and the PIN of a reservation authorise each request.
ServerReply messagingService(const ServerRequest &request, const ServerCall &call, World &world)
{
    const QString method = request.path.section('/', -1);
    QVariant result;
    if (method == "overview")
        result = overview(call, world);
    else if (const auto reservation = reservationOf(call.value("thread"), world))
        result = method == "set_read" ? setRead(*reservation, call, world) : getMessages(*reservation, call, world);
    if (!result.isValid())
        return {.status = 403, .body = R"({"error": "No such thread"})"};
    return {.body = QJsonDocument::fromVariant(result).toJson(QJsonDocument::Compact)};
}
SERVER_PATH("1", messagingService);

} // namespace
