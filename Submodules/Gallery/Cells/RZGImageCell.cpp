/*
 * Ties a reusable cell to one image at a time: setImage() swaps the observation, lets the subclass
 * start its load and then has it draw the current state. The placeholder is created on demand and
 * dropped once hidden.
 */
#include "Gallery/Cells/RZGImageCell.h"

void RZGImageCell::setImage(std::shared_ptr<RZGImage> image)
{
    observation_.end();
    image_ = std::move(image);
    if (image_)
        observation_ = loadAndObserve(*image_);
    updateView();
}

void RZGImageCell::prepareForReuse()
{
    UICollectionViewCell::prepareForReuse();
    // Comes before setImage(), whose update may fade the placeholder out and so carry it into the
    // cell's next use.
    hidePlaceholderView(false);
    setImage(nullptr);
    setHidden(false);
}

void RZGImageCell::showPlaceholderView(const UIImage &picture, UIActivityIndicatorViewStyle spinnerStyle,
                                       bool isLoading)
{
    if (!placeholderView_) {
        placeholderView_ = std::make_shared<RZGPlaceholderView>(spinnerStyle);
        placeholderView_->setFrame(contentView()->bounds());
        placeholderView_->setAutoresizingMask(FlexibleSize);
        contentView()->addSubview(placeholderView_);
    }
    // Needs an image, so subclasses call this only while image() is set.
    if (image_->hasRoamingProtection() && !isLoading)
        placeholderView_->setImage(resources_.roamingProtectionMark, UIViewContentMode::Center);
    else
        placeholderView_->setImage(picture, UIViewContentMode::ScaleAspectFill);
    placeholderView_->setSpinning(isLoading);
}

void RZGImageCell::hidePlaceholderView(bool animated)
{
    // Cleared at once, so a placeholder needed during the fade is a new one.
    const auto placeholder = std::exchange(placeholderView_, nullptr);
    if (!placeholder)
        return;
    if (!animated)
        return placeholder->removeFromSuperview();
    placeholder->setSpinning(false);
    UIView::animate(
        0.3, [&] { placeholder->setAlpha(0); }, [placeholder](bool) { placeholder->removeFromSuperview(); });
}
