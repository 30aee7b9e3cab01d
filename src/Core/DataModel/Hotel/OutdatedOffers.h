#pragma once

#include <QString>

// The server has refused an offer that it had made, so the property's page loads them again. The sender is the
// property.
inline const QString HotelOffersAreOutdatedNotification = QStringLiteral("HotelOffersAreOutdatedNotification");
