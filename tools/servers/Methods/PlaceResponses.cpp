#include "servers/Methods/PlaceResponses.h"

QVariantMap placeResponse(const AtlasPlace &place, const ServerCall &call, const WorldAtlas &atlas)
{
    constexpr const char *types[] = {"city", "district", "region", "country", "hotel", "airport"};
    const QString language = call.language();
    const auto nameOf = [&](const AtlasPlace *named) { return named ? atlas.name(*named, language) : QString(); };
    const AtlasPlace *city = atlas.find(PlaceKind::City, place.cityId);
    const QString region =
        place.kind == PlaceKind::City ? nameOf(atlas.find(PlaceKind::Region, place.regionId)) : QString();
    const QString country = nameOf(atlas.country(place.countryCode));

    QStringList label{nameOf(&place), nameOf(city), region, country};
    label.removeAll(QString());
    label.removeDuplicates();
    QVariantMap response{{"dest_type", types[int(place.kind)]},
                         {"dest_id", place.id},
                         {"name", nameOf(&place)},
                         {"label", label.join(", ")},
                         {"region", region},
                         {"country", country},
                         {"cc1", place.countryCode},
                         {"lc", language},
                         {"latitude", place.latitude},
                         {"longitude", place.longitude},
                         {"nr_hotels", place.properties},
                         {"hotels", place.properties}};
    if (city)
        response.insert({{"city_ufi", city->id}, {"city_name", nameOf(city)}});
    return response;
}
