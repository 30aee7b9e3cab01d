/*
 * Turns amounts into price texts for the current number locale. Converting an amount and choosing
 * its currency are separate steps, but both ask CurrencyManager::displayCurrencyFor(), so that
 * number and symbol agree. All price texts end in priceText(), which caches a formatter for each
 * combination of locale, currency and digits. The currency settings are read at each call, so a
 * finished text must be formatted again after they change.
 */
#include "Core/Localization/Currencies/PriceText.h"

#include "Core/Localization/Currencies/CurrencyManager.h"
#include "Core/Localization/IcuText.h"
#include "Core/Localization/LanguageLocale.h"
#include "Core/Localization/ResvanaI18N.h"
#include "Core/Support/ApplicationServices.h"
#include "Core/Support/RuntimeCache.h"
#include "Core/Tracking/EventLog.h"
#include "Core/Tracking/RZFlatExperimentsController.h"

#include <unicode/numberformatter.h>
#include <unicode/ucurr.h>

using icu::number::LocalizedNumberFormatter;
using icu::number::Precision;

namespace {

// The key of the formatter cache. Whatever makeFormatter() depends on must be a field here and
// part of both comparison and hash, or a formatter made for other settings would be reused.
struct PriceFormat
{
    QString locale;
    QString currency; // empty formats only the number
    int fractionDigits;

    friend bool operator==(const PriceFormat &, const PriceFormat &) = default;
    friend size_t qHash(const PriceFormat &format, size_t seed = 0)
    {
        return qHashMulti(seed, format.locale, format.currency, format.fractionDigits);
    }
};

} // namespace

static int fractionDigits(const PriceFormat &format)
{
    if (format.currency.isEmpty())
        return format.fractionDigits;
    // Hellers are out of circulation, though the standard still lists two decimals.
    if (format.currency == "CZK")
        return 0;
    UErrorCode status = U_ZERO_ERROR;
    // The currency's own decimals are an upper limit: two requested digits become none for JPY,
    // while none requested stays none for EUR.
    const int most = ucurr_getDefaultFractionDigits(format.currency.toStdU16String().c_str(), &status);
    return std::min(format.fractionDigits, most);
}

static std::shared_ptr<const LocalizedNumberFormatter> makeFormatter(const PriceFormat &format)
{
    UErrorCode status = U_ZERO_ERROR;
    const int digits = fractionDigits(format);
    const icu::Locale locale = icu::Locale::forLanguageTag(format.locale.toStdString(), status);
    // With two digits, 12.5 becomes "12.50" but 12 stays "12". Ties then round toward zero, so
    // 0.375 gives 0.37; without decimals they go to the even neighbour, so 2.5 gives 2 and 3.5
    // gives 4. The sign setting keeps -0.4 from appearing as "-0".
    const auto number =
        icu::number::NumberFormatter::withLocale(locale)
            .precision(Precision::fixedFraction(digits).trailingZeroDisplay(UNUM_TRAILING_ZERO_HIDE_IF_WHOLE))
            .roundingMode(digits > 0 ? UNUM_ROUND_HALFDOWN : UNUM_ROUND_HALFEVEN)
            .sign(UNUM_SIGN_NEGATIVE);
    if (format.currency.isEmpty())
        return std::make_shared<LocalizedNumberFormatter>(number);
    const icu::CurrencyUnit currency(format.currency.toStdU16String().c_str(), status);
    return std::make_shared<LocalizedNumberFormatter>(number.unit(currency));
}

// For Chinese users, CNY is shown by name because its symbol is also the yen's.
static bool isReadAsYuan(const CurrencyCode &currency)
{
    // Holds only if CNY is also the user's own currency and the language is Simplified Chinese.
    return currency.code() == "CNY" && CurrencyManager::instance()->currency() == currency
        && ResvanaI18N::currentLanguageCode().isSimplifiedChinese();
}

static const QString yuan = QStringLiteral("元");

