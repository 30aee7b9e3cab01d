#pragma once

#include "Platform/Views/UIView.h"

// Magnifies the area under the finger while it drags the caret.
class TextMagnifier : public UIView
{
public:
    TextMagnifier();

    // The point is in window coordinates.
    void magnifyAt(const QPointF &point, UIWindow &window);
    void drawRect(QPainter &painter, const QRectF &rect) override;

private:
    Weak<UIWindow> window_;
    QPointF point_;
};
