/*
 * Registers the inbox button for the start screen, with a display condition and the notification
 * that goes with it.
 */
#include "Core/Messaging/Feature/P2GExperiment.h"
#include "UI/Navigation/FeatureRegistry.h"
#include "iPhoneUI/ViewControllers/Messaging/Inbox/InboxBarButtonItem.h"

// Tests the experiment, not whether threads exist; a null experiment counts as not in the variant.
static bool hasMessages()
{
    const P2GExperiment *const experiment = P2GExperiment::sharedExperiment();
    return experiment && experiment->isInVariant();
}

void installMessagingInbox(FeatureRegistry &app)
{
    app.addStartScreenButton(
        {.order = 100,
         .make = [](UIViewController &screen) { return std::make_shared<InboxBarButtonItem>(screen); },
         .isShown = hasMessages,
         .changes = {P2GExperimentChangedNotification}});
}
