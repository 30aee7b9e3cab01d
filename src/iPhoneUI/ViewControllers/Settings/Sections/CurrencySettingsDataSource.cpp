/*
 * Lists every supported currency, and wraps each row's action to record a goal before the choice
 * is carried out.
 */
#include "iPhoneUI/ViewControllers/Settings/Sections/CurrencySettingsDataSource.h"

#include "Core/Localization/Currencies/CurrencyManager.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "iPhoneUI/ViewControllers/Settings/Sections/CurrencyRow.h"
#include "iPhoneUI/ViewControllers/Settings/SettingsViewController.h"

static constexpr std::string_view currencyListExperiment = "ios_download_xml_currency";

QString CurrencySettingsDataSource::tableViewTitleForHeaderInSection(UITableView &, int)
{
    return translatedStringForTag("currencies");
}

std::vector<SettingsRow> CurrencySettingsDataSource::makeRows()
{
    trackStage(1, currencyListExperiment);
    std::vector<SettingsRow> rows;
    for (const CurrencyCode &currency : CurrencyManager::instance()->supportedCurrencies()) {
        SettingsRow row = currencyRow(currency);
        // The original action is moved into the wrapper before the wrapper takes its place, so the
        // row still sets the currency.
        row.select = [currency, choose = std::move(row.select)](SettingsViewController &vc) {
            // Read at the time of the tap, before choose changes it. A goal needs an earlier,
            // different currency: from EUR to USD counts, but EUR again or no earlier currency
            // doesn't.
            if (const CurrencyCode chosen = CurrencyManager::instance()->displayCurrency();
                chosen && !(chosen == currency))
                trackCustomGoal(1, currencyListExperiment);
            choose(vc);
        };
        rows.push_back(std::move(row));
    }
    return rows;
}
