/*
 * Switches the area below a thread between typing a message and choosing a request, and keeps
 * unsent text outside the bar, stored by thread. A change of mode, whether from a tab, a button or
 * typing, goes through setMode and applyMode, which bring the input view, the selected tab and the
 * collapsed state into line. Before load a mode is only remembered, and load then builds the tabs
 * and applies it.
 */
#include "iPhoneUI/ViewControllers/Messaging/Thread/ThreadInputBar.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Core/Support/IconGlyph.h"
#include "Core/Support/Identity/UnsentTexts.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"
#include "Platform/Foundation/Singletons.h"
#include "iPhoneUI/ViewControllers/Messaging/Requests/P2GSpecialRequestsController.h"
#include "iPhoneUI/ViewControllers/Messaging/Thread/Headers/P2GSpecialRequestHeaderView.h"
#include "iPhoneUI/ViewControllers/Messaging/Views/Input/P2GInputViewController.h"

using enum P2GThreadKeyboardMode;

static constexpr double shortestInput = 44, highestInput = 120;

static QString &unsentText(const QString &threadIdentifier)
{
    // Returns a reference into the shared store, so callers can assign or clear the text directly.
    return singleton([] { return UnsentTexts<QString, QString>(); })[threadIdentifier];
}

// requestsMenu_ is built from requests_, because the parameter has been moved from. The members
// must stay declared in that order.
ThreadInputBar::ThreadInputBar(const QString &threadIdentifier, std::shared_ptr<P2GSpecialRequestsController> requests,
                               Modes modes, std::function<void(const QString &text)> send)
    : threadIdentifier_(threadIdentifier), requests_(std::move(requests)), send_(std::move(send)),
      modes_(std::move(modes)), messageInputView_(std::make_shared<P2GMessageInputView>(highestInput, shortestInput)),
      requestsMenu_(std::make_shared<P2GInputViewController>(requests_->specialRequestsNavigationController())),
      accessoryTabView_(std::make_shared<P2GAccessoryTabView>())
{
}

void ThreadInputBar::load()
{
    messageInputView_->setDelegate(this);
    // Unsent text takes precedence over a mode chosen before loading, so that the guest sees it.
    if (!unsentText(threadIdentifier_).isEmpty())
        mode_ = Message;
    accessoryTabView_->setDelegate(this);
    requests_->setRootViewControllerVisibleChangedBlock(guarded(this, [this] { updateCollapsed(isEditing()); }));
    // Has no effect on createTabs, which applies the mode itself. From here on, setMode acts at
    // once.
    isLoaded_ = true;
    createTabs();
}

void ThreadInputBar::showUnsentText()
{
    const QString &text = unsentText(threadIdentifier_);
    if (text != messageInputView_->enteredText()) // keeps the cursor
        messageInputView_->setEnteredText(text);
}

void ThreadInputBar::createTabs()
{
    std::vector<P2GAccessoryTab> tabs;
    // Tabs are added in the order of modes_, so an index of a tab is also an index into modes_.
    for (const P2GThreadKeyboardMode mode : modes_) {
        if (mode == Message)
            tabs.push_back(
                {IconGlyph::outlinedMessage, translatedStringForTag("type_message_here"), messageInputView_});
        else
            tabs.push_back({IconGlyph::outlinedRoomService, translatedStringForTag("special_requests"),
                            std::make_shared<P2GSpecialRequestHeaderView>()});
    }
    accessoryTabView_->setTabs(std::move(tabs));
    // A mode without a tab falls back to the first one: with only Message left, Requests becomes
    // Message. The list must not be empty.
    if (std::ranges::find(modes_, mode_) == modes_.end())
        mode_ = modes_.front();
    applyMode();
}

void ThreadInputBar::removeRequests()
{
    if (modes_.size() == 1)
        return;
    modes_ = {Message};
    createTabs();
}

void ThreadInputBar::setMode(P2GThreadKeyboardMode mode)
{
    // Setting the current mode again does nothing, so calling this on each keystroke is cheap.
    if (std::exchange(mode_, mode) != mode && isLoaded_)
        applyMode();
}

void ThreadInputBar::applyMode()
{
    // Null brings back the normal keyboard.
    messageInputView_->setTextViewInputViewController(mode_ == Requests ? requestsMenu_ : nullptr);
    selectTabOfMode();
    updateCollapsed(isEditing());
}

void ThreadInputBar::selectTabOfMode()
{
    const auto mode = std::ranges::find(modes_, mode_);
    if (mode != modes_.end())
        accessoryTabView_->selectViewAtIndex(int(mode - modes_.begin()));
}

// While the guest makes a request, its steps take the whole space of the keyboard and the bar.
void ThreadInputBar::updateCollapsed(bool isEditing)
{
    // The state of editing is a parameter because the callbacks run before the text view has
    // changed its own state.
    accessoryTabView_->setCollapsed(isEditing && mode_ == Requests && !requests_->isRootViewControllerVisible());
}

void ThreadInputBar::beginEditing()
{
    selectTabOfMode();
    messageInputView_->makeTextViewBecomeFirstResponder();
}

void ThreadInputBar::messageInputViewDidFinishInputText(P2GMessageInputView &, const QString &text)
{
    // The stored text is cleared before sending, so send_ already finds the store without it.
    unsentText(threadIdentifier_).clear();
    send_(text);
}

void ThreadInputBar::messageInputViewTextViewDidChange(P2GMessageInputView &input)
{
    unsentText(threadIdentifier_) = input.enteredText();
    // With a hardware keyboard the guest can type while the requests hide the text.
    setMode(Message);
}

void ThreadInputBar::messageInputViewDidTapKeyboardModeButton(P2GMessageInputView &)
{
    setMode(mode_ == Message ? Requests : Message);
}

void ThreadInputBar::messageInputViewTextViewWillBecomeFirstResponder(P2GMessageInputView &)
{
    // The text view is about to take focus, so isEditing() can't be relied on yet.
    updateCollapsed(true);
    selectTabOfMode();
}

void ThreadInputBar::accessoryTabViewDidSelectViewAtIndex(P2GAccessoryTabView &, int index)
{
    GoogleAnalyticsHelper::trackEvent("Tab Changed", "iOS Messaging", "Tab tapped", index);
    // The mode is set before the focus, so the right input view is in place when the keyboard area
    // opens.
    setMode(modes_[size_t(index)]);
    messageInputView_->makeTextViewBecomeFirstResponder();
}
