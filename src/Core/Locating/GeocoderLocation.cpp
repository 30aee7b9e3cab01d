/*
 * Converts one entry of a geocoding reply into a place, splitting its formatted address at the
 * first comma into title and subtitle.
 */
#include "Core/Locating/GeocoderLocation.h"

#include "Core/Support/TypedValues.h"

GeocoderLocation GeocoderLocation::withDictionary(const QVariantMap &entry)
{
    GeocoderLocation place;
    const QVariantMap location = dictionaryForKey(dictionaryForKey(entry, "geometry"), "location");
    place.coordinate = {doubleForKey(location, "lat"), doubleForKey(location, "lng")};
    for (const QVariantMap &component : arrayOfDictsForKey(entry, "address_components")) {
        // Only the first component marked as a country counts.
        if (arrayOfStringsForKey(component, "types").contains("country")) {
            place.countryCode = stringForKey(component, "short_name").toLower();
            break;
        }
    }
    const QString address = stringForKey(entry, "formatted_address");
    const qsizetype comma = address.indexOf(',');
    // Without a comma the index is -1, for which left() returns the whole address.
    place.title = address.left(comma);
    if (comma >= 0)
        place.subTitle = address.mid(comma + 1);
    // Some entries spell a missing first part as a word. "null,Paris" gets the title "Paris" and
    // an empty subtitle.
    if (comma >= 0 && (place.title == "null" || place.title == "<Null>"))
        place.title = std::exchange(place.subTitle, {});
    return place;
}
