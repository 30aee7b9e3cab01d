#pragma once

#include <QDateTime>
#include <QVariantMap>

enum class HotelCollection {
    Booked,    // the properties of reservations
    Viewed,    // those whose page was opened
    Favorites, // saved before wishlists existed
};

// A property in one of the collections.
struct HotelCollectionEntry
{
    QVariantMap hotel = {}; // see encodeToDictionary()
    // The stay that was being searched when the entry was saved.
    QDate checkin = {};
    QDate checkout = {};
    qint64 photoID = 0;
    QString photoURL = {};
    QDateTime date = {};         // when the property was last viewed
    QDateTime synchronized = {}; // invalid until the entry is reported to the account
    QDateTime deleted = {};      // a removed entry is kept for a day, so that a refresh doesn't restore it

    bool isRemoved() const { return deleted.isValid(); }

    static HotelCollectionEntry fromDictionary(const QVariantMap &saved);
    QVariantMap toDictionary() const;
};
