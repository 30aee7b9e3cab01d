/*
 * Keeps the badge on a bell button at the model's count of unviewed notifications, and opens the
 * notification popover from that button on a tap.
 */
#include "iPhoneUI/ViewControllers/Notifications/NotificationsBarButtonItem.h"

#include "Core/Notifications/Center/NotificationsModel.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/Views/UIViewController.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "iPhoneUI/ViewControllers/Notifications/NotificationsPopover.h"

NotificationsBarButtonItem::NotificationsBarButtonItem(UIViewController &screen)
    : RZBadgeBarButtonItem({.iconGlyph = "ricon-bell",
                            .badgeColor = resvanaRedColor(),
                            .imageExtraLeadingInset = 10,
                            .imageExtraTrailingInset = 6,
                            .touchExtraTrailingInset = 4})
{
    setAccessibilityText(*view(), "ios_pb_settings_notifications_page_header");
    // The popover points at this item's own view. The screen is captured by reference, so the
    // handler is bound to it with guarded().
    setTapHandler(guarded(&screen, [this, &screen] { presentNotifications(screen, popoverPresentationView()); }));
    const auto showCount = [this] {
        setBadgeValue(NotificationsModel::sharedModel().unviewedNotificationsCount(), true);
    };
    countObserver_ = NotificationCenter::observe(NotificationsModelNotificationsChangedNotification,
                                                 [=](const auto &) { showCount(); });
    // The observer reports only later changes, so the count at creation has to be shown here.
    showCount();
}
