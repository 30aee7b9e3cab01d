/*
 * Shows one of two images by giving the layer a bitmap made for the current bounds, tint and
 * direction. Changes to the images, the highlighting or the content mode end in show(), which
 * picks the image with imageInView(), as the size methods do.
 */
#include "Platform/Controls/UIImageView.h"

#include "Platform/Foundation/Fields.h"

UIImageView::UIImageView(const QRectF &frame) : UIView(frame)
{
    setUserInteractionEnabled(false);
}

UIImageView::UIImageView(const UIImage &image, const UIImage &highlightedImage)
    : UIImageView(QRectF(QPointF(), image.size()))
{
    // Stored directly because setImage() calls show() anyway.
    highlightedImage_ = highlightedImage;
    setImage(image);
}

const Fields &UIImageView::fields() const
{
    static const Fields table = UIView::fields().with({
        property("image", &UIImageView::image, &UIImageView::setImage),
        property("highlightedImage", &UIImageView::highlightedImage, &UIImageView::setHighlightedImage),
        property("highlighted", &UIImageView::isHighlighted, &UIImageView::setHighlighted),
    });
    return table;
}

void UIImageView::setImage(const UIImage &image)
{
    // Compared before the assignment; an image of equal size needs no new intrinsic size.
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
    // The base class goes first because show() reads the content mode.
    UIView::setContentMode(mode);
    show();
}

const UIImage &UIImageView::imageInView() const
{
    return highlighted_ && !highlightedImage_.isNull() ? highlightedImage_ : image_;
}

QSizeF UIImageView::intrinsicContentSize() const
{
    const UIImage &image = imageInView();
    // Without an image there is no intrinsic size, while sizeThatFits() still returns the null
    // image's size.
    return image.isNull() ? QSizeF(noIntrinsicMetric, noIntrinsicMetric) : image.size();
}

QSizeF UIImageView::sizeThatFits(const QSizeF &) const
{
    return imageInView().size();
}

void UIImageView::show()
{
    const UIImage &image = imageInView();
    // In the other modes the image's own size is passed, so adapted() doesn't resize it and the
    // placement is left to the layer.
    const bool fills = contentMode() == UIViewContentMode::ScaleToFill || contentMode() == UIViewContentMode::Redraw;
    const QImage picture = image.adapted(fills ? bounds().size() : image.size(), tintColor(), isRightToLeft());
    // Setting the same photo again would make the layer scale it again.
    if (picture.cacheKey() != layer()->contents().cacheKey())
        layer()->setContents(picture);
}
