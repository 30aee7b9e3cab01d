/*
 * Describes a customer service number as a reference record whose display name is the telephone
 * number itself, so that the generic table cache can load it.
 */
#pragma once

#include "Core/DataModel/References/DBTableCache.h"
#include "Core/Support/CountryCode.h"
#include "Core/Support/LanguageCode.h"

// A telephone number of customer service. Numbers without a country can be called from everywhere.
class CSNumber : public BaseType
{
public:
    // The cache reads the columns "ID" and "name", hence the aliases. The condition drops rows
    // without a number.
    static constexpr ReferenceSource source{
        RZDatabase::bundledDatabaseQueue,
        "SELECT ROWID AS ID, phonenumber AS name, language, countrycode, type FROM customerservice_phonenumbers"
        " WHERE name != ''"};

    CSNumber(qint64 id, const QString &phoneNumber, const QVariantMap &row)
        : BaseType(id, phoneNumber), countryCode(row.value("countrycode").toString()),
          languageCode(row.value("language").toString()), numberType(row.value("type").toInt())
    {
    }

    const QString &phoneNumber() const { return string(); }
    // Types 3 and 4 belong to the loyalty programme; every other type counts as an ordinary
    // number.
    bool isLumaro() const { return numberType == 3 || numberType == 4; }

    const CountryCode countryCode;
    const LanguageCode languageCode;
    const int numberType;
};
