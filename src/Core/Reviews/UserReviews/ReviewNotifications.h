#pragma once

#include <QString>

// TODO(review writing): post these. Each carries the reservation's number under the key that follows it.
inline const QString RZReviewOnTheGoManagerReviewQueuedNotification =
    QStringLiteral("RZReviewOnTheGoManagerReviewQueuedNotification");
inline const QString RZReviewOnTheGoManagerReviewResvanaNumberKey =
    QStringLiteral("RZReviewOnTheGoManagerReviewResvanaNumberKey");
inline const QString RZPhotoReviewsManagerPhotoReviewStatusChangedNotification =
    QStringLiteral("RZPhotoReviewsManagerPhotoReviewStatusChangedNotification");
inline const QString RZPhotoReviewsManagerPhotoReviewResvanaIdKey =
    QStringLiteral("RZPhotoReviewsManagerPhotoReviewResvanaIdKey");
