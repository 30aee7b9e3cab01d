/*
 * Converts between the messaging JSON and the thread and message objects, in both directions. The
 * two response readers unpack the outer structure and leave each thread and message to the same
 * pair of dictionary readers, so the rules for what is required are kept there. The writers use
 * the keys and nesting that those readers expect, so a key changed on one side must change on the
 * other. Nothing here keeps state between calls.
 */
#include "Core/Messaging/Entities/P2GIntercomResponseParser.h"

#include "Core/Support/Dates/EpochTime.h"
#include "Core/Support/TypedValues.h"
#include "Core/Support/WebURL.h"

namespace {

// Takes the first size that yields a web URL, in this order of preference, which isn't by size:
// 150 comes before 200. Without a usable one the URL is empty, which doesn't make a thread or
// message invalid.
QUrl imageURLFromImagesDictionary(const QVariantMap &images)
{
    for (const char *size : {"square150", "square128", "square200", "square90", "square45"}) {
        if (const QUrl url = webURL(QUrl(images.value(size).toString(), QUrl::StrictMode)); !url.isEmpty())
            return url;
    }
    return {};
}

// The original size isn't known any more, so the URL is always stored as "square90". Reading it
// back works because imageURLFromImagesDictionary tries that key too and finds none of the others.
QVariantMap imagesDictionary(const QUrl &url)
{
    return url.isEmpty() ? QVariantMap() : QVariantMap{{"square90", url.toString(QUrl::FullyEncoded)}};
}

// Qt takes an empty ID for the device's time zone.
QTimeZone timeZoneWithID(const QString &id)
{
    return id.isEmpty() ? QTimeZone() : QTimeZone(id.toUtf8());
}

} // namespace

std::optional<P2GMessageThreadUpdateInfo>
P2GIntercomResponseParser::messageThreadUpdateInfoFromDictionary(const QVariantMap &thread)
{
    const QVariantMap hotel = dictionaryForKey(thread, "hotel_info");
    const QVariantMap stay = dictionaryForKey(thread, "resvana_info");
    const auto count = [&](const char *key) -> std::optional<int> {
        const auto number = longLongNumberForKey(thread, key);
        // Clamps before narrowing to int: 5,000,000,000 becomes INT_MAX and -3 becomes 0. A
        // missing number stays missing, so that an update of a thread can keep its old count.
        return number ? std::optional(int(std::clamp<qint64>(*number, 0, INT_MAX))) : std::nullopt;
    };
    // Text that isn't an ISO date gives an invalid QDate, and the thread is still accepted.
    const auto day = [&](const char *key) {
        return QDate::fromString(stringRepresentationForKey(stay, key), Qt::ISODate);
    };
    const P2GMessageThreadUpdateInfo info{
        .identifier = stringRepresentationForKey(thread, "id"),
        .numberOfMessages = count("message_count"),
        .numberOfUnreadMessages = count("unread_count"),
        .readonly = boolNumberForKey(thread, "readonly"),
        .recent = boolNumberForKey(thread, "recent"),
        .lastReadMessageIdentifier = stringRepresentationForKey(thread, "last_read"),
        .checkinDate = day("checkin"),
        .checkoutDate = day("checkout"),
        .hotelName = stringRepresentationForKey(hotel, "name"),
        .hotelIconURL = imageURLFromImagesDictionary(dictionaryForKey(hotel, "images")),
        .hotelPhone = stringRepresentationForKey(hotel, "phone_number"),
        .hotelTimezone = timeZoneWithID(stringRepresentationForKey(hotel, "timezone")),
        .hotelResponseTime = doubleNumberForKey(hotel, "average_response_time"),
        .hotelNonResponsive = boolNumberForKey(hotel, "is_non_responsive"),
    };
    // The identifier is the one value that a thread can't do without.
    return info.identifier.isEmpty() ? std::nullopt : std::optional(info);
}

QVariantMap P2GIntercomResponseParser::dictionaryFromThread(const P2GMessageThread &thread)
{
    QVariantMap hotel{{"name", thread.hotelName},
                      {"images", imagesDictionary(thread.hotelIconURL)},
                      {"phone_number", thread.hotelPhone},
                      {"timezone", QString::fromUtf8(thread.hotelTimezone.id())},
                      {"is_non_responsive", thread.hotelNonResponsive}};
    // Left out when unknown, so that reading the thread back doesn't produce a response time that
    // the server never gave.
    if (thread.hotelResponseTime)
        hotel["average_response_time"] = *thread.hotelResponseTime;
    // The poll delay isn't written. It belongs to a response and not to its thread dictionary, so
    // a thread that is read back starts with 0.
    return {{"id", thread.identifier},
            {"message_count", thread.numberOfMessages},
            {"unread_count", thread.numberOfUnreadMessages},
            {"readonly", thread.readonly},
            {"recent", thread.recent},
            {"last_read", thread.lastReadMessageIdentifier},
            {"resvana_info",
             QVariantMap{{"checkin", thread.checkinDate.toString(Qt::ISODate)},
                         {"checkout", thread.checkoutDate.toString(Qt::ISODate)}}},
            {"hotel_info", hotel}};
}

