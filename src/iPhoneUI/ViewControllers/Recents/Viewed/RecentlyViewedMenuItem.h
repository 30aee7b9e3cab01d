#pragma once

#include "Core/Recents/RZRecentlyViewBadgeController.h"
#include "Platform/Foundation/Subscriptions.h"
#include "UI/Navigation/SideMenuItem.h"

// The side menu's entry for the recently viewed properties. In an experiment, its badge counts the new cities.
class RecentlyViewedMenuItem : public SideMenuItem
{
public:
    static inline const QString icon = QStringLiteral("ricon-clock");

    RecentlyViewedMenuItem();

    void markAsSeen(const RecentlyViewedSections &sections);

private:
    void updateBadges();

    std::optional<RZRecentlyViewBadgeController> badgeController_;
    Subscriptions viewedHotelChanges_;
};
