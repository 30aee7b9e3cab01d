/*
 * Declares the section that gives the base class a translated header and rows, which are made
 * again on each resetContent.
 */
#pragma once

#include "iPhoneUI/ViewControllers/Settings/Sections/SettingsDataSource.h"

// The application's language and the system's.
class LanguageSectionDataSource : public SettingsDataSource
{
public:
    using SettingsDataSource::SettingsDataSource;

    QString tableViewTitleForHeaderInSection(UITableView &table, int section) override;

private:
    std::vector<SettingsRow> makeRows() override;
};
