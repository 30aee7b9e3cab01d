#pragma once

#include "Core/Support/CountryCode.h"
#include "Core/Support/Databases/ReferenceTable.h"

#include <QSet>

class Country;

// The countries' names, in the first of the languages that the user accepts and that has them.
class CountriesDB
{
public:
    static CountriesDB &instance();

    QStringList all() const { return tables_.get()->allByCode.values(); }
    // Null when there is no such country.
    QString forCode(const QString &code) const { return tables_.get()->allByCode.value(code); }
    // The same; a country that isn't known is reported.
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
