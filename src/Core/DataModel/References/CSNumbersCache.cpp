/*
 * Picks customer service numbers from the cached table by country, loyalty flag and, if asked,
 * language. The lookups of a single number go through firstNumber(), which takes the front of what
 * numbersForCountry() returns. An empty country is matched like any other and selects the
 * international numbers.
 */
#include "Core/DataModel/References/CSNumbersCache.h"

#include "FoundationExtensions/Sequences.h"
#include "Platform/Foundation/Singletons.h"

CSNumbersCache &CSNumbersCache::instance()
{
    return singleton([] { return CSNumbersCache(); });
}

std::vector<CSNumbersCache::Record> CSNumbersCache::numbersForCountry(const CountryCode &country, bool currentLangOnly,
                                                                      bool isLumaro) const
{
    // Both conditions must hold. A country without numbers gives an empty list, not the
    // international numbers.
    const auto numbers = filtered(
        all(), [&](const Record &number) { return number->countryCode == country && number->isLumaro() == isLumaro; });
    if (currentLangOnly) {
        // The order of the languages decides, not that of the numbers: with "nl" before "en" and
        // numbers in "en" and "de", only the English one is returned.
        for (const QString &language : ResvanaI18N::instance()->prioritizedAcceptableListOfLanguageCodes()) {
            const auto spoken =
                std::ranges::find(numbers, language, [](const Record &number) { return number->languageCode.code(); });
            if (spoken != numbers.end())
                return {*spoken};
        }
    }
    return numbers;
}

CSNumbersCache::Record CSNumbersCache::firstNumber(const CountryCode &country, bool isLumaro) const
{
    // If no accepted language matches, this is the country's first number in table order, whatever
    // its language.
    const auto numbers = numbersForCountry(country, true, isLumaro);
    return numbers.empty() ? nullptr : numbers.front();
}

QSet<QString> CSNumbersCache::supportedCountryCodes() const
{
    QSet<QString> codes;
    for (const Record &number : all()) {
        if (number->countryCode)
            codes.insert(number->countryCode.code());
    }
    return codes;
}
