/*
 * Defines the fixed list of traveller filters and decides whether a review belongs to one. Two
 * filters are found by position: the first stands for all reviewers and the last for business
 * travellers, so a new one has to go between them. Filters are equal when their keys are.
 */
#include "Core/Reviews/List/ReviewerFilter.h"

#include "Core/DataModel/Reviews/HotelReview.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Reviews/ReviewScoreBreakdown.h"

const std::vector<ReviewerFilter> &ReviewerFilter::all()
{
    static const std::vector<ReviewerFilter> filters{
        {"all categories", "all categories"_tag, AllCustomersType},
        {"solo traveller", "solo traveller"_tag, "solo_traveller"},
        {"young couple", "young couple"_tag, "young_couple"},
        {"mature couple", "mature couple"_tag, "mature_couple"},
        {"family with older children", "family with older children"_tag, "family_with_older_children"},
        {"family with young children", "family with young children"_tag, "family_with_young_children"},
        {"review category group of friends", "review category group of friends"_tag,
         "review_category_group_of_friends"},
        {"review category business travellers", "ios_bb_business_traveller_category"_tag, BusinessCustomersType},
    };
    return filters;
}

QString ReviewerFilter::title() const
{
    return translatedStringForTag(titleTag);
}

QString ReviewerFilter::reviewerType() const
{
    // The key of the first filter is only used for comparison; a request gets an empty type
    // instead.
    return *this == allReviewers() ? QString() : key;
}

bool ReviewerFilter::matches(const HotelReview &review) const
{
    // Business is a purpose of travel, not a reviewer type. A solo traveller on a business trip
    // therefore matches both this filter and the one for solo travellers.
    if (*this == businessTravellers())
        return review.travelPurpose == TravelPurpose::Business;
    return *this == allReviewers() || review.reviewerType == key;
}
