/*
 * Creates a folder for each of the two persistence services while the members are initialized,
 * since each service receives its path on construction.
 */
#include "Core/Messaging/Threads/MessagingServices.h"

#include "Core/Tracking/EventLog.h"
#include "Platform/Storage/AppFolders.h"

static QString privateFolder(const QString &path, const char *creationFailed, const char *exclusionFailed)
{
    // Failures are only logged and the path is returned regardless, so construction continues.
    // Exclusion from backup needs an existing folder.
    if (!AppFolders::make(path))
        EventLog::skrell(creationFailed, SkrellType::Error);
    else if (!AppFolders::excludeFromBackup(path))
        EventLog::skrell(exclusionFailed, SkrellType::Error);
    return path;
}

MessagingServices::MessagingServices(const QString &documents)
    : intercomPersistence(privateFolder(documents + "/Intercom", "p2g_cannot_create_intercom_folder",
                                        "p2g_cannot_exclude_intercom_from_backup")),
      persistence(privateFolder(documents + "/P2G", "p2g_persistence_cannot_create_dir",
                                "p2g_persistence_cannot_set_excluded_from_backup_flag"))
{
}
