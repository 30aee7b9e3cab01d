#pragma once

#include "Core/Support/CountryCode.h"
#include "Core/Support/Databases/ReferenceTable.h"

#include <QSet>

class Country;

// Country names, in the user's first accepted language that has them.
class CountriesDB
{
public:
    static CountriesDB &instance();

    QStringList all() const { return tables_.get()->allByCode.values(); }
    // Null when there is no such country.
    QString forCode(const QString &code) const { return tables_.get()->allByCode.value(code); }
    // Like forCode(), but logs an unknown country.
    QString forCountryCode(const CountryCode &code) const;
    QString codeForName(const QString &name) const;
    std::shared_ptr<const Country> countryForCode(const CountryCode &code) const;
    bool countryHasHotels(const CountryCode &code) const;

private:
    struct Tables
    {
        QHash<QString, QString> allByCode;
        QSet<QString> countryCodesWithHotels;
    };
    static std::shared_ptr<const Tables> loadAllCountriesFromDatabase();

    const ReferenceTable<Tables> tables_{loadAllCountriesFromDatabase};
};
