#pragma once

#include <QString>

// Post this to end the application. It leaves the event loop first, so that everything is saved.
inline const QString ApplicationShouldQuitNotification = QStringLiteral("ApplicationShouldQuitNotification");
