/*
 * Connects the photo reviews to the launch phases of the application. The store of submitted
 * reviews is plugged in first, then the three uploaders are installed, and the refresh phase
 * migrates what was submitted before. Reviews submitted later reach the same migration through a
 * notification. Migration skips photos that are already known, so a review may pass through it at
 * every start.
 */
#include "Core/PhotoReviews/Composer/RZPRUploadHandler.h"
#include "Core/PhotoReviews/Composer/RZPhotoReviewsManager.h"
#include "Core/PhotoReviews/Composer/RZRPhotoReviewMigrationManager.h"
#include "Core/PhotoReviews/PropertyPhotos/RZDeeplinkPhotoUploadHandler.h"
#include "Core/PhotoReviews/Uploads/InstallPhotoUploader.h"
#include "Core/PhotoReviews/Uploads/RZRPhotoUploadManager.h"
#include "Core/ReservationActions/ReviewEligibility.h"
#include "Platform/Foundation/PluggedIn.h"

using RZRPhotoReviewMigrationManager::migrateAndUploadDeprecatedPhotoReviews;

namespace {

class SubmittedPhotoReviews : public PhotoReviewStore
{
public:
    bool hasSubmittedPhotos(const QString &resvanaNumber) const override
    {
        // Goes by the stored status, which returns to New when the last photo is deleted.
        return RZPhotoReviewsManager::loadReviewForResvana(resvanaNumber).reviewStatus != RZPhotoReview::Status::New;
    }
};

void reviewWasSubmitted(const Notification &notification)
{
    // The notification carries just the number; the review was saved before it was posted.
    const QString number = notification.info[RZPhotoReviewsManagerPhotoReviewResvanaIdKey].toString();
    migrateAndUploadDeprecatedPhotoReviews({RZPhotoReviewsManager::loadReviewForResvana(number)});
}

} // namespace

void installCorePhotoReviews(Lifecycle &app)
{
    app.on(LaunchPhase::PlugIn, [] { PluggedIn<PhotoReviewStore>::set(std::make_shared<SubmittedPhotoReviews>()); });
    installPhotoUploader<RZRPhotoUploadManager>(app);
    installPhotoUploader<RZPRUploadHandler>(app);
    installPhotoUploader<RZDeeplinkPhotoUploadHandler>(app);
    // The block holds a reference, so `app` must still exist when the phase runs.
    app.on(LaunchPhase::Refresh, [&app] {
        app.keep(
            NotificationCenter::observe(RZPhotoReviewsManagerPhotoReviewStatusChangedNotification, reviewWasSubmitted));
        migrateAndUploadDeprecatedPhotoReviews(
            RZPhotoReviewsManager::reviewsWithReviewStatus(RZPhotoReview::Status::Submitted));
    });
}
