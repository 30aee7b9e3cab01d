#include "Core/Messaging/Threads/MessagingServices.h"

#include "Core/Tracking/EventLog.h"
#include "Platform/Storage/AppFolders.h"

static QString privateFolder(const QString &path)
{
    if (!AppFolders::make(path))
        EventLog::skrell("p2g_cannot_create_intercom_folder", SkrellType::Error);
    else if (!AppFolders::excludeFromBackup(path))
        EventLog::skrell("p2g_cannot_exclude_intercom_from_backup", SkrellType::Error);
    return path;
}

MessagingServices::MessagingServices(const QString &documents)
    : intercomPersistence(privateFolder(documents + "/Intercom")), persistence(privateFolder(documents + "/P2G"))
{
}
