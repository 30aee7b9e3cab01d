#pragma once

#include <QString>

inline const QString appCrashEvent = QStringLiteral("app_crash");

// Logs a crash if the previous run ended while the application was in use.
void reportCrashOfPreviousRun();
// Call when the application enters or leaves the foreground, and before it ends.
void rememberWhetherInUse(bool isInUse);
