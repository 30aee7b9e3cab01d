#pragma once

#include <QDateTime>
#include <QVariantMap>

#include <optional>
#include <vector>

// An entry of the notification centre, identified by its identifier.
struct NotificationRecord
{
    QString identifier;
    std::optional<QString> title = {};
    std::optional<QString> body = {};
    QDateTime date = {};
    // What opening the notification does, such as "open-confirmation".
    QString actionIdentifier = {};
    QVariantMap actionArguments = {};
    bool isActedUpon = false; // the user opened it
    bool isViewed = false;    // the user saw it in the list

    // Incomplete notifications are neither shown nor counted.
    bool isComplete() const { return title && body && date.isValid(); }

    // The reservation that the notification is about. Empty if the server sent neither text nor a number.
    QString resvanaIdentifier() const;
    QString pincode() const;

    bool operator==(const NotificationRecord &) const = default;
};

using NotificationRecords = std::vector<NotificationRecord>;

// True for a notification that opens a reservation's confirmation.
inline bool isOpenConfirmationNotification(const NotificationRecord &notification)
{
    return notification.actionIdentifier == "open-confirmation";
}
