#pragma once

#include "Platform/Views/UIView.h"

// An end of a selection: a bar as high as the line, with a knob to draw it by.
class SelectionHandle : public UIView
{
public:
    enum class End { Start, End };

    explicit SelectionHandle(End end);

    void placeAt(const QRectF &caret);
    void drawRect(QPainter &painter, const QRectF &rect) override;

private:
    const End end_;
};
