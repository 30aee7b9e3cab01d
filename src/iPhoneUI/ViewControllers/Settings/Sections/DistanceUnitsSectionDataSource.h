/*
 * Declares a settings section with a translated header and two rows, using the constructors of its
 * base class.
 */
#pragma once

#include "iPhoneUI/ViewControllers/Settings/Sections/SettingsDataSource.h"

// Kilometres or miles.
class DistanceUnitsSectionDataSource : public SettingsDataSource
{
public:
    using SettingsDataSource::SettingsDataSource;

    QString tableViewTitleForHeaderInSection(UITableView &table, int section) override;

private:
    std::vector<SettingsRow> makeRows() override;
};
