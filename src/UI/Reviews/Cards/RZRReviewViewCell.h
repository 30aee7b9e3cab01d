#pragma once

#include "UI/Reviews/Cards/RZRReviewViewCellContentView.h"
#include "UI/Reviews/Cards/ReviewHostingCell.h"

using RZRReviewViewCell = ReviewHostingCell<RZRReviewViewCellContentView>;

// A row with a card in the minimal style.
class RZRReviewViewPlainCell : public RZRReviewViewCell
{
public:
    explicit RZRReviewViewPlainCell(const QString &reuseIdentifier = {})
        : RZRReviewViewCell(std::make_shared<RZRReviewViewCellContentView>(true), reuseIdentifier)
    {
    }
};

// A row with a card in the default style.
class RZRReviewViewGroupedCell : public RZRReviewViewCell
{
public:
    RZRReviewViewGroupedCell() : RZRReviewViewCell(std::make_shared<RZRReviewViewCellContentView>(false), {}) {}
};
