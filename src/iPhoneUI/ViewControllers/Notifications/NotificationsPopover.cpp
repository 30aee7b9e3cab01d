/*
 * Builds the notification screen inside a popover anchored to the button, presents it and tracks
 * its opening and closing.
 */
#include "iPhoneUI/ViewControllers/Notifications/NotificationsPopover.h"

#include "Core/Notifications/Center/NotificationsModel.h"
#include "Core/Notifications/Center/NotificationsTracking.h"
#include "UI/Navigation/Router.h"
#include "UI/Presentation/Popovers/RZPopoverViewController.h"
#include "iPhoneUI/ViewControllers/Notifications/NotificationsViewController.h"

bool presentNotifications(UIViewController &from, const std::shared_ptr<UIView> &button, double width)
{
    // Without a button there is nothing to point at, so presentScreen() isn't called and the
    // result is false.
    const bool isPresented = button && presentScreen(from, [&] {
                                 const auto screen = std::make_shared<NotificationsViewController>();
                                 screen->setContentSizeConstraintWidth(width);
                                 const auto popover = std::make_shared<RZPopoverViewController>(screen);
                                 popover->setSourceView(button);
                                 popover->setSourceRect(button->bounds());
                                 popover->setDidDismissHandler(NotificationsTracking::trackPopoverClose);
                                 return popover;
                             });
    // Tracked only if the popover was presented. The flag tells whether there were unviewed
    // notifications at that moment; the screen marks them as viewed when it disappears.
    if (isPresented)
        NotificationsTracking::trackPopoverOpen(NotificationsModel::sharedModel().unviewedNotificationsCount() > 0);
    return isPresented;
}
