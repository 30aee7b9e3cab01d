/*
 * Makes the notification settings reachable by route and adds a button for notifications to the
 * start screen. The button depends on an experiment that can change while the app runs.
 */
#include "Core/Notifications/Center/NotificationCenterExperimentManager.h"
#include "UI/Navigation/FeatureRegistry.h"
#include "UI/Navigation/Routes/NotificationRoutes.h"
#include "iPhoneUI/ViewControllers/Notifications/NotificationsBarButtonItem.h"
#include "iPhoneUI/ViewControllers/Notifications/Settings/RZNotificationSettingsTableViewController.h"

void installNotificationScreens(FeatureRegistry &app)
{
    app.route<NotificationSettingsRoute>(
        pushing([](const auto &) { return std::make_shared<RZNotificationSettingsTableViewController>(); }));
    // The condition is a function, so it can be asked again; the notification listed under changes
    // says that its answer may differ now.
    app.addStartScreenButton(
        {.order = 200,
         .make = [](UIViewController &screen) { return std::make_shared<NotificationsBarButtonItem>(screen); },
         .isShown = [] { return NotificationCenterExperimentManager::sharedManager().isExperimentEnabled(); },
         .changes = {NotificationCenterExperimentManagerExperimentEnabledChangedNotification}});
}
