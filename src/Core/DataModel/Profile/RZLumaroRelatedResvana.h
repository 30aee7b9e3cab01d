#pragma once

#include <QDate>
#include <QUrl>

// A past stay that counts towards membership of the loyalty programme.
struct RZLumaroRelatedResvana
{
    QString cityName;
    QString checkoutDateString; // "yyyy-MM-dd"
    QUrl hotelImageURL;
    QUrl cityImageURL;
    QString resvanaID;

    // Invalid if the server's text is.
    QDate checkoutDate() const { return QDate::fromString(checkoutDateString, "yyyy-MM-dd"); }
};
