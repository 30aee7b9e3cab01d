/*
 * Joins the items with the Chinese enumeration comma or the general list separator; a single item
 * gets none.
 */
#include "Core/Localization/EnumeratedText.h"

#include "Core/Localization/ResvanaI18N.h"
#include "Core/Localization/RightToLeftText.h"

QString enumeratedText(const QStringList &items)
{
    const bool isChinese = ResvanaI18N::currentLanguageCode().isChinese();
    return items.join(isChinese ? QStringLiteral("、") : listSeparator());
}
