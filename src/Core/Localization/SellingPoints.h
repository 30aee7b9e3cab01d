#pragma once

#include <QStringList>

// What speaks for us, as the loading sheet tells it.
QStringList uniqueSellingPointStrings();
// "usp_room_nights", "usp_hotel_count", "usp_dest_count" or "usp_country_count": as the server last told it, or else as
// it was when the application was shipped.
qint64 uniqueSellingPointCount(const QString &key);
