/*
 * Builds the main record of each requested property: name, address, class, reviews, arrival times
 * and links, with photos and a description where they apply. Most values come from the property or
 * from helpers shared with other methods, so that the same field reads the same everywhere. Ids
 * that match no property are skipped by requestedProperties, so the answer can be shorter than the
 * request.
 */
#include "servers/Methods/PropertyResponses.h"
#include "servers/Methods/ServerMethods.h"
#include "servers/World/World.h"
#include "servers/World/WorldPhoto.h"

static QVariant getHotels(const ServerCall &call, World &world)
{
    QVariantList hotels;
    for (const WorldProperty *property : requestedProperties(call, world)) {
        // Country, time zone and city name are read from the city's place in the atlas, not from
        // the property.
        const AtlasPlace &city = property->city->place();
        // A score of 0 stands for no score: it is sent as null, and its word is empty.
        QVariantMap hotel{
            {"hotel_id", property->id},
            {"name", property->name()},
            {"address", property->address()},
            {"zip", property->postcode()},
            {"city", world.atlas().name(city, call.language())},
            {"city_id", city.id},
            {"countrycode", city.countryCode},
            {"currencycode", property->city->currency()},
            {"class", property->shownStars()},
            {"class_is_estimated", !property->isClassified()},
            {"hoteltype_id", property->accommodationType()},
            {"location", QVariantMap{{"latitude", property->latitude}, {"longitude", property->longitude}}},
            {"preferred", property->isPreferred()},
            {"is_hotel_veltrano", isSoldByVeltrano(*property)},
            {"review_nr", property->reviews},
            {"review_score", numberOrNull(property->shownScore())},
            {"review_score_word", scoreWord(property->shownScore(), call.language())},
            {"checkin", checkinWindow(*property)},
            {"checkout", checkoutWindow(*property)},
            {"timezone", city.timeZone},
            {"url", propertyPageURL(*property, call)}};
        // A property without published photos has none of the photo keys. Otherwise the first
        // photo is the main one, and the entrance is the first that shows the facade.
        if (const std::vector<WorldPhoto> photos = WorldPhoto::published(*property); !photos.empty()) {
            hotel.insert("main_photo_id", photos.front().id);
            hotel.insert("main_photo_url", photoURL(photos.front().id, "square60", call));
            const auto entrance = std::ranges::find(photos, WorldScene::Facade, &WorldPhoto::scene);
            hotel.insert("entrance_photo_id", entrance->id);
            hotel.insert("entrance_photo_url", photoURL(entrance->id, "square60", call));
        }
        // Saves the client a call of getHotelDescriptionTranslations, but holds just the text
        // about the property, not the other two.
        if (call.flag("get_description_translations")) {
            // Must stay equal to the number of the same name in getHotelDescriptionTranslations.
            constexpr int about = 6;
            hotel.insert("description_translations",
                         QVariantList{QVariantMap{{"hotel_id", property->id},
                                                  {"descriptiontype_id", about},
                                                  {"languagecode", call.language()},
                                                  {"description", aboutProperty(*property, call, world)}}});
        }
        hotels += hotel;
    }
    return hotels;
}
SERVER_METHOD("resvanas.getHotels", getHotels);
