#include "Core/Localization/LabelText.h"

#include "Core/Localization/ResvanaI18N.h"

static constexpr QChar fullWidthColon(0xff1a); // contains its own space

QString withColon(const QString &label)
{
    const LanguageCode &language = ResvanaI18N::currentLanguageCode();
    if (language.isJapaneseOrChinese())
        return label + fullWidthColon;
    return language.code() == "fr" ? label + QChar(QChar::Nbsp) + ':' : label + ':';
}

QString labelled(const QString &label, const QString &value)
{
    const QString start = withColon(label);
    return start.endsWith(fullWidthColon) ? start + value : start + ' ' + value;
}

QString startingWithCapital(const QString &text)
{
    return text.left(1).toUpper() + text.mid(1);
}
