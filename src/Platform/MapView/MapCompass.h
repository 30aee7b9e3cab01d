#pragma once

#include "Platform/Views/UIView.h"

// A needle that points up. The map turns it towards north.
class MapCompass : public UIView
{
public:
    MapCompass();

    void drawRect(QPainter &painter, const QRectF &rect) override;
};
