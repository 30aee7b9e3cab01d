/*
 * Answers country questions from two in-memory tables, one from code to name and one of codes that
 * have hotels. Both are filled in one pass by loadAllCountriesFromDatabase(), which tables_ holds
 * as its loader, and every query reads them through tables_.get().
 */
#include "Core/DataModel/Locations/Databases/CountriesDB.h"

#include "Core/DataModel/Locations/Country.h"
#include "Core/Support/Databases/RZDatabase.h"
#include "Core/Tracking/EventLog.h"
#include "Platform/Foundation/Singletons.h"

CountriesDB &CountriesDB::instance()
{
    return singleton([] { return CountriesDB(); });
}

QString CountriesDB::forCountryCode(const CountryCode &code) const
{
    const QString name = forCode(code.code());
    // An empty code means that no country was given, so only a non-empty code without a name is
    // logged.
    if (name.isNull() && code) {
        EventLog::skrell("unknown_country", SkrellType::Error,
                         {{"country", code.code()},
                          {"c.class", "CountryCode"},
                          {"cc.len", code.code().size()},
                          {"lang", ResvanaI18N::currentLanguageCode().code()}});
    }
    return name;
}

QString CountriesDB::codeForName(const QString &name) const
{
    // Qt treats null and empty strings as equal, so a null name could otherwise match a country
    // whose name is empty.
    return name.isNull() ? QString() : tables_.get()->allByCode.key(name);
}

std::shared_ptr<const Country> CountriesDB::countryForCode(const CountryCode &code) const
{
    // The result is never null; an unknown code gives a country with a null name.
    return std::make_shared<const Country>(code, forCountryCode(code));
}

bool CountriesDB::countryHasHotels(const CountryCode &code) const
{
    return tables_.get()->countryCodesWithHotels.contains(code.code());
}

std::shared_ptr<const CountriesDB::Tables> CountriesDB::loadAllCountriesFromDatabase()
{
    const auto rows = RZDatabase::localizedRows(
        RZDatabase::bundledDatabaseQueue(),
        "SELECT countrycode, name, number_hotels, languagecode FROM countries WHERE languagecode IN (?, ?, ?)",
        "countrycode");
    // Null tells a failed query apart from a table without countries.
    if (!rows)
        return nullptr;
    const auto tables = std::make_shared<Tables>();
    for (const QVariantMap &row : *rows) {
        const QString code = row.value("countrycode").toString();
        tables->allByCode.insert(code, row.value("name").toString());
        if (row.value("number_hotels").toInt() != 0)
            tables->countryCodesWithHotels.insert(code);
    }
    return tables;
}
