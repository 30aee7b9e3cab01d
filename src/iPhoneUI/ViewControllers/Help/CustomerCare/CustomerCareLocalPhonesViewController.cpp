/*
 * Builds a single section with a row for each local number of the supported countries, grouped by
 * country. Codes first become a map from country name to country, the names are sorted, and the
 * numbers are then fetched country by country.
 */
#include "iPhoneUI/ViewControllers/Help/CustomerCare/CustomerCareLocalPhonesViewController.h"

#include "Core/DataModel/References/CSNumbersCache.h"
#include "Core/Localization/AlphabeticOrder.h"
#include "Core/Localization/TranslatedStrings.h"
#include "UI/ViewUtilities/ImageDrawing.h"

CustomerCareLocalPhonesViewController::CustomerCareLocalPhonesViewController()
    : ContactTableViewController("all_local_numbers_title"_tag, "Customer Care Local Phone Numbers View")
{
}

std::vector<ContactTableViewController::Section> CustomerCareLocalPhonesViewController::makeSections()
{
    const CSNumbersCache &cache = CSNumbersCache::instance();
    // Keyed by name for the sort below. QMap::insert replaces an equal key, so two codes with one
    // name leave a single entry.
    QMap<QString, CountryCode> countries;
    for (const QString &code : cache.supportedCountryCodes())
        countries.insert(CountryCode(code).name(), CountryCode(code));

    Section numbers;
    // QMap orders keys by character code, which puts "Å" after "Z", hence the separate sort.
    for (const QString &name : sortedAlphabetically(countries.keys())) {
        const CountryCode &country = countries[name];
        for (const auto &number : cache.localNumbersInCountry(country)) {
            const QString language = number->languageCode.spokenName();
            numbers.rows.push_back(numberRow(name, *number, language.isEmpty() ? QString() : " - " + language,
                                             flagForCountry(country.code())));
        }
    }
    return {numbers};
}
