/*
 * Leads a guest through a photo session, from a greeting to the thanks. The first appearance
 * presents a welcome popup, whose OK button dismisses it and then asks for the camera if the user
 * hasn't decided yet. Confirming hands the photos to the upload manager and presents a second
 * popup, whose button reports true through didComplete; cancelling reports false. An open popup
 * blocks confirming, so the confirm button is updated after a popup is presented.
 */
#include "iPhoneUI/ViewControllers/PhotoReviews/Composer/RZRPhotoReviewComposeViewController.h"

#include "Core/DataModel/CompletedReservation/RZCompletedResvana.h"
#include "Core/Localization/Strings/AccountStrings.h"
#include "Core/Networking/ServerURLFunctions.h"
#include "Core/PhotoReviews/Composer/PhotoTypes.h"
#include "Core/PhotoReviews/Composer/RZPhotoReviewsManager.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"
#include "Platform/Controls/UIImageView.h"
#include "UI/Presentation/Web/WebPages.h"
#include "UI/Reviews/Controls/RZRPopupView.h"
#include "UI/Reviews/Controls/ReviewImages.h"
#include "UI/Reviews/Rating/RZRCompletionView.h"

static void track(const QString &action, const QString &label = {})
{
    GoogleAnalyticsHelper::trackEvent(action, "Photo Reviews", label);
}

// The stay must not be null. The base class is initialised before the members, so it reads the id
// before the pointer is moved.
RZRPhotoReviewComposeViewController::RZRPhotoReviewComposeViewController(
    std::shared_ptr<const RZCompletedResvana> completedResvana)
    : PhotoReviewCameraViewController(completedResvana->resvana_id, translatedStringForTag("done")),
      completedResvana_(std::move(completedResvana))
{
}

void RZRPhotoReviewComposeViewController::viewWillAppear(bool animated)
{
    PhotoReviewCameraViewController::viewWillAppear(animated);
    GoogleAnalyticsHelper::trackScreen("Photo Review Compose");
}

void RZRPhotoReviewComposeViewController::viewDidAppear(bool animated)
{
    PhotoReviewCameraViewController::viewDidAppear(animated);
    // The exchange returns the old value and sets the flag in one step: the first call gets false
    // and goes on, later ones get true and leave.
    if (std::exchange(welcomePopupPresented_, true))
        return;
    photoReviewComposeView()->presentPopupView(makeWelcomePopupView());
    updateConfirmButton();
}

// Before the user has been asked, the welcome popup explains what the camera is for.
bool RZRPhotoReviewComposeViewController::startsCameraOnAppearing() const
{
    return DeviceCamera::current().authorization == CameraAuthorizationStatus::Authorized;
}

bool RZRPhotoReviewComposeViewController::canConfirmPhotos() const
{
    return PhotoReviewCameraViewController::canConfirmPhotos() && !photoReviewComposeView()->hasPopupView();
}

// The type is used as an index into photoTypes without a check, and its tag must not be empty, as
// front() needs a character. A tag such as "room" is tracked as "Room"; the table itself stays
// unchanged, as label is a copy.
void RZRPhotoReviewComposeViewController::willAddPhoto(size_t photoType)
{
    QString label = photoTypes[photoType].tag;
    label.front() = label.front().toUpper();
    track("Photo Taken", label);
}

// Welcome

std::shared_ptr<RZRPopupView> RZRPhotoReviewComposeViewController::makeWelcomePopupView()
{
    // The name may be empty, in which case a greeting without a name is used.
    const QString &name = completedResvana_->bookerFirstName;
    auto popup = std::make_shared<RZRPopupView>(RZRPopupView::Content{
        .title = name.isEmpty() ? translatedStringForTag("photo_upload_hi_no_name") : localizedPhotoUploadHiName(name),
        .text = localizedPhotoUploadUserFocusedPush(completedResvana_->hotelName),
        .primaryButtonTitle = translatedStringForTag("OK"),
        .secondaryButtonTitle = translatedStringForTag("photo_upload_terms_conditions_link"),
        .accessoryView = std::make_shared<UIImageView>(smallCameraImage())});
    // askForCamera waits for the dismissal's callback because it updates the confirm button, and
    // canConfirmPhotos refuses while a popup is open.
    popup->primaryButtonTapped = [this] { photoReviewComposeView()->dismissPopupView([this] { askForCamera(); }); };
    // Doesn't dismiss the popup, so the guest still has to answer the welcome after reading the
    // page.
    popup->secondaryButtonTapped = [this] { openPrivacyPolicy(); };
    return popup;
}

// Only an undecided user is asked. If access was granted earlier, startsCameraOnAppearing already
// returns true, and after a refusal there is nothing more to request here.
void RZRPhotoReviewComposeViewController::askForCamera()
{
    updateConfirmButton();
    if (DeviceCamera::current().authorization != CameraAuthorizationStatus::NotDetermined)
        return;
    DeviceCamera::requestAccess(guarded(this, [this](bool isGranted) {
        track(isGranted ? "Camera Access Allowed" : "Camera Access Denied");
        // Checks the availability and not just isGranted, since access can be granted on a device
        // whose camera isn't available.
        photoReviewComposeView()->setShowsPhotoCapabilityUnavailableLabel(
            !RZStillCameraController::isCameraAvailable());
        if (isGranted)
            startCamera();
    }));
}

void RZRPhotoReviewComposeViewController::openPrivacyPolicy()
{
    presentWebPage(*this, ServerURLFunctions::privacyPolicyPageURL());
}

// End

void RZRPhotoReviewComposeViewController::confirmPhotos()
{
    track("Photo Review Submitted");
    // The upload is requested before the popup appears, so it doesn't depend on the guest tapping
    // OK.
    RZPhotoReviewsManager::uploadReview(resvanaID());
    const QString &name = completedResvana_->bookerFirstName;
    const auto completionView = std::make_shared<RZRCompletionView>();
    // Hidden at first; the callback of presentPopupView reveals it once the popup has been
    // presented.
    completionView->setVisible(false);
    const auto popup = std::make_shared<RZRPopupView>(
        RZRPopupView::Content{.title = name.isEmpty() ? translatedStringForTag("photo_upload_user_thank_you")
                                                      : localizedPhotoUploadUserThankYouName(name),
                              .text = translatedStringForTag("photo_upload_photos_saved"),
                              .primaryButtonTitle = translatedStringForTag("OK"),
                              .accessoryView = completionView});
    popup->primaryButtonTapped = [this] { photoReviewComposeView()->dismissPopupView([this] { complete(true); }); };
    photoReviewComposeView()->presentPopupView(popup, [completionView] { completionView->setVisible(true, true); });
    updateConfirmButton();
}

void RZRPhotoReviewComposeViewController::complete(bool isFinished)
{
    // The callback may drop the last other reference to this screen. This one keeps the screen,
    // and with it the didComplete that is still running, until the call returns.
    const auto keptAlive = shared_from_this();
    if (didComplete)
        didComplete(isFinished);
}
