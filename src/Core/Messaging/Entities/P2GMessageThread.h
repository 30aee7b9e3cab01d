#pragma once

#include "Core/Messaging/Entities/P2GRemoteMessage.h"

#include <QTimeZone>

// A message thread as the server describes it in one response. A missing value wasn't sent.
struct P2GMessageThreadUpdateInfo
{
    QString identifier;
    std::optional<int> pollDelay;
    std::optional<int> numberOfMessages;
    std::optional<int> numberOfUnreadMessages;
    std::optional<bool> readonly;
    std::optional<bool> recent;
    QString lastReadMessageIdentifier;
    QDate checkinDate;
    QDate checkoutDate;
    QString hotelName;
    QUrl hotelIconURL;
    QString hotelPhone;
    QTimeZone hotelTimezone;
    std::optional<double> hotelResponseTime;
    std::optional<bool> hotelNonResponsive;
};

// The message thread between the guest and the property of one reservation.
struct P2GMessageThread
{
    P2GMessageThread() = default;
    explicit P2GMessageThread(const P2GMessageThreadUpdateInfo &info) { updateFromThreadUpdateInfo(info); }

    QString identifier; // the reservation number
    int pollDelay = 0;  // seconds between polls that the server asks for; 0 if it doesn't
    int numberOfMessages = 0;
    int numberOfUnreadMessages = 0; // by the server's count
    bool readonly = false;
    bool recent = false;
    QString lastReadMessageIdentifier;
    QDate checkinDate;
    QDate checkoutDate;
    QString hotelName;
    QUrl hotelIconURL;
    QString hotelPhone;
    QTimeZone hotelTimezone;
    std::optional<double> hotelResponseTime; // the average, in seconds
    bool hotelNonResponsive = false;

    // Counts and `recent` keep their values if the server doesn't send them; all other missing values clear the field.
    void updateFromThreadUpdateInfo(const P2GMessageThreadUpdateInfo &info);

    // Whether a screen would show both alike. Ignores the poll delay, the icon and whether the property responds.
    friend bool operator==(const P2GMessageThread &a, const P2GMessageThread &b);
};

// A thread as the inbox lists it.
struct P2GMessageThreadWithRecentMessages
{
    P2GMessageThread messageThread;
    P2GRemoteMessages recentMessages; // oldest first

    QDateTime latestMessageTimestamp() const;
    friend bool operator==(const P2GMessageThreadWithRecentMessages &a, const P2GMessageThreadWithRecentMessages &b);
};
