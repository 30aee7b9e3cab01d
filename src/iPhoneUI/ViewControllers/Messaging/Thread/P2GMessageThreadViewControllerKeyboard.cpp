/*
 * Keeps the input bar and the table in step with the keyboard and with the thread's read-only
 * state. Whether the guest is typing is asked of the input bar each time, while the last overlap
 * is remembered here to recognize a closing keyboard.
 */
#include "iPhoneUI/ViewControllers/Messaging/Thread/P2GMessageThreadViewController.h"

#include "Core/Tracking/GoogleAnalyticsHelper.h"
#include "Platform/TextInput/Keyboard/UIKeyboardNotifications.h"
#include "iPhoneUI/ViewControllers/Messaging/Thread/Rows/P2GMessageTableView.h"
#include "iPhoneUI/ViewControllers/Messaging/Thread/ThreadReservation.h"
#include "iPhoneUI/ViewControllers/Messaging/Views/Bubbles/P2GBubbleView.h"

void P2GMessageThreadViewController::handleReadonlyChanged()
{
    if (viewModel_->isReadonly()) {
        inputBar_->endEditing();
        resignFirstResponder();
        return;
    }
    // Becoming first responder during editing would take the focus from the text field.
    if (!inputBar_->isEditing())
        becomeFirstResponder();
    // Properties take no requests for a stay that is over.
    if (reservation_->isStayOver())
        inputBar_->removeRequests();
    else if (pushAlert_.expired())
        inputBar_->beginEditing();
}

bool P2GMessageThreadViewController::gestureRecognizerShouldReceiveTouch(UIGestureRecognizer &, UITouch &touch)
{
    // Touches on controls are left to them, so pressing a button does not count as a tap that
    // closes the keyboard. A touch without a view is accepted.
    return !std::dynamic_pointer_cast<UIControl>(touch.view());
}

void P2GMessageThreadViewController::tapToDismissAction()
{
    if (!inputBar_->isEditing())
        return;
    GoogleAnalyticsHelper::trackEvent("Keyboard closed by tap", "iOS Messaging", "Dismissing keyboard");
    inputBar_->endEditing();
}

// Layout

void P2GMessageThreadViewController::keyboardWillMove(const QVariantMap &info)
{
    // Settles pending layout outside the animation, so that it is not animated too and the frames
    // read below are current.
    view()->layoutIfNeeded();
    const QRectF keyboard = view()->convertRectFrom(info[UIKeyboardFrameEndUserInfoKey].toRectF(), nullptr);
    // With the table's bottom at 800 and the keyboard's top at 500 the overlap is 300; with the
    // keyboard's top at 850 it is 0, not -50.
    const double overlap = std::max(0.0, tableView_->frame().bottom() - keyboard.top());
    // Stores the new overlap while comparing it with the old one: 300 to 0 is closing, 0 to 300 or
    // no change is not.
    const bool isClosing = overlap < std::exchange(keyboardOverlap_, overlap);
    if (isClosing && tableView_->isDragging())
        GoogleAnalyticsHelper::trackEvent("Keyboard closed with swipe", "iOS Messaging", "Dismissing keyboard");

    // Read before the inset changes, since that moves the end. The exchange stands first so that
    // the flag is cleared even if the table is at its end.
    const bool wasAtEnd = std::exchange(shouldScrollToBottomAfterAppearance_, false) || tableView_->isAtEnd();
    // Half the overlap keeps the view centred in what remains visible: 300 covered points move it
    // up by 150.
    noMessagesViewVerticalCenterConstraint_->setConstant(-overlap / 2);
    UIView::animate(keyboardAnimation(info), [&] {
        // The tabs are above the bar's frame.
        tableView_->setContentInset({.bottom = overlap > 0 ? overlap + P2GAccessoryTabView::tabBarHeight : 0});
        if (wasAtEnd && !tableView_->isDragging())
            tableView_->scrollToEnd(false);
        view()->layoutIfNeeded();
    });
}
