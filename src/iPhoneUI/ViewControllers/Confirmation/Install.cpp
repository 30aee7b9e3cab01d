/*
 * Connects the two confirmation routes to the phone's screen. A confirmation opened from the list
 * is pushed onto the current navigation stack, while the others are presented with a navigation
 * controller of their own. The mode passed along tells the screen how it was opened.
 */
#include "UI/Navigation/FeatureRegistry.h"
#include "UI/Navigation/Routes/ConfirmationRoutes.h"
#include "UI/Navigation/Routes/ReservingRoutes.h"
#include "UI/Presentation/ResvanaNavigationController.h"
#include "iPhoneUI/ViewControllers/Confirmation/ResvanaConfirmationViewController.h"

using ConfirmationMode = ResvanaConfirmationViewController::Mode;

// The callback is empty by default. Only the route for a new reservation passes one.
static bool presentConfirmation(UIViewController &from, const std::shared_ptr<RZCompletedResvana> &resvana,
                                ConfirmationMode mode, const std::function<void()> &finished = {})
{
    return presentScreen(from, [&] {
        return std::make_shared<ResvanaNavigationController>(
            std::make_shared<ResvanaConfirmationViewController>(resvana, mode, finished));
    });
}

static bool openConfirmation(UIViewController &from, const ConfirmationRoute &route)
{
    using enum ConfirmationRoute::Origin;
    if (route.origin == List) {
        return pushScreen(from, [&] {
            return std::make_shared<ResvanaConfirmationViewController>(route.resvana, ConfirmationMode::Pushed);
        });
    }
    // Any origin other than the list and a push notification is treated as the notification
    // center, so a new origin needs its own case here.
    return presentConfirmation(from, route.resvana,
                               route.origin == PushNotification ? ConfirmationMode::FromPushNotification
                                                                : ConfirmationMode::FromNotificationCenter);
}

// Call this before either route is opened, as it registers their handlers.
void installPhoneConfirmation(FeatureRegistry &app)
{
    app.route<ConfirmationRoute>(openConfirmation);
    app.route<NewConfirmationRoute>([](UIViewController &from, const NewConfirmationRoute &route) {
        return presentConfirmation(from, route.resvana, ConfirmationMode::NewReservation, route.finished);
    });
}
