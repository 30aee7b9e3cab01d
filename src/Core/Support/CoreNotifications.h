#pragma once

#include <QString>

// Notifications that are observed in a module below their sender's. All others are declared beside the sender.

// The sender is the current reservation.
inline const QString RZResvanaObjectWasChangedNotification = QStringLiteral("RZResvanaObjectWasChangedNotification");
inline const QString RZResvanaObjectHotelChangedNotification =
    QStringLiteral("RZResvanaObjectHotelChangedNotification");
// The sender is the new reservation.
inline const QString RZResvanaObjectWasResetNotification = QStringLiteral("RZResvanaObjectWasResetNotification");
// Posted after the application's language has changed; "language_code" is the new one's.
inline const QString RZLanguageChange = QStringLiteral("RZLanguageChange");
// The country of the device's network address is in the info, under "country_code".
inline const QString kUserCountryUpdatedNotification = QStringLiteral("kUserCountryUpdatedNotification");
// The figures for the selling points have been stored.
inline const QString ResvanaUSPsDidUpdate = QStringLiteral("ResvanaUSPsDidUpdate");

// Posted when a page has been given a new object for its property. The sender is that property.
inline const QString HotelWasUpdatedNotification = QStringLiteral("HotelWasUpdatedNotification");
