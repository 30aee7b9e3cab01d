/*
 * Turns placemarks into plain maps and back, and builds a placemark from an address. The writer
 * and reader of the descriptor must agree on their keys, including the shared longitude key.
 */
#include "Core/DataModel/Locations/PlacemarkSerialization.h"

#include "Core/DataModel/Locations/Address.h"
#include "Core/Support/TypedValues.h"

static const QString longitudeKey = QStringLiteral("lognitude"); // stored records use this misspelling

QVariantMap placemarkDescriptor(const MKPlacemark &placemark)
{
    const QVariantMap coordinate{{"latitude", placemark.coordinate.latitude},
                                 {longitudeKey, placemark.coordinate.longitude}};
    return {{"coordinate", coordinate}, {"addressDictionary", placemark.addressDictionary}};
}

MKPlacemark placemarkWithDescriptor(const QVariantMap &descriptor)
{
    // The coordinate is a map of its own inside the descriptor, beside the address dictionary.
    const QVariantMap coordinate = dictionaryForKey(descriptor, "coordinate");
    return {{doubleForKey(coordinate, "latitude"), doubleForKey(coordinate, longitudeKey)},
            dictionaryForKey(descriptor, "addressDictionary")};
}

MKPlacemark placemarkWithAddress(const Address &address)
{
    // The address's saved form supplies the parts, so the names below must match the keys that its
    // encodeToDictionary writes.
    const QVariantMap saved = address.encodeToDictionary();
    // The country is given as its code, not its name. Parts missing from the saved form become an
    // empty list here or an empty string below, so each key is present.
    QVariantMap parts{{"country", address.countryCode().code()},
                      {"areasOfInterest", saved.value("areasOfInterest", QVariantList())}};
    for (const char *part : {"name", "thoroughfare", "subThoroughfare", "locality", "subLocality", "postalCode",
                             "inlandWater", "ocean", "region"})
        parts.insert(part, saved.value(part, ""));
    return {address.coordinate(), parts};
}
