#include "Core/Support/LanguageCode.h"

static QString normalised(const QString &code)
{
    static const QHash<QString, QString> aliases{{"xu", "en-us"}, {"xb", "pt-br"}, {"xt", "zh-tw"}};
    const QString lower = code.toLower();
    return aliases.value(lower, lower);
}

LanguageCode::LanguageCode(const QString &code) : ASCIILetterCodeBase(normalised(code)) {}

QString LanguageCode::baseLanguage() const
{
    return code().section('-', 0, 0);
}

bool LanguageCode::isFamilyNameFirst() const
{
    return isOneOf({"zh", "zh-tw", "hu", "ko", "vi"});
}

bool LanguageCode::isNonLatin() const
{
    return !isAlphabetic() || isOneOf({"th", "vi", "bg", "uk"});
}

bool LanguageCode::isAlphabetic() const
{
    return !isOneOf({"ja", "zh", "zh-tw", "ru", "ar", "ko", "he", "el"});
}

const std::vector<LanguageCode::Name> &LanguageCode::languageNames()
{
    static const std::vector<Name> names = [] {
        std::vector<Name> names{
            {"en", "English (UK)", "English"},
            {"en-us", "English (US)", "English"},
            {"de", "Deutsch", {}},
            {"nl", "Nederlands", {}},
            {"fr", "Français", {}},
            {"es", "Español", {}},
            {"ca", "Català", {}},
            {"it", "Italiano", {}},
            {"pt", "Português (PT)", "Português"},
            {"pt-br", "Português (BR)", "Português"},
            {"no", "Norsk", {}},
            {"fi", "Suomi", {}},
            {"sv", "Svenska", {}},
            {"da", "Dansk", {}},
            {"cs", "Čeština", {}},
            {"hu", "Magyar", {}},
            {"ro", "Română", {}},
            {"ja", "日本語", {}},
            {"zh", "简体中文", "中文"},
            {"pl", "Polski", {}},
            {"el", "Ελληνικά", {}},
            {"tr", "Türkçe", {}},
            {"ru", "Русский", {}},
            {"ar", "عربي", {}},
            {"ko", "한국어", {}},
            {"he", "עברית", {}},
            {"ms", "Bahasa Malaysia", {}},
            {"th", "ภาษาไทย", {}},
            {"zh-tw", "繁體中文", "粤語"},
            {"bg", "Български", {}},
            {"et", "Eesti", {}},
            {"hr", "Hrvatski", {}},
            {"id", "Bahasa Indonesia", {}},
            {"is", "Íslenska", {}},
            {"lt", "Lietuvių", {}},
            {"lv", "Latviski", {}},
            {"sk", "Slovenčina", {}},
            {"sl", "Slovenščina", {}},
            {"sr", "Srpski", {}},
            {"tl", "Tagalog", {}},
            {"uk", "Українська", {}},
            {"vi", "Tiếng Việt", {}},
        };
        for (Name &name : names) {
            if (name.spokenName.isNull())
                name.spokenName = name.name;
        }
        return names;
    }();
    return names;
}

QString LanguageCode::spokenName() const
{
    const auto found = std::ranges::find(languageNames(), code(), &Name::code);
    return found == languageNames().end() ? QString() : found->spokenName;
}
