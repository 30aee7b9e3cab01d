#include "Core/Messaging/Threads/MessagingServices.h"

#include "Platform/Storage/AppFolders.h"

static QString privateFolder(const QString &path)
{
    if (!AppFolders::make(path) || !AppFolders::excludeFromBackup(path))
        qWarning("Can't prepare a folder for messages");
    return path;
}

MessagingServices::MessagingServices(const QString &documents)
    : intercomPersistence(privateFolder(documents + "/Intercom")), persistence(privateFolder(documents + "/P2G"))
{
}
