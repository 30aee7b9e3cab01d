#include "Platform/Text/SpokenText.h"

#include "Platform/Foundation/Singletons.h"
#include "Platform/Text/AttributedString.h"

#include <QRawFont>

// Such a font has no capital letters. Small ones spell the names of its icons.
static bool isIconFont(const QString &family)
{
    struct Families
    {
        QHash<QString, bool> areIcons;
    };
    QHash<QString, bool> &known = singleton<Families>().areIcons;
    const auto found = known.constFind(family);
    return found != known.constEnd()
        ? *found
        : *known.insert(family, !QRawFont::fromFont(QFont(family)).supportsCharacter(QChar(u'A')));
}

QString spokenText(const AttributedString &text)
{
    QString words;
    for (const AttributedString::Run &run : text.runs()) {
        if (!run.attributes.font || !isIconFont(run.attributes.font->familyName()))
            words += text.string().mid(run.start, run.length);
    }
    return words.trimmed();
}
