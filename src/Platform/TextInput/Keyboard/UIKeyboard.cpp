/*
 * Moves an accessory bar and an input view or keys in step with the focus. A change of focus, key
 * window or screen size leads to follow(), which asks the responder for its views and passes them
 * to show(), or slides the dock out if there are none. Changes of the final frame go through
 * moveTo(), which posts the notifications around the animation. Window and dock live from the
 * first show until a hiding movement has finished.
 */
#include "Platform/TextInput/Keyboard/UIKeyboard.h"

#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/Foundation/Singletons.h"
#include "Platform/TextInput/Keyboard/InputDock.h"
#include "Platform/TextInput/Keyboard/InputWindow.h"
#include "Platform/TextInput/Keyboard/KeyboardView.h"
#include "Platform/TextInput/Keyboard/UIKeyboardNotifications.h"
#include "Platform/TextInput/UITextInput.h"
#include "Platform/Views/Gestures/HastyTaps.h"
#include "Platform/Views/KeyboardDrag.h"
#include "Platform/Views/UIApplication.h"
#include "Platform/Views/UIScreen.h"
#include "Platform/Views/UIViewController.h"

#include <QGuiApplication>

struct UIKeyboard::Content
{
    std::shared_ptr<UIView> accessory, input;
    std::shared_ptr<UIViewController> controller;
    double inputHeight = 0;
};

UIKeyboard &UIKeyboard::shared()
{
    return singleton([] { return UIKeyboard(); });
}

UIKeyboard::UIKeyboard()
{
    watching_.on(UIFirstResponderDidChangeNotification, [this] {
        const UIWindow *window = UIApplication::shared().keyWindow();
        if (!window || window->firstResponder() != responder_.get()) // a text can get the focus back at once
            showsKeys_ = areKeysEnabled_;
        follow();
    });
    watching_.on(UIWindowDidBecomeKeyNotification, [this] { follow(); });
    watching_.on(UIKeyboardDragNotification, [this](const Notification &posted) { followDrag(posted.info); });
    watching_ += UIScreen::main().observe("bounds", [this] {
        // While hidden there is no frame to adapt; the next show computes it from the new bounds.
        if (!frame_.isNull())
            follow();
    });
}

UIKeyboard::~UIKeyboard() = default;

// Responder and input views

void UIKeyboard::follow()
{
    // Lets Qt ask again whether the focus takes input method text. It stands before the early
    // return, so it also happens when the focus is given back.
    QGuiApplication::inputMethod()->update(Qt::ImEnabled);
    UIWindow *const window = UIApplication::shared().keyWindow();
    UIResponder *const responder = window ? window->firstResponder() : nullptr;
    if (!responder && giveFocusBack())
        return;
    // Compared before responder_ is overwritten; show() uses it to notify even if the frame stays
    // the same.
    const bool isAnother = responder_ != responder;
    responder_ = responder;
    const Content content = responder ? contentFor(*responder) : Content();
    if (content.accessory || content.input)
        show(content, isAnother);
    else if (!frame_.isNull())
        moveTo(frame_.translated(0, frame_.height()), false);
}

// Returns the focus to the responder that owns a persistent accessory bar, so that the bar stays on screen until
// another screen is presented.
bool UIKeyboard::giveFocusBack()
{
    const std::shared_ptr<UIResponder> owner = accessoryOwner_.lock();
    const auto *screen = dynamic_cast<const UIViewController *>(owner.get());
    if (!owner || responder_ == owner.get() || (screen && screen->presentedViewController()))
        return false;
    // If only the key window has changed, the old responder is still first in its own window, and
    // the focus must not be taken from it.
    const bool wasLeft = responder_ && !responder_->isFirstResponder();
    return wasLeft && owner->becomeFirstResponder();
}

// A bar is outside the responder chain while the keyboard is hidden, for example by an alert in another window. Its
// text field still has the focus of its own window.
UIResponder *UIKeyboard::responderAfter(const UIResponder &responder) const
{
    UIResponder *const next = responder.nextResponder();
    return next || static_cast<const UIResponder *>(bar_.get()) != &responder ? next : barOwner_.get();
}

