/*
 * Declares the temperature section, which keeps a subscription to the setting so that its rows
 * follow each change.
 */
#pragma once

#include "iPhoneUI/ViewControllers/Settings/Sections/SettingsDataSource.h"

// Celsius or Fahrenheit.
class TemperatureScaleSectionDataSoure : public SettingsDataSource
{
public:
    explicit TemperatureScaleSectionDataSoure(SettingsViewController &vc);

    QString tableViewTitleForHeaderInSection(UITableView &table, int section) override;

private:
    std::vector<SettingsRow> makeRows() override;

    Subscription observer_;
};
