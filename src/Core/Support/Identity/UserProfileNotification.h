#pragma once

#include <QString>

// Posted after somebody has signed in or out, or changed their profile.
inline const QString UserProfileChangedNotification = QStringLiteral("UserProfileChangedNotification");

// What it tells, each a flag: whether somebody was signed in before, whether somebody is now, and whether signing out
// was the user's own wish.
inline const QString UserWasAuthenticatedInfoKey = QStringLiteral("UserWasAuthenticatedInfoKey");
inline const QString UserIsAuthenticatedInfoKey = QStringLiteral("UserIsAuthenticatedInfoKey");
inline const QString kUserLoggedOutExplicitlyInfoKey = QStringLiteral("kUserLoggedOutExplicitlyInfoKey");
// The same for a membership of the loyalty programme.
inline const QString UserWasLumaroInfoKey = QStringLiteral("UserWasLumaroInfoKey");
inline const QString UserIsLumaroInfoKey = QStringLiteral("UserIsLumaroInfoKey");
