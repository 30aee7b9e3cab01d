#pragma once

#include "Platform/Views/UIView.h"

// Shows enlarged what lies under the finger while it moves the caret.
class TextMagnifier : public UIView
{
public:
    TextMagnifier();

    // A point of the window that is looked at.
    void magnifyAt(const QPointF &point, UIWindow &window);
    void drawRect(QPainter &painter, const QRectF &rect) override;

private:
    Weak<UIWindow> window_;
    QPointF point_;
};
