/*
 * Links a place to its parent city and keeps the link through saving and loading. The city comes
 * from the data or, if that has none, from the database entry that dbObject() finds.
 * setParentCity() then stores it and has subtitleInCity() supply a missing subtitle.
 */
#include "Core/DataModel/Locations/CityPart.h"

#include "Core/DataModel/Locations/Databases/CitiesDB.h"
#include "FoundationExtensions/DynamicValue.h"
#include "FoundationExtensions/RZCompare.h"

CityPart::CityPart(qint64 id, const QString &name, std::shared_ptr<const City> city,
                   const CLLocationCoordinate2D &coordinate, const CountryCode &country)
    : Location(id, name, {}, country), city_(std::move(city))
{
    setCoordinate(coordinate);
}

bool CityPart::isEqualToLocation(const Location &other) const
{
    // The types must be compared first: this makes the static_cast valid, and keeps places of
    // different classes apart even if their IDs are equal.
    return typeid(*this) == typeid(other) && Location::isEqualToLocation(other)
        && objectsEqual(city_, static_cast<const CityPart &>(other).city_);
}

QVariantMap CityPart::encodeToDictionary() const
{
    QVariantMap saved = Location::encodeToDictionary();
    if (city_)
        saved.insert("city_", city_->encodeToDictionary());
    return saved;
}

std::shared_ptr<const City> CityPart::knownCity() const
{
    // Null if there is no entry or it isn't a CityPart.
    const auto known = std::dynamic_pointer_cast<const CityPart>(dbObject());
    return known ? known->city_ : nullptr;
}

bool CityPart::initFromDictionary(const QVariantMap &saved)
{
    if (!Location::initFromDictionary(saved))
        return false;
    const QVariant savedCity = saved.value("city_");
    const auto city = std::make_shared<City>();
    // A saved city that can't be read makes the whole place fail; only a missing one is looked up.
    if (!isNullValue(savedCity) && !city->initFromDictionary(savedCity.toMap()))
        return false;
    setParentCity(isNullValue(savedCity) ? knownCity() : city);
    return true;
}

bool CityPart::initFromRemoteDictionary(const QVariantMap &response)
{
    if (!Location::initFromRemoteDictionary(response))
        return false;
    const auto id = numberValue<qint64>(response.value("city_ufi"));
    const QVariant name = response.value("city_name");
    // Needs both the ID and the name, since the temporary city is made from them. With only one of
    // them, the database entry decides.
    setParentCity(id && isText(name) ? CitiesDB::instance().addTemporaryCityWithId(*id, name.toString(), countryCode())
                                     : knownCity());
    return true;
}

void CityPart::setParentCity(std::shared_ptr<const City> city)
{
    // The city must be stored before the subtitle is generated, as areaName() reads it.
    city_ = std::move(city);
    if (substring().isEmpty())
        setSubstring(subtitleInCity());
}
