/*
 * Enqueues the submitted photos of a review for direct upload and passes the result of each upload
 * on to the tracking functions.
 */
#include "Core/PhotoReviews/Composer/RZPRUploadHandler.h"

#include "Core/Networking/BackgroundSessions/RZBackgroundURLSessionManager.h"
#include "Core/PhotoReviews/Composer/PhotoReviewTracking.h"
#include "Core/PhotoReviews/Composer/PhotoTypes.h"

std::shared_ptr<RZPRUploadHandler> RZPRUploadHandler::instance()
{
    return RZBackgroundURLSessionManager::shared()->handlerInstanceByClass<RZPRUploadHandler>();
}

void RZPRUploadHandler::uploadReview(const RZPhotoReview &review)
{
    for (const RZPRPhoto &photo : review.photos) {
        // A photo with any other status is already known here, so repeating the call for the same
        // review doesn't enqueue it twice.
        if (photo.isSubmitted && statusOfPhotoWithID(photo.ID) == Status::NotEnqueued)
            enqueuePhoto(photo.photoPath(), photo.ID, photo.userID,
                         {{"for", "mobile_review_photo"},
                          {"bn", review.resvanaId},
                          {"tag", photoTypes.at(photo.photoType).tag}});
    }
}

void RZPRUploadHandler::photoUploaderDidCompleteUpload(const QString &photoID)
{
    // The callback gets only the photo's ID. The reservation number comes from the "bn" argument
    // that uploadReview() stored with the request, so both places must use the same key.
    trackUploadedPhoto(metadata().uploadTaskRequestByPhotoID(photoID).tokenArguments["bn"].toString(), photoID);
}

void RZPRUploadHandler::photoUploaderDidFailToUpload(const QString &photoID, const Error &error)
{
    trackFailedUpload(photoID, error);
}
