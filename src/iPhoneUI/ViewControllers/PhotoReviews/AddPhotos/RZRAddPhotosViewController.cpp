/*
 * Runs the screen on which photos are added to a stay and submitted. loadView fetches the stored
 * review, builds the view and passes the thumbnails to a thumbnail controller, which from then on
 * supplies the review to the other methods. A tap on the ready submit button waits for pending
 * saves, then submitPhotos hands the review to the upload manager. Success and the cancel button
 * both end in complete, which tells the owner how the screen was left.
 */
#include "iPhoneUI/ViewControllers/PhotoReviews/AddPhotos/RZRAddPhotosViewController.h"

#include "Core/DataModel/CompletedReservation/RZCompletedResvana.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Networking/ServerURLFunctions.h"
#include "Core/PhotoReviews/Store/RZRCoreDataController.h"
#include "Core/PhotoReviews/Uploads/RZRPhotoUploadManager.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Platform/Containers/Navigation/UINavigationItem.h"
#include "UI/DesignSystem/Buttons/BarButtons.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/PhotoReviews/Thumbnails/RZRPhotoThumbnailController.h"
#include "UI/Presentation/Alerts/ErrorAlerts.h"
#include "UI/Presentation/Alerts/QuickAlerts.h"
#include "UI/Presentation/Web/WebPages.h"
#include "iPhoneUI/ViewControllers/PhotoReviews/AddPhotos/RZRAddPhotosView.h"

static constexpr auto uploadFixExperiment = "ugc_launchpad_photo_upload_fix";

RZRAddPhotosViewController::RZRAddPhotosViewController(const RZCompletedResvana &resvana)
    : resvanaID_(resvana.resvana_id), photoUploadFixEnabled_(trackVariant(uploadFixExperiment) == 1)
{
    showTranslation(*this, "ios_reviews_header_upload_photos");
    navigationItem(*this).setLeftBarButtonItem(barButton("ios_cancel_cta", [this] { complete(false); }));
    // With no extended edges, the content starts below the navigation bar instead of running under
    // it.
    setEdgesForExtendedLayout({});
}

RZRAddPhotosViewController::~RZRAddPhotosViewController() = default;

void RZRAddPhotosViewController::loadView()
{
    const auto review = RZRCoreDataController::sharedController().photoReviewWithResvanaID(resvanaID_, true);
    addPhotosView_ = std::make_shared<RZRAddPhotosView>();
    // This turns off the whole view, the link and the submit button included. Cancel sits in the
    // navigation bar and keeps working.
    addPhotosView_->setUserInteractionEnabled(!review->submitted());
    addPhotosView_->termsAndConditionsButton()->onTap([this] { openTermsAndConditions(); });
    addPhotosView_->submitButtonView()->onTap([this] {
        // A button that isn't ready answers a tap with its accessibility hint, or with nothing if
        // the hint is empty.
        const RZRFooterButtonView &button = *addPhotosView_->submitButtonView();
        if (button.isReady())
            photoThumbnailController_->whenSaved([this] { submitPhotos(); });
        else if (const QString missing = button.accessibilityHint(); !missing.isEmpty())
            showMessage(missing);
    });
    // Created after the view, whose thumbnails it takes, and before updateSubmitButtonView, which
    // reads the review from it.
    photoThumbnailController_ =
        std::make_shared<RZRPhotoThumbnailController>(*this, review, addPhotosView_->thumbnailViews());
    photoThumbnailController_->photosDidChange = [this] {
        if (photoUploadFixEnabled_)
            updateSubmitButtonView(true);
        else
            addPhotosView_->submitButtonView()->setAccessibilityHint({});
    };
    updateSubmitButtonView(false);
    setView(addPhotosView_);
}

void RZRAddPhotosViewController::updateSubmitButtonView(bool animated)
{
    const RZRPhotoReview &review = *photoThumbnailController_->photoReview();
    // An empty string means that nothing is missing. With no photos the error text is passed
    // instead; a submitted review leaves the button as it is.
    if (!review.submitted())
        addPhotosView_->submitButtonView()->setMissing(
            review.photos().empty() ? translatedStringForTag("ios_reviews_no_photo_error") : QString(), animated);
}

void RZRAddPhotosViewController::submitPhotos()
{
    // Counted at each attempt, while the two goals further down are counted only after the upload
    // manager has accepted the review.
    trackCustomGoal(4, "ugc_native_review_form_long_text_iphone");
    RZRPhotoReview &review = *photoThumbnailController_->photoReview();
    // After an error the screen stays open with its photos, so the user can try again.
    if (const Error error = RZRPhotoUploadManager::instance()->submitPhotoReview(review))
        return showError(error);
    trackCustomGoal(1, uploadFixExperiment);
    trackCustomGoal(1, "ugc_enable_photo_upload_after_stay");
    complete(true);
}

void RZRAddPhotosViewController::openTermsAndConditions()
{
    presentWebPage(*this, ServerURLFunctions::privacyPolicyPageURL());
}

void RZRAddPhotosViewController::complete(bool isSubmitted)
{
    // didComplete may release the last owner of this screen. The local pointer keeps the screen,
    // and with it the function being run, alive until the call returns.
    const auto keptAlive = shared_from_this();
    if (didComplete)
        didComplete(isSubmitted);
}
