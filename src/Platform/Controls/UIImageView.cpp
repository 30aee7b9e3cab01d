#include "Platform/Controls/UIImageView.h"

#include "Platform/Foundation/Fields.h"
#include "Platform/Layers/CAAnimation.h"

#include <limits>

UIImageView::UIImageView(const QRectF &frame) : UIView(frame)
{
    setUserInteractionEnabled(false);
}

UIImageView::UIImageView(const UIImage &image, const UIImage &highlightedImage)
    : UIImageView(QRectF(QPointF(), image.size()))
{
    highlightedImage_ = highlightedImage;
    setImage(image);
}

const Fields &UIImageView::fields() const
{
    static const Fields table(UIView::fields(), {
        property("image", &UIImageView::image, &UIImageView::setImage),
        property("highlightedImage", &UIImageView::highlightedImage, &UIImageView::setHighlightedImage),
        property("highlighted", &UIImageView::isHighlighted, &UIImageView::setHighlighted),
    });
    return table;
}

void UIImageView::setImage(const UIImage &image)
{
    const bool hasOtherSize = image.size() != image_.size();
    willChange("image");
    image_ = image;
    didChange("image");
    show();
    if (hasOtherSize)
        invalidateIntrinsicContentSize();
}

void UIImageView::setHighlightedImage(const UIImage &image)
{
    willChange("highlightedImage");
    highlightedImage_ = image;
    didChange("highlightedImage");
    show();
}

void UIImageView::setHighlighted(bool highlighted)
{
    if (change("highlighted", highlighted_, highlighted))
        show();
}

void UIImageView::setContentMode(UIViewContentMode mode)
{
    UIView::setContentMode(mode);
    show();
}

QSizeF UIImageView::intrinsicContentSize() const
{
    const UIImage &image = imageInView();
    return image.isNull() ? QSizeF(noIntrinsicMetric, noIntrinsicMetric) : image.size();
}

QSizeF UIImageView::sizeThatFits(const QSizeF &) const
{
    return imageInView().size();
}

QImage UIImageView::adapted(const UIImage &image) const
{
    const bool fills = contentMode() == UIViewContentMode::ScaleToFill || contentMode() == UIViewContentMode::Redraw;
    return image.adapted(fills ? bounds().size() : image.size(), tintColor(), isRightToLeft());
}

void UIImageView::show()
{
    const QImage picture = adapted(imageInView());
    // Setting the same photo again would make the layer scale it again.
    if (picture.cacheKey() != layer()->contents().cacheKey())
        layer()->setContents(picture);
}

// Images in turn

void UIImageView::setAnimationImages(std::vector<UIImage> images)
{
    stopAnimating();
    animationImages_ = std::move(images);
}

void UIImageView::startAnimating()
{
    if (isAnimating_ || animationImages_.empty())
        return;
    isAnimating_ = true;
    runAnimation();
}

void UIImageView::stopAnimating()
{
    isAnimating_ = false;
    layer()->removeAnimation("images");
}

void UIImageView::runAnimation()
{
    CAKeyframeAnimation images("contents");
    for (const UIImage &image : animationImages_) {
        images.keyTimes.push_back(double(images.values.size()) / double(animationImages_.size()));
        images.values.append(adapted(image));
    }
    images.discrete = true;
    images.timingFunction = CAMediaTimingFunction::linear();
    images.duration = animationDuration_ > 0 ? animationDuration_ : double(animationImages_.size()) / 30;
    images.repeatCount = animationRepeatCount_ > 0 ? animationRepeatCount_ : std::numeric_limits<double>::infinity();
    if (animationRepeatCount_ > 0) {
        images.completion = [view = Weak<UIImageView>(this)](bool) {
            if (view)
                view->isAnimating_ = false;
        };
    }
    layer()->addAnimation(images, "images");
}

void UIImageView::didMoveToWindow()
{
    if (isAnimating_ && window() && !layer()->animation("images"))
        runAnimation();
}
