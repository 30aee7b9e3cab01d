/*
 * Translates between the JSON of the notification centre and NotificationRecord, in both
 * directions. A response reads its list entry by entry through notificationFromDictionary, which
 * also serves pushes, whose record sits under one key of the payload. dictionaryFromNotification
 * writes the same keys back, so what it produces can be read by the same parser.
 */
#include "Core/Notifications/Center/NotificationsParsing.h"

#include "Core/Support/Dates/EpochTime.h"
#include "Core/Support/TypedValues.h"

// A missing key or a value that isn't a number counts as unmarked, and so does 0.
static bool isMarked(const QVariantMap &dictionary, const QString &key)
{
    return isNumber(dictionary[key]) && dictionary[key].toDouble() != 0;
}

bool NotificationsResponse::fillFromDictionary(const QVariantMap &json)
{
    isSupported = !boolForKey(json, "not_supported");
    for (const QVariantMap &entry : arrayOfDictsForKey(json, "notifications")) {
        // An entry that can't be parsed is skipped, and the others are kept.
        if (auto notification = NotificationsParsing::notificationFromDictionary(entry))
            notifications.push_back(std::move(*notification));
    }
    // Without a number the count stays unset, so that callers can tell a missing count from 0.
    if (isNumber(json["badge_count"]))
        badgeCount = numberValue<int>(json["badge_count"]);
    wasUpdated = stringForKey(json, "update_status") == "ok";
    return true;
}

std::optional<NotificationRecord> NotificationsParsing::notificationFromDictionary(const QVariantMap &dictionary)
{
    const QVariantMap action = dictionaryForKey(dictionary, "action");
    const auto identifier = objectForKey<QString>(dictionary, "id"),
               actionIdentifier = objectForKey<QString>(action, "id");
    const auto actionArguments = objectForKey<QVariantMap>(action, "args");
    // The identifier, the action's identifier and its arguments are required, though the arguments
    // may be an empty dictionary. A title, body or timestamp may be missing, and the record is
    // still built.
    if (!identifier || !actionIdentifier || !actionArguments)
        return std::nullopt;
    NotificationRecord notification{.identifier = *identifier,
                                    .title = objectForKey<QString>(dictionary, "title"),
                                    .body = objectForKey<QString>(dictionary, "body"),
                                    .actionIdentifier = *actionIdentifier,
                                    .actionArguments = withoutNulls(*actionArguments), // nulls can't be stored
                                    .isActedUpon = isMarked(dictionary, "clicked"),
                                    .isViewed = isMarked(dictionary, "viewed")};
    if (const QVariant seconds = dictionary["timestamp"]; isNumber(seconds))
        notification.date = dateFromEpochSeconds(seconds.toDouble());
    return notification;
}

QVariantMap NotificationsParsing::dictionaryFromNotification(const NotificationRecord &notification)
{
    QVariantMap dictionary{
        {"id", notification.identifier},
        {"clicked", notification.isActedUpon},
        {"viewed", notification.isViewed},
        {"action", QVariantMap{{"id", notification.actionIdentifier}, {"args", notification.actionArguments}}}};
    if (notification.title)
        dictionary.insert("title", *notification.title);
    if (notification.body)
        dictionary.insert("body", *notification.body);
    // Dividing as a double keeps fractions of a second: 1500 ms are written as 1.5.
    if (notification.date.isValid())
        dictionary.insert("timestamp", double(notification.date.toMSecsSinceEpoch()) / 1000);
    return dictionary;
}

std::optional<NotificationRecord>
NotificationsParsing::notificationFromRemotePushNotificationPayload(const QVariantMap &payload)
{
    // A payload without this key gives an empty dictionary, which has no identifier and therefore
    // yields nullopt.
    return notificationFromDictionary(payload["notification"].toMap());
}
