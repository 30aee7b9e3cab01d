/*
 * Shows a round picture by stacking a downloaded image, a picture waiting for upload, a
 * placeholder and a border, and hiding those that don't apply. Its state comes from two places:
 * the user set on the view, and the shared ProfilePicture, whose changes it observes.
 * showPicture() chooses the visible layers and showUpload() dims them and adds a spinner. A tap
 * leads through an optional source menu to the picker, whose result goes to ProfilePicture, so the
 * new picture comes back to the view through the observers.
 */
#include "UI/Avatars/RZAvatarView.h"

#include "Core/Account/ProfilePicture.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"
#include "Core/Tracking/RZOndrevoTracking.h"
#include "Platform/Controls/UIActivityIndicatorView.h"
#include "Platform/Foundation/Fields.h"
#include "Platform/Views/Arrangement.h"
#include "Platform/Views/Gestures/UITapGestureRecognizer.h"
#include "Platform/Views/UIApplication.h"
#include "Platform/Views/UIScreen.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/Images/URLImageView.h"
#include "UI/Loyalty/RZDotLumaroIcon.h"
#include "UI/Photos/RUIImagePickerController.h"
#include "UI/Presentation/Alerts/QuickAlerts.h"
#include "UI/Presentation/Alerts/RKActionSheet.h"

using Source = UIImagePickerControllerSourceType;

RZAvatarView::RZAvatarView()
    : imageView_(std::make_shared<URLImageView>()), pendingView_(std::make_shared<UIImageView>()),
      placeholderImageView_(std::make_shared<UIImageView>()), borderView_(std::make_shared<UIView>()),
      lumaroBadge_(std::make_shared<UIImageView>(RZDotLumaroIcon(20).image()))
{
    constexpr double borderWidth = 0.5, badgeHeight = 20;
    imageView_->setFill(true);
    // The error isn't needed here: showPicture() looks at whether there is an image, and without
    // one the placeholder stays.
    imageView_->setUrlImageCompletionBlock([this](const Error &) { showPicture(); });
    pendingView_->setContentMode(UIViewContentMode::ScaleAspectFill);
    placeholderImageView_->setContentMode(UIViewContentMode::ScaleAspectFit);
    placeholderImageView_->setImage(UIImage::named("placeholderAvatar", {160, 160}));
    borderView_->layer()->setBorderWidth(borderWidth);
    borderView_->layer()->setBorderColor(Qt::transparent);
    // The order is the stacking order, with the pending picture above the downloaded one. Clipping
    // makes the corner radius cut the images. The layers take no touches and aren't accessibility
    // elements, so the avatar is tapped and read out as one thing.
    for (const std::shared_ptr<UIView> &view :
         std::initializer_list<std::shared_ptr<UIView>>{imageView_, pendingView_, placeholderImageView_, borderView_}) {
        view->setClipsToBounds(true);
        view->setIsAccessibilityElement(false);
        view->setUserInteractionEnabled(false);
        addFillingSubview(*this, view);
    }
    lumaroBadge_->setContentMode(UIViewContentMode::Center); // the icon is higher than the badge
    lumaroBadge_->setIsAccessibilityElement(false);
    addConstrainedSubviews(*this, {lumaroBadge_});
    activate({
        lumaroBadge_->leading() == trailing() - 16,
        lumaroBadge_->height() == badgeHeight,
        lumaroBadge_->bottom() == bottom() - 3,
    });
    addGestureRecognizer(std::make_shared<UITapGestureRecognizer>(guarded(this, [this] { avatarTapped(); })));

    const ProfilePicture &picture = ProfilePicture::shared();
    changes_ += picture.observe("isUploading", [this] { showUpload(); });
    changes_ += picture.observe("pendingPicture", [this] { showPicture(); });
    showUpload();
    // With no user the URL is empty, as is that of the new image view, so setUser() returns before
    // it reaches showPicture(). The call below is what sets the first state of the layers.
    setUser(nullptr);
    showPicture();
}

const Fields &RZAvatarView::fields() const
{
    // The table is built on the first call and shared by all avatar views, so it must hold member
    // pointers only, nothing of this instance.
    static const Fields table = UIView::fields().with({
        property("user", &RZAvatarView::user, &RZAvatarView::setUser),
        property("userIconColor", &RZAvatarView::userIconColor, &RZAvatarView::setUserIconColor),
        property("userIconBorderColor", &RZAvatarView::userIconBorderColor, &RZAvatarView::setUserIconBorderColor),
    });
    return table;
}

void RZAvatarView::setUser(const std::shared_ptr<const RZUserProfile> &user)
{
    user_ = user;
    // Set before the early return below, because the loyalty status can change while the picture's
    // URL stays the same.
    lumaroBadge_->setHidden(!orEmpty(user).isLumaro);
    const QUrl url = orEmpty(user).avatarImageUrl;
    // Setting a user with the same picture again must not restart the download. No photo counts as
    // an empty URL, so going from no picture to no picture also ends here.
    if (url == (imageView_->photo() ? imageView_->photo()->url() : QUrl()))
        return;
    imageView_->setPhoto(url.isEmpty() ? nullptr : std::make_shared<URLImage>(url));
    if (!url.isEmpty())
        imageView_->loadImage();
    // Updates the layers at once, without waiting for the download. If the URL has become empty
    // there is no download, and this is the call that brings the placeholder back.
    showPicture();
}

