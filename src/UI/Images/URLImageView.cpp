/*
 * Shows the image of a photo object and follows its load. Assigning a photo resets the view,
 * loadImage() or forceLoadImage() starts the load, and the photo answers through didLoadImage() or
 * didFailLoading(), which update the view before they tell the delegate and then the completion
 * block. The inner image view is positioned by hand: a new picture, flag or size leads through
 * refreshPhoto() to place(). From the first failure on, a change of the network can start another
 * attempt.
 */
#include "UI/Images/URLImageView.h"

#include "Core/Support/ApplicationServices.h"
#include "Core/Support/IconGlyph.h"
#include "Platform/Foundation/Fields.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/URLLoading/NetworkMonitor.h"
#include "Platform/Views/Gestures/UITapGestureRecognizer.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

URLImageView::URLImageView(const QRectF &frame) : UIView(frame)
{
    downloadLabel_->setFont(resvanaFontWithSize(48));
    downloadLabel_->setTextColor(resvanaGrayColor03());
    downloadLabel_->setText(IconGlyph::download);
    downloadLabel_->setAccessibilityTraits(TraitButton);
    downloadLabel_->sizeToFit();
    downloadLabel_->setUserInteractionEnabled(true);
    downloadLabel_->addGestureRecognizer(std::make_shared<UITapGestureRecognizer>([this] { tappedForDownload(); }));
    downloadLabel_->setHidden(true);
    indicator_->setIsAccessibilityElement(false); // or the name of a row would begin with "In progress"
    addSubview(imageView_);
    addSubview(downloadLabel_);
    addSubview(indicator_);
    setClipsToBounds(true);
    setCornerRadius(4);
}

URLImageView::~URLImageView()
{
    // The photo was given this view as its delegate and is shared, so it can outlive the view.
    stopLoading();
}

const Fields &URLImageView::fields() const
{
    static const Fields table = UIView::fields().with({
        property("photo", &URLImageView::photo, &URLImageView::setPhoto),
    });
    return table;
}

void URLImageView::setPhoto(const std::shared_ptr<URLImage> &photo)
{
    if (photo == photo_)
        return;
    // This acts on the old photo, so it must come before the assignment. The isLoaded() below
    // already asks the new one.
    stopLoading();
    hideIndicator();
    downloadLabel_->setHidden(true);
    change("photo", photo_, photo);
    if (isLoaded())
        showLoadedPhoto(photo_->image(), false);
    else
        showInstead(defaultImage_);
}

void URLImageView::unsetImage()
{
    setPhoto(nullptr);
}

void URLImageView::loadImage()
{
    if (!ApplicationServices::shared().modestMode())
        return forceLoadImage();
    imageView_->setHidden(true);
    setBackgroundColor(Qt::white);
    setAccessibilityText(*downloadLabel_, "tap_to_download_photo");
    // The icon appears before the request, because a load that succeeds hides it again in
    // didLoadImage(). The other way round, an immediate answer would leave the icon on top of the
    // image.
    downloadLabel_->setHidden(false);
    if (photo_) {
        // With remote loading off the photo is still asked, so an image that needs no download can
        // appear.
        photo_->setShouldLoadRemoteImage(false);
        photo_->loadWithDelegate(this);
    }
}

void URLImageView::forceLoadImage()
{
    if (!photo_)
        return;
    photo_->setShouldLoadRemoteImage(true);
    downloadLabel_->setHidden(true);
    photo_->loadWithDelegate(this);
    // The photo may have answered during the call above. Going on would then replace its image
    // with the default one.
    if (!photo_->isLoading())
        return;
    if (delegate_)
        delegate_->imageViewDidStartLoad(*this);
    showInstead(defaultImage_);
    showLoading();
}

void URLImageView::stopLoading()
{
    if (photo_)
        photo_->cancelLoading();
}

void URLImageView::showLoading()
{
    if (!hidesActivityIndicator_ && !isLoaded())
        indicator_->startAnimating();
}

void URLImageView::hideIndicator()
{
    indicator_->stopAnimating();
}

void URLImageView::showInstead(const UIImage &image)
{
    // A null image hides the image view, and showLoadedPhoto() takes a hidden image view to mean
    // that nothing was shown.
    imageView_->setImage(image);
    imageView_->setHidden(image.isNull());
    refreshPhoto();
}

void URLImageView::showLoadedPhoto(const UIImage &image, bool fades)
{
    // Fading over an image that is already shown would flicker.
    const bool wasEmpty = imageView_->isHidden();
    imageView_->setImage(image);
    imageView_->setHidden(false);
    hideIndicator();
    refreshPhoto();
    if (!fades || !wasEmpty)
        return;
    imageView_->setAlpha(0);
    // The animation holds the image view itself, not this object, so it doesn't depend on this
    // object's lifetime.
    UIView::animate(0.5, [view = imageView_] { view->setAlpha(1); });
}

