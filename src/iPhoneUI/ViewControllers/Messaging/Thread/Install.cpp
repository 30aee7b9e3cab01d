#include "Platform/Foundation/PluggedIn.h"
#include "UI/Navigation/FeatureRegistry.h"
#include "UI/Navigation/Routes/ReservationRoutes.h"
#include "iPhoneUI/ViewControllers/Messaging/Thread/Presentation/P2GMessageThreadPresentationHandler.h"

void installMessageThread(FeatureRegistry &app)
{
    app.on(LaunchPhase::PlugIn,
           [] { PluggedIn<MessageThreadPresenter>::set(P2GMessageThreadPresentationHandler::sharedHandler()); });
    app.route<MessageThreadRoute>([](UIViewController &, const MessageThreadRoute &route) {
        return P2GMessageThreadPresentationHandler::sharedHandler()->presentUIForMessageThreadWithIdentifier(
            route.resvanaNumber);
    });
}
