#pragma once

#include "Platform/Views/UIView.h"

// A draggable handle at one end of a text selection.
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
