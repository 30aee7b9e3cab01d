/*
 * Builds local search records from the server's list of account searches, correcting stays and
 * dates on the way. recordFrom() handles one element and returns an invalid value for an empty
 * one, which the public function then filters out. The result has the keys that
 * RecentSearchesCloud reads when it looks up destinations and merges.
 */
#include "Core/Stores/RecentSearches/UserSearchesResponse.h"

#include "Core/DataModel/Locations/LocationType.h"
#include "Core/DataModel/Search/RZResvanaSearchSettings.h"
#include "Core/Localization/ResvanaI18N.h"
#include "Core/Support/Dates/EpochTime.h"
#include "Core/Support/TypedValues.h"
#include "FoundationExtensions/Sequences.h"

static QVariant recordFrom(const QVariant &element)
{
    const QVariantMap response = element.toMap();
    if (response.isEmpty())
        return {};
    const int nights = intForKey(response, "nights");
    const int days = intForKey(response, "numdays");
    const QDate checkin = possibleCheckin(QDate::fromString(stringForKey(response, "checkin"), Qt::ISODate));
    // A positive "nights" wins over "numdays", and the result is never below 1: with 0 and 0, the
    // stay is one night.
    QVariantMap search{{"number_of_nights", nights > 0 ? nights : std::max(days, 1)},
                       {"guests_per_room", intForKey(response, "occupancy")},
                       {"checkin", checkin},
                       {"source", stringForKey(response, "source")}};
    // An invalid date would prevent the storage from being written.
    if (const QDateTime created = dateFromEpochSeconds(doubleForKey(response, "created")); created.isValid())
        search.insert("created", created);
    // Derived from the corrected check-in and nights, so that the three values always agree.
    search.insert("checkout", checkin.addDays(search["number_of_nights"].toInt()));
    // When the rooms are known, "total_adults" replaces the occupancy as the number of guests.
    if (const int rooms = intForKey(response, "total_rooms"); rooms > 0) {
        search.insert("number_of_rooms", rooms);
        search.insert("guests_per_room", intForKey(response, "total_adults"));
    }
    if (const auto ages = objectForKey<QVariantList>(response, "child_ages"))
        search.insert("ages_of_children", *ages);

    // The names are marked as being in the current language, so a download must not outlast a
    // change of language.
    QVariantMap destination{{"id_", longLongForKey(response, "dest_id")},
                            {"locationType_", int(locationTypeFromString(stringForKey(response, "dest_type")))},
                            {"languagecode_", ResvanaI18N::currentLanguageCode().code()}};
    // The order matters: "dest_name" comes second and so replaces "name" if both are there.
    for (const char *key : {"name", "dest_name"}) {
        if (const auto name = objectForKey<QString>(response, key))
            destination.insert("string_", *name);
    }
    search.insert("destination", destination);
    return search;
}

QVariantList searchesFromUserSearchesCall(const QVariantList &response)
{
    return filtered(mapped(response, recordFrom), [](const QVariant &search) { return search.isValid(); });
}
