#pragma once

#include <QString>

// Posted when the application can't write its data, mostly because the disk is full. Runs on the writing thread.
inline const QString DataNotWrittenNotification = QStringLiteral("DataNotWrittenNotification");
