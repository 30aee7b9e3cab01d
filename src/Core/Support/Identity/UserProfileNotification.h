#pragma once

#include <QVariantMap>

// Posted after sign-in, sign-out or a profile change.
inline const QString UserProfileChangedNotification = QStringLiteral("UserProfileChangedNotification");

// Boolean user info keys: was signed in, is signed in, and whether the user initiated the sign-out.
inline const QString UserWasAuthenticatedInfoKey = QStringLiteral("UserWasAuthenticatedInfoKey");
inline const QString UserIsAuthenticatedInfoKey = QStringLiteral("UserIsAuthenticatedInfoKey");
inline const QString kUserLoggedOutExplicitlyInfoKey = QStringLiteral("kUserLoggedOutExplicitlyInfoKey");
// The same for a membership of the loyalty programme.
inline const QString UserWasLumaroInfoKey = QStringLiteral("UserWasLumaroInfoKey");
inline const QString UserIsLumaroInfoKey = QStringLiteral("UserIsLumaroInfoKey");

// Signed-in users and members see other prices.
inline bool changesPrices(const QVariantMap &info)
{
    return info[UserWasAuthenticatedInfoKey].toBool() != info[UserIsAuthenticatedInfoKey].toBool()
        || info[UserWasLumaroInfoKey].toBool() != info[UserIsLumaroInfoKey].toBool();
}
