#pragma once

#include <QStringList>

// The routes and PluggedIn interfaces whose feature isn't built yet, sorted. Remove a line when you add its provider.
// Add " (phone)" or " (tablet)" to a name that is pending on that device only.
// clang-format off
inline const QStringList pendingProviders = {
    "AppRating",
    "CityGuideRoute",
    "CityGuideStore",
    "CityGuidesListRoute",
    "ConfirmationRoute",
    "DestinationScreenRoute",
    "FacebookSession",
    "GuidePhotosMigration",
    "LumaroIntroductionRoute",
    "MessageThreadRoute",
    "MessagingEntryPoints",
    "MyResvanasRoute",
    "NewConfirmationRoute",
    "SingleResvanaRoute",
    "TabletAboutRoute",
    "TabletAccountMenuRoute (phone)",
    "TabletMessagesRoute",
    "TabletNotificationsRoute",
    "TabletSettingsRoute",
    "WechatSession",
};
// clang-format on
