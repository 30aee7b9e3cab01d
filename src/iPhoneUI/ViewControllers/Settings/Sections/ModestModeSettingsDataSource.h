/*
 * Declares the list of roaming protection choices; its rows capture the data source itself to
 * refresh it after a tap.
 */
#pragma once

#include "iPhoneUI/ViewControllers/Settings/Sections/SettingsDataSource.h"

// When roaming protection is active.
class ModestModeSettingsDataSource : public SettingsDataSource
{
public:
    using SettingsDataSource::SettingsDataSource;

    QString tableViewTitleForHeaderInSection(UITableView &table, int section) override;

private:
    std::vector<SettingsRow> makeRows() override;
};
