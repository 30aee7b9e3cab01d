#include "Core/Notifications/Dispatch/PushNotificationAndFetchManager.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "UI/Navigation/FeatureRegistry.h"
#include "UI/Notifications/RZOpenScreenPushNotificationHandler.h"

void installUINotifications(FeatureRegistry &app)
{
    app.on(LaunchPhase::Connect, [] {
        if (trackVariant("ios_ondrevo_deals_landing_experience_4_push_notifications_iphone") != 0)
            PushNotificationAndFetchManager::sharedManager().addHandler(
                std::make_shared<RZOpenScreenPushNotificationHandler>());
    });
}
