#pragma once

#include "Core/PhotoReviews/Store/RZRPhoto.h"
#include "Core/PhotoReviews/Store/RZRPhotoReview.h"
#include "Core/PhotoReviews/Uploads/PhotoUploader.h"

// Uploads the photos of submitted photo reviews. Main thread only.
class RZRPhotoUploadManager : public PhotoUploader
{
public:
    static constexpr const char *handlerIdentifier = "RZRPhotoUploadManager";
    static std::shared_ptr<RZRPhotoUploadManager> instance();

    // Submits the photos of the review that aren't submitted yet. They are then sent even if the application is closed.
    // After an error nothing was submitted. An empty review stays open for photos.
    Error submitPhotoReview(RZRPhotoReview &review);
    // Only a submitted photo is sent, and only once. Each step is tried twice; after some refusals the photo isn't sent
    // any more.
    void uploadPhoto(const std::shared_ptr<RZRPhoto> &photo);

private:
    void resumePendingPhotos() override;
    Error willTakeStep(const QString &photoID, Step step) override;
    void didTakeStep(const QString &photoID, Step step, const Error &error) override;
};
