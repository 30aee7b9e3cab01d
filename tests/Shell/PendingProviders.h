#pragma once

#include <QStringList>

// The routes and PluggedIn interfaces whose feature isn't built yet, sorted. Remove a line when you add its provider.
// Add " (phone)" or " (tablet)" to a name that is pending on that device only.
// clang-format off
inline const QStringList pendingProviders = {
    "ActivateAttractionPassRoute",
    "AttractionPassRoute",
    "CityGuideRoute",
    "CityGuideStore",
    "CityGuidesListRoute",
    "DestinationScreenRoute",
    "FacebookSession",
    "GoogleSession",
    "GuideMapRoute",
    "GuidePhotosMigration",
    "HotelPostRoute",
    "InStayRatingRoute",
    "NotificationActionRouter",
    "NotificationSettingsRoute",
    "OfflineMapRoute",
    "OfflineMapStore",
    "PhotoReviewStore",
    "PlanRouteRoute",
    "ProfileRoute (phone)",
    "ReservedPropertyMapRoute",
    "ReviewComposeRoute",
    "ReviewLaunchpadRoute",
    "TabletAccountMenuRoute (phone)",
    "TabletNotificationsRoute",
    "UserReviewRoute",
    "WayfinderChoiceRoute",
    "WechatSession",
};
// clang-format on
