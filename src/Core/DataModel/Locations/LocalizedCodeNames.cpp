/*
 * Forwards name lookups to CountriesDB and ResvanaI18N and holds no data itself. An unknown
 * country code gives a null name and is logged by forCountryCode().
 */
#include "Core/DataModel/Locations/LocalizedCodeNames.h"

#include "Core/DataModel/Locations/Databases/CountriesDB.h"

QString LocalizedCodeNames::countryName(const QString &code) const
{
    return CountriesDB::instance().forCountryCode(CountryCode(code));
}

QString LocalizedCodeNames::countryCode(const QString &name) const
{
    return CountriesDB::instance().codeForName(name);
}

QString LocalizedCodeNames::translation(const QString &tag) const
{
    return ResvanaI18N::instance()->translationForTag(tag);
}
