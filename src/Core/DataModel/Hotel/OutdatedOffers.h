#pragma once

#include <QString>

// The server has refused an offer that it had made, or the user sees other prices since a sign-in or sign-out. The
// property's page loads the offers again. The sender is the property.
inline const QString HotelOffersAreOutdatedNotification = QStringLiteral("HotelOffersAreOutdatedNotification");
// The property's page couldn't load the offers, and the user has closed its alert. The sender is the property.
inline const QString HotelOffersDidFailNotification = QStringLiteral("HotelOffersDidFailNotification");
