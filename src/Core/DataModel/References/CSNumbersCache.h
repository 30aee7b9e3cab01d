#pragma once

#include "Core/DataModel/References/CSNumber.h"

// Looks up customer service numbers. The loyalty programme has separate numbers.
class CSNumbersCache : public DBTableCache<CSNumber>
{
public:
    static CSNumbersCache &instance();

    // When limited to the current language, returns the number for the user's preferred language, or all numbers if
    // none is in an accepted language.
    std::vector<Record> numbersForCountry(const CountryCode &country, bool currentLangOnly, bool isLumaro) const;

    // Null when there is none.
    Record internationalNumber() const { return firstNumber({}, false); }
    Record numberForCountryCode(const CountryCode &country) const { return firstNumber(country, false); }
    Record internationalLumaroNumber() const { return firstNumber({}, true); }
    Record lumaroNumberForCountryCode(const CountryCode &country) const { return firstNumber(country, true); }
    std::vector<Record> localNumbersInCountry(const CountryCode &country) const
    {
        return numbersForCountry(country, false, false);
    }
    QSet<QString> supportedCountryCodes() const;

private:
    Record firstNumber(const CountryCode &country, bool isLumaro) const;
};
