/*
 * Builds the full language list by handing all known codes to languageRows under a translated
 * header.
 */
#include "iPhoneUI/ViewControllers/Settings/Sections/LanguageSettingsDataSource.h"

#include "Core/Localization/TranslatedStrings.h"
#include "iPhoneUI/ViewControllers/Settings/Sections/LanguageRows.h"

QString LanguageSettingsDataSource::tableViewTitleForHeaderInSection(UITableView &, int)
{
    return translatedStringForTag("languages");
}

std::vector<SettingsRow> LanguageSettingsDataSource::makeRows()
{
    // The loop may add the system's language again; languageRows leaves out the repeat.
    QStringList codes{ResvanaI18N::systemLocale()};
    for (const LanguageCode::Name &language : LanguageCode::languageNames())
        codes.append(language.code);
    return languageRows(codes);
}
