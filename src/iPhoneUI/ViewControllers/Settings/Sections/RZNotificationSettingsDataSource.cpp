/*
 * Supplies a single row without a checkmark or detail that asks the view controller to open the
 * notification settings.
 */
#include "iPhoneUI/ViewControllers/Settings/Sections/RZNotificationSettingsDataSource.h"

#include "Core/Localization/TranslatedStrings.h"
#include "iPhoneUI/ViewControllers/Settings/SettingsViewController.h"

std::vector<SettingsRow> RZNotificationSettingsDataSource::makeRows()
{
    return {{.title = translatedStringForTag("ios_pb_settings_notifications_page_header"),
             .select = [](SettingsViewController &vc) { vc.showNotificationSettings(); },
             .opensList = true}};
}