void URLImageView::didLoadImage(URLImage &, const UIImage &image, bool wasCached)
{
    downloadLabel_->setHidden(true);
    // Only an image that wasn't cached fades in.
    showLoadedPhoto(image, !wasCached);
    if (delegate_)
        delegate_->imageViewDidLoadImage(*this, image);
    if (completion_)
        completion_({});
}

void URLImageView::didFailLoading(URLImage &, const Error &error)
{
    // The placeholder takes the same path as a real image, which also stops the indicator.
    // isLoaded() asks the photo, not the image view, so showing a placeholder doesn't make it
    // true.
    showLoadedPhoto(placeholderImage_.isNull() ? UIImage::named("placeholderroomsnew1") : placeholderImage_, true);
    downloadLabel_->setHidden(!ApplicationServices::shared().modestMode()); // to try again
    // Subscribed once and kept for later photos too, so networkChanged() has to check the current
    // state itself.
    if (!networkChanges_)
        networkChanges_ = NotificationCenter::observe(NetworkMonitor::changedNotification(),
                                                      [this](const Notification &) { networkChanged(); });
    if (delegate_)
        delegate_->imageViewDidFailLoad(*this, error);
    if (completion_)
        completion_(error);
}

void URLImageView::networkChanged()
{
    if (photo_ && !isLoaded() && !isLoading() && NetworkMonitor::state().isOnline())
        loadImage();
}

void URLImageView::tappedForDownload()
{
    if (!isLoaded())
        forceLoadImage();
    else if (delegate_)
        delegate_->userDidTapImageView(*this);
}

void URLImageView::touchesEnded(const UITouches &touches, const UIEvent &event)
{
    // A tap that the delegate consumes is passed on as cancelled, so the base class doesn't handle
    // it as a completed touch.
    if (delegate_ && delegate_->userDidTapImageView(*this))
        UIView::touchesCancelled(touches, event);
    else
        UIView::touchesEnded(touches, event);
}

void URLImageView::setDefaultImage(const UIImage &image)
{
    defaultImage_ = image;
    // A null image is remembered for the next load but leaves the current picture alone.
    if (!isLoaded() && !image.isNull())
        showInstead(image);
}

void URLImageView::setFill(bool fill)
{
    fill_ = fill;
    refreshPhoto();
}

void URLImageView::setCrop(bool crop)
{
    crop_ = crop;
    refreshPhoto();
}

void URLImageView::setContentMode(UIViewContentMode mode)
{
    UIView::setContentMode(mode);
    // Applies the mode at once. Later calls of refreshPhoto() choose the mode from the two flags
    // again.
    place(mode);
}

void URLImageView::setHidesActivityIndicator(bool hides)
{
    hidesActivityIndicator_ = hides;
    if (hides)
        hideIndicator();
    else if (isLoading())
        showLoading();
}

void URLImageView::setUseWhiteActivityIndicator(bool white)
{
    indicator_->setActivityIndicatorViewStyle(white ? UIActivityIndicatorViewStyle::White
                                                    : UIActivityIndicatorViewStyle::Gray);
}

void URLImageView::refreshPhoto()
{
    const QSizeF picture = imageView_->image().size();
    // With both flags in a 100 x 100 view, a 300 x 80 picture is too low and is scaled to fill,
    // while a 300 x 200 one keeps its natural size and is centred. With crop alone, small pictures
    // keep their size as well.
    const bool isSmaller = picture.width() < bounds().width() || picture.height() < bounds().height();
    if (crop_ && !(fill_ && isSmaller))
        place(UIViewContentMode::Center);
    else
        place(fill_ ? UIViewContentMode::ScaleAspectFill : UIViewContentMode::ScaleAspectFit);
}

void URLImageView::place(UIViewContentMode mode)
{
    const QSizeF picture = imageView_->image().size();
    // This also prevents a division by zero below.
    if (picture.isEmpty())
        return;
    const double widths = bounds().width() / picture.width(), heights = bounds().height() / picture.height();
    // For a 200 x 100 picture in a 100 x 100 view the ratios are 0.5 and 1. Filling takes 1 and
    // lets the sides overflow, where the view clips them; fitting takes 0.5 and gives 100 x 50.
    // Other modes keep the natural size.
    const double scale = mode == UIViewContentMode::ScaleAspectFill ? std::max(widths, heights)
        : mode == UIViewContentMode::ScaleAspectFit                 ? std::min(widths, heights)
                                                                    : 1;
    QRectF frame({}, picture * scale);
    frame.moveCenter(bounds().center());
    imageView_->setFrame(frame);
}

void URLImageView::layoutSubviews()
{
    const QPointF center(std::round(bounds().width() / 2), bounds().height() / 2);
    indicator_->setCenter(center);
    downloadLabel_->setCenter(center);
    // The scale depends on the bounds, so the picture has to be placed again after each layout.
    refreshPhoto();
}
