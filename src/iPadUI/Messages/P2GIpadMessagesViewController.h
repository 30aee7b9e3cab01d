#pragma once

#include "Platform/Containers/UISplitViewController.h"
#include "Platform/Foundation/Subscription.h"
#include "iPhoneUI/ViewControllers/Messaging/Inbox/P2GMessageThreadsViewControllerDelegate.h"

// The inbox beside the thread that the user chose last.
class P2GIpadMessagesViewController : public UISplitViewController, public P2GMessageThreadsViewControllerDelegate
{
public:
    P2GIpadMessagesViewController();

    UIStatusBarStyle preferredStatusBarStyle() const override { return UIStatusBarStyle::LightContent; }

private:
    bool messageThreadsViewControllerDidTapThread(P2GMessageThreadsViewController &,
                                                  const QString &identifier) override;
    void messageThreadsViewControllerDidFinishUpdating(P2GMessageThreadsViewController &) override;
    // Shows the first thread if none was chosen, and marks the row of the one that is shown.
    void updateSelectedThread();
    // Returns false while the user's session has expired.
    bool showThread(const QString &identifier);
    void keyboardWillMove(const QVariantMap &info);

    const std::shared_ptr<P2GMessageThreadsViewController> threadsController_;
    QString lastSelectedIdentifier_;
    Subscription keyboardMoves_;
};
