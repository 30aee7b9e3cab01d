/*
 * Hooks the notification handlers into the app's launch phases and events: the action handler is
 * plugged into its router, and the push handlers are added to their manager. One of these depends
 * on an experiment, which is checked both on connecting and when experiments are refreshed.
 */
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
        PushNotificationAndFetchManager::sharedManager().addHandler(std::make_shared<RZNotificationResvanaComponent>());
    });
    // The handler is created once and captured, so both registrations below pass the same object,
    // even if both run.
    const auto addOpenScreenHandler = [handler = std::make_shared<RZOpenScreenPushNotificationHandler>()] {
        if (trackVariant("ios_ondrevo_deals_landing_experience_4_push_notifications_iphone") != 0)
            PushNotificationAndFetchManager::sharedManager().addHandler(handler);
    };
    app.on(LaunchPhase::Connect, addOpenScreenHandler);
    // The first launch starts without experiments.
    app.on(AppEvent::ExperimentsRefreshed, addOpenScreenHandler);
}
