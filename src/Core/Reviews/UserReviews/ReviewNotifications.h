#pragma once

#include <QString>

// TODO(review writing): post this. It carries the reservation's number under the key.
inline const QString RZReviewOnTheGoManagerReviewQueuedNotification =
    QStringLiteral("RZReviewOnTheGoManagerReviewQueuedNotification");
inline const QString RZReviewOnTheGoManagerReviewResvanaNumberKey =
    QStringLiteral("RZReviewOnTheGoManagerReviewResvanaNumberKey");
