/*
 * Builds the short currency section: a few likely currencies in alphabetical order, then the
 * hotel's own currency, then a link to the full list. Choices go to the settings controller that
 * is passed to each row's action.
 */
#include "iPhoneUI/ViewControllers/Settings/Sections/CurrencySectionDataSource.h"

#include "Core/Localization/AlphabeticOrder.h"
#include "Core/Localization/Currencies/CountryCurrencies.h"
#include "Core/Localization/Currencies/CurrencyManager.h"
#include "Core/Localization/TranslatedStrings.h"
#include "iPhoneUI/ViewControllers/Settings/Sections/CurrencyRow.h"
#include "iPhoneUI/ViewControllers/Settings/SettingsViewController.h"

QString CurrencySectionDataSource::tableViewTitleForHeaderInSection(UITableView &, int)
{
    return translatedStringForTag("currency");
}

static std::vector<CurrencyCode> likelyCurrencies()
{
    std::vector<CurrencyCode> currencies;
    for (const CurrencyCode &currency :
         {CurrencyManager::instance()->currency(), CurrencyCode("EUR"), CurrencyCode("USD"),
          currencyForLanguageCode(ResvanaI18N::currentLanguageCode().code())}) {
        // Skips empty and repeated candidates. With USD as the current currency and a language
        // that maps to EUR, the candidates USD, EUR, USD, EUR leave two rows.
        if (currency && std::ranges::find(currencies, currency) == currencies.end())
            currencies.push_back(currency);
    }
    sortAlphabetically(currencies, &CurrencyCode::name);
    return currencies;
}

std::vector<SettingsRow> CurrencySectionDataSource::makeRows()
{
    std::vector<SettingsRow> rows;
    for (const CurrencyCode &currency : likelyCurrencies())
        rows.push_back(currencyRow(currency));
    // Choosing this row sets an empty currency, and it is checked when there is no display
    // currency.
    rows.push_back({.title = translatedStringForTag("hotel_currency"),
                    .select = [](SettingsViewController &vc) { vc.setCurrency({}); },
                    .isChecked = !CurrencyManager::instance()->displayCurrency()});
    rows.push_back({.title = translatedStringForTag("all_currencies"),
                    .select = [](SettingsViewController &vc) { vc.showAllCurrencies(); },
                    .opensList = true,
                    .isLink = true});
    return rows;
}
