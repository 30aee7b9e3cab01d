#pragma once

#include "Platform/Views/UIView.h"

// One end of the selection band: rounded on the outer side and straight on the other.
class RoundedSideView : public UIView
{
public:
    enum Side { Leading, Trailing };

    explicit RoundedSideView(Side side) : side_(side) { setHidden(true); }

    void setColor(const QColor &color);
    void drawRect(QPainter &painter, const QRectF &rect) override;

private:
    const Side side_;
    QColor color_;
};
