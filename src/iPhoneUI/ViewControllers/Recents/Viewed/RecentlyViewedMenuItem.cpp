/*
 * Keeps the menu badge in step with the viewed hotels, by recounting when the stored hotels change
 * and by marking the listed sections as seen.
 */
#include "iPhoneUI/ViewControllers/Recents/Viewed/RecentlyViewedMenuItem.h"

#include "Core/DataModel/Reservation/Resvana.h"
#include "Core/Stores/Hotels/HotelCloud.h"
#include "UI/DesignSystem/Icons/IconLabel.h"

RecentlyViewedMenuItem::RecentlyViewedMenuItem() : SideMenuItem({}, iconImage(icon, 24))
{
    // When badges are disabled, badgeController_ stays empty and nothing is subscribed.
    // updateBadges relies on this, as it dereferences the controller without a check.
    if (!RZRecentlyViewBadgeController::isEnabled())
        return;
    badgeController_.emplace();
    viewedHotelChanges_.on({cloudSeenHotelsUpdated, cloudSeenHotelsSaved}, [this] { updateBadges(); });
}

void RecentlyViewedMenuItem::markAsSeen(const RecentlyViewedSections &sections)
{
    if (!badgeController_)
        return;
    // The count is brought up to date with these sections before they are marked as seen.
    badgeController_->updateBadgeCount(sections);
    badgeController_->markAsSeen();
    setBadgeValue(badgeController_->badgeCount());
}

void RecentlyViewedMenuItem::updateBadges()
{
    const RecentHotels hotels = recentHotelsInCollection(HotelCollection::Viewed);
    badgeController_->updateBadgeCount(
        organizeHotelsBySearchOptions(hotels, *Resvana::currentResvana()->searchOptions()));
    setBadgeValue(badgeController_->badgeCount());
}
