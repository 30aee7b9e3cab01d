/*
 * Answers the requests for message threads and shows single messages as a page. A reservation is
 * found by its number and PIN rather than by an account, then its conversation is fetched or
 * started, and ThreadResponse turns stored messages into what is sent. An invalid QVariant as the
 * result stands for an unknown thread, which messagingService() answers with 403.
 */
#include "servers/Http/ServerReplies.h"
#include "servers/Methods/Messaging/Conversations.h"
#include "servers/Methods/Messaging/ThreadResponse.h"
#include "servers/Methods/Pages/WebPage.h"
#include "servers/Methods/Reservations/Reservations.h"
#include "servers/Methods/ServerMethods.h"
#include "servers/World/World.h"

namespace {

constexpr qsizetype pageSize = 20;

QVariant getMessages(const StoredRecord &reservation, const ServerCall &call, World &world)
{
    const StoredRecord conversation = Conversations(world).of(reservation);
    const ThreadResponse response(reservation, conversation, call, world);
    const QVariantList messages = conversation.values["messages"].toList();
    const qint64 before = call.integer("before", std::numeric_limits<qint64>::max()), after = call.integer("after");
    QVariantList page;
    bool hasOlder = false;
    // Goes back from the newest message, as a page holds the newest ones that fit; prepend()
    // restores the order from old to new.
    for (auto message = messages.rbegin(); message != messages.rend(); ++message) {
        const qint64 id = message->toMap()["id"].toLongLong();
        if (id >= before || id <= after)
            continue;
        // Set when a further message turns up for a full page, so exactly 20 messages offer no
        // second page. With "after", the page isn't limited and everything newer is delivered.
        hasOlder = page.size() == pageSize && after == 0;
        if (hasOlder)
            break;
        page.prepend(response.message(message->toMap()));
    }
    // The newest ID of the whole conversation, whatever the page shows, for asking later for what
    // came after it.
    QVariantMap pages{{"after", messages.isEmpty() ? "0" : messages.last().toMap()["id"]}};
    // Of 44 messages, the first page has 25 to 44 and "before" is 25, so the next one has 5 to 24.
    if (hasOlder)
        pages["before"] = page.first().toMap()["message_id"];
    return QVariantMap{{"messages", page}, {"pages", pages}, {"poll_delay", 5}, {"thread", response.thread()}};
}

QVariant setRead(const StoredRecord &reservation, const ServerCall &call, World &world)
{
    Conversations conversations(world);
    StoredRecord conversation = conversations.of(reservation);
    // A late or repeated call with a lower ID can't take the mark back.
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
        // One unknown thread fails the entire call.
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
    // The result stays invalid if no reservation matches. A method other than "overview" and
    // "set_read" is treated as fetching messages.
    if (method == "overview")
        result = overview(call, world);
    else if (const auto reservation = reservationOf(call.value("thread"), world))
        result = method == "set_read" ? setRead(*reservation, call, world) : getMessages(*reservation, call, world);
    if (!result.isValid())
        return jsonReply(QVariantMap{{"error", "No such thread"}}, 403);
    return jsonReply(result);
}
SERVER_PATH("1", messagingService);

// Shows one message: "/message/<reservation number>/<message ID>?pincode=<PIN>&lang=<language>"
ServerReply messagePage(const ServerRequest &request, const ServerCall &call, World &world)
{
    // The path starts with a slash, so section 0 is empty, 1 is "message", 2 the reservation
    // number and 3 the message ID.
    const auto reservation = Reservations(world).find(request.path.section('/', 2, 2), call.text("pincode"));
    if (!reservation)
        return refusalReply(404, "There is no such message.");
    const StoredRecord conversation = Conversations(world).of(*reservation);
    QVariantList messages = conversation.values["messages"].toList();
    const QVariantMap *message = Conversations::entryWithID(messages, request.path.section('/', 3, 3));
    const ThreadResponse response(*reservation, conversation, call, world);
    // An unknown ID gives a page without text rather than a refusal.
    const QString text = message ? response.textOf(*message) : QString();
    return webPage(propertyOf(*reservation, world)->name(), text);
}
SERVER_PATH("message", messagePage);

} // namespace
