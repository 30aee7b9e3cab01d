/*
 * Declares a section with one row and no header text of its own.
 */
#pragma once

#include "iPhoneUI/ViewControllers/Settings/Sections/SettingsDataSource.h"

// Opens the choice of notifications.
class RZNotificationSettingsDataSource : public SettingsDataSource
{
public:
    using SettingsDataSource::SettingsDataSource;

private:
    std::vector<SettingsRow> makeRows() override;
};
