/*
 * Runs a split screen with the conversation list on one side and a thread on the other. A tap in
 * the list and the end of a list update both lead to showThread, which replaces the detail side
 * and records the thread in lastSelectedIdentifier_. That identifier, not a row number, links the
 * two sides, since rows can move when the list updates.
 */
#include "iPadUI/Messages/P2GIpadMessagesViewController.h"

#include "Core/Messaging/Threads/P2GMessageThreadsViewModel.h"
#include "Platform/Containers/Navigation/UINavigationItem.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/TextInput/Keyboard/UIKeyboardNotifications.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/Presentation/ResvanaNavigationController.h"
#include "iPhoneUI/ViewControllers/Messaging/Inbox/P2GMessageThreadsViewController.h"
#include "iPhoneUI/ViewControllers/Messaging/Thread/P2GMessageThreadViewController.h"

// Fills the detail side until a thread is shown, inside a navigation controller as the threads
// are.
static std::shared_ptr<UIViewController> placeholder()
{
    const auto screen = std::make_shared<UIViewController>();
    screen->view()->setBackgroundColor(resvanaGrayColor05());
    return std::make_shared<ResvanaNavigationController>(screen);
}

P2GIpadMessagesViewController::P2GIpadMessagesViewController()
    : threadsController_(std::make_shared<P2GMessageThreadsViewController>()),
      keyboardMoves_(
          NotificationCenter::observe(UIKeyboardWillChangeFrameNotification,
                                      [this](const Notification &keyboard) { keyboardWillMove(keyboard.info); }))
{
    // The list stays beside the thread, so the chosen row has to remain marked when the list
    // appears again.
    threadsController_->tableViewController()->setClearsSelectionOnViewWillAppear(false);
    showTranslation(*threadsController_, "messages_conversations");
    threadsController_->setDelegate(this);
    const auto cancel = guarded(this, [this] { dismissViewController(true); });
    navigationItem(*threadsController_)
        .setLeftBarButtonItem(std::make_shared<UIBarButtonItem>(UIBarButtonSystemItem::Cancel, cancel));
    setViewControllers({std::make_shared<ResvanaNavigationController>(threadsController_), placeholder()});
}

// The thread's keyboard spans both columns.
void P2GIpadMessagesViewController::keyboardWillMove(const QVariantMap &info)
{
    // A null source view means window coordinates, so the keyboard's frame becomes comparable with
    // this view's bounds.
    const QRectF keyboard = view()->convertRectFrom(info[UIKeyboardFrameEndUserInfoKey].toRectF(), nullptr);
    // With the view's bottom at 768 and the keyboard's top at 416 the overlap is 352; a keyboard
    // at or below the bottom edge gives zero or less, and nothing counts as covered.
    const double overlap = view()->bounds().bottom() - keyboard.top();
    UIView::animate(keyboardAnimation(info), [&] {
        // The tabs are shown above the keyboard.
        threadsController_->setCoveredHeight(overlap > 0 ? overlap + P2GAccessoryTabView::tabBarHeight : 0);
    });
}

bool P2GIpadMessagesViewController::messageThreadsViewControllerDidTapThread(P2GMessageThreadsViewController &,
                                                                             const QString &identifier)
{
    return showThread(identifier);
}

void P2GIpadMessagesViewController::messageThreadsViewControllerDidFinishUpdating(P2GMessageThreadsViewController &)
{
    updateSelectedThread();
}

void P2GIpadMessagesViewController::updateSelectedThread()
{
    const P2GMessageThreadsViewModel &threads = P2GMessageThreadsViewModel::sharedModel();
    // Applies only until a first thread is shown; a failed showThread leaves the identifier empty,
    // so the next update tries again.
    if (lastSelectedIdentifier_.isEmpty() && threads.count() > 0)
        showThread(threads[0].messageThread.identifier);
    const int row = threads.indexOfThreadWithIdentifier(lastSelectedIdentifier_);
    if (row >= 0)
        threadsController_->tableViewController()->tableView()->selectRowAtIndexPath({0, row}, false,
                                                                                     UITableViewScrollPosition::None);
}

bool P2GIpadMessagesViewController::showThread(const QString &identifier)
{
    // Keeps the open thread screen instead of building a new one, so its state survives a second
    // tap.
    if (identifier == lastSelectedIdentifier_)
        return true;
    const auto thread =
        P2GMessageThreadsViewModel::sharedModel().messageThreadViewModelForThreadWithIdentifier(identifier);
    if (!thread)
        return false;
    // Stored only after the lookup succeeded, so a refused thread can be tapped again.
    lastSelectedIdentifier_ = identifier;
    showDetailViewController(
        std::make_shared<ResvanaNavigationController>(std::make_shared<P2GMessageThreadViewController>(thread)));
    return true;
}
