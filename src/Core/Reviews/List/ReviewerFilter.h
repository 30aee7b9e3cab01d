#pragma once

#include "Core/Localization/TranslationTag.h"

#include <vector>

struct HotelReview;

// A kind of traveller that a list of reviews can be limited to.
struct ReviewerFilter
{
    QString key; // the server's reviewer type
    TranslationTag titleTag;
    QString customerType; // in the score breakdown

    // In the order in which they are offered.
    static const std::vector<ReviewerFilter> &all();
    static const ReviewerFilter &allReviewers() { return all().front(); }
    static const ReviewerFilter &businessTravellers() { return all().back(); }

    QString title() const;
    // The key, or an empty string for all reviewers.
    QString reviewerType() const;
    bool matches(const HotelReview &review) const;

    friend bool operator==(const ReviewerFilter &a, const ReviewerFilter &b) { return a.key == b.key; }
};
