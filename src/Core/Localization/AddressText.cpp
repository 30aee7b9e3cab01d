/*
 * Joins the parts of an address for display and removes the direction marks again for use outside
 * the application.
 */
#include "Core/Localization/AddressText.h"

#include "Core/Localization/RZSettings.h"
#include "Core/Localization/RightToLeftText.h"
#include "FoundationExtensions/StringUtilities.h"

static constexpr QChar firstStrongIsolate(0x2068), popDirectionalIsolate(0x2069);

QString joinedAddress(const QStringList &parts)
{
    QStringList isolated;
    // An empty part gets no isolates, since with them joinedNonEmpty() would no longer see it as
    // empty.
    for (const QString &part : parts)
        isolated +=
            part.isEmpty() || !RZSettings::shared()->isRTL() ? part : firstStrongIsolate + part + popDirectionalIsolate;
    return joinedNonEmpty(isolated, listSeparator());
}

QString withoutIsolates(QString text)
{
    return text.remove(firstStrongIsolate).remove(popDirectionalIsolate);
}
