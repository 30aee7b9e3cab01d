/*
 * Turns a price level into a row of currency symbols or a title, and finds the currency that
 * stands for the user.
 */
#include "Core/Guides/Places/GuidePrices.h"

#include "Core/Localization/Currencies/CurrencyManager.h"
#include "Core/Localization/Currencies/PriceText.h"

#include <QLocale>

CurrencyCode getCurrencyCode()
{
    const CurrencyManager &manager = *CurrencyManager::instance();
    // The manager's currency counts only while prices aren't shown in the hotel's. After that come
    // the currency of the user's country and, if there is none, that of the system's locale.
    if (manager.currency() && !manager.useHotelCurrency())
        return manager.currency();
    const CurrencyCode ofCountry = manager.currencyCodeForUserCountry();
    return ofCountry ? ofCountry : CurrencyCode(QLocale::system().currencySymbol(QLocale::CurrencyIsoCode));
}

QString getCurrencyStringForType(GuidePriceRange range, const CurrencyCode &localCurrency, bool useFoursquareRanges)
{
    const auto shortSymbol = [](const CurrencyCode &currency) {
        const QString symbol = currency ? currencySymbolForCode(currency) : QString();
        // Only a symbol of one character can be repeated legibly: "kr" would give "krkrkr". Such a
        // currency gives way to the user's own, and then to "$".
        return symbol.size() == 1 ? symbol : QString();
    };
    QString symbol = shortSymbol(localCurrency);
    if (symbol.isEmpty())
        symbol = shortSymbol(getCurrencyCode());
    if (symbol.isEmpty())
        symbol = "$";
    // Unknown gives 0 and so an empty text. Pricey is 4, which the guide's own scale of three cuts
    // to 3.
    const int level = int(range) - int(GuidePriceRange::Unknown);
    return symbol.repeated(useFoursquareRanges ? level : std::min(level, 3));
}

TranslationTag titleOfPriceRange(GuidePriceRange range, bool useFoursquareRanges)
{
    switch (range) {
    case GuidePriceRange::CheapEat: return "cheap_eat"_tag;
    case GuidePriceRange::MidRange: return useFoursquareRanges ? "ios_guides_midrange_low"_tag : "mid_range"_tag;
    case GuidePriceRange::MidRangeHigh: return "ios_guides_midrange_high"_tag;
    case GuidePriceRange::Pricey: return "pricey"_tag;
    case GuidePriceRange::Unknown: break;
    }
    Q_UNREACHABLE();
}
