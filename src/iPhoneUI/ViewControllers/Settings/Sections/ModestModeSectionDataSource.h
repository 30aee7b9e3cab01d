#pragma once

#include "iPhoneUI/ViewControllers/Settings/Sections/SettingsDataSource.h"

// Opens the choices for roaming protection and shows the current one.
class ModestModeSectionDataSource : public SettingsDataSource
{
public:
    explicit ModestModeSectionDataSource(SettingsViewController &vc);

private:
    std::vector<SettingsRow> makeRows() override;

    Subscription roamingChanges_;
};
