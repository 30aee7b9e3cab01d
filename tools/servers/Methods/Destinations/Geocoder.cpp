/*
 * Turns coordinates into an address and typed addresses into coordinates, using the properties of
 * the world as the only known addresses. Both methods choose properties, one by distance and the
 * other by text, and describe them through placemark(). Finding nothing is answered with an empty
 * list, not a fault.
 */
#include "servers/Methods/ServerMethods.h"
#include "servers/World/World.h"

#include "FoundationExtensions/StringUtilities.h"

#include <QRegularExpression>

namespace {

// Addresses are generated from properties.
QVariantMap placemark(const WorldProperty &property, const ServerCall &call, const WorldAtlas &atlas)
{
    const AtlasPlace &city = property.city->place();
    const AtlasPlace *country = atlas.country(city.countryCode);
    const StreetAddress address = property.streetAddress();
    // The keys are those of Core Location's CLPlacemark. A missing district or country gives an
    // empty text instead of a missing key.
    return {{"name", address.text},
            {"thoroughfare", address.street},
            {"subThoroughfare", address.number},
            {"locality", atlas.name(city, call.language())},
            {"subLocality", property.district ? atlas.name(*property.district, call.language()) : QString()},
            {"postalCode", property.postcode()},
            {"country", country ? atlas.name(*country, call.language()) : QString()},
            {"ISOcountryCode", city.countryCode},
            {"latitude", property.latitude},
            {"longitude", property.longitude}};
}

} // namespace

// The address nearest to a point; none if no property is nearby.
static QVariant reverseGeocode(const ServerCall &call, World &world)
{
    // In kilometres, as returned by kilometresBetween().
    constexpr double farthest = 25;
    const double latitude = call.number("latitude"), longitude = call.number("longitude");
    const AtlasPlace *city = world.atlas().nearestCity(latitude, longitude);
    const auto distance = [&](const WorldProperty &property) {
        return kilometresBetween(latitude, longitude, property.latitude, property.longitude);
    };
    // Only the properties of the nearest city are searched. Without a city the span is empty, and
    // the search below ends at its end.
    const auto properties = city ? world.city(*city).properties() : std::span<const WorldProperty>();
    const auto nearest = std::ranges::min_element(properties, {}, distance);
    // The test for the end must come first, since the iterator can be dereferenced only if
    // something was found.
    if (nearest == properties.end() || distance(*nearest) > farthest)
        return QVariantList();
    return QVariantList{placemark(*nearest, call, world.atlas())};
}
SERVER_METHOD("reverseGeocode", reverseGeocode);

// Parses a street, an optional number and a city, and returns the matching addresses.
static QVariant geocode(const ServerCall &call, World &world)
{
    constexpr int most = 3;
    static const QRegularExpression separator(R"([\s,]+)");
    const QStringList words = call.text("address").split(separator, Qt::SkipEmptyParts);
    QVariantList placemarks;
    // Tries each split into street and city, the shortest street first, until one gives results.
    // "Main Street 5, Paris" is tried with the cities "Street 5 Paris", "5 Paris" and "Paris". A
    // single word has no split and finds nothing.
    for (qsizetype i = 1; i < words.size() && placemarks.isEmpty(); ++i) {
        // Folded like the address below, so that both sides are compared in the same form.
        const QString street = folded(words.first(i).join(u' '));
        // Only the best match is asked for; if it isn't a city, the next split is tried.
        for (const AtlasPlace *city : world.atlas().matching(words.sliced(i).join(u' '), 1)) {
            if (city->kind != PlaceKind::City)
                continue;
            for (const WorldProperty *property : world.city(*city).byPopularity()) {
                // The size is tested first, so once three are found no further address is folded
                // or compared.
                if (placemarks.size() < most && folded(property->address()).contains(street))
                    placemarks += placemark(*property, call, world.atlas());
            }
        }
    }
    return placemarks;
}
SERVER_METHOD("geocode", geocode);
