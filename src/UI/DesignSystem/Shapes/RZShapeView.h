#pragma once

#include "Platform/Layers/CAShapeLayer.h"
#include "Platform/Views/UIView.h"

// A shape that fills the view, stroked in the view's tint. Set other properties on the layer.
class RZShapeView : public UIView
{
public:
    explicit RZShapeView(const QRectF &frame = {}) : UIView(frame, std::make_shared<CAShapeLayer>()) {}

    CAShapeLayer &shapeLayer() const { return static_cast<CAShapeLayer &>(*layer()); }
    void setPath(const QPainterPath &path, bool animated = false);
    // The callback builds the path for the view's bounds.
    void setPathBlock(std::function<QPainterPath(const QRectF &bounds)> pathBlock);

    void layoutSubviews() override;
    void tintColorDidChange() override { shapeLayer().setStrokeColor(tintColor()); }

private:
    std::function<QPainterPath(const QRectF &)> pathBlock_;
};
