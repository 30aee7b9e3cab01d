#pragma once

#include "Platform/TextInput/Keyboard/InputWindow.h"

// Magnifies the area under the finger while it drags the caret.
class TextMagnifier : public InputWindow
{
public:
    TextMagnifier();

    // The point is on the screen.
    void magnifyAt(const QPointF &point);
    void drawRect(QPainter &painter, const QRectF &rect) override;

private:
    QPointF point_;
};
