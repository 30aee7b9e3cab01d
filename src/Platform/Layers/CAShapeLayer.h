/*
 * Holds a path and the values that style it, and takes part in CALayer's painting through
 * hasOwnContents() and drawContents(). Each setter goes through CALayer::set(), which ignores an
 * equal value and otherwise marks the layer as changed and may start an animation if a transaction
 * asks for one. Writing a member directly would skip both.
 */
#pragma once

#include "Platform/Layers/CALayer.h"

// Draws a path: filled, stroked, or a part of its stroke.
class CAShapeLayer : public CALayer
{
public:
    const Fields &fields() const override;

    const QPainterPath &path() const { return path_; }
    void setPath(const QPainterPath &path) { set("path", path_, path); }
    const QColor &fillColor() const { return fillColor_; }
    void setFillColor(const QColor &color) { set("fillColor", fillColor_, color); }
    Qt::FillRule fillRule() const { return fillRule_; }
    void setFillRule(Qt::FillRule rule) { set("fillRule", fillRule_, rule); }
    const QColor &strokeColor() const { return strokeColor_; }
    void setStrokeColor(const QColor &color) { set("strokeColor", strokeColor_, color); }
    double lineWidth() const { return lineWidth_; }
    void setLineWidth(double width) { set("lineWidth", lineWidth_, width); }
    // The part of the stroke that is drawn, as fractions of its length.
    double strokeStart() const { return strokeStart_; }
    // Not clamped here; a start at or past the end draws no stroke.
    void setStrokeStart(double start) { set("strokeStart", strokeStart_, start); }
    double strokeEnd() const { return strokeEnd_; }
    void setStrokeEnd(double end) { set("strokeEnd", strokeEnd_, end); }
    Qt::PenCapStyle lineCap() const { return lineCap_; }
    void setLineCap(Qt::PenCapStyle cap) { set("lineCap", lineCap_, cap); }
    // Lengths of dashes and gaps in points.
    const QVariantList &lineDashPattern() const { return lineDashPattern_; }
    void setLineDashPattern(const QVariantList &pattern) { set("lineDashPattern", lineDashPattern_, pattern); }

protected:
    // Looks at the path alone, so it stays true when both colors are transparent.
    bool hasOwnContents() const override { return !path_.isEmpty(); }
    void drawContents(QPainter &painter) override;

private:
    QPainterPath path_;
    QColor fillColor_{Qt::black};
    // Transparent, so a new layer is only filled until a stroke color is set.
    QColor strokeColor_{0, 0, 0, 0};
    double lineWidth_ = 1;
    double strokeStart_ = 0;
    double strokeEnd_ = 1;
    // Empty means an undashed line.
    QVariantList lineDashPattern_;
    Qt::FillRule fillRule_ = Qt::WindingFill;
    Qt::PenCapStyle lineCap_ = Qt::FlatCap;
};
