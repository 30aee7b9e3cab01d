/*
 * Shows the roaming protection status in one row that leads to the list of choices, and rebuilds
 * that row whenever the status is reported as changed.
 */
#include "iPhoneUI/ViewControllers/Settings/Sections/ModestModeSectionDataSource.h"

#include "Core/Localization/TranslatedStrings.h"
#include "iPhoneUI/ViewControllers/Settings/Sections/RoamingProtectionStatusTitle.h"
#include "iPhoneUI/ViewControllers/Settings/SettingsViewController.h"

ModestModeSectionDataSource::ModestModeSectionDataSource(SettingsViewController &vc)
    : SettingsDataSource(vc),
      roamingChanges_(RoamingProtection::shared()->observe("modestMode", [this] { refreshSection(); }))
{
}

// The detail text is fixed when the row is made, so a new status appears only after
// refreshSection.
std::vector<SettingsRow> ModestModeSectionDataSource::makeRows()
{
    return {{.title = translatedStringForTag("roaming_protection_preference_title"),
             .select = [](SettingsViewController &vc) { vc.showRoamingSettings(); },
             .detail = roamingProtectionStatusTitle(RoamingProtection::shared()->modestModeStatus()),
             .opensList = true}};
}
