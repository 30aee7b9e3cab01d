#pragma once

#include "Core/PhotoReviews/Composer/RZPhotoReview.h"
#include "Platform/Foundation/Error.h"

#include <QImage>

#include <functional>

// Posted when a review is submitted. Its number is in the info.
inline const QString RZPhotoReviewsManagerPhotoReviewStatusChangedNotification =
    QStringLiteral("RZPhotoReviewsManagerPhotoReviewStatusChangedNotification");
inline const QString RZPhotoReviewsManagerPhotoReviewResvanaIdKey =
    QStringLiteral("RZPhotoReviewsManagerPhotoReviewResvanaIdKey");

// Stores the photo reviews of the composer and the camera screen, by reservation number. Main thread only.
namespace RZPhotoReviewsManager {

using Completion = std::function<void(const Error &)>;

// An empty review if none is stored.
RZPhotoReview loadReviewForResvana(const QString &resvanaId);
std::vector<RZPhotoReview> reviewsWithReviewStatus(RZPhotoReview::Status status);

// Adds a photo, or replaces the one of that type. The stored review is unchanged until the completion gets no error.
void savePhoto(const QString &resvanaId, size_t photoType, const QImage &photoImage, const QImage &thumbnailImage,
               Completion completion);
void deletePhoto(const QString &resvanaId, size_t photoType);

// Submits the photos, which are then uploaded even if the application is closed. Does nothing without photos.
void uploadReview(const QString &resvanaId);

} // namespace RZPhotoReviewsManager