static QString priceText(const CurrencyCode &currency, int fractionDigits, double amount)
{
    const bool isYuan = isReadAsYuan(currency);
    // For the yuan name the currency is left empty, which selects a plain number format; the name
    // is appended at the end.
    const PriceFormat format{currentNumberLocale(), isYuan ? QString() : currency.code(), fractionDigits};
    const auto formatter =
        RuntimeCache::cacheForContext("PriceText")->objectForKey(format, [&] { return makeFormatter(format); });
    UErrorCode status = U_ZERO_ERROR;
    // Kept in a variable because toTempString() may refer to its memory until the text is copied.
    const icu::number::FormattedNumber number = formatter->formatDouble(amount, status);
    const QString price = fromUnicodeString(number.toTempString(status));
    return isYuan ? price + yuan : price;
}

QString formatPriceWithDigits(const CurrencyCode &currency, int fractionDigits, double amount)
{
    const QString price = priceText(currency, fractionDigits, amount);
    // The experiment is tracked before the currency is checked, so swapping the conditions would
    // change which calls count.
    if (trackVariant("ios_currency_analytics") > 0 && !currency)
        EventLog::skrell("currency_code_analytics_static_formatter", {{"value", amount}, {"result", price}});
    return price;
}

QString formatPriceConverted(const CurrencyCode &currency, double amount)
{
    return formatPriceInDisplayCurrency(currency, convertToUserCurrency(currency, amount));
}

static QString withOtherInBrackets(const QString &price, const QString &other)
{
    // Compares the finished texts, so a price that needs no conversion, or looks the same after
    // it, is shown once.
    return price == other ? price : price + " (" + other + ')';
}

QString formatPriceWithConversion(const CurrencyCode &currency, double amount)
{
    // The property's own price leads here; the reversed function puts the converted one first.
    return withOtherInBrackets(priceText(currency, 0, amount), formatPriceConverted(currency, amount));
}

QString formatPriceWithConversionReversed(const CurrencyCode &currency, double amount)
{
    return withOtherInBrackets(formatPriceConverted(currency, amount), priceText(currency, 0, amount));
}

double convertToUserCurrency(const CurrencyCode &currency, double amount)
{
    const CurrencyManager &manager = *CurrencyManager::instance();
    // With 1.25 USD per EUR and EUR as the display currency, 100 USD becomes 100 * 0.8 = 80. If
    // there is no rate, the target is the amount's own currency and the factor 1; an empty
    // currency has no factor at all and also leaves the amount unchanged.
    return amount * manager.exchangeRates().conversionRate(currency, manager.displayCurrencyFor(currency)).value_or(1);
}

QString formatPriceInDisplayCurrency(const CurrencyCode &hotelCurrency, double convertedAmount)
{
    // Chooses only the currency. The amount must already come from convertToUserCurrency() or be
    // in the display currency.
    return priceText(CurrencyManager::instance()->displayCurrencyFor(hotelCurrency), 0, convertedAmount);
}

QString currencySymbolForCode(const CurrencyCode &currency)
{
    const QString locale = currentNumberLocale();
    if (!currency) {
        // The static's initialiser runs once, so a missing currency is logged only the first time
        // in each run.
        [[maybe_unused]] static const bool isReported = [&] {
            EventLog::skrell("currency_code_is_nil_or_empty",
                             {{"currencyFormatterLocale", locale},
                              {"languageCode", ResvanaI18N::currentLanguageCode().code()},
                              {"currency", "?"}});
            return true;
        }();
        return "$";
    }
    // Decided before asking ICU, whose symbol for CNY varies with the locale.
    if (currency.code() == "CNY")
        return isReadAsYuan(currency) ? yuan : QStringLiteral("¥");

    UErrorCode status = U_ZERO_ERROR;
    int32_t length = 0;
    const char16_t *name = ucurr_getName(currency.code().toStdU16String().c_str(), locale.toLatin1(), UCURR_SYMBOL_NAME,
                                         nullptr, &length, &status);
    const QString symbol = QStringView(name, length).toString();
    // A locale may shorten its own dollar to "$": CAD in Canadian English then comes out as "CAD".
    if (symbol != "$")
        return symbol;
    // Many currencies use the dollar sign.
    if (currency.code() != "USD")
        return currency.code();
    // The bare sign is used for USD only if the IP address is in the United States.
    return ApplicationServices::shared().ipCountryCode().code() == "us" ? "$" : "US$";
}
