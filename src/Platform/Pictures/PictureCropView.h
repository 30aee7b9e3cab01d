#pragma once

#include "Platform/Scrolling/UIScrollView.h"

class CAShapeLayer;
class UIImageView;

enum class PictureCropShape { Square, Circle };

// A picture that the user moves and scales behind a window of the given shape. The result is always a square.
class PictureCropView : public UIView, public UIScrollViewDelegate
{
public:
    PictureCropView(const QImage &picture, PictureCropShape shape);

    // The visible square, in fractions of the picture's width and height.
    QRectF cropArea() const;
    // Cuts that area out of the picture in any size. Thread-safe.
    static QImage crop(const QImage &picture, const QRectF &area);

    // The bottom of the view, which stays clear for buttons.
    static constexpr double barHeight = 72;

    void layoutSubviews() override;
    // The picture can be moved from anywhere above the bar.
    UIView *hitTest(const QPointF &point, const UIEvent *event) override;
    std::shared_ptr<UIView> viewForZooming(UIScrollView &) override;

private:
    QRectF cropFrame() const;

    const QImage picture_;
    const PictureCropShape shape_;
    const std::shared_ptr<UIScrollView> scrollView_;
    const std::shared_ptr<UIImageView> imageView_;
    const std::shared_ptr<CAShapeLayer> shade_;
    QSizeF shownSize_;
};
