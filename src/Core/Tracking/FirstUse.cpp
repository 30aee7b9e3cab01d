/*
 * Keeps a date in the user defaults and writes it only while none can be read, so repeated calls
 * leave the first one in place.
 */
#include "Core/Tracking/FirstUse.h"

#include "Platform/Foundation/Calendar.h"
#include "Platform/Storage/UserDefaults.h"

static const QString firstUseKey = QStringLiteral("first_use");

void recordFirstUse()
{
    if (firstUseInSeconds() == 0)
        UserDefaults::standard()->set(firstUseKey, Calendar::now());
}

qint64 firstUseInSeconds()
{
    const QDateTime date = UserDefaults::standard()->object(firstUseKey).toDateTime();
    return date.isValid() ? date.toSecsSinceEpoch() : 0;
}
