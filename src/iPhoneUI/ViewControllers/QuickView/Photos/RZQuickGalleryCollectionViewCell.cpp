/*
 * Shows one photo of the strip, with a placeholder label until loading has ended. setImageURL()
 * starts a load and keeps it in urlImage_; endDisplay() cancels it, and prepareForReuse() also
 * wipes the old picture so that the cell can take another URL.
 */
#include "iPhoneUI/ViewControllers/QuickView/Photos/RZQuickGalleryCollectionViewCell.h"

#include "Core/Images/URLImage.h"
#include "Platform/Controls/UIImageView.h"
#include "Platform/Controls/UILabel.h"
#include "UI/DesignSystem/Icons/IconLabel.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "iPhoneUI/ViewControllers/QuickView/RZQuickViewTraits.h"

RZQuickGalleryCollectionViewCell::RZQuickGalleryCollectionViewCell()
    : imageView_(std::make_shared<UIImageView>()),
      placeholderLabel_(labelWithCustomFont(resvanaFontWithSize(28), "photo", resvanaGrayColor03()))
{
    setBackgroundColor(resvanaGrayColor04());
    setClipsToBounds(true);
    imageView_->setContentMode(UIViewContentMode::ScaleAspectFill);
    placeholderLabel_->setTextAlignment(TextAlignment::Center);
    // The order matters: the image view is added last, so a loaded photo covers the label.
    for (const std::shared_ptr<UIView> &view :
         std::initializer_list<std::shared_ptr<UIView>>{placeholderLabel_, imageView_}) {
        view->setFrame(contentView()->bounds());
        view->setAutoresizingMask(FlexibleSize);
        contentView()->addSubview(view);
    }
}

void RZQuickGalleryCollectionViewCell::setImageURL(const QUrl &url, std::function<void(const QSizeF &)> didLoad)
{
    // An earlier load in this cell may have hidden the label.
    placeholderLabel_->setHidden(false);
    urlImage_ = std::make_shared<URLImage>(url);
    // The photo's orientation isn't known before it has loaded, so the size asked for comes from a
    // single portrait slot.
    urlImage_->setFilledSize(RZQuickViewTraits::current().portraitPictureSize * 1.15, ImageCropping::None);
    urlImage_->loadWithCallback(
        guarded(this, [this, didLoad](const UIImage &image, const Error &error, bool wasCached) {
            // This comes before the error check, so a failed photo leaves the plain grey
            // background instead of the label.
            placeholderLabel_->setHidden(true);
            if (error)
                return;
            imageView_->setImage(image);
            // Only a photo that had to be fetched fades in; a cached one appears at once.
            if (!wasCached) {
                imageView_->setAlpha(0);
                UIView::animate(0.6, [this] { imageView_->setAlpha(1); });
            }
            didLoad(image.size());
        }));
}

void RZQuickGalleryCollectionViewCell::endDisplay()
{
    // The member is emptied before the cancelling, so a second call finds null and does nothing.
    if (const auto image = std::exchange(urlImage_, nullptr))
        image->cancelLoading();
}

void RZQuickGalleryCollectionViewCell::prepareForReuse()
{
    UICollectionViewCell::prepareForReuse();
    endDisplay();
    // A fade still running would otherwise carry over to the next photo.
    imageView_->layer()->removeAllAnimations();
    imageView_->setImage({});
}
