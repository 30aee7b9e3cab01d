#pragma once

#include "Core/PhotoReviews/Composer/RZPhotoReview.h"
#include "Core/PhotoReviews/Uploads/RZPhotoUploadHandler.h"

// Uploads the photos of an RZPhotoReview directly, for when they can't be moved to the store of photo reviews.
class RZPRUploadHandler : public RZPhotoUploadHandler
{
public:
    static constexpr const char *handlerIdentifier = "RZPRUploadHandler";
    static std::shared_ptr<RZPRUploadHandler> instance();
    RZPRUploadHandler() : RZPhotoUploadHandler(handlerIdentifier) {}

    // Uploads the submitted photos that this handler doesn't know yet.
    void uploadReview(const RZPhotoReview &review);
    // For a photo that has arrived through the store, which may be missing at the next start.
    void photoWasUploaded(const QString &photoID) { metadata().save(photoID, {.uploadStatus = Status::Uploaded}); }

private:
    void photoUploaderDidCompleteUpload(const QString &photoID) override;
    void photoUploaderDidFailToUpload(const QString &photoID, const Error &error) override;
};
