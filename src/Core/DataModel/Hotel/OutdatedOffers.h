#pragma once

#include <QString>

// The server has refused an offer that it had made, the user sees other prices since a sign-in or sign-out, or a list
// of rooms has none. The property's page loads the offers, unless it is doing so. The sender is the property.
inline const QString HotelOffersAreOutdatedNotification = QStringLiteral("HotelOffersAreOutdatedNotification");
// The property's page couldn't load the offers, and the user has closed its alert, which it shows unless another screen
// is presented above. The sender is the property.
inline const QString HotelOffersDidFailNotification = QStringLiteral("HotelOffersDidFailNotification");
