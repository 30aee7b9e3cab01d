#pragma once

#include "Platform/Views/UIView.h"

// Points to the trailing edge.
class UpcomingResvanaCardChevronView : public UIView
{
public:
    void drawRect(QPainter &painter, const QRectF &rect) override;
};
