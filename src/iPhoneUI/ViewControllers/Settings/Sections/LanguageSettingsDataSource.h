/*
 * Declares the full language list, which supplies a header and rows while the base class handles
 * cells and taps.
 */
#pragma once

#include "iPhoneUI/ViewControllers/Settings/Sections/SettingsDataSource.h"

// All languages, the system's first.
class LanguageSettingsDataSource : public SettingsDataSource
{
public:
    using SettingsDataSource::SettingsDataSource;

    QString tableViewTitleForHeaderInSection(UITableView &table, int section) override;

private:
    std::vector<SettingsRow> makeRows() override;
};
