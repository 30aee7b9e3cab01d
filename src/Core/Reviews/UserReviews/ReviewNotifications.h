#pragma once

#include <QString>

// Carries the reservation's number under the key.
inline const QString RZReviewOnTheGoManagerReviewQueuedNotification =
    QStringLiteral("RZReviewOnTheGoManagerReviewQueuedNotification");
inline const QString RZReviewOnTheGoManagerReviewResvanaNumberKey =
    QStringLiteral("RZReviewOnTheGoManagerReviewResvanaNumberKey");
