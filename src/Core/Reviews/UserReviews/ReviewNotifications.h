#pragma once

#include <QString>

// Each carries the reservation's number under the key that follows it.
inline const QString RZReviewOnTheGoManagerReviewQueuedNotification =
    QStringLiteral("RZReviewOnTheGoManagerReviewQueuedNotification");
inline const QString RZReviewOnTheGoManagerReviewResvanaNumberKey =
    QStringLiteral("RZReviewOnTheGoManagerReviewResvanaNumberKey");
// TODO(photo reviews): post this.
inline const QString RZPhotoReviewsManagerPhotoReviewStatusChangedNotification =
    QStringLiteral("RZPhotoReviewsManagerPhotoReviewStatusChangedNotification");
inline const QString RZPhotoReviewsManagerPhotoReviewResvanaIdKey =
    QStringLiteral("RZPhotoReviewsManagerPhotoReviewResvanaIdKey");
