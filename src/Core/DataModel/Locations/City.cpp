/*
 * Builds cities' subtitles from region and country, and exchanges what is known with the cache in
 * CitiesDB. Both init methods let Location read first and then call settle(), which determines
 * region and subtitle and adds the city to the cache. A saved city then passes through
 * translate(), as its language may differ from the current one. Setting the region can overwrite
 * the subtitle, so the order of these calls matters.
 */
#include "Core/DataModel/Locations/City.h"

#include "Core/DataModel/Locations/Databases/CitiesDB.h"
#include "Core/DataModel/Locations/Databases/RegionsDB.h"
#include "Core/Localization/Strings/LocationsStrings.h"
#include "FoundationExtensions/DynamicValue.h"

QString cityIn(const QString &region, const QString &country)
{
    if (!region.isEmpty() && !country.isEmpty())
        return localizedCityInRegion(region, country);
    const QString &known = region.isEmpty() ? country : region;
    // Empty but not null when neither name is known.
    return known.isEmpty() ? QString("") : localizedCityIn(known);
}

City::City(qint64 id, const QString &name, const QString &subtitle, const CountryCode &country,
           const CLLocationCoordinate2D &coordinate)
    : Location(id, name, subtitle, country)
{
    setCoordinate(coordinate);
    // Only a null subtitle is replaced; an empty one that isn't null is kept.
    if (subtitle.isNull())
        setSubstring(cityIn({}, countryName()));
}

void City::setRegion_id(qint64 id)
{
    // The same region again leaves the subtitle alone, even if it was set to something else since.
    if (id == region_id_)
        return;
    region_id_ = id;
    // For a region that isn't known, the ID changes but the subtitle stays.
    if (const auto region = RegionsDB::instance().regionForID(id))
        setSubstring(cityIn(region->string(), countryName()));
}

void City::fillFrom(const City &known)
{
    // The language goes with the name, because translate() decides by it whether the name is still
    // right.
    if (string().isEmpty()) {
        setString(known.string());
        setLanguagecode(known.languagecode());
    }
    if (!countryCode())
        setCountryCode(known.countryCode());
    if (!hasCoordinate())
        setCoordinate(known.coordinate());
    if (nr_hotels() == 0)
        setNr_hotels(known.nr_hotels());
    // Assigned directly, as setRegion_id() could replace a subtitle that the city already has.
    if (region_id_ == 0)
        region_id_ = known.region_id_;
    if (substring().isEmpty())
        setSubstring(known.substring());
}

std::shared_ptr<const Location> City::dbObject() const
{
    // Doesn't use cityForID(), which would have an unknown city looked up.
    return CitiesDB::instance().cityFromCache(ID());
}

QVariantMap City::encodeToDictionary() const
{
    QVariantMap saved = Location::encodeToDictionary();
    saved.insert("region_id_", region_id_);
    return saved;
}

bool City::initFromDictionary(const QVariantMap &saved)
{
    if (!Location::initFromDictionary(saved)
        || !settle(saved.value("region_id_"), saved.value("substring_").toString()))
        return false;
    translate();
    return true;
}

// It may have been saved before the user chose another language.
void City::translate()
{
    const LanguageCode language = ResvanaI18N::currentLanguageCode();
    const auto known = CitiesDB::instance().cityFromCache(ID());
    // The name stays if its language is unset, current or anyLanguage(), or if the cache has no
    // name to offer. Otherwise name and subtitle are replaced together, so that they don't mix
    // languages.
    if (!languagecode() || languagecode() == language || languagecode() == anyLanguage()
        || orEmpty(known).string().isEmpty())
        return;
    setString(known->string());
    setSubstring(known->substring());
    setLanguagecode(language);
}

bool City::initFromRemoteDictionary(const QVariantMap &response)
{
    if (!Location::initFromRemoteDictionary(response))
        return false;
    const QString label = response.value("label").toString(), region = response.value("region").toString();
    if (!region.isEmpty())
        return settle(response.value("region_id_"), cityIn(region, countryName()));
    // With a null region, the label is only a fallback that the name of a known region replaces.
    // With a region that is empty text, the label is the subtitle itself, and the region's ID
    // comes from the cache.
    return isNullValue(response.value("region")) ? settle(response.value("region_id_"), {}, label) : settle({}, label);
}

// Sets the subtitle (from the region if none is given) and adds the city to the cache.
bool City::settle(const QVariant &region, const QString &subtitle, const QString &otherSubtitle)
{
    // A region ID may be missing, but one that isn't a number makes the whole city unreadable.
    if (!isNullValue(region) && !isNumber(region))
        return false;
    // Subtitles are set from the weakest to the strongest: first the fallback or the country, then
    // the region's through setRegion_id(), and last the given one. For a known region in Germany
    // and no given subtitle, "City in Germany" would thus give way to one with both names. Points
    // on the map get no country subtitle.
    setSubstring(otherSubtitle.isEmpty() && !isLatLon() ? cityIn({}, countryName()) : otherSubtitle);
    const auto known = CitiesDB::instance().cityFromCache(ID());
    setRegion_id(isNullValue(region) ? orEmpty(known).region_id() : region.toLongLong());
    if (!subtitle.isEmpty())
        setSubstring(subtitle);
    if (isCurrentLocation() && string().isEmpty())
        setString(translatedStringForTag("current_location"));
    // Comes last, so that the cache receives the finished name, region and subtitle.
    CitiesDB::instance().addOrFillCityFromCache(*this);
    return true;
}
