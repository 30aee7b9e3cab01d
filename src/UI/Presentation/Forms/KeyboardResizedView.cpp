/*
 * Fits a content view into the space above the keyboard. Keyboard notifications start an animation
 * that redoes the layout and then calls the delegate, while ordinary layout passes use the same
 * frame calculation.
 */
#include "UI/Presentation/Forms/KeyboardResizedView.h"

#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/TextInput/Keyboard/UIKeyboard.h"
#include "Platform/TextInput/Keyboard/UIKeyboardNotifications.h"
#include "UI/ViewUtilities/ViewTree.h"

KeyboardResizedView::KeyboardResizedView(const QRectF &frame) : UIView(frame)
{
    const auto follow = [this](const QString &notice, bool isShown) {
        return NotificationCenter::observe(
            notice, [=, this](const Notification &keyboard) { this->follow(keyboard.info, isShown); });
    };
    keyboardShows_ = follow(UIKeyboardWillShowNotification, true);
    keyboardHides_ = follow(UIKeyboardWillHideNotification, false);
}

void KeyboardResizedView::setContentView(const std::shared_ptr<UIView> &view)
{
    replaceContent(*this, contentView_, view);
}

QRectF KeyboardResizedView::contentViewFrame() const
{
    // Read from the shared keyboard and not from a notification, so that a later layout also
    // leaves the space free.
    const QRectF &keyboard = UIKeyboard::shared().frame();
    QRectF frame = bounds();
    // For bounds from 0 to 600, a keyboard top at 400 ends the content there, while one at 700
    // leaves the full height.
    if (!keyboard.isEmpty())
        frame.setBottom(std::clamp(convertRectFrom(keyboard, nullptr).top(), frame.top(), frame.bottom()));
    return frame;
}

void KeyboardResizedView::layoutSubviews()
{
    if (contentView_)
        contentView_->setFrame(contentViewFrame());
}

void KeyboardResizedView::follow(const QVariantMap &keyboardInfo, bool isShown)
{
    UIView::animate(keyboardAnimation(keyboardInfo), [&] {
        layoutSubviews();
        // The content's own subviews must be laid out inside the animation too, or they would jump
        // at a later pass.
        if (contentView_)
            contentView_->layoutIfNeeded();
        if (delegate_)
            delegate_->keyboardResizedViewAnimateKeyboardAppearance(*this, isShown);
    });
}
