#pragma once

#include <QString>

struct HotelReview;

inline const QString HotelReviewHelpfulVotesStoreDomain = QStringLiteral("HotelReviewHelpfulVotesStoreDomain");

// Remembers which reviews were marked as helpful on this device. A review without a hash can't be remembered.
class HotelReviewHelpfulVotesStore
{
public:
    static bool votedHelpfulForHotelReview(const HotelReview &review);
    static void setVotedHelpful(bool voted, const HotelReview &review);
};