// Fills the message first and checks it at the end, so that all required values are tested in one
// place.
std::shared_ptr<P2GRemoteMessage> P2GIntercomResponseParser::messageFromDictionary(const QVariantMap &record)
{
    const QVariantMap content = dictionaryForKey(record, "message");
    const QVariantMap sender = dictionaryForKey(record, "sender");
    const auto message = std::make_shared<P2GRemoteMessage>();
    message->timestamp = dateFromEpochSeconds(doubleNumberForKey(record, "time"));
    message->text = stringRepresentationForKey(content, "text");
    message->type = stringRepresentationForKey(content, "type");
    message->senderType = stringRepresentationForKey(sender, "type");
    message->senderName = stringRepresentationForKey(sender, "name");
    message->senderImageURL = imageURLFromImagesDictionary(dictionaryForKey(sender, "images"));
    message->fallbackURL = QUrl(stringRepresentationForKey(record, "fallback"), QUrl::StrictMode);
    message->submittedRequestIdentifier = longLongNumberForKey(content, "request_id");
    message->identifier = stringRepresentationForKey(record, "message_id");
    message->read = !boolForKey(record, "unread");
    message->clientUUID = stringRepresentationForKey(record, "client_uuid");
    message->supersedes = stringRepresentationForKey(record, "supersedes");
    message->supersededBy = stringRepresentationForKey(record, "superseded_by");
    message->submittedRequestStatus = submittedRequestStatusFromString(stringForKey(content, "status"));
    // The description is read only along with a status, just as dictionaryFromMessage writes the
    // two together.
    if (message->submittedRequestStatus)
        message->submittedRequestStatusDescription = stringForKey(content, "status_localized_short");

    // Text, sender image, client UUID and request number are not required: a message with an empty
    // text is still complete.
    const bool isComplete = !message->identifier.isEmpty() && message->timestamp.isValid() && !message->type.isEmpty()
        && !message->senderType.isEmpty() && !message->senderName.isEmpty() && !message->fallbackURL.isEmpty();
    return isComplete ? message : nullptr;
}

QVariantMap P2GIntercomResponseParser::dictionaryFromMessage(const P2GRemoteMessage &message)
{
    QVariantMap content{{"text", message.text}, {"type", message.type}};
    if (message.submittedRequestIdentifier)
        content["request_id"] = *message.submittedRequestIdentifier;
    if (message.submittedRequestStatus) {
        content["status"] = stringFromSubmittedRequestStatus(*message.submittedRequestStatus);
        content["status_localized_short"] = message.submittedRequestStatusDescription;
    }
    // The translation, the detected language and awaitingSupersedesUpdate aren't written, so a
    // message that is read back has lost them.
    return {{"message_id", message.identifier},
            {"time", double(message.timestamp.toMSecsSinceEpoch()) / 1000},
            {"unread", !message.read},
            {"message", content},
            {"sender",
             QVariantMap{{"type", message.senderType},
                         {"name", message.senderName},
                         {"images", imagesDictionary(message.senderImageURL)}}},
            {"client_uuid", message.clientUUID},
            {"fallback", message.fallbackURL.toString(QUrl::FullyEncoded)},
            {"supersedes", message.supersedes},
            {"superseded_by", message.supersededBy}};
}

std::optional<P2GGetMessagesResponse>
P2GIntercomResponseParser::getMessagesResponseFromResponseJSON(const QVariant &json)
{
    const QVariantMap response = json.toMap();
    const auto messages = objectForKey<QVariantList>(response, "messages");
    auto info = messageThreadUpdateInfoFromDictionary(dictionaryForKey(response, "thread"));
    if (!messages || !info)
        return std::nullopt;
    // The delay stands beside the thread in the response, so messageThreadUpdateInfoFromDictionary
    // can't see it. It is kept between 0 and one day: 100,000 seconds become 86,400.
    if (const auto delay = longLongNumberForKey(response, "poll_delay"))
        info->pollDelay = int(std::clamp<qint64>(*delay, 0, 86'400));

    const QVariantMap pages = dictionaryForKey(response, "pages");
    // Copies the thread info, so the poll delay has to be set before this. The messages start
    // empty and are filled below.
    P2GGetMessagesResponse page{
        {}, stringRepresentationForKey(pages, "before"), stringRepresentationForKey(pages, "after"), *info};
    for (const QVariant &record : *messages) {
        auto message = messageFromDictionary(record.toMap());
        if (!message)
            return std::nullopt;
        page.messages.push_back(std::move(message));
    }
    return page;
}

std::optional<P2GMessageThreads> P2GIntercomResponseParser::messageThreadsFromResponseJSON(const QVariant &json)
{
    const auto records = objectForKey<QVariantList>(json.toMap(), "threads");
    if (!records)
        return std::nullopt;
    P2GMessageThreads threads;
    for (const QVariant &record : *records) {
        const auto info = messageThreadUpdateInfoFromDictionary(dictionaryForKey(record.toMap(), "thread"));
        // A single thread without an identifier invalidates the whole list, unlike an invalid
        // recent message.
        if (!info)
            return std::nullopt;
        // Starts from a default thread, so counts that the server didn't send are 0 here.
        P2GMessageThreadWithRecentMessages thread{P2GMessageThread(*info), {}};
        for (const QVariant &last : arrayForKey(record.toMap(), "last_messages")) {
            auto message = messageFromDictionary(last.toMap());
            // Stopping instead of skipping leaves no gap: if the third of four messages is
            // invalid, the first two remain, and latestMessageTimestamp gives the time of the
            // second.
            if (!message)
                break;
            thread.recentMessages.push_back(std::move(message));
        }
        threads.push_back(std::move(thread));
    }
    return threads;
}
