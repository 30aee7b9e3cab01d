#pragma once

#include "Core/DataModel/References/DBTableCache.h"

// A city that many travellers of a language go to.
class RZPopularCity : public BaseType
{
public:
    static constexpr ReferenceSource source{
        RZDatabase::localizationDatabaseQueue,
        "SELECT ROWID AS ID, languagecode, name, continent_id, label, popularity_index, country_code, nr_hotels,"
        " city_ufi FROM popular_cities WHERE languagecode IN (?, ?, ?)"};

    RZPopularCity(qint64 id, const QString &name, const QVariantMap &row);

    const QString languagecode;
    const int continentId;
    const QString label; // the line under the name
    const int popularityIndex;
    const QString countryCode;
    const int nrHotels;
    const qint64 cityUfi;
};
using RZPopularCitiesCache = DBTableCache<RZPopularCity>;
