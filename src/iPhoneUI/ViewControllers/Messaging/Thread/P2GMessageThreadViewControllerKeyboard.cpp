#include "iPhoneUI/ViewControllers/Messaging/Thread/P2GMessageThreadViewController.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Core/Support/IconGlyph.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"
#include "Platform/TextInput/Keyboard/UIKeyboardNotifications.h"
#include "iPhoneUI/ViewControllers/Messaging/Requests/P2GSpecialRequestsController.h"
#include "iPhoneUI/ViewControllers/Messaging/Thread/Headers/P2GSpecialRequestHeaderView.h"
#include "iPhoneUI/ViewControllers/Messaging/Thread/Rows/P2GMessageTableView.h"
#include "iPhoneUI/ViewControllers/Messaging/Thread/ThreadReservation.h"
#include "iPhoneUI/ViewControllers/Messaging/Views/Bubbles/P2GBubbleView.h"
#include "iPhoneUI/ViewControllers/Messaging/Views/Input/P2GInputViewController.h"

using enum P2GThreadKeyboardMode;

// Tabs

void P2GMessageThreadViewController::createTabs(const KeyboardModes &modes)
{
    keyboardModes_ = modes;
    std::vector<P2GAccessoryTab> tabs;
    for (const P2GThreadKeyboardMode mode : modes) {
        if (mode == Message)
            tabs.push_back(
                {IconGlyph::outlinedMessage, translatedStringForTag("type_message_here"), messageInputView_});
        else
            tabs.push_back({IconGlyph::outlinedRoomService, translatedStringForTag("special_requests"),
                            std::make_shared<P2GSpecialRequestHeaderView>()});
    }
    accessoryTabView_->setTabs(std::move(tabs));
    if (std::ranges::find(modes, keyboardMode_) == modes.end())
        keyboardMode_ = modes.front();
    applyKeyboardMode();
}

void P2GMessageThreadViewController::setKeyboardMode(P2GThreadKeyboardMode mode)
{
    if (std::exchange(keyboardMode_, mode) != mode && isViewLoaded())
        applyKeyboardMode();
}

void P2GMessageThreadViewController::applyKeyboardMode()
{
    messageInputView_->setTextViewInputViewController(keyboardMode_ == Requests ? requestsMenu_ : nullptr);
    selectTabOfKeyboardMode();
    updateCollapsed(messageInputView_->textViewIsFirstResponder());
}

void P2GMessageThreadViewController::selectTabOfKeyboardMode()
{
    const auto mode = std::ranges::find(keyboardModes_, keyboardMode_);
    if (mode != keyboardModes_.end())
        accessoryTabView_->selectViewAtIndex(int(mode - keyboardModes_.begin()));
}

void P2GMessageThreadViewController::accessoryTabViewDidSelectViewAtIndex(P2GAccessoryTabView &, int index)
{
    GoogleAnalyticsHelper::trackEvent("Tab Changed", "iOS Messaging", "Tab tapped", index);
    setKeyboardMode(keyboardModes_[size_t(index)]);
    messageInputView_->makeTextViewBecomeFirstResponder();
}

void P2GMessageThreadViewController::accessoryTabViewDidTapUnselectedView(P2GAccessoryTabView &)
{
    presentKeyboardForMessageInputView();
}

void P2GMessageThreadViewController::messageInputViewDidTapKeyboardModeButton(P2GMessageInputView &)
{
    setKeyboardMode(keyboardMode_ == Message ? Requests : Message);
}

// While the guest makes a request, its steps take the whole space of the keyboard and the bar.
void P2GMessageThreadViewController::updateCollapsed(bool isTextViewFirstResponder)
{
    accessoryTabView_->setCollapsed(isTextViewFirstResponder && keyboardMode_ == Requests
                                    && !specialRequestsController_->isRootViewControllerVisible());
}

// Focus

void P2GMessageThreadViewController::presentKeyboardForMessageInputView()
{
    selectTabOfKeyboardMode();
    messageInputView_->makeTextViewBecomeFirstResponder();
}

void P2GMessageThreadViewController::messageInputViewTextViewWillBecomeFirstResponder(P2GMessageInputView &)
{
    updateCollapsed(true);
    selectTabOfKeyboardMode();
}

void P2GMessageThreadViewController::messageInputViewTextViewWillResignFirstResponder(P2GMessageInputView &)
{
    updateCollapsed(false);
}

void P2GMessageThreadViewController::handleReadonlyChanged()
{
    if (viewModel_->isReadonly()) {
        messageInputView_->makeTextViewResignFirstResponder();
        resignFirstResponder();
        return;
    }
    if (!messageInputView_->textViewIsFirstResponder())
        becomeFirstResponder();
    // Nothing can be requested any more for such a stay.
    if (reservation_->isStayOver()) {
        if (keyboardModes_.size() > 1)
            createTabs({Message});
    } else if (pushAlert_.expired()) {
        presentKeyboardForMessageInputView();
    }
}

bool P2GMessageThreadViewController::gestureRecognizerShouldReceiveTouch(UIGestureRecognizer &, UITouch &touch)
{
    return !std::dynamic_pointer_cast<UIControl>(touch.view());
}

void P2GMessageThreadViewController::tapToDismissAction()
{
    if (!messageInputView_->textViewIsFirstResponder())
        return;
    GoogleAnalyticsHelper::trackEvent("Keyboard closed by tap", "iOS Messaging", "Dismissing keyboard");
    messageInputView_->makeTextViewResignFirstResponder();
}

// Layout

void P2GMessageThreadViewController::keyboardWillMove(const QVariantMap &info)
{
    view()->layoutIfNeeded();
    const QRectF keyboard = view()->convertRectFrom(info[UIKeyboardFrameEndUserInfoKey].toRectF(), nullptr);
    const double overlap = std::max(0.0, tableView_->frame().bottom() - keyboard.top());
    const bool isClosing = overlap < std::exchange(keyboardOverlap_, overlap);
    if (isClosing && tableView_->isDragging())
        GoogleAnalyticsHelper::trackEvent("Keyboard closed with swipe", "iOS Messaging", "Dismissing keyboard");

    const bool wasAtEnd = std::exchange(shouldScrollToBottomAfterAppearance_, false) || tableView_->isAtEnd();
    noMessagesViewVerticalCenterConstraint_->setConstant(-overlap / 2);
    UIView::animate(keyboardAnimation(info), [&] {
        // The tabs stand on the bar.
        tableView_->setContentInset({.bottom = overlap > 0 ? overlap + P2GAccessoryTabView::tabBarHeight : 0});
        if (wasAtEnd && !tableView_->isDragging())
            tableView_->scrollToEnd(false);
        view()->layoutIfNeeded();
    });
}
