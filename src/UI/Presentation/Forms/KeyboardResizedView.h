#pragma once

#include "Platform/Views/UIView.h"

class KeyboardResizedView;

class KeyboardResizedViewDelegate
{
public:
    virtual ~KeyboardResizedViewDelegate() = default;
    // Changes made here are animated with the keyboard.
    virtual void keyboardResizedViewAnimateKeyboardAppearance(KeyboardResizedView &view, bool keyboardIsShown) = 0;
};

// Resizes its content to end at the top of the keyboard.
class KeyboardResizedView : public UIView
{
public:
    explicit KeyboardResizedView(const QRectF &frame = {});

    const std::shared_ptr<UIView> &contentView() const { return contentView_; }
    void setContentView(const std::shared_ptr<UIView> &view);
    void setDelegate(Weak<KeyboardResizedViewDelegate> delegate) { delegate_ = std::move(delegate); }

    void layoutSubviews() override;

private:
    QRectF contentViewFrame() const;
    void follow(const QVariantMap &keyboardInfo, bool isShown);

    std::shared_ptr<UIView> contentView_;
    Weak<KeyboardResizedViewDelegate> delegate_;
    Subscription keyboardShows_, keyboardHides_;
};
