/*
 * Keeps a single boolean in the user defaults; cleaning up removes the key instead of storing
 * false.
 */
#include "Core/DataModel/Reservation/FormInProgress.h"

#include "Platform/Storage/UserDefaults.h"

static const QString formInProgressKey = QStringLiteral("RZUserFillsOutResvanaProcessFormUser");

bool isUserFillsOutResvanaProcessForm()
{
    return UserDefaults::standard()->boolean(formInProgressKey);
}

void setUserFillsOutResvanaProcessForm(bool fillsOut)
{
    // Writes only when the value differs, so repeated calls cost a read each.
    if (fillsOut != isUserFillsOutResvanaProcessForm())
        UserDefaults::standard()->set(formInProgressKey, fillsOut);
}

void cleanupUserFillsOutResvanaProcessForm()
{
    UserDefaults::standard()->remove(formInProgressKey);
}
