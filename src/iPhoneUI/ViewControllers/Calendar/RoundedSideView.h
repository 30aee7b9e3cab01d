#pragma once

#include "Platform/Views/UIView.h"

// An end of a band: round where the band begins, or where it ends, and straight on the other side.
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
