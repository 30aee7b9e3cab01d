/*
 * Uploads the photos of a review directly and does its own tracking. Photos that are already known
 * to the handler are left out first, then the rest are reported as one submission and enqueued one
 * by one. The two callbacks report the result of each upload later. They get only the photo's ID,
 * so the reservation number is read back from the arguments saved with the request.
 */
#include "Core/PhotoReviews/Older/RZPRUploadHandler.h"

#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/Networking/BackgroundSessions/RZBackgroundURLSessionManager.h"
#include "Core/PhotoReviews/Older/PhotoTypes.h"
#include "Core/Stores/Reservations/AggregateResvanaCloud.h"
#include "Core/Support/ResvanaEvents.h"
#include "Core/Tracking/EventLog.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"

static const QString analyticsCategory = QStringLiteral("PhotoReviews");

std::shared_ptr<RZPRUploadHandler> RZPRUploadHandler::instance()
{
    return RZBackgroundURLSessionManager::shared()->handlerInstanceByClass<RZPRUploadHandler>();
}

// The review is taken by value, so the erasure below doesn't touch the caller's photos.
void RZPRUploadHandler::uploadReview(RZPhotoReview review)
{
    // If two of three photos were enqueued before, one is left and the reported count is 1. If
    // none is left, nothing is reported.
    std::erase_if(review.photos,
                  [this](const RZPRPhoto &photo) { return statusOfPhotoWithID(photo.ID) != Status::NotEnqueued; });
    if (review.photos.empty())
        return;
    GoogleAnalyticsHelper::trackEvent("review_upload_start", analyticsCategory);
    EventLog::skrell("review_upload_start",
                     {{"resvana", review.resvanaId}, {"count", qlonglong(review.photos.size())}});
    for (const RZPRPhoto &photo : review.photos) {
        // Throws for a type that isn't an index of photoTypes, in which case this photo and those
        // after it aren't enqueued.
        const QString tag = photoTypes.at(photo.photoType).tag;
        GoogleAnalyticsHelper::trackEvent("photo_type", analyticsCategory, tag);
        // Recorded before enqueuing, so that it precedes the result of the upload.
        EventLog::skrell("upload_init", {{"photoID", photo.ID}, {"resvanaID", review.resvanaId}, {"type", tag}});
        enqueuePhoto(photo.photoPath(), photo.ID,
                     {{"for", "mobile_review_photo"}, {"bn", review.resvanaId}, {"tag", tag}});
    }
}

void RZPRUploadHandler::photoUploaderDidCompleteUpload(const QString &photoID)
{
    // "bn" must match the key given to enqueuePhoto() above.
    const QString number = metadata().uploadTaskRequestByPhotoID(photoID).tokenArguments["bn"].toString();
    const auto resvana = AggregateResvanaCloud::instance()->storedResvanaWithIdentifier(number);
    // Without a stored reservation or its hotel the event is still sent, with city 0.
    const int city = resvana && resvana->hotel ? resvana->hotel->city_id : 0;
    GoogleAnalyticsHelper::trackEvent("upload_complete", analyticsCategory);
    EventLog::skrell("upcoming_resvana_photo_upload", eventDataOfResvana(number, city, {{"photoID", photoID}}));
}

void RZPRUploadHandler::photoUploaderDidFailToUpload(const QString &photoID, const Error &error)
{
    // The domain alone picks the analytics label; the event log gets the whole error.
    const bool isRefused = error.domain() == photoUploadErrorDomain;
    GoogleAnalyticsHelper::trackEvent("upload_failed", analyticsCategory,
                                      isRefused ? "Photo Upload Error" : "Other error");
    EventLog::skrell("upload_failed", error, {{"photoID", photoID}});
}
