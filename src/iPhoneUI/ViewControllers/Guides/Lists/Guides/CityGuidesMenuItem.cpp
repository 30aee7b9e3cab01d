/*
 * Keeps a side menu entry's badge equal to newGuidesCount(): the count is read at construction, on
 * each kNFCityGuidesReloaded notification, and again right after the guides are marked as seen.
 */
#include "iPhoneUI/ViewControllers/Guides/Lists/Guides/CityGuidesMenuItem.h"

#include "Core/Guides/Lists/ListedGuides.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "UI/DesignSystem/Icons/IconLabel.h"
#include "UI/Guides/GuidesMenuTitle.h"

CityGuidesMenuItem::CityGuidesMenuItem()
    : SideMenuItem({}, iconImage("ricon-guide", 24)),
      guideChanges_(
          NotificationCenter::observe(kNFCityGuidesReloaded, [this](const Notification &) { updateBadgeCount(); }))
{
    setTitle(guidesMenuTitle);
    updateBadgeCount();
}

void CityGuidesMenuItem::updateBadgeCount()
{
    setBadgeValue(newGuidesCount());
}

void CityGuidesMenuItem::markAsSeen()
{
    markGuidesAsSeen();
    updateBadgeCount();
}
