#pragma once

#include "Core/DataModel/References/CSNumber.h"

// Finds the number to call: the lines of the loyalty programme are apart from the others.
class CSNumbersCache : public DBTableCache<CSNumber>
{
public:
    static CSNumbersCache &instance();

    // For the current language alone, it is the one number in the language that the user prefers; or all of them, when
    // there is none in a language that the user accepts.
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
