#include "UI/Presentation/Forms/KeyboardResizedView.h"

#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/TextInput/UIKeyboard.h"
#include "Platform/TextInput/UIKeyboardNotifications.h"

KeyboardResizedView::KeyboardResizedView(const QRectF &frame) : UIView(frame)
{
    keyboardShows_ = NotificationCenter::observe(UIKeyboardWillShowNotification,
                                                 [this](const Notification &keyboard) { follow(keyboard.info, true); });
    keyboardHides_ = NotificationCenter::observe(UIKeyboardWillHideNotification,
                                                 [this](const Notification &keyboard) { follow(keyboard.info, false); });
}

void KeyboardResizedView::setContentView(const std::shared_ptr<UIView> &view)
{
    if (view == contentView_)
        return;
    if (contentView_)
        contentView_->removeFromSuperview();
    contentView_ = view;
    if (contentView_)
        addSubview(contentView_);
}

QRectF KeyboardResizedView::contentViewFrame() const
{
    const QRectF &keyboard = UIKeyboard::shared().frame();
    QRectF frame = bounds();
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
        if (contentView_)
            contentView_->layoutIfNeeded();
        if (delegate_)
            delegate_->keyboardResizedViewAnimateKeyboardAppearance(*this, isShown);
    });
}
