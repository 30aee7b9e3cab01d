#pragma once

#include "iPhoneUI/ViewControllers/Settings/Sections/SettingsDataSource.h"

// The currencies that the user is most likely to choose.
class CurrencySectionDataSource : public SettingsDataSource
{
public:
    using SettingsDataSource::SettingsDataSource;

    QString tableViewTitleForHeaderInSection(UITableView &table, int section) override;

private:
    std::vector<SettingsRow> makeRows() override;
};
