/*
 * Builds the row for one currency, shared by the short and the full currency list.
 */
#include "iPhoneUI/ViewControllers/Settings/Sections/CurrencyRow.h"

#include "Core/Localization/Currencies/CurrencyManager.h"
#include "iPhoneUI/ViewControllers/Settings/SettingsViewController.h"

SettingsRow currencyRow(const CurrencyCode &currency)
{
    // The check mark is worked out now, so rows must be rebuilt after a change.
    return {.title = currency.name(),
            .select = [currency](SettingsViewController &vc) { vc.setCurrency(currency); },
            .isChecked = currency == CurrencyManager::instance()->displayCurrency(),
            .identifier = currency.code()};
}
