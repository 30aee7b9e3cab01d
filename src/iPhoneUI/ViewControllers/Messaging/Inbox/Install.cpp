#include "Core/Messaging/Feature/P2GExperiment.h"
#include "Platform/Foundation/Device.h"
#include "UI/Navigation/FeatureRegistry.h"
#include "iPhoneUI/ViewControllers/Messaging/Inbox/InboxBarButtonItem.h"
#include "iPhoneUI/ViewControllers/Messaging/Inbox/P2GMessageThreadsViewController.h"

static bool hasMessages()
{
    const P2GExperiment *const experiment = P2GExperiment::sharedExperiment();
    return experiment && experiment->isInVariant();
}

static std::shared_ptr<UIViewController> makeInbox()
{
    const auto inbox = std::make_shared<P2GMessageThreadsViewController>();
    inbox->setTitle(translatedStringForTag("ios_pb_messages"));
    return inbox;
}

void installMessagingInbox(FeatureRegistry &app)
{
    app.addStartScreenButton(
        {.order = 100,
         .make = [](UIViewController &screen) { return std::make_shared<InboxBarButtonItem>(screen); },
         .isShown = hasMessages,
         .changes = {P2GExperimentChangedNotification}});
    app.addMenuEntry({.order = 350,
                      .identifier = "messages",
                      .title = "ios_pb_messages"_tag,
                      .icon = "ricon-inbox",
                      .make = makeInbox,
                      .isListed = [] { return !Device::isTablet() && hasMessages(); }});
}
