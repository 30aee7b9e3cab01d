/*
 * Converts an entry to and from the map that HotelCloud stores, leaving invalid dates out of it.
 */
#include "Core/Stores/Hotels/HotelCollection.h"

#include "Core/Support/TypedValues.h"

#include <QTimeZone>

HotelCollectionEntry HotelCollectionEntry::fromDictionary(const QVariantMap &saved)
{
    return {.hotel = dictionaryForKey(saved, "hotel"),
            .checkin = dateForKey(saved, "checkin").toUTC().date(),
            .checkout = dateForKey(saved, "checkout").toUTC().date(),
            .photoID = longLongForKey(saved, "photoID"),
            .photoURL = stringForKey(saved, "photoURL"),
            .date = dateForKey(saved, "date"),
            .synchronized = dateForKey(saved, "synchronized"),
            .deleted = dateForKey(saved, "deleted")};
}

QVariantMap HotelCollectionEntry::toDictionary() const
{
    QVariantMap saved{{"hotel", hotel}};
    // Properties downloaded for a reservation have neither a stay nor a photo.
    if (checkin.isValid())
        saved.insert({{"photoID", photoID}, {"photoURL", photoURL}});
    // A stay is a calendar date without a time zone, so it is stored as midnight UTC and read back
    // in UTC. 10 May becomes 10 May 00:00 UTC; read in local time five hours behind UTC, it would
    // turn into 9 May. An invalid date gives an invalid start of day, which the loop skips.
    const std::pair<const char *, QDateTime> dates[] = {{"checkin", checkin.startOfDay(QTimeZone::utc())},
                                                        {"checkout", checkout.startOfDay(QTimeZone::utc())},
                                                        {"date", date},
                                                        {"synchronized", synchronized},
                                                        {"deleted", deleted}};
    for (const auto &[key, value] : dates) {
        if (value.isValid())
            saved.insert(key, value);
    }
    return saved;
}
