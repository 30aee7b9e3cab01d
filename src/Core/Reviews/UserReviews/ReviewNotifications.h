#pragma once

#include <QString>

// Carries the reservation's number under the key that follows it.
inline const QString RZReviewOnTheGoManagerReviewQueuedNotification =
    QStringLiteral("RZReviewOnTheGoManagerReviewQueuedNotification");
inline const QString RZReviewOnTheGoManagerReviewResvanaNumberKey =
    QStringLiteral("RZReviewOnTheGoManagerReviewResvanaNumberKey");
