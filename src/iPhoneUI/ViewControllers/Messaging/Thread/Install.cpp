/*
 * Connects the message thread to the app: in the plug-in phase the shared handler is set as the
 * MessageThreadPresenter, and the thread's route ends at the same handler. The session is checked
 * each time the route is followed, and a user who is signed out gets the sign-in screen in place
 * of the thread.
 */
#include "Core/Support/Identity/RequestIdentity.h"
#include "Platform/Foundation/PluggedIn.h"
#include "UI/Navigation/FeatureRegistry.h"
#include "UI/Navigation/Routes/AccountRoutes.h"
#include "UI/Navigation/Routes/ReservationRoutes.h"
#include "iPhoneUI/ViewControllers/Messaging/Thread/Presentation/P2GMessageThreadPresentationHandler.h"

void installMessageThread(FeatureRegistry &app)
{
    app.on(LaunchPhase::PlugIn,
           [] { PluggedIn<MessageThreadPresenter>::set(P2GMessageThreadPresentationHandler::sharedHandler()); });
    app.route<MessageThreadRoute>([](UIViewController &from, const MessageThreadRoute &route) {
        // The inbox and a confirmation stay open when the session expires.
        if (!RequestIdentity::current().isSignedIn())
            return open(from, SignInRoute{});
        return P2GMessageThreadPresentationHandler::sharedHandler()->presentUIForMessageThreadWithIdentifier(
            route.resvanaNumber);
    });
}
