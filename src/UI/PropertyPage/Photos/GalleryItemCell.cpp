/*
 * Shows one photo that fills the tile, with an optional logo above it. Tiles are reused:
 * prepareForReuse() clears the photo but not the logo, so setChainLogo() has to be called for each
 * use.
 */
#include "UI/PropertyPage/Photos/GalleryItemCell.h"

#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/Images/URLImageView.h"

GalleryItemCell::GalleryItemCell() : imageView_(std::make_shared<URLImageView>(contentView()->bounds()))
{
    setAccessibilityTraits(TraitImage | TraitButton);
    imageView_->setBackgroundColor(resvanaGrayColor04());
    imageView_->setAutoresizingMask(FlexibleSize);
    imageView_->setFill(true);
    imageView_->setCornerRadius(0);
    imageView_->setUserInteractionEnabled(false);
    contentView()->addSubview(imageView_);
}

void GalleryItemCell::configureWithPath(const QUrl &path, const QSizeF &size)
{
    if (path.isEmpty())
        return;
    const auto photo = std::make_shared<URLImage>(path);
    photo->setFilledSize(size);
    // The tile gets its final size before the photo is set and loaded, so the image view is
    // already laid out for it.
    setFrame({frame().topLeft(), size});
    layoutIfNeeded();
    imageView_->setPhoto(photo);
    imageView_->loadImage();
}

void GalleryItemCell::setChainLogo(const QUrl &logo)
{
    // Takes away the earlier logo in any case, so that repeated calls don't stack views.
    if (const auto previous = std::exchange(chainLogoView_, nullptr))
        previous->removeFromSuperview();
    if (logo.isEmpty())
        return;
    chainLogoView_ = std::make_shared<URLImageView>(QRectF(8, 8, 56, 32));
    chainLogoView_->setBackgroundColor(Qt::white);
    chainLogoView_->setCornerRadius(4);
    chainLogoView_->setUserInteractionEnabled(false);
    chainLogoView_->setPhoto(std::make_shared<URLImage>(logo));
    chainLogoView_->loadImage();
    contentView()->addSubview(chainLogoView_);
}

void GalleryItemCell::prepareForReuse()
{
    UICollectionViewCell::prepareForReuse();
    // Stops the load before emptying the view, to keep the previous photo from arriving in a
    // reused tile.
    imageView_->stopLoading();
    imageView_->unsetImage();
}
