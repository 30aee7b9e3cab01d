#include "iPhoneUI/ViewControllers/Settings/Sections/CurrencyRow.h"

#include "Core/Stores/Results/DisplayCurrency.h"
#include "iPhoneUI/ViewControllers/Settings/SettingsViewController.h"

SettingsRow currencyRow(const CurrencyCode &currency)
{
    return {.title = currency.name(),
            .select = [currency](SettingsViewController &vc) { vc.setCurrency(currency); },
            .isChecked = currency == chosenDisplayCurrency(),
            .identifier = currency.code()};
}
