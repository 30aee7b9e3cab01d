#pragma once

#include "Platform/Views/UIView.h"
#include "UI/DesignSystem/ResvanaColors.h"

enum class RZSeparatorOrientation { Horizontal, Vertical };

// A one-pixel line at the top or left edge of the view.
class RZSeparatorView : public UIView
{
public:
    explicit RZSeparatorView(RZSeparatorOrientation orientation = RZSeparatorOrientation::Horizontal);

    RZSeparatorOrientation orientation() const { return orientation_; }
    void setOrientation(RZSeparatorOrientation orientation);
    const QColor &lineColor() const { return lineColor_; }
    void setLineColor(const QColor &color);
    // Only the two insets at the line's ends are used.
    const UIEdgeInsets &inset() const { return inset_; }
    void setInset(const UIEdgeInsets &inset);

    QSizeF intrinsicContentSize() const override;
    void drawRect(QPainter &painter, const QRectF &rect) override;

private:
    RZSeparatorOrientation orientation_;
    QColor lineColor_ = resvanaGrayColor03();
    UIEdgeInsets inset_;
};
