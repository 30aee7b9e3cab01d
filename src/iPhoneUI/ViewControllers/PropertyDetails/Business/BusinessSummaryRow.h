#pragma once

#include "Platform/Text/AttributedString.h"

enum class RZBusinessSummaryRowType {
    Amenity = -1,
    GreatForBusiness,
    AwardWinning,
    BusinessScore,
    ScoreBreakdown,
    SampleReview,
    ReadAllReviews,
    CheckInOut,
    AcceptedCards,
    PrepayAndCancellation,
    IncludedExcluded,
    ImportantInfo,
};

struct BusinessSummaryRow
{
    RZBusinessSummaryRowType type;
    QString title;
    AttributedString subtitle;
    // An icon or a score. A row without one leads to another screen.
    AttributedString accessory = {};
};
