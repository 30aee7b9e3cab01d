#pragma once

#include "Core/PhotoReviews/Composer/RZPhotoReview.h"
#include "Platform/Foundation/Error.h"

// Records that these photos of a stay were submitted.
void trackSubmittedPhotos(const QString &resvanaId, const std::vector<RZPRPhoto> &photos);
// Records that the server has one of them.
void trackUploadedPhoto(const QString &resvanaId, const QString &photoID);
void trackFailedUpload(const QString &photoID, const Error &error);
