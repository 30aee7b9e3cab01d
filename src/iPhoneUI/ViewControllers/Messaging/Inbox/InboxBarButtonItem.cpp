/*
 * Keeps the button's unread count in step with the shared threads model and opens the inbox on a
 * tap.
 */
#include "iPhoneUI/ViewControllers/Messaging/Inbox/InboxBarButtonItem.h"

#include "Core/Messaging/Threads/P2GMessageThreadsViewModel.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/Views/UIViewController.h"
#include "iPhoneUI/ViewControllers/Messaging/Inbox/InboxPopover.h"

InboxBarButtonItem::InboxBarButtonItem(UIViewController &screen)
    : countObserver_(NotificationCenter::observe(
          P2GMessageThreadsViewModelUnreadThreadCountChangedNotification,
          [this](const auto &) { setUnreadThreads(P2GMessageThreadsViewModel::sharedModel().unreadThreadsCount()); }))
{
    // The observer reports later changes alone, so the starting count is read here.
    setUnreadThreads(P2GMessageThreadsViewModel::sharedModel().unreadThreadsCount());
    // The handler keeps a plain reference to the screen, hence the guard on the screen rather than
    // on the button.
    setTapHandler(guarded(&screen, [this, &screen] { presentInbox(screen, popoverPresentationView()); }));
}
