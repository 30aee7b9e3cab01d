/*
 * Connects messaging to the tablet's menu. The route handler opens the inbox, while notifications
 * keep the menu's shared state in step with the experiment and the unread threads. The route is
 * registered on all devices, the observers only on tablets at the Connect phase.
 */
#include "Core/Messaging/Feature/P2GExperiment.h"
#include "Core/Messaging/Threads/P2GMessageThreadsViewModel.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Platform/Foundation/Device.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "UI/Navigation/FeatureRegistry.h"
#include "UI/Navigation/Routes/TabletMenuRoutes.h"
#include "iPadUI/Messages/P2GIpadMessagesViewController.h"
#include "iPadUI/Root/TabletMenuState.h"
#include "iPhoneUI/ViewControllers/Messaging/Inbox/InboxPopover.h"

static bool showMessages(UIViewController &from, const TabletMessagesRoute &route)
{
    GoogleAnalyticsHelper::trackEvent("Action", "iOS Messaging", "Inbox shown iPad");
    // Variant 1 gets the split screen; any other value gets the inbox presented from the route's
    // source.
    if (trackVariant("p2g_ipad_split_inbox") == 1)
        return presentScreen(from, [] { return std::make_shared<P2GIpadMessagesViewController>(); });
    return presentInbox(from, route.source);
}

static void updateMenuState()
{
    TabletMenuState &state = TabletMenuState::shared();
    const P2GExperiment *const experiment = P2GExperiment::sharedExperiment();
    // Without an experiment object messaging counts as disabled.
    state.setMessagingEnabled(experiment && experiment->isInVariant());
    state.setUnreadThreads(P2GMessageThreadsViewModel::sharedModel().unreadThreadsCount());
}

void installTabletMessages(FeatureRegistry &app)
{
    app.route<TabletMessagesRoute>(showMessages);
    app.on(LaunchPhase::Connect, [&app] {
        if (!Device::isTablet())
            return;
        for (const QString &change :
             {P2GExperimentChangedNotification, P2GMessageThreadsViewModelUnreadThreadCountChangedNotification})
            app.keep(NotificationCenter::observe(change, [](const auto &) { updateMenuState(); }));
        // A refresh that changes the unread count comes back through the observer above.
        app.keep(NotificationCenter::observe(TabletMenuButtonsShownNotification, [](const auto &) {
            P2GMessageThreadsViewModel::sharedModel().refreshThreadsIfNeeded();
        }));
        // Notifications tell only of later changes, so the first state is written here.
        updateMenuState();
    });
}
