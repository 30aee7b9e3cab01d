#pragma once

#include <QString>

// Posted when the application can't write its data, mostly because the disk is full. Runs on the writing thread.
inline const QString DataNotWrittenNotification = QStringLiteral("DataNotWrittenNotification");

// Posted when data can't be stored because the user has declined to unlock the keychain. Runs on the storing thread.
inline const QString DataLockedNotification = QStringLiteral("DataLockedNotification");

// Posted when stored data can't be read for the same reason. Runs on the reading thread.
inline const QString DataUnreadNotification = QStringLiteral("DataUnreadNotification");
