/*
 * Declares a spinner with a fixed size per style, which turns only while it is both started and in
 * a window.
 */
#pragma once

#include "Platform/Views/UIView.h"

enum class UIActivityIndicatorViewStyle { WhiteLarge, White, Gray };

// A spinner that indicates work in progress.
class UIActivityIndicatorView : public UIView
{
public:
    explicit UIActivityIndicatorView(UIActivityIndicatorViewStyle style = UIActivityIndicatorViewStyle::White);

    // Also resets the colour to the style's own.
    void setActivityIndicatorViewStyle(UIActivityIndicatorViewStyle style);
    const QColor &color() const { return color_; }
    void setColor(const QColor &color);
    void setHidesWhenStopped(bool hides);

    void startAnimating();
    void stopAnimating();
    bool isAnimating() const { return isAnimating_; }

    QSizeF intrinsicContentSize() const override;
    // Ignores the offered size, as the style alone decides.
    QSizeF sizeThatFits(const QSizeF &size) const override;
    void drawRect(QPainter &painter, const QRectF &rect) override;

protected:
    void didMoveToWindow() override;
    bool isElementByDefault() const override { return true; }
    QString defaultAccessibilityLabel() const override;
    unsigned defaultAccessibilityTraits() const override { return TraitUpdatesFrequently; }

private:
    void advanceFrame();

    // Has no default: the constructor sets it before the size is first read.
    UIActivityIndicatorViewStyle style_;
    QColor color_;
    // Held only while the spokes turn; its callback uses this view.
    Subscription timer_;
    int step_ = 0;
    bool hidesWhenStopped_ = true;
    bool isAnimating_ = false;
};
