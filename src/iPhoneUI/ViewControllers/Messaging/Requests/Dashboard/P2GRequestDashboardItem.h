#pragma once

#include <QString>

#include <functional>

// Chooses the colour of the subtitle.
enum class P2GRequestDashboardItemStatus {
    Neutral,
    Pending,
    Declined,
    Approved,
    SubjectToAvailability,
    OpenAnswer,
    Stopped, // the subtitle isn't shown
    MultipleRequests,
};

// A kind of request that the property offers.
struct P2GRequestDashboardItem
{
    QString type; // see GuestRequestType.h
    QString title;
    QString subtitle; // the state of the last such request
    P2GRequestDashboardItemStatus status = P2GRequestDashboardItemStatus::Neutral;
    bool enabled = true;
    std::function<void()> actionBlock = {};

    // Ignores the action.
    friend bool operator==(const P2GRequestDashboardItem &a, const P2GRequestDashboardItem &b)
    {
        return a.type == b.type && a.title == b.title && a.subtitle == b.subtitle && a.status == b.status
            && a.enabled == b.enabled;
    }
};
