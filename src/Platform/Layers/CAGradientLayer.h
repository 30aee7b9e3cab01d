#pragma once

#include "Platform/Layers/CALayer.h"

// A linear gradient. The start and end points are fractions of the layer's size.
class CAGradientLayer : public CALayer
{
public:
    const Fields &fields() const override;

    const QVariantList &colors() const { return colors_; }
    void setColors(const QVariantList &colors) { set("colors", colors_, colors); }
    // The colour stops, 0 to 1; evenly spaced if empty.
    const QVariantList &locations() const { return locations_; }
    void setLocations(const QVariantList &locations) { set("locations", locations_, locations); }
    const QPointF &startPoint() const { return startPoint_; }
    void setStartPoint(const QPointF &point) { set("startPoint", startPoint_, point); }
    const QPointF &endPoint() const { return endPoint_; }
    void setEndPoint(const QPointF &point) { set("endPoint", endPoint_, point); }

protected:
    bool hasOwnContents() const override { return !colors_.isEmpty(); }
    void drawContents(QPainter &painter) override;

private:
    QVariantList colors_;
    QVariantList locations_;
    QPointF startPoint_{0.5, 0};
    QPointF endPoint_{0.5, 1};
};
