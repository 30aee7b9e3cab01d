/*
 * Applies server updates to a thread and compares threads by value, so that a caller can tell
 * whether a new version differs from the one it has.
 */
#include "Core/Messaging/Entities/P2GMessageThread.h"

#include <algorithm>
#include <tuple>

void P2GMessageThread::updateFromThreadUpdateInfo(const P2GMessageThreadUpdateInfo &info)
{
    identifier = info.identifier;
    // A delay holds for one response: if the next one has none, the thread goes back to 0.
    pollDelay = info.pollDelay.value_or(0);
    numberOfMessages = info.numberOfMessages.value_or(numberOfMessages);
    numberOfUnreadMessages = info.numberOfUnreadMessages.value_or(numberOfUnreadMessages);
    readonly = info.readonly.value_or(false);
    recent = info.recent.value_or(recent);
    lastReadMessageIdentifier = info.lastReadMessageIdentifier;
    checkinDate = info.checkinDate;
    checkoutDate = info.checkoutDate;
    hotelName = info.hotelName;
    hotelIconURL = info.hotelIconURL;
    hotelPhone = info.hotelPhone;
    hotelTimezone = info.hotelTimezone;
    hotelResponseTime = info.hotelResponseTime;
    hotelNonResponsive = info.hotelNonResponsive.value_or(false);
}

bool operator==(const P2GMessageThread &a, const P2GMessageThread &b)
{
    // Ties references, so nothing is copied. A new field that screens show must be added here, or
    // a change to it goes unnoticed.
    const auto shown = [](const P2GMessageThread &thread) {
        return std::tie(thread.identifier, thread.numberOfMessages, thread.numberOfUnreadMessages, thread.readonly,
                        thread.recent, thread.lastReadMessageIdentifier, thread.checkinDate, thread.checkoutDate,
                        thread.hotelName, thread.hotelPhone, thread.hotelTimezone, thread.hotelResponseTime);
    };
    return shown(a) == shown(b);
}

QDateTime P2GMessageThreadWithRecentMessages::latestMessageTimestamp() const
{
    // Relies on the messages being oldest first. Without messages the date is invalid.
    return recentMessages.empty() ? QDateTime() : recentMessages.back()->timestamp;
}

bool operator==(const P2GMessageThreadWithRecentMessages &a, const P2GMessageThreadWithRecentMessages &b)
{
    // Compares the messages themselves and not their pointers, because parsing the same response
    // twice creates separate instances.
    return a.messageThread == b.messageThread
        && std::ranges::equal(a.recentMessages, b.recentMessages,
                              [](const auto &first, const auto &second) { return *first == *second; });
}