QColor RZAvatarView::userIconColor() const
{
    return placeholderImageView_->backgroundColor();
}

void RZAvatarView::setUserIconColor(const QColor &color)
{
    placeholderImageView_->setBackgroundColor(color);
}

void RZAvatarView::showPicture()
{
    const QImage &pending = ProfilePicture::shared().pendingPicture();
    // A pending picture counts even when nothing has been downloaded, so the placeholder and its
    // border go as soon as the user has chosen one.
    const bool hasPicture = !pending.isNull() || !imageView_->image().isNull();
    pendingView_->setImage(pending);
    pendingView_->setHidden(pending.isNull());
    placeholderImageView_->setHidden(hasPicture);
    borderView_->setHidden(hasPicture);
}

void RZAvatarView::layoutSubviews()
{
    // Half the shorter side gives a circle when the view is square. A view of 80 by 60 gets a
    // radius of 30, which rounds its short ends.
    const double radius = std::min(bounds().width(), bounds().height()) / 2;
    imageView_->setCornerRadius(radius);
    for (const std::shared_ptr<UIView> &view :
         std::initializer_list<std::shared_ptr<UIView>>{pendingView_, placeholderImageView_, borderView_})
        view->layer()->setCornerRadius(radius);
    ProfilePicture::shared().updateStatus();
}

QString RZAvatarView::defaultAccessibilityLabel() const
{
    return translatedStringForTag("ios_profile_picture");
}

unsigned RZAvatarView::defaultAccessibilityTraits() const
{
    // The same experiment decides in avatarTapped() whether a tap does anything. Keep the two
    // together, or a button is announced that doesn't react.
    return RZOndrevoTracking::enableProfilePictureUpdateExperimentEnabled() ? TraitButton : TraitImage;
}

// A new picture

void RZAvatarView::avatarTapped()
{
    // Tracked before the checks, so taps that open nothing are counted too.
    GoogleAnalyticsHelper::trackEvent("Tapped Avatar", "Profile Screen");
    // A loader exists just while a picture is being uploaded, so this also keeps a second upload
    // from being started by a tap.
    if (!RZOndrevoTracking::enableProfilePictureUpdateExperimentEnabled() || loader_)
        return;
    // Without a camera there is only one source left, so the menu is skipped.
    if (!UIImagePickerController::isSourceTypeAvailable(Source::Camera))
        return choosePicture(Source::PhotoLibrary);
    // The menu may outlive the avatar, hence the weak pointer. Index 0 is the first entry of the
    // list below, taking a photo; the other entry opens the library.
    const auto clicked = [view = Weak<RZAvatarView>(this)](RKActionSheet &sheet, int index) {
        if (view && index != sheet.cancelButtonIndex())
            view->choosePicture(index == 0 ? Source::Camera : Source::PhotoLibrary);
    };
    std::make_shared<RKActionSheet>(translatedStringForTag("ios_profile_choose_image"),
                                    translatedStringForTag("cancel"), QString(),
                                    QStringList{translatedStringForTag("ios_profile_take_photo"),
                                                translatedStringForTag("ios_profile_choose_existing")},
                                    clicked)
        ->showInView(*this);
}

void RZAvatarView::choosePicture(Source source)
{
    UIViewController *const screen = UIApplication::shared().frontViewController();
    if (!screen)
        return;
    const auto picker = std::make_shared<RUIImagePickerController>(source, UIImagePickerControllerCameraDevice::Front);
    picker->setCropStep(PictureCropShape::Circle, translatedStringForTag("ios_profile_picture_move_and_scale"));
    picker->setImagePickerDelegate(this);
    screen->presentViewController(picker, true);
}

void RZAvatarView::imagePickerControllerDidFinishPicking(UIImagePickerController &picker, const PickedImage &image)
{
    picker.dismissViewController(true);
    const UIScreen &screen = UIScreen::main();
    // The side is the screen's width in pixels: 375 points at a scale of 2 give 750. The result is
    // always square, so a crop that isn't square would be stretched.
    const int side = qRound(screen.bounds().width() * screen.scale());
    const QImage &chosen = image.editedImage.bitmap();
    const QImage picture = chosen.scaled(side, side, Qt::IgnoreAspectRatio, Qt::SmoothTransformation);
    // The view may be gone when the upload fails.
    ProfilePicture::shared().upload(picture, [](const Error &error) {
        if (error)
            showMessage(translatedStringForTag("ios_data_error_something"), translatedStringForTag("error"));
    });
}

void RZAvatarView::showUpload()
{
    const bool isUploading = ProfilePicture::shared().isUploading();
    imageView_->setAlpha(isUploading ? 0.5 : 1);
    pendingView_->setAlpha(isUploading ? 0.5 : 1);
    // The loader itself records what is shown. Repeated notifications of the same state stop here,
    // so a second spinner is never added over the first.
    if (isUploading == bool(loader_))
        return;
    if (!isUploading) {
        std::exchange(loader_, nullptr)->removeFromSuperview();
        return;
    }
    loader_ = std::make_shared<UIActivityIndicatorView>(UIActivityIndicatorViewStyle::White);
    loader_->setColor(resvanaBrightBlueColor());
    loader_->startAnimating();
    // Added after the picture layers, so it lies above them, and it keeps its full opacity because
    // only the pictures are dimmed.
    addConstrainedSubviews(*this, {loader_});
    activate({loader_->centerX() == centerX(), loader_->centerY() == centerY()});
}
