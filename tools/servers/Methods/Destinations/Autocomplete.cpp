/*
 * Suggests up to ten destinations for a typed text. Matching places of the atlas come first and
 * properties with a matching name fill what is left, all in the same response format.
 */
#include "servers/Methods/PlaceResponses.h"
#include "servers/Methods/ServerMethods.h"
#include "servers/World/World.h"

namespace {

// Dresses a property up as a place, so that placeResponse() can describe it too. Its country and
// city id come from its city.
AtlasPlace placeOf(const WorldProperty &property)
{
    const AtlasPlace &city = property.city->place();
    return {.kind = PlaceKind::Hotel,
            .id = property.id,
            .name = property.name(),
            .countryCode = city.countryCode,
            .cityId = city.id,
            .latitude = property.latitude,
            .longitude = property.longitude,
            .properties = 1,
            .timeZone = {}};
}

} // namespace

static QVariant autocomplete(const ServerCall &call, World &world)
{
    constexpr int most = 10;
    constexpr int popular = 300;
    const QString text = call.text("text");
    QVariantList places;
    for (const AtlasPlace *place : world.atlas().matching(text, most)) {
        QVariantMap response = placeResponse(*place, call, world.atlas());
        // The key is sent only on request, and only a city with 300 or more properties gets true.
        if (call.flag("show_if_popular"))
            response.insert("is_popular", place->kind == PlaceKind::City && place->properties >= popular);
        places += response;
    }
    // If the atlas gave 7 places, 3 properties may follow.
    for (const WorldProperty *property : world.named(text, most - int(places.size())))
        places += placeResponse(placeOf(*property), call, world.atlas());
    return places;
}
SERVER_METHOD("mobile.autocomplete", autocomplete);
