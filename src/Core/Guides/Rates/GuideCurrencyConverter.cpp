/*
 * Converts amounts between two currencies, each with a field of text that the user can edit. A new
 * text or currency ends in setText(), which parses the edited side, stores the chosen currencies
 * for the city, computes the other side and formats both. Each field keeps its exact amount beside
 * the rounded text, so repeated conversions don't add up rounding errors. The rates are loaded at
 * construction and by loadRates().
 */
#include "Core/Guides/Rates/GuideCurrencyConverter.h"

#include "Core/Guides/Goals/GuideEvents.h"
#include "Core/Guides/Places/GuidePrices.h"
#include "Core/Localization/Currencies/PriceText.h"
#include "Core/Localization/LanguageLocale.h"
#include "Core/Support/Storage/KeyValueStorage.h"
#include "Core/Tracking/EventLog.h"

#include <QLocale>

#include <algorithm>
#include <cmath>

namespace {

const QString currenciesKey = QStringLiteral("kUDGuideCurrencySettings");
const QString sideKeys[] = {QStringLiteral("from"), QStringLiteral("to")};

QVariantMap storedCurrencies()
{
    return KeyValueStorage::defaultStorage().objectForKey(currenciesKey, KeyValueStorageCityGuideDomain).toMap();
}

// Without trailing zeros.
QString amountText(const CurrencyCode &currency, double amount)
{
    // Rounds to hundredths and looks at the last digit: 12.34 gives 1234 and needs two digits,
    // while 12.50 gives 1250 and needs one.
    const bool needsHundredths = std::fmod(std::round(amount * 100), 10) != 0;
    return formatPriceWithDigits(currency, needsHundredths ? 2 : 1, amount);
}

// Reads what the user types as well as what amountText() returns: "1.234,56 €" in German.
double amountInText(const QString &text)
{
    constexpr QChar arabicDecimalSeparator(0x066B);
    QString number;
    for (const QChar character : text) {
        // Digits of other scripts become ASCII digits. Currency symbols, spaces and signs are
        // dropped.
        if (character.isDigit())
            number += QString::number(character.digitValue());
        else if (character == u'.' || character == u',')
            number += character;
        else if (character == arabicDecimalSeparator)
            number += u'.';
    }
    bool isValid = false;
    const double amount = QLocale(currentNumberLocale()).toDouble(number, &isValid);
    if (isValid)
        return amount;
    // Written as in another language: only the last separator can begin the decimals.
    const qsizetype separator = std::max(number.lastIndexOf(u'.'), number.lastIndexOf(u','));
    // "1,234.56" isn't valid in German. Its last separator is at index 5 of 8 characters, which
    // leaves 2 decimals, so 123456 is divided by 100. An empty text gives 0.
    const double decimals = double(number.size() - 1 - separator);
    return number.remove(u'.').remove(u',').toDouble() / std::pow(10, decimals);
}

} // namespace

GuideCurrencyConverter::GuideCurrencyConverter(const CityGuide &guide) : guide_(guide)
{
    const QVariantMap stored = storedCurrencies()[QString::number(guide.city.cityUFI)].toMap();
    const auto preferred = [&](Side side, const CurrencyCode &otherwise) {
        const CurrencyCode currency(stored[sideKeys[side]].toString());
        return currency ? currency : otherwise;
    };
    const CurrencyCode from = preferred(From, getCurrencyCode());
    const CurrencyCode to = preferred(To, CurrencyCode(guide.content->overview.localCurrencyCode));
    // If both sides would have the same currency, neither is applied and the fields keep their
    // initial ones.
    if (from != to) {
        fields_[From].currency = from;
        fields_[To].currency = to;
    }
    loadRates();
}

void GuideCurrencyConverter::loadRates()
{
    rates_ = GuideCurrencyPersistence::sharedPersistence()->rates();
    logMissingRate();
}

// The pointer leads into rates_, so it mustn't be kept across loadRates(). Null means that the
// currency has no rate.
const GuideExchangeRate *GuideCurrencyConverter::rateOf(Side side) const
{
    const auto rate = std::ranges::find(rates_, currency(side), &GuideExchangeRate::currency);
    return rate == rates_.end() ? nullptr : &*rate;
}

void GuideCurrencyConverter::logMissingRate() const
{
    // Without any rates every currency would be reported as missing. Otherwise at most one is
    // logged per call, with From checked first.
    if (rates_.empty())
        return;
    for (const Side side : {From, To}) {
        if (!currency(side) || rateOf(side))
            continue;
        QVariantMap data = guideEventData(guide_);
        data.insert("currency", currency(side).code());
        return EventLog::skrell("city_guides_currency_rate_missing", data);
    }
}

void GuideCurrencyConverter::setCurrency(Side side, const CurrencyCode &currency)
{
    fields_[side].currency = currency;
    logMissingRate();
    // From is the side to convert from unless it is empty. Passing its own text back leaves the
    // exact amount alone and recalculates the other side in the new currency.
    const Side filled = text(From).isEmpty() ? To : From;
    setText(filled, text(filled));
}

void GuideCurrencyConverter::setText(Side side, const QString &text)
{
    Field &source = fields_[side], &target = fields_[side == From ? To : From];
    // An amount of 3.3333 may be shown as 3.33. Parsing that unchanged text again would lose the
    // rest.
    if (source.text != text) {
        source.text = text;
        source.amount = amountInText(text);
    }
    // Comes before the return below, so that a choice of currency is kept even while both fields
    // are empty.
    storeCurrencies();
    const GuideExchangeRate *from = rateOf(side), *to = rateOf(side == From ? To : From);
    // Two empty fields stay empty. If only the edited one was cleared, its amount is 0 and both
    // sides show zero.
    if (!from || !to || (source.text.isEmpty() && target.text.isEmpty()))
        return;
    // Goes through the unit that the rates share: 10 at a rate of 1.2 is 12 of that unit, and at a
    // rate of 0.8 that makes 15.
    target.amount = source.amount * from->rate / to->rate;
    for (Field &field : fields_)
        field.text = amountText(field.currency, field.amount);
}

void GuideCurrencyConverter::storeCurrencies() const
{
    const QVariantMap before = storedCurrencies();
    const QString city = QString::number(guide_.city.cityUFI);
    QVariantMap ofCity = before[city].toMap();
    for (const Side side : {From, To}) {
        // A currency without a rate isn't stored, so the city's earlier choice for that side
        // remains.
        if (rateOf(side))
            ofCity.insert(sideKeys[side], currency(side).code());
    }
    QVariantMap currencies = before;
    currencies.insert(city, ofCity);
    // setText() comes here for each edit, and most edits leave the currencies as they are.
    if (currencies != before)
        KeyValueStorage::defaultStorage().storeObject(currencies, currenciesKey, KeyValueStorageCityGuideDomain);
}
