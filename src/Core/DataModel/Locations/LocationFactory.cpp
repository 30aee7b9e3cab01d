/*
 * Builds location objects from dictionaries and looks known places up in the databases.
 * Dictionaries come in two forms, saved and remote, and locationFromDictionary picks both the
 * class and the reader from the form it finds. Destination info entries are checked and normalised
 * first, then take that same path. Translation works the other way round: it starts from an
 * existing place and fetches its counterpart by ID and type, or keeps the place if there is no
 * name to show.
 */
#include "Core/DataModel/Locations/Address.h"
#include "Core/DataModel/Locations/Databases/AirportsDB.h"
#include "Core/DataModel/Locations/Databases/CitiesDB.h"
#include "Core/DataModel/Locations/Databases/CountriesDB.h"
#include "Core/DataModel/Locations/Databases/DistrictsDB.h"
#include "Core/DataModel/Locations/Databases/RegionsDB.h"
#include "Core/DataModel/Locations/HotelLocation.h"
#include "Core/DataModel/Locations/Landmarks.h"
#include "Core/DataModel/Locations/RZCitiesInLocation.h"
#include "Core/DataModel/Locations/TranslatedLocation.h"
#include "Core/Support/TypedValues.h"

// Makes an empty object of the class for a type; the caller still has to fill it from a
// dictionary. The switch has no default, so a compiler can warn when a new type is left out.
static std::shared_ptr<Location> locationOfType(LocationType type)
{
    switch (type) {
    case LocationType::City: return std::make_shared<City>();
    case LocationType::District: return std::make_shared<District>();
    case LocationType::Region: return std::make_shared<Region>();
    case LocationType::Country: return std::make_shared<Country>();
    case LocationType::Hotel: return std::make_shared<HotelLocation>();
    case LocationType::Airport: return std::make_shared<Airport>();
    case LocationType::Landmark: return std::make_shared<Landmarks>();
    case LocationType::ReverseGeocoded: return std::make_shared<Address>();
    case LocationType::CitiesInLocation: return std::make_shared<RZCitiesInLocation>();
    case LocationType::None: break;
    }
    // Reached for None and also for a saved number outside the enum, such as 42, so callers must
    // check for null.
    return nullptr;
}

std::shared_ptr<const Location> locationFromDictionary(const QVariant &dictionary)
{
    const QVariantMap values = dictionary.toMap();
    const QVariant savedType = values.value("locationType_");
    // City has the value 0, so a plain conversion couldn't tell a saved city from a missing type;
    // hence the number test. A saved None (9) doesn't count as saved, and dest_type decides
    // instead.
    const bool isSaved = isNumber(savedType) && savedType.toInt() != int(LocationType::None);
    const LocationType type =
        isSaved ? LocationType(savedType.toInt()) : locationTypeFromString(values.value("dest_type").toString());
    const auto location = locationOfType(type);
    // The flag that chose the type also chooses the reader, because the two forms need different
    // ones. A null location skips both.
    const bool isRead =
        location && (isSaved ? location->initFromDictionary(values) : location->initFromRemoteDictionary(values));
    return isRead ? location : nullptr;
}

std::shared_ptr<const Location> locationFromDestInfoDictionary(const QVariantMap &entry)
{
    // Takes the second key when the first gives 0. With dest_id 0 and ufi 500, the ID is 500.
    const auto firstNumber = [&entry](const char *key, const char *otherKey) {
        const qint64 number = longLongForKey(entry, key);
        return number ? number : longLongForKey(entry, otherKey);
    };
    const LocationType type = locationTypeFromString(entry.value("dest_type").toString());
    const bool isRegion = type == LocationType::Region;
    const bool isKnownKind =
        isRegion || type == LocationType::City || type == LocationType::District || type == LocationType::Airport;
    const qint64 id = firstNumber("dest_id", "ufi");
    // The country's name is needed only for the check below: an entry passes with a name of its
    // own, or with a code that CountriesDB can name.
    QString country = stringForKey(entry, "country");
    if (country.isEmpty())
        country = CountriesDB::instance().forCode(stringForKey(entry, "cc1"));
    // Reject the entry before building anything. IDs from -4 to 0 fail here, while -5 and 1 pass.
    if (!isKnownKind || !namesServerPlace(id) || country.isEmpty() || stringForKey(entry, "name").isEmpty()
        || isNullValue(entry.value("latitude")) || isNullValue(entry.value("longitude")))
        return nullptr;

    QVariantMap response = entry;
    // Replaces existing values, so the reader finds the ID and the number of hotels under one key
    // each, whichever key the entry used.
    response.insert({{"dest_id", id}, {"nr_hotels", firstNumber("hotels", "number_hotels")}});
    if (!isRegion)
        response.remove("label"); // the place's own subtitle reads better
    return locationFromDictionary(response);
}

// An ID is unique only within its type, so the type selects the database. Types without a case
// here, such as Hotel and Country, give null.
std::shared_ptr<const Location> locationForUfiWithType(const UfiWithType &place)
{
    switch (place.type) {
    case LocationType::City: return CitiesDB::instance().cityForID(place.ufi);
    case LocationType::District: return DistrictsDB::instance().districtForID(place.ufi);
    case LocationType::Region: return RegionsDB::instance().regionForID(place.ufi);
    case LocationType::Airport: return AirportsDB::instance().airportForID(place.ufi);
    default: return nullptr;
    }
}

static std::shared_ptr<const Location> translatedCities(const RZCitiesInLocation &cities)
{
    const auto country = CountriesDB::instance().countryForCode(cities.countryCode());
    // Work on a copy: the original is const and may be shared, and the copy keeps the chosen city
    // IDs. Only the two texts come from the country.
    auto translated = std::make_shared<RZCitiesInLocation>(cities);
    translated->setString(country->string());
    translated->setSubstring(country->substring());
    return translated;
}

std::shared_ptr<const Location> translatedLocation(const std::shared_ptr<const Location> &place)
{
    if (!place || place->languagecode() == City::anyLanguage())
        return place;
    // Chosen cities need their own path, because locationForUfiWithType has no case for their type
    // and would return null.
    const auto cities = std::dynamic_pointer_cast<const RZCitiesInLocation>(place);
    const auto known = cities ? translatedCities(*cities) : locationForUfiWithType(place->ufiWithType());
    // A failed lookup and a result without a name are treated alike: the original place stays, so
    // a known name is never replaced by an empty one.
    return orEmpty(known).string().isEmpty() ? place : known;
}
