#pragma once

#include "Core/DataModel/References/DBTableCache.h"

// A country that many travellers of a language go to.
class RZPopularCountry : public BaseType
{
public:
    static constexpr ReferenceSource source{
        RZDatabase::localizationDatabaseQueue,
        "SELECT ROWID AS ID, popularity_index, languagecode, name, country_code FROM popular_countries"
        " WHERE languagecode IN (?, ?, ?)"};

    RZPopularCountry(qint64 id, const QString &name, const QVariantMap &row)
        : BaseType(id, name), popularityIndex(row.value("popularity_index").toInt()),
          languagecode(row.value("languagecode").toString()), countryCode(row.value("country_code").toString())
    {
    }

    const int popularityIndex; // the most popular one has the highest
    const QString languagecode;
    const QString countryCode;
};
using RZPopularCountriesCache = DBTableCache<RZPopularCountry>;
