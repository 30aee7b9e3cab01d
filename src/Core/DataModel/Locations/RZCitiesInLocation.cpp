/*
 * Saves the chosen city IDs as one comma-separated string, such as "12,15", beside the country's
 * own fields, and reads them back.
 */
#include "Core/DataModel/Locations/RZCitiesInLocation.h"

QVariantMap RZCitiesInLocation::encodeToDictionary() const
{
    QStringList ids;
    for (const qint64 id : cityIds_)
        ids << QString::number(id);
    QVariantMap saved = Country::encodeToDictionary();
    saved.insert("cityIds_", ids.join(','));
    return saved;
}

bool RZCitiesInLocation::initFromDictionary(const QVariantMap &saved)
{
    cityIds_.clear();
    // No cities are saved as an empty string. Without SkipEmptyParts, that would read back as one
    // city with ID 0.
    for (const QString &id : saved.value("cityIds_").toString().split(',', Qt::SkipEmptyParts))
        cityIds_.insert(id.toLongLong());
    return Country::initFromDictionary(saved);
}

const std::set<qint64> &cityIdsIn(const Location &place)
{
    const auto *cities = dynamic_cast<const RZCitiesInLocation *>(&place);
    return orEmpty(cities).cityIdsInLocation();
}
