/*
 * Turns a stored conversation into the maps that are sent to the application: thread() describes
 * the conversation and its property, message() a single entry, and textOf() words that entry. What
 * the property says is stored as the name of a phrase and worded at each reading, so one
 * conversation can be read in several languages. An object only refers to the reservation, the
 * conversation's values and the call, so it must not outlive them.
 */
#include "servers/Methods/Messaging/ThreadResponse.h"

#include "Platform/Foundation/Calendar.h"
#include "servers/Methods/Messaging/Conversations.h"
#include "servers/Methods/Messaging/RequestTexts.h"
#include "servers/Methods/Phrases.h"
#include "servers/Methods/PropertyResponses.h"
#include "servers/Methods/Reservations/Reservations.h"
#include "servers/World/World.h"
#include "servers/World/WorldPhoto.h"

static bool isFromProperty(const QVariantMap &message)
{
    return message["sender"] == "Hotel";
}

// A "lang" argument goes before the call's general language. The property is looked up once and
// must exist.
ThreadResponse::ThreadResponse(const StoredRecord &reservation, const StoredRecord &conversation,
                               const ServerCall &call, World &world)
    : reservation_(reservation), values_(conversation.values), call_(call),
      language_(call.has("lang") ? call.text("lang") : call.language()), property_(*propertyOf(reservation, world)),
      world_(world)
{
}

QVariantMap ThreadResponse::thread() const
{
    const QVariantList messages = values_["messages"].toList();
    const qint64 lastRead = values_["last_read"].toLongLong();
    // Only messages of the property can be unread. With 5 as the last one read, its messages 4, 6
    // and 8 count as 2. Without a last one read, all of them count.
    const auto unread = std::ranges::count_if(messages, [&](const QVariant &each) {
        return isFromProperty(each.toMap()) && each.toMap()["id"].toLongLong() > lastRead;
    });
    const QDate checkin = reservation_.values["checkin"].toDate();
    // The response time follows from the ID, so it is the same in each response: 45 gives 600 + 5
    // * 300 = 2100 seconds. The range is 600 to 12300.
    QVariantMap hotel{{"name", property_.name()},
                      {"images", images()},
                      {"phone_number", telephoneOf(property_)},
                      {"timezone", property_.city->place().timeZone},
                      {"average_response_time", 600 + property_.id % 40 * 300},
                      {"is_non_responsive", values_["non_responsive"].toBool()}};
    // Two groups differ: IDs that end in 8 take two days, and those that end in 7 give no time at
    // all.
    if (property_.id % 10 == 8)
        hotel["average_response_time"] = 2 * 24 * 60 * 60;
    else if (property_.id % 10 == 7)
        hotel.remove("average_response_time");
    if (values_["no_phone"].toBool())
        hotel.remove("phone_number");
    const QDate checkout = checkoutOf(reservation_);
    // The inbox lists a conversation until 30 days after the stay or the latest message.
    const qint64 latest = messages.isEmpty() ? 0 : messages.last().toMap()["time"].toLongLong();
    // Without messages the time is 0, a day in 1970, so the check-out decides. A conversation is
    // recent up to 29 days after this day, but not on the 30th, and never if it is marked as old.
    const QDate lastDay = std::max(checkout, QDateTime::fromSecsSinceEpoch(latest, Calendar::zone()).date());
    return {{"id", reservation_.key},
            {"message_count", messages.size()},
            {"unread_count", int(unread)},
            {"readonly", values_["readonly"].toBool()},
            {"recent", !values_["old"].toBool() && lastDay.daysTo(Calendar::today()) < 30},
            {"last_read", values_["last_read"]},
            {"resvana_info", QVariantMap{{"checkin", checkin}, {"checkout", checkout}}},
            {"hotel_info", hotel}};
}

QString ThreadResponse::textOf(const QVariantMap &message) const
{
    // A message can have its own language, as some replies of PropertyStaff do. It goes before the
    // reader's.
    const QString language = message.value("language", language_).toString();
    const QVariantMap asked = message["asked"].toMap();
    // The price comes first, because an offer also has "asked", which alone would give the wish
    // without the question about the price.
    if (const double price = message["price"].toDouble(); price > 0)
        return textOfCharge(asked, price, property_.city->currency(), language);
    // Without a phrase it is either a wish, worded from its parameters, or text that is shown as
    // it was written.
    if (!message.contains("phrase"))
        return asked.isEmpty() ? message["text"].toString() : textOfRequest(asked, language);
    const auto hour = [&](const QVariantMap &window, const char *end) {
        return phraseForTime(QTime::fromString(window[end].toString()), language);
    };
    return phrase(message["phrase"].toString(), language,
                  {{"property", property_.name()},
                   {"guest", reservation_.values["first_name"].toString()},
                   {"link", propertyPageURL(property_, call_)},
                   {"phone", telephoneOf(property_)},
                   {"mail", QStringLiteral("reception%1@example.com").arg(property_.id)},
                   {"checkin", hour(checkinWindow(property_), "from")},
                   {"latest_checkin", hour(checkinWindow(property_), "until")},
                   {"checkout", hour(checkoutWindow(property_), "until")}});
}

QVariantMap ThreadResponse::message(const QVariantMap &message) const
{
    const bool isHotel = isFromProperty(message);
    const QString sender = isHotel     ? property_.name()
        : message["sender"] == "Guest" ? reservation_.values["first_name"].toString()
                                       : QStringLiteral("Resvana");
    const QString page =
        QStringLiteral("/message/%1/%2?pincode=%3&lang=%4")
            .arg(reservation_.key, message["id"].toString(), reservation_.values["pincode"].toString(), language_);
    QVariantMap content{{"text", textOf(message)}, {"type", message.value("type", "Plain")}};
    const QString status = message["status"].toString();
    // An offer that a later message supersedes isn't open any more, but it keeps its status in the
    // response.
    const bool isOpenOffer = status == "waiting_for_guest_response" && !message.contains("superseded_by");
    QVariantList requests = values_["requests"].toList();
    const QVariantMap *const request = Conversations::entryWithID(requests, message["request_id"].toString());
    // An open offer for something that no longer lies ahead goes out as mere text, without status
    // and request ID. If its request isn't found, the status stays.
    const bool isPastOffer = isOpenOffer && request && !liesAhead(*request, reservation_, world_);
    if (!status.isEmpty() && !isPastOffer) {
        content.insert({{"request_id", message["request_id"]},
                        {"status", status},
                        {"status_localized_short", phrase("status_" + status, language_)}});
    }
    // "unread" follows the same rule as the count in thread(). They have to change together, or
    // the number won't match the marked messages.
    return {
        {"message_id", message["id"]},
        {"time", message["time"]},
        {"unread", isHotel && message["id"].toLongLong() > values_["last_read"].toLongLong()},
        {"message", content},
        {"sender",
         QVariantMap{{"type", message["sender"]}, {"name", sender}, {"images", isHotel ? images() : QVariantMap()}}},
        {"client_uuid", message["client_uuid"]},
        {"fallback", call_.webURL(page)},
        {"supersedes", message["supersedes"]},
        {"superseded_by", message["superseded_by"]}};
}

QVariantMap ThreadResponse::images() const
{
    const std::vector<WorldPhoto> photos = WorldPhoto::of(property_);
    // The first photo stands for the property. Without photos the map is empty.
    return photos.empty() ? QVariantMap() : QVariantMap{{"square90", photoURL(photos.front().id, "square90", call_)}};
}
