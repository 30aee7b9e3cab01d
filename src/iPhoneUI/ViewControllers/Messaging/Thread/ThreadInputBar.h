#pragma once

#include "iPhoneUI/ViewControllers/Messaging/Views/Input/P2GAccessoryTabView.h"
#include "iPhoneUI/ViewControllers/Messaging/Views/Input/P2GMessageInputView.h"

class P2GInputViewController;
class P2GSpecialRequestsController;

// What takes the place of the keyboard: nothing, or the menu of requests to the property.
enum class P2GThreadKeyboardMode { Message, Requests };

// The bar at the bottom of a thread, with a tab for each keyboard mode. Keeps unsent text for the next time
// that the thread is opened.
class ThreadInputBar : public Object, public P2GMessageInputViewDelegate, public P2GAccessoryTabViewDelegate
{
public:
    using Modes = std::vector<P2GThreadKeyboardMode>; // in the order of their tabs

    ThreadInputBar(const QString &threadIdentifier, std::shared_ptr<P2GSpecialRequestsController> requests, Modes modes,
                   std::function<void(const QString &text)> send);

    // Call it when the thread's view has loaded.
    void load();
    // Call it when the thread appears: another screen of it may have changed or sent the text.
    void showUnsentText();
    const std::shared_ptr<P2GAccessoryTabView> &view() const { return accessoryTabView_; }

    P2GThreadKeyboardMode mode() const { return mode_; }
    void setMode(P2GThreadKeyboardMode mode);
    void removeRequests();

    bool isEditing() const { return messageInputView_->textViewIsFirstResponder(); }
    void beginEditing();
    void endEditing() { messageInputView_->makeTextViewResignFirstResponder(); }

private:
    void createTabs();
    void applyMode();
    void selectTabOfMode();
    void updateCollapsed(bool isEditing);

    void messageInputViewDidFinishInputText(P2GMessageInputView &, const QString &text) override;
    void messageInputViewTextViewDidChange(P2GMessageInputView &input) override;
    void messageInputViewDidTapKeyboardModeButton(P2GMessageInputView &) override;
    void messageInputViewTextViewWillBecomeFirstResponder(P2GMessageInputView &) override;
    void messageInputViewTextViewWillResignFirstResponder(P2GMessageInputView &) override { updateCollapsed(false); }
    void accessoryTabViewDidSelectViewAtIndex(P2GAccessoryTabView &, int index) override;
    void accessoryTabViewDidTapUnselectedView(P2GAccessoryTabView &) override { beginEditing(); }

    const QString threadIdentifier_;
    const std::shared_ptr<P2GSpecialRequestsController> requests_;
    const std::function<void(const QString &)> send_;
    Modes modes_;
    P2GThreadKeyboardMode mode_ = P2GThreadKeyboardMode::Requests;
    bool isLoaded_ = false;
    const std::shared_ptr<P2GMessageInputView> messageInputView_;
    const std::shared_ptr<P2GInputViewController> requestsMenu_; // in place of the keyboard
    const std::shared_ptr<P2GAccessoryTabView> accessoryTabView_;
};
