/*
 * Creates regions with a subtitle that names their kind and country, and finds a region's database
 * record by its ID.
 */
#include "Core/DataModel/Locations/Region.h"

#include "Core/DataModel/Locations/Databases/RegionsDB.h"
#include "Core/Localization/Strings/LocationsStrings.h"

Region Region::ofType(const QString &type, qint64 id, const QString &name, const CountryCode &country)
{
    Region region(id, name, "", country);
    const QString countryName = region.countryName();
    // The subtitles are phrases around the country's name, so without one the subtitle stays
    // empty. An unknown type leaves it empty too.
    if (countryName.isEmpty())
        return region;
    if (type == "province")
        region.setSubstring(localizedProvinceIn(countryName));
    else if (type == "island")
        region.setSubstring(localizedIslandIn(countryName));
    else if (type == "free_region")
        region.setSubstring(localizedRegionIn(countryName));
    return region;
}

std::shared_ptr<const Location> Region::dbObject() const
{
    return RegionsDB::instance().regionForID(ID());
}
