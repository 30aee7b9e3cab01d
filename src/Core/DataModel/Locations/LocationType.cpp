/*
 * Converts types to names and back by position, so the list must keep the enum's order: "hotel" is
 * at index 4, the value of Hotel. None, 9, lies just past the end and gets the fallback.
 */
#include "Core/DataModel/Locations/LocationType.h"

#include <QStringList>

static const QStringList &names()
{
    static const QStringList names{"city",    "district", "region",           "country",           "hotel",
                                   "airport", "landmark", "reverse_geocoded", "cities_in_location"};
    return names;
}

QString locationTypeToString(LocationType type)
{
    return names().value(int(type), QStringLiteral("unsupported"));
}

LocationType locationTypeFromString(const QString &name)
{
    const qsizetype place = names().indexOf(name);
    return place < 0 ? LocationType::None : LocationType(place);
}
