#include "Core/Notifications/Dispatch/PushNotificationAndFetchManager.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "UI/Navigation/FeatureRegistry.h"
#include "UI/Notifications/NotificationHandler.h"
#include "UI/Notifications/RZNotificationResvanaComponent.h"
#include "UI/Notifications/RZOpenScreenPushNotificationHandler.h"

void installUINotifications(FeatureRegistry &app)
{
    app.on(LaunchPhase::PlugIn, [] { NotificationActionRouter::plugIn(std::make_shared<NotificationHandler>()); });
    app.on(LaunchPhase::Connect, [] {
        PushNotificationAndFetchManager &manager = PushNotificationAndFetchManager::sharedManager();
        manager.addHandler(std::make_shared<RZNotificationResvanaComponent>());
        if (trackVariant("ios_ondrevo_deals_landing_experience_4_push_notifications_iphone") != 0)
            manager.addHandler(std::make_shared<RZOpenScreenPushNotificationHandler>());
    });
}
