#pragma once

#include "Platform/Views/UIView.h"

// A needle that points north, which on our maps is always up.
class MapCompass : public UIView
{
public:
    MapCompass();

    void drawRect(QPainter &painter, const QRectF &rect) override;
};
