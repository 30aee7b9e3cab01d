/*
 * Joins the runs of a text that aren't in an icon font, then drops the characters that stand for
 * attachments and the white space around the result.
 */
#include "Platform/Text/SpokenText.h"

#include "Platform/Foundation/Singletons.h"
#include "Platform/Text/AttributedString.h"

#include <QRawFont>

bool isIconFont(const QString &family)
{
    // Looking into a font is slow, so the answer for a family is kept and never asked for again.
    auto &known = singleton([] { return QHash<QString, bool>(); });
    auto found = known.find(family);
    if (found == known.end()) {
        const bool hasCapitals = QRawFont::fromFont(QFont(family)).supportsCharacter(QChar(u'A'));
        found = known.insert(family, !hasCapitals);
    }
    return *found;
}

QString spokenText(const AttributedString &text, const UIFont &font)
{
    QString words;
    for (const AttributedString::Run &run : text.runs()) {
        if (!isIconFont(run.attributes.font.value_or(font).familyName()))
            words += text.string().mid(run.start, run.length);
    }
    return words.remove(QChar::ObjectReplacementCharacter).trimmed();
}

QString spokenText(const AttributedString &text)
{
    return spokenText(text, UIFont());
}
