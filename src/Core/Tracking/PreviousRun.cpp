/*
 * A stored flag is set while the application is in use and removed otherwise. Finding it at launch
 * means that the last run ended without removing it.
 */
#include "Core/Tracking/PreviousRun.h"

#include "Core/Tracking/EventLog.h"
#include "Platform/Storage/UserDefaults.h"

static const QString inUseKey = QStringLiteral("application_in_use");

void reportCrashOfPreviousRun()
{
    if (UserDefaults::standard()->boolean(inUseKey))
        EventLog::skrell(appCrashEvent);
    // Must follow the check, which would otherwise find the flag of this run.
    rememberWhetherInUse(true);
}

void rememberWhetherInUse(bool isInUse)
{
    UserDefaults::standard()->set(inUseKey, isInUse ? QVariant(true) : QVariant());
}
