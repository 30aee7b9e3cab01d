#pragma once

#include <QStringList>

// Marketing messages for the loading sheet.
QStringList uniqueSellingPointStrings();
// "usp_room_nights", "usp_hotel_count", "usp_dest_count" or "usp_country_count": the server's latest value, or the
// bundled default.
qint64 uniqueSellingPointCount(const QString &key);
