/*
 * Answers which currency belongs to a country or language code. Two constant tables list the codes
 * by currency, and each is turned into a hash by code when first needed. Lookups are exact and the
 * tables are in lower case, so callers must pass lower-case codes.
 */
#include "Core/Localization/Currencies/CountryCurrencies.h"

#include <QHash>
#include <QSet>

#include <span>

namespace {

// One currency with the codes that use it, separated by single spaces. A double space would add an
// empty code, and a lookup without a code would then find a currency.
struct CurrencyOf
{
    const char *currency;
    const char *codes;
};

// Each code belongs in one row only, because byCode() lets a later row replace an earlier one.
constexpr CurrencyOf countries[] = {
    {"EUR", "ad at be bl cy de ee es fi fr fx gf gm gp gr ie it lt lu lv mc me mf mt nl pm pt si sk xk"},
    {"USD", "ao as bq cw ec fm gu gy iq kg mh mp pr ps pw sx tc tl to us ve vi ws xb xm zw"},
    {"AUD", "au cc ki nf nr sb tv"},
    {"GBP", "fk gb gi im uk vg"},
    {"XOF", "ci ml ne sn tg"},
    {"DKK", "dk fo gl"},
    {"NZD", "ck nu nz"},
    {"CHF", "ch li"},
    {"HKD", "hk mo"},
    {"JPY", "jp xj"},
    {"RUB", "ru xa"},
    {"AED", "ae"},
    {"ARS", "ar"},
    {"AZN", "az"},
    {"BGN", "bg"},
    {"BHD", "bh"},
    {"BRL", "br"},
    {"CAD", "ca"},
    {"CLP", "cl"},
    {"CNY", "cn"},
    {"COP", "co"},
    {"CZK", "cz"},
    {"EGP", "eg"},
    {"FJD", "fj"},
    {"GEL", "ge"},
    {"HUF", "hu"},
    {"IDR", "id"},
    {"ILS", "il"},
    {"INR", "in"},
    {"JOD", "jo"},
    {"KRW", "kr"},
    {"KWD", "kw"},
    {"KZT", "kz"},
    {"MDL", "md"},
    {"MXN", "mx"},
    {"MYR", "my"},
    {"NAD", "na"},
    {"NOK", "no"},
    {"OMR", "om"},
    {"PLN", "pl"},
    {"QAR", "qa"},
    {"RON", "ro"},
    {"SAR", "sa"},
    {"SEK", "se"},
    {"SGD", "sg"},
    {"THB", "th"},
    {"TRY", "tr"},
    {"TWD", "tw"},
    {"UAH", "ua"},
    {"ZAR", "za"},
};

// Codes are matched whole: "pt-br" gives BRL, while "pt" finds nothing.
constexpr CurrencyOf languages[] = {
    {"AUD", "au"}, {"BHD", "bh"}, {"BRL", "pt-br"}, {"CAD", "ca"}, {"CNY", "cn"}, {"DKK", "da"},    {"FJD", "fj"},
    {"HKD", "hk"}, {"JOD", "jo"}, {"JPY", "ja"},    {"KWD", "kw"}, {"MYR", "my"}, {"NOK", "no"},    {"NZD", "nz"},
    {"OMR", "om"}, {"PHP", "tl"}, {"PLN", "pl"},    {"QAR", "qa"}, {"RUB", "ru"}, {"SAR", "sa"},    {"SEK", "sv"},
    {"SGD", "sg"}, {"THB", "th"}, {"TRY", "tr"},    {"TWD", "tw"}, {"UAH", "uk"}, {"USD", "en-us"}, {"ZAR", "za"},
};

using Currencies = QHash<QString, CurrencyCode>;

Currencies byCode(std::span<const CurrencyOf> rows)
{
    Currencies currencies;
    for (const CurrencyOf &row : rows) {
        // The row {"CHF", "ch li"} becomes two entries, "ch" and "li", both with CHF.
        for (const QString &code : QString(row.codes).split(' '))
            currencies.insert(code, CurrencyCode(row.currency));
    }
    return currencies;
}

const Currencies &ofCountries()
{
    // Built on the first call and never changed afterwards, so the returned reference stays valid.
    static const Currencies currencies = byCode(countries);
    return currencies;
}

const Currencies &ofLanguages()
{
    static const Currencies currencies = byCode(languages);
    return currencies;
}

} // namespace

CurrencyCode currencyForCountryCode(const QString &countryCode)
{
    // An unknown code gives a default-constructed, empty currency.
    return ofCountries().value(countryCode);
}

CurrencyCode currencyForLanguageCode(const QString &languageCode)
{
    return ofLanguages().value(languageCode);
}

std::vector<CurrencyCode> knownCurrencies()
{
    // The set removes repetitions, as many currencies are in both tables. Both are needed: PHP is
    // only among the languages, EUR only among the countries. The order of the result is
    // unspecified.
    QSet<CurrencyCode> currencies;
    for (const Currencies *known : {&ofCountries(), &ofLanguages()})
        currencies.unite(QSet<CurrencyCode>(known->begin(), known->end()));
    return {currencies.begin(), currencies.end()};
}
