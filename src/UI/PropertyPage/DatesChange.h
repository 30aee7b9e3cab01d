#pragma once

#include <QString>

class Resvana;

// Posted when the user has picked other dates on a property's page.
inline const QString HotelViewControllerDidChangeDatesNotification =
    QStringLiteral("HotelViewControllerDidChangeDatesNotification");

// Searches again. Otherwise the list behind the page would show the old prices under the new dates.
void reloadResults(const Resvana &stay);
