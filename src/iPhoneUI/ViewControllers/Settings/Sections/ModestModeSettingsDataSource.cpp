/*
 * Offers the roaming protection statuses as rows with a checkmark on the stored one; a tap stores
 * the status and rebuilds the section.
 */
#include "iPhoneUI/ViewControllers/Settings/Sections/ModestModeSettingsDataSource.h"

#include "Core/Localization/TranslatedStrings.h"
#include "iPhoneUI/ViewControllers/Settings/Sections/RoamingProtectionStatusTitle.h"

QString ModestModeSettingsDataSource::tableViewTitleForHeaderInSection(UITableView &, int)
{
    return translatedStringForTag("roaming_protection_preference_title");
}

std::vector<SettingsRow> ModestModeSettingsDataSource::makeRows()
{
    using enum RoamingProtection::Status;
    std::vector<SettingsRow> rows;
    // The order of this list is the order on screen.
    for (const RoamingProtection::Status status : {Automatic, AlwaysOn, Off})
        rows.push_back({.title = roamingProtectionStatusTitle(status),
                        .select =
                            [=, this](SettingsViewController &) {
                                RoamingProtection::shared()->setModestModeStatus(status);
                                // Moves the checkmark by comparing each status again. It also
                                // replaces the row that owns this closure, which is why the base
                                // class runs a copy.
                                refreshSection();
                            },
                        .isChecked = RoamingProtection::shared()->modestModeStatus() == status});
    return rows;
}
