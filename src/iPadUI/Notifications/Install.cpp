/*
 * Registers the tablet's notifications popover and keeps the menu's count of unviewed
 * notifications current. The route is registered at once, while the count is set up in the Connect
 * phase, and only on a tablet.
 */
#include "Core/Notifications/Center/NotificationsModel.h"
#include "Platform/Foundation/Device.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "UI/Navigation/FeatureRegistry.h"
#include "UI/Navigation/Routes/TabletMenuRoutes.h"
#include "iPadUI/Root/TabletMenuState.h"
#include "iPhoneUI/ViewControllers/Notifications/NotificationsPopover.h"

static void updateMenuState()
{
    TabletMenuState::shared().setUnviewedNotifications(NotificationsModel::sharedModel().unviewedNotificationsCount());
}

void installTabletNotifications(FeatureRegistry &app)
{
    app.route<TabletNotificationsRoute>([](UIViewController &from, const TabletNotificationsRoute &route) {
        constexpr double width = 320;
        return presentNotifications(from, route.source, width);
    });
    app.on(LaunchPhase::Connect, [&app] {
        if (!Device::isTablet())
            return;
        app.keep(NotificationCenter::observe(NotificationsModelNotificationsChangedNotification,
                                             [](const auto &) { updateMenuState(); }));
        // The observer reports later changes only, so the count at launch is read here.
        updateMenuState();
    });
}
