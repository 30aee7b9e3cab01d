#pragma once

#include <QString>

struct HotelReview;

// "Anonymous" for a reviewer without a name.
QString shownReviewerName(const HotelReview &review);
// "Ada (Solo traveller)"
QString firstNameAndType(const HotelReview &review);
QString formattedDate(const HotelReview &review);
// "France, 5 Mar 2026"
QString countryAndDate(const HotelReview &review);
// Out of ten: "10", "7.5"
QString formattedScore(const HotelReview &review);
// Stands in for the comments of a review that is moderated or has none; empty for other reviews.
QString commentPlaceholder(const HotelReview &review);
// For accessibility, in place of the plus and minus icons: "Liked: the view."
QString spokenPositiveComment(const QString &comment);
QString spokenNegativeComment(const QString &comment);
