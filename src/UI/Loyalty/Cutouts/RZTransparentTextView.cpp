/*
 * Cuts text out of a coloured view by rendering a label that is never shown and using its inverted
 * alpha as the layer's mask. The mask is made again when the size changes noticeably or after
 * setNeedsLayout(), which forgets the size of the last cut. The rounded variant adds a corner
 * radius and room for it around the text.
 */
#include "UI/Loyalty/Cutouts/RZTransparentTextView.h"

#include "Platform/Controls/UILabel.h"
#include "Platform/Views/UIScreen.h"
#include "UI/ViewUtilities/ImageDrawing.h"

RZTransparentTextView::RZTransparentTextView() : label_(std::make_shared<UILabel>())
{
    label_->setTextAlignment(TextAlignment::Center);
    setBackgroundColor(Qt::gray);
}

void RZTransparentTextView::setNeedsLayout()
{
    // A default QSizeF is -1 by -1, so at scale 1 or more the next layout with a non-empty size
    // passes the one-pixel test and cuts again.
    cutSize_ = {};
    UIView::setNeedsLayout();
}

void RZTransparentTextView::layoutSubviews()
{
    const QSizeF size = bounds().size(), growth = size - cutSize_;
    const double pixel = 1 / UIScreen::main().scale();
    if (size.isEmpty() || (std::abs(growth.width()) <= pixel && std::abs(growth.height()) <= pixel))
        return;
    cutSize_ = size;
    // An animated label would be rendered in its old size.
    performWithoutAnimation([this] {
        label_->setFrame(bounds());
        const auto mask = std::make_shared<CALayer>();
        mask->setFrame(bounds());
        // Inverting makes the mask clear at the letters and opaque around them, so the background
        // colour stays only around the text.
        mask->setContents(imageWithInvertedAlpha(label_->picture(UIScreen::main().scale())).bitmap());
        layer()->setMask(mask);
    });
}

QSizeF RZTransparentTextView::intrinsicContentSize() const
{
    return label_->intrinsicContentSize();
}

void RZTransparentTextViewRounded::setSquare(bool square)
{
    if (std::exchange(square_, square) != square)
        invalidateIntrinsicContentSize();
}

void RZTransparentTextViewRounded::setRelativeCornerRadius(double radius)
{
    relativeCornerRadius_ = std::max(radius, 0.0);
    invalidateIntrinsicContentSize();
    setNeedsLayout();
}

void RZTransparentTextViewRounded::layoutSubviews()
{
    RZTransparentTextView::layoutSubviews();
    // Set even when the base class keeps its old mask. A height of 40 with a relative radius of
    // 0.5 gives 10.
    layer()->setCornerRadius(bounds().height() / 2 * relativeCornerRadius_);
}

QSizeF RZTransparentTextViewRounded::intrinsicContentSize() const
{
    const QSizeF text = RZTransparentTextView::intrinsicContentSize();
    if (relativeCornerRadius_ <= 0)
        return text;
    // Rounder ends need more height: a text 60 by 20 with a relative radius of 1 gives 20 * 1.25 =
    // 25, and below a width of 60 + 10 = 70.
    const double height = text.height() * (1 + relativeCornerRadius_ * relativeCornerRadius_ / 4);
    if (!square_)
        return {std::max(text.width(), text.height()) + text.height() / 2, height};
    // For the same text the side is max(25, 30) = 30. The text's width plays no part, so this
    // suits short texts.
    const double side = std::max(height, text.height() * 1.5);
    return {side, side};
}
