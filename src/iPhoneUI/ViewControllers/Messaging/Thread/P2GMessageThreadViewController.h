/*
 * Shows one message thread as a table with an input bar that UIKit attaches as the input accessory
 * view, so the bar's presence follows the first responder. The controller acts as delegate for the
 * table and for gestures, while rows come from a separate data source. The view model's read-only
 * state decides whether the controller may become first responder. Keyboard notifications alter
 * the table's inset, and the overlap of the last one is kept to tell opening from closing.
 */
#pragma once

#include "Platform/Foundation/Subscriptions.h"
#include "Platform/Views/UIViewController.h"
#include "iPhoneUI/ViewControllers/Messaging/Thread/Rows/P2GMessageThreadDataSource.h"
#include "iPhoneUI/ViewControllers/Messaging/Thread/ThreadInputBar.h"

class MessageThreadActions;
class P2GEmptyThreadMessageBubbleView;
class P2GMessageTableView;
class P2GMessageThreadHeaderView;
class P2GMessageThreadResponseHeader;
class P2GMessageToastView;
class ThreadReservation;
class UIBarButtonItem;

// The conversation with the property of one reservation.
class P2GMessageThreadViewController : public UIViewController,
                                       public UITableViewDelegate,
                                       public UIGestureRecognizerDelegate
{
public:
    using KeyboardModes = ThreadInputBar::Modes;

    // Not null.
    explicit P2GMessageThreadViewController(std::shared_ptr<P2GMessageThreadViewModel> viewModel,
                                            KeyboardModes keyboardModes = {P2GThreadKeyboardMode::Message,
                                                                           P2GThreadKeyboardMode::Requests});
    ~P2GMessageThreadViewController() override;

    // Whether any screen shows the thread.
    static bool isThreadVisible(const QString &threadIdentifier);

    const std::shared_ptr<P2GMessageThreadViewModel> &messageThreadViewModel() const { return viewModel_; }
    P2GThreadKeyboardMode keyboardMode() const { return inputBar_->mode(); }
    // The mode lives in the input bar alone. No copy is kept here, so the getter and the bar
    // cannot disagree.
    void setKeyboardMode(P2GThreadKeyboardMode mode) { inputBar_->setMode(mode); }

    void viewDidLoad() override;
    void viewWillAppear(bool animated) override;
    void viewDidAppear(bool animated) override;
    void viewWillDisappear(bool animated) override;
    void textSizeDidChange() override { measureAgain(); }
    void languageDidChange() override;
    void viewWillTransitionToSize(const QSizeF &size, UIViewControllerTransitionCoordinator &coordinator) override;
    UIStatusBarStyle preferredStatusBarStyle() const override { return UIStatusBarStyle::LightContent; }
    unsigned supportedInterfaceOrientations() const override { return portraitOnPhones(); }

    // Unless the thread is read-only, the bar with the text field stays at the bottom.
    bool canBecomeFirstResponder() const override { return !viewModel_->isReadonly(); }
    // UIKit shows this view while the controller, or a view inside it, is first responder.
    // Resigning is therefore what takes the bar off the screen.
    std::shared_ptr<UIView> inputAccessoryView() const override { return inputBar_->view(); }

private:
    // Content
    void layOutViews();
    void observeThread();
    void threadChanged();
    void measureAgain();
    void showTitle();
    void updateNoMessagesView();
    // An empty difference is valid: the reply and translation callbacks pass one when the state of
    // a message changed but the list did not.
    void messagesChanged(const P2GEntityCollectionDiffResult &difference);
    void announceAnswer(const P2GEntityCollectionDiffResult &difference) const;
    void fetchMessages();
    void refreshingChanged();
    void markVisibleMessagesAsRead();

    void reservationChanged();
    void updateCallButton();
    void openProperty();

    // Keyboard
    void handleReadonlyChanged();
    void keyboardWillMove(const QVariantMap &info);
    void tapToDismissAction();

    double tableViewHeightForRowAtIndexPath(UITableView &table, const IndexPath &path) override;
    double tableViewEstimatedHeightForRowAtIndexPath(UITableView &, const IndexPath &) override;
    // An empty path refuses the selection. Together with the refused highlight below, a tap on a
    // row leaves no mark on it.
    IndexPath tableViewWillSelectRowAtIndexPath(UITableView &, const IndexPath &) override { return {}; }
    bool tableViewShouldHighlightRowAtIndexPath(UITableView &, const IndexPath &) override { return false; }
    void tableViewWillDisplayCell(UITableView &, UITableViewCell &, const IndexPath &path) override;
    std::vector<UITableViewRowAction> tableViewEditActionsForRowAtIndexPath(UITableView &,
                                                                            const IndexPath &path) override;
    // Scrolling ends here if willDecelerate is false and otherwise in the method below, so both
    // are needed to notice that the table has come to rest.
    void scrollViewDidEndDragging(UIScrollView &, bool willDecelerate) override;
    void scrollViewDidEndDecelerating(UIScrollView &) override;
    bool gestureRecognizerShouldReceiveTouch(UIGestureRecognizer &, UITouch &touch) override;
    bool gestureRecognizerShouldRecognizeWith(UIGestureRecognizer &, UIGestureRecognizer &) override { return true; }

    // The pointer is const, so a controller stays with one thread for life and another thread
    // needs a new controller. It is declared first, hence initialized before the members below,
    // whatever the order in the constructor.
    const std::shared_ptr<P2GMessageThreadViewModel> viewModel_;
    const std::shared_ptr<P2GMessageThreadRequestsViewModel> requestsViewModel_;
    const std::shared_ptr<ThreadReservation> reservation_;
    const std::shared_ptr<P2GMessageTableView> tableView_;
    const std::shared_ptr<P2GMessageToastView> toastView_;
    const std::shared_ptr<MessageThreadActions> actions_;
    const std::shared_ptr<ThreadInputBar> inputBar_;
    const std::shared_ptr<P2GMessageThreadDataSource> dataSource_;

    const std::shared_ptr<P2GMessageThreadHeaderView> headerView_;
    const std::shared_ptr<P2GMessageThreadResponseHeader> propertyContactView_;
    const std::shared_ptr<P2GEmptyThreadMessageBubbleView> emptyThreadBubbleView_;
    const std::shared_ptr<UIBarButtonItem> callButton_;
    // Must be set before the first keyboardWillMove, which uses it unchecked.
    std::shared_ptr<NSLayoutConstraint> noMessagesViewVerticalCenterConstraint_;

    // Height of the table's part under the keyboard, as of the last notification; 0 if the
    // keyboard does not reach the table.
    double keyboardOverlap_ = 0;
    // Used up by the first keyboardWillMove, which then scrolls to the end wherever the table
    // stands.
    bool shouldScrollToBottomAfterAppearance_ = true;

    // Held weakly, so it expires with the alert. handleReadonlyChanged does not raise the keyboard
    // before that.
    std::weak_ptr<UIViewController> pushAlert_; // while it is open
    Subscription marking_;
    // Declared last and so destroyed first, while the models and views above still exist.
    Subscriptions observers_;
};
