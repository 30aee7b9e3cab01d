/*
 * Builds a tile with a photo, its title and a spinner over the photo. The constructor creates the
 * parts and ties them together with constraints, and the setters later change only the picture or
 * the spinner. The dashed border is a layer and not a view, so the constraints don't reach it;
 * layoutSubviews fits it to the image view each time the layout runs.
 */
#include "iPhoneUI/ViewControllers/PhotoReviews/Camera/RZRThumbnailView.h"

#include "Platform/Controls/UIActivityIndicatorView.h"
#include "Platform/Controls/UIImageView.h"
#include "Platform/Layers/CAShapeLayer.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaFonts.h"

RZRThumbnailView::RZRThumbnailView(const QString &title)
    : title_(title), imageView_(std::make_shared<UIImageView>()), borderLayer_(std::make_shared<CAShapeLayer>()),
      activityIndicatorView_(std::make_shared<UIActivityIndicatorView>(UIActivityIndicatorViewStyle::White))
{
    constexpr double margin = 5, imageSize = 60;
    // A long word would be broken in two.
    const auto titleLabel = styledLabel(title, resvanaBody(), Qt::white, title.contains(u' ') ? 2 : 1);
    titleLabel->setMinimumScaleFactor(0.6);
    titleLabel->setTextAlignment(TextAlignment::Center);
    imageView_->setBackgroundColor(Qt::black);
    imageView_->setContentMode(UIViewContentMode::ScaleAspectFill);
    imageView_->setClipsToBounds(true);
    borderLayer_->setFillColor(Qt::transparent);
    borderLayer_->setStrokeColor(Qt::white);
    borderLayer_->setLineDashPattern({4, 2});

    addConstrainedSubviews(*this, {imageView_, titleLabel, activityIndicatorView_});
    layer()->addSublayer(borderLayer_);
    // The tile fixes its own width, 60 + 2 * 5 = 70, but not its height. The title may end above
    // the bottom edge, so the owner can give the tile more height than it needs.
    activate({
        width() == imageSize + 2 * margin,
        imageView_->top() == top() + margin,
        imageView_->centerX() == centerX(),
        imageView_->width() == imageSize,
        imageView_->height() == imageSize,
        titleLabel->top() == imageView_->bottom() + 3,
        titleLabel->leading() == leading(),
        titleLabel->trailing() == trailing(),
        titleLabel->bottom() <= bottom(),
        activityIndicatorView_->centerX() == imageView_->centerX(),
        activityIndicatorView_->centerY() == imageView_->centerY(),
    });
}

void RZRThumbnailView::setImage(const UIImage &image, bool animated)
{
    // Captures the image by value, so the closure doesn't depend on the caller's reference.
    const auto show = [this, image] { imageView_->setImage(image); };
    if (animated)
        UIView::transition(imageView_, 0.3, UIViewTransition::CrossDissolve, show);
    else
        show();
}

void RZRThumbnailView::setShowsActivityIndicator(bool shows)
{
    if (shows)
        activityIndicatorView_->startAnimating();
    else
        activityIndicatorView_->stopAnimating();
}

void RZRThumbnailView::layoutSubviews()
{
    // The path uses the image view's bounds, as it is drawn in the layer's own coordinates; only
    // the frame carries the offset within the tile.
    QPainterPath outline;
    outline.addRect(imageView_->bounds());
    borderLayer_->setFrame(imageView_->frame());
    borderLayer_->setPath(outline);
}