// Walks up from the responder to the nearest accessory view and remembers its owner, then chooses
// the input: a controller's view, else the responder's own input view, else the keys. The content
// may come back empty, which makes follow() hide the dock.
UIKeyboard::Content UIKeyboard::contentFor(UIResponder &responder)
{
    Content content;
    accessoryOwner_ = nullptr;
    for (UIResponder *owner = &responder; owner && !content.accessory; owner = responderAfter(*owner)) {
        content.accessory = owner->inputAccessoryView();
        if (content.accessory)
            accessoryOwner_ = owner;
    }
    // A bar that belongs to a responder further up outlives the field that has the focus. It is
    // remembered so that responderAfter() can still get from the bar to its owner.
    if (content.accessory && accessoryOwner_ != &responder) {
        bar_ = content.accessory;
        barOwner_ = accessoryOwner_;
    }
    const QSizeF screen = UIScreen::main().bounds().size();
    content.inputHeight = KeyboardView::heightOn(screen);
    content.controller = responder.inputViewController();
    content.input = content.controller ? content.controller->view() : responder.inputView();
    if (content.input) {
        const double own =
            content.controller ? content.controller->preferredContentSize().height() : content.input->bounds().height();
        // A height of 0 means that the view states none, and it gets the height of the keys.
        content.inputHeight = own > 0 ? own : content.inputHeight;
    } else if (auto *text = dynamic_cast<UITextInput *>(&responder); showsKeys_ && text && text->takesKeyboard()) {
        // One keyboard view is made on first use and attached anew to whichever text has the
        // focus.
        if (!keys_)
            keys_ = std::make_shared<KeyboardView>();
        keys_->attachTo(*text, responder);
        content.input = keys_;
    }
    return content;
}

void UIKeyboard::updateKeys()
{
    // Takes over the setting and compares the former value with it. follow() then finds the same
    // responder, so notifications go out only if the frame changes.
    if (std::exchange(showsKeys_, areKeysEnabled_) != areKeysEnabled_)
        follow();
}

void UIKeyboard::textChanged()
{
    // The view is kept after use, so its superview tells whether the keys are in place now.
    if (keys_ && keys_->superview())
        keys_->textChanged();
}

// Showing and hiding

void UIKeyboard::show(const Content &content, bool isForAnother)
{
    if (!window_) {
        window_ = std::make_shared<InputWindow>();
        dock_ = std::make_shared<InputDock>([this] { accessoryChanged(); });
        window_->addSubview(dock_);
    }
    // The old controller hears that it goes before its view is replaced, and the new one that it
    // comes after its view is in the dock.
    if (controller_ && controller_ != content.controller)
        controller_->setAppearance(false, false);
    dock_->setNextResponder(accessoryOwner_);
    dock_->setContent(content.accessory, content.input, content.inputHeight);
    if (const auto old = std::exchange(controller_, content.controller); controller_ && controller_ != old)
        controller_->setAppearance(true, false);
    // Notify for every new field, even if the frame is unchanged, so that observers can scroll to it.
    if (isForAnother || wantedFrame() != frame_)
        moveTo(wantedFrame(), true);
}

QRectF UIKeyboard::wantedFrame() const
{
    const QRectF screen = UIScreen::main().bounds();
    const double height = dock_->heightIn(screen.width());
    // On a screen of 400 by 800, a dock 300 high gives a top of 500.
    return {0, screen.height() - height, screen.width(), height};
}

void UIKeyboard::accessoryChanged()
{
    if (!frame_.isNull() && wantedFrame() != frame_)
        moveTo(wantedFrame(), true);
}

