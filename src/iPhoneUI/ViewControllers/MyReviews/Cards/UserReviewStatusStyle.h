#pragma once

#include "Core/Reviews/UserReviews/RZRUserReview.h"

#include <QColor>

QColor colorForReviewStatus(RZRUserReviewStatus status);
// A glyph of the icon font, or an empty string.
QString iconStringForReviewStatus(RZRUserReviewStatus status);
