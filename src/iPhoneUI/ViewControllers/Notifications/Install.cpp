#include "UI/Navigation/FeatureRegistry.h"
#include "UI/Navigation/Routes/NotificationRoutes.h"
#include "iPhoneUI/ViewControllers/Notifications/Settings/RZNotificationSettingsTableViewController.h"

void installNotificationScreens(FeatureRegistry &app)
{
    app.route<NotificationSettingsRoute>(
        pushing([](const auto &) { return std::make_shared<RZNotificationSettingsTableViewController>(); }));
}
