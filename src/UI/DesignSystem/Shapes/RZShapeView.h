#pragma once

#include "Platform/Layers/CAShapeLayer.h"
#include "Platform/Views/UIView.h"

// One shape that fills the view. Its line has the view's tint; everything else is set on the layer.
class RZShapeView : public UIView
{
public:
    explicit RZShapeView(const QRectF &frame = {}) : UIView(frame, std::make_shared<CAShapeLayer>()) {}

    CAShapeLayer &shapeLayer() const { return static_cast<CAShapeLayer &>(*layer()); }
    void setPath(const QPainterPath &path, bool animated = false);
    // Makes the path for the size that the view has.
    void setPathBlock(std::function<QPainterPath(const QRectF &bounds)> pathBlock);

    void layoutSubviews() override;
    void tintColorDidChange() override { shapeLayer().setStrokeColor(tintColor()); }

private:
    std::function<QPainterPath(const QRectF &)> pathBlock_;
};
