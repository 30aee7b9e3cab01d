#pragma once

#include "Platform/Views/UIView.h"

class RZPopoverMessageView;
class UIImageView;
class UILabel;

class RZPopoverMessageViewDelegate
{
public:
    virtual ~RZPopoverMessageViewDelegate() = default;
    // Being presented has moved or resized it.
    virtual void popoverMessageViewDidUpdateFrame(RZPopoverMessageView &view) = 0;
};

// A tip across the whole width, with an arrow down to what it is about.
class RZPopoverMessageView : public UIView
{
public:
    explicit RZPopoverMessageView(const QRectF &frame = {});

    QString text() const;
    void setText(const QString &text);
    void setDelegate(Weak<RZPopoverMessageViewDelegate> delegate) { delegate_ = std::move(delegate); }

    // Right above the rectangle of that view.
    void presentFromRect(const QRectF &rect, UIView &view, bool animated);
    void dismissAnimated(bool animated);

    void layoutSubviews() override;

private:
    void resize();

    const std::shared_ptr<UIImageView> arrowView_;
    const std::shared_ptr<UILabel> textLabel_;
    Weak<RZPopoverMessageViewDelegate> delegate_;
    int presentations_ = 0;
};
