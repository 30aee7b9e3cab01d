#pragma once

#include "Core/DataModel/Reviews/HotelReview.h"
#include "Platform/Foundation/Object.h"
#include "Platform/Text/AttributedString.h"

// What a layout may read of a review, formatted and styled. Bind it in place of the review.
class HotelReviewValues : public Object
{
public:
    explicit HotelReviewValues(HotelReview review) : review_(std::move(review)) {}
    const Fields &fields() const override;

    AttributedString attributedFirstNameAndType() const;

private:
    QString title() const { return review_.title; }
    QString pros() const { return review_.pros; }
    QString cons() const { return review_.cons; }
    bool hasPositiveComment() const { return !review_.pros.isEmpty(); }
    bool hasNegativeComment() const { return !review_.cons.isEmpty(); }
    AttributedString attributedScore() const;
    AttributedString attributedNameAndLocation() const;
    AttributedString attributedSourceAndDate() const;

    const HotelReview review_;
};
