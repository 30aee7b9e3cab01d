#pragma once

#include "Platform/Views/UIView.h"

class RZPopoverMessageView;
class UIImageView;
class UILabel;

class RZPopoverMessageViewDelegate
{
public:
    virtual ~RZPopoverMessageViewDelegate() = default;
    // Called when presenting has moved or resized the view.
    virtual void popoverMessageViewDidUpdateFrame(RZPopoverMessageView &view) = 0;
};

// A full-width tip with an arrow pointing down at its subject.
class RZPopoverMessageView : public UIView
{
public:
    explicit RZPopoverMessageView(const QRectF &frame = {});

    QString text() const;
    void setText(const QString &text);
    void setDelegate(Weak<RZPopoverMessageViewDelegate> delegate) { delegate_ = std::move(delegate); }

    // Shows the tip directly above the rectangle.
    void presentFromRect(const QRectF &rect, UIView &view, bool animated);
    // Shows the tip above a button inside the view, also after the view was resized.
    void presentAbove(UIView &button, UIView &view, bool animated);
    void dismissAnimated(bool animated);

    void layoutSubviews() override;

private:
    void resize();
    QRectF rectOfButtonIn(const UIView &view) const;

    const std::shared_ptr<UIImageView> arrowView_;
    const std::shared_ptr<UILabel> textLabel_;
    Weak<RZPopoverMessageViewDelegate> delegate_;
    Weak<UIView> button_;
    QRectF rect_; // above which it is
    int presentations_ = 0;
};
