/*
 * Lets a picture be moved and zoomed behind a shaded hole and turns the part seen in the hole into
 * a crop. layoutSubviews() gives the scroll view the hole's frame and makes the picture just cover
 * it, so the scroll view's bounds are the chosen square. cropArea() expresses them as fractions,
 * which crop() applies to the pixels of a picture in any resolution.
 */
#include "Platform/Pictures/PictureCropView.h"

#include "Platform/Controls/UIImageView.h"
#include "Platform/Layers/CAShapeLayer.h"

#include <QPainterPath>

PictureCropView::PictureCropView(const QImage &picture, PictureCropShape shape)
    : picture_(picture), shape_(shape), scrollView_(std::make_shared<UIScrollView>()),
      imageView_(std::make_shared<UIImageView>()), shade_(std::make_shared<CAShapeLayer>())
{
    setBackgroundColor(Qt::black);
    setClipsToBounds(true);
    imageView_->setImage(picture);
    imageView_->setIsAccessibilityElement(false);
    // The picture stays visible under the shade outside the hole; this view clips it at its own
    // edges.
    scrollView_->setClipsToBounds(false);
    scrollView_->setAlwaysBounceVertical(true);
    scrollView_->setAlwaysBounceHorizontal(true);
    scrollView_->setShowsVerticalScrollIndicator(false);
    scrollView_->setShowsHorizontalScrollIndicator(false);
    scrollView_->setMaximumZoomScale(5);
    scrollView_->setDelegate(this);
    scrollView_->addSubview(imageView_);
    addSubview(scrollView_);
    shade_->setFillColor(Qt::black);
    // The hole lies inside both the outer rectangle and its own outline, so this rule leaves it
    // unfilled.
    shade_->setFillRule(Qt::OddEvenFill);
    shade_->setOpacity(0.8F);
    layer()->addSublayer(shade_);
}

std::shared_ptr<UIView> PictureCropView::viewForZooming(UIScrollView &)
{
    return imageView_;
}

QRectF PictureCropView::cropFrame() const
{
    constexpr double shortScreen = 568, topOnShortScreens = 80;
    const double width = bounds().width(), height = bounds().height();
    // The bar's height counts twice because the square is centred. A view of 667 by 375 gets a
    // side of 375 - 144 = 231 and a top of 72, which clears the bar below.
    const double side = std::min(width, height - 2 * barHeight);
    const bool isShort = std::max(width, height) < shortScreen && side == width;
    return {(width - side) / 2, isShort ? topOnShortScreens : std::floor((height - side) / 2), side, side};
}

void PictureCropView::layoutSubviews()
{
    // Another layout at the same size would throw away the user's position and zoom.
    if (std::exchange(shownSize_, bounds().size()) == bounds().size())
        return;
    const QRectF hole = cropFrame();
    scrollView_->setZoomScale(1);
    scrollView_->setFrame(hole);
    // A picture of 4000 by 3000 in a hole of 375 becomes 500 by 375, and the offset below centres
    // it at (62.5, 0).
    const QSizeF size = QSizeF(picture_.size()).scaled(hole.size(), Qt::KeepAspectRatioByExpanding);
    imageView_->setFrame({QPointF(), size});
    scrollView_->setContentSize(size);
    scrollView_->setContentOffset({(size.width() - hole.width()) / 2, (size.height() - hole.height()) / 2});

    QPainterPath path;
    path.addRect(QRectF(QPointF(), bounds().size()));
    shape_ == PictureCropShape::Circle ? path.addEllipse(hole) : path.addRect(hole);
    shade_->setFrame(bounds());
    shade_->setPath(path);
}

UIView *PictureCropView::hitTest(const QPointF &point, const UIEvent *event)
{
    UIView *const hit = UIView::hitTest(point, event);
    // Touches beside the hole would end at this view, so they are passed to the scroll view,
    // except in the bar.
    return hit == this && point.y() < bounds().height() - barHeight ? scrollView_.get() : hit;
}

QRectF PictureCropView::cropArea() const
{
    const QRectF seen = imageView_->convertRectFrom(scrollView_->bounds(), scrollView_.get());
    const QSizeF whole = imageView_->bounds().size();
    // In the example above, untouched, this gives x 62.5 / 500 = 0.125, width 0.75 and height 1.
    return {seen.x() / whole.width(), seen.y() / whole.height(), seen.width() / whole.width(),
            seen.height() / whole.height()};
}

QImage PictureCropView::crop(const QImage &picture, const QRectF &area)
{
    const int width = picture.width(), height = picture.height();
    // The width alone sets the side: 0.75 of 4000 is 3000. Rounding can't push it past the picture
    // or down to zero.
    const int side = std::max(1, std::min({qRound(area.width() * width), width, height}));
    // A picture that is still bouncing back leaves no empty border.
    const QPoint corner(std::clamp(qRound(area.x() * width), 0, width - side),
                        std::clamp(qRound(area.y() * height), 0, height - side));
    return picture.copy(QRect(corner, QSize(side, side)));
}
