/*
 * Turns language codes into rows with name and flag, leaving out those that have no known name or
 * no shipped texts.
 */
#include "iPhoneUI/ViewControllers/Settings/Sections/LanguageRows.h"

#include "Core/Localization/ResvanaI18N.h"
#include "UI/ViewUtilities/ImageDrawing.h"
#include "iPhoneUI/ViewControllers/Settings/SettingsViewController.h"

#include <QFileInfo>

static bool hasTranslations(const QString &code)
{
    // Checks only that an entry named after the code exists, not what it contains.
    return QFileInfo::exists(TranslationTable::shippedTexts() + '/' + code);
}

std::vector<SettingsRow> languageRows(const QStringList &languageCodes)
{
    const auto &names = LanguageCode::languageNames();
    QStringList codes = languageCodes;
    // Keeps the first of equal codes, so the caller's order survives: "en", "de", "en" becomes
    // "en", "de".
    codes.removeDuplicates();
    std::vector<SettingsRow> rows;
    for (const QString &code : codes) {
        const auto language = std::ranges::find(names, code, &LanguageCode::Name::code);
        // The end check must come first, since language is dereferenced below.
        if (language != names.end() && hasTranslations(code))
            rows.push_back({.title = language->name,
                            .select = [code](SettingsViewController &vc) { vc.setLanguage(code); },
                            .isChecked = code == ResvanaI18N::currentLanguageCode().code(),
                            .identifier = code,
                            .image = flagForLanguage(code)});
    }
    return rows;
}
