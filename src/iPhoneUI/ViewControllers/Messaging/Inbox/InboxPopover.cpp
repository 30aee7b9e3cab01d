/*
 * Wraps a new thread list in a popover anchored to the whole bounds of the source view.
 */
#include "iPhoneUI/ViewControllers/Messaging/Inbox/InboxPopover.h"

#include "UI/Navigation/Router.h"
#include "UI/Presentation/Popovers/RZPopoverViewController.h"
#include "iPhoneUI/ViewControllers/Messaging/Inbox/P2GMessageThreadsViewController.h"

bool presentInbox(UIViewController &from, const std::shared_ptr<UIView> &source)
{
    // A null source gives false before presentScreen is reached, because the lambda reads the
    // bounds through it.
    return source && presentScreen(from, [&] {
               const auto popover =
                   std::make_shared<RZPopoverViewController>(std::make_shared<P2GMessageThreadsViewController>());
               popover->setSourceView(source);
               popover->setSourceRect(source->bounds());
               return popover;
           });
}