void UIKeyboard::moveTo(const QRectF &frame, bool isShown)
{
    // From the hidden state, the movement starts just below its end position, so the dock slides
    // in.
    const QRectF before = frame_.isNull() ? frame.translated(0, frame.height()) : frame_;
    const double duration = UIView::areAnimationsEnabled() ? 0.25 : 0;
    const QVariantMap info{{UIKeyboardFrameBeginUserInfoKey, before},
                           {UIKeyboardFrameEndUserInfoKey, frame},
                           {UIKeyboardAnimationDurationUserInfoKey, duration},
                           {UIKeyboardAnimationCurveUserInfoKey, keyboardCurveNumber}};
    const auto post = [info](const QString &name) { NotificationCenter::post(name, nullptr, info); };
    // Identifies this movement. Observers and later calls can start another, and the steps below
    // compare the numbers to find out whether this one is still the latest.
    const int movement = ++movements_;
    const double formerHeight = frame_.height();
    // Set before the notifications, so that an observer who asks for frame() gets the final one,
    // which is null when hiding.
    frame_ = isShown ? frame : QRectF();
    // Not when they grow a little: "Next" can be tapped quickly, also if each field has a bar of its own.
    constexpr double barHeight = 44;
    // From 300 to 340 is a change of 40 and doesn't count; showing from hidden counts the whole
    // height.
    if (std::abs(frame_.height() - formerHeight) >= barHeight)
        HastyTaps::shared().screenChanged(false);
    // A new dock has no frame yet. Without this start position and layout, the animation would
    // begin from an empty rectangle.
    if (dock_->frame().isEmpty()) {
        dock_->setFrame(before);
        dock_->layoutIfNeeded();
    }
    post(UIKeyboardWillChangeFrameNotification);
    post(isShown ? UIKeyboardWillShowNotification : UIKeyboardWillHideNotification);
    if (movement != movements_) // an observer has started another keyboard change
        return;
    // The first block captures by reference and relies on running before moveTo() returns. The
    // completion can come later and therefore copies what it needs.
    UIView::animate(
        keyboardAnimation(info),
        [&] {
            dock_->setFrame(frame);
            dock_->layoutIfNeeded();
            // Observers have adjusted their layout by now.
            if (auto *writing = dynamic_cast<UIView *>(responder_.get()))
                writing->scrollIntoView(writing->bounds());
        },
        [this, post, movement, isShown](bool) {
            // The newer movement finishes the work. Without this check, a hiding that was
            // overtaken by a show would remove the dock that is in use again.
            if (movement != movements_)
                return;
            if (!isShown) {
                if (const auto controller = std::exchange(controller_, nullptr))
                    controller->setAppearance(false, false);
                dock_->removeFromSuperview();
                dock_ = nullptr;
                window_ = nullptr;
            }
            post(UIKeyboardDidChangeFrameNotification);
            post(isShown ? UIKeyboardDidShowNotification : UIKeyboardDidHideNotification);
        });
}

// Only an accessory bar that stays on the screen stops the keyboard.
void UIKeyboard::followDrag(const QVariantMap &info)
{
    auto *const writing = dynamic_cast<UIView *>(responder_.get());
    if (!writing || frame_.isNull())
        return;
    const bool keepsBar = accessoryOwner_ && accessoryOwner_ != responder_;
    // With a lasting bar, the dock goes down by the input's height at most, and the bar remains
    // above the edge.
    const double longest = keepsBar ? dock_->inputHeight() : frame_.height();
    const double pushed = dock_->frame().top() - frame_.top();
    constexpr double carry = 0.2; // seconds for which the keyboard would move on
    if (info.contains("y")) {
        // With a top of 500, a finger at 560 pushes the dock down by 60, and one at 450 leaves it
        // in place. frame_ stays unchanged during the drag.
        const double push = std::clamp(info["y"].toDouble() - frame_.top(), 0.0, longest);
        // Without "y" in the info, the drag has ended. With longest at 300, a push of 100 and a
        // velocity of 300 give 100 + 60 = 160, more than 150, so the keyboard goes; at a velocity
        // of 200 it is 140, and it slides back.
        if (push != pushed)
            UIView::performWithoutAnimation([&] { dock_->setFrame(frame_.translated(0, push)); });
    } else if (pushed > 0 && pushed + carry * info["velocity"].toDouble() > longest / 2) {
        writing->resignFirstResponder();
    } else if (pushed > 0) {
        UIView::animate(0.25, [this] { dock_->setFrame(frame_); });
    }
}
