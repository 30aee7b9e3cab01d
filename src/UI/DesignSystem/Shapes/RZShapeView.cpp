/*
 * Passes paths to the shape layer, either given directly or built by a callback that runs at each
 * layout.
 */
#include "UI/DesignSystem/Shapes/RZShapeView.h"

void RZShapeView::setPath(const QPainterPath &path, bool animated)
{
    if (animated)
        UIView::animate(0.25, [&] { shapeLayer().setPath(path); });
    else
        shapeLayer().setPath(path);
}

void RZShapeView::setPathBlock(std::function<QPainterPath(const QRectF &bounds)> pathBlock)
{
    pathBlock_ = std::move(pathBlock);
    setNeedsLayout();
}

void RZShapeView::layoutSubviews()
{
    // Once a callback is set, the next layout replaces any path given through setPath().
    if (pathBlock_)
        shapeLayer().setPath(pathBlock_(bounds()));
}
