/*
 * Defines two table rows around the classic review view that differ only in the flag they pass to
 * it.
 */
#pragma once

#include "UI/Reviews/Cards/ReviewHostingCell.h"
#include "UI/Reviews/Classic/RZReviewCellContentView.h"

using ClassicReviewCell = ReviewHostingCell<RZReviewCellContentView>;

// The tablet's row for a review.
class ReviewCell : public ClassicReviewCell
{
public:
    explicit ReviewCell(const QString &reuseIdentifier = {})
        : ClassicReviewCell(std::make_shared<RZReviewCellContentView>(false), reuseIdentifier)
    {
    }
};

// The same with the review's title.
class RZReviewCell : public ClassicReviewCell
{
public:
    // The flag only permits a title; the content view still hides it for a moderated review.
    explicit RZReviewCell(const QString &reuseIdentifier = {})
        : ClassicReviewCell(std::make_shared<RZReviewCellContentView>(true), reuseIdentifier)
    {
    }
};
