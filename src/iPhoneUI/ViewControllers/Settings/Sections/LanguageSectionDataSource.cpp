/*
 * Builds the short language section: rows for the app's current language and the system's,
 * followed by a link that opens the full list through the view controller.
 */
#include "iPhoneUI/ViewControllers/Settings/Sections/LanguageSectionDataSource.h"

#include "Core/Localization/TranslatedStrings.h"
#include "iPhoneUI/ViewControllers/Settings/Sections/LanguageRows.h"
#include "iPhoneUI/ViewControllers/Settings/SettingsViewController.h"

QString LanguageSectionDataSource::tableViewTitleForHeaderInSection(UITableView &, int)
{
    return translatedStringForTag("language");
}

std::vector<SettingsRow> LanguageSectionDataSource::makeRows()
{
    // If both codes are equal, languageRows drops the repeat and a single language row stands
    // above the link.
    auto rows = languageRows({ResvanaI18N::currentLanguageCode().code(), ResvanaI18N::systemLocale()});
    rows.push_back({.title = translatedStringForTag("all_languages"),
                    .select = [](SettingsViewController &vc) { vc.showAllLanguages(); },
                    .identifier = "all_languages",
                    .opensList = true,
                    .isLink = true});
    return rows;
}
