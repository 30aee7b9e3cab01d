/*
 * Converts the account's searches, as the server lists them, to maps with the keys of local search
 * records. Each element passes through recordFrom(), and those that give an invalid value are left
 * out of the result.
 */
#include "Core/Stores/RecentSearches/UserSearchesAnswer.h"

#include "Core/DataModel/Locations/LocationType.h"
#include "Core/Support/TypedValues.h"
#include "FoundationExtensions/Sequences.h"
#include "Platform/Foundation/Calendar.h"

static QVariant recordFrom(const QVariant &element)
{
    const QVariantMap answer = element.toMap();
    if (answer.isEmpty())
        return {};
    const int nights = intForKey(answer, "nights");
    const int days = intForKey(answer, "numdays");
    const QDate day = QDate::fromString(stringForKey(answer, "checkin"), Qt::ISODate);
    // A past or unreadable check-in becomes today: on 10 May, 3 May turns into 10 May.
    const QDate checkin = day.isValid() ? std::max(day, Calendar::today()) : Calendar::today();
    // "nights" takes precedence if positive. Otherwise "numdays" is used, raised to at least 1.
    QVariantMap search{{"number_of_nights", nights > 0 ? nights : std::max(days, 1)},
                       {"guests_per_room", intForKey(answer, "occupancy")},
                       {"checkin", checkin},
                       {"source", stringForKey(answer, "source")},
                       {"created", QDateTime::fromSecsSinceEpoch(longLongForKey(answer, "created"), QTimeZone::utc())}};
    // Counted from the adjusted check-in, so the length of the stay is kept: 10 May and 3 nights
    // give 13 May.
    search.insert("checkout", checkin.addDays(search["number_of_nights"].toInt()));
    // With a room count, the total of adults replaces the occupancy set above.
    if (const int rooms = intForKey(answer, "total_rooms"); rooms > 0) {
        search.insert("number_of_rooms", rooms);
        search.insert("guests_per_room", intForKey(answer, "total_adults"));
    }
    if (const auto ages = objectForKey<QVariantList>(answer, "child_ages"))
        search.insert("ages_of_children", *ages);

    QVariantMap destination{{"id_", longLongForKey(answer, "dest_id")},
                            {"locationType_", int(locationTypeFromString(stringForKey(answer, "dest_type")))}};
    // If both names are present, "dest_name" overwrites "name".
    for (const char *key : {"name", "dest_name"}) {
        if (const auto name = objectForKey<QString>(answer, key))
            destination.insert("string_", *name);
    }
    search.insert("destination", destination);
    return search;
}

QVariantList searchesFromUserSearchesCall(const QVariantList &answer)
{
    return filtered(mapped(answer, recordFrom), [](const QVariant &search) { return search.isValid(); });
}
