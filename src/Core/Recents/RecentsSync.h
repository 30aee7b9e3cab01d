#pragma once

#include <QDateTime>

#include <functional>

// How one list of recent activity is refreshed from the account.
struct RecentsSync
{
    QString updatedNotification;
    QString loadingNotification = updatedNotification; // posted when a refresh ends, also if nothing changed
    std::function<void()> update;
    std::function<bool()> isLoading;
    std::function<QDateTime()> lastUpdate; // invalid before the first time

    static RecentsSync viewedHotels();
    static RecentsSync favoriteHotels();
    static RecentsSync reservations();
    static RecentsSync searches();

    // True if the list is stale and can be refreshed now.
    bool isDue() const;
};
