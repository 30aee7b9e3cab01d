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

// The user info of the notification. A change of the profile alone is neither a sign-in nor a sign-out.
struct UserProfileChange
{
    explicit UserProfileChange(const QVariantMap &info)
        : wasSignedIn(info[UserWasAuthenticatedInfoKey].toBool()),
          isSignedIn(info[UserIsAuthenticatedInfoKey].toBool()), wasLumaro(info[UserWasLumaroInfoKey].toBool()),
          isLumaro(info[UserIsLumaroInfoKey].toBool())
    {
    }

    bool hasSignedIn() const { return isSignedIn && !wasSignedIn; }
    bool hasSignedOut() const { return wasSignedIn && !isSignedIn; }
    // Signed-in users and members see other prices.
    bool changesPrices() const { return wasSignedIn != isSignedIn || wasLumaro != isLumaro; }

    bool wasSignedIn, isSignedIn, wasLumaro, isLumaro;
};
