/*
 * A table cell that holds one review card and hands it out, so the review and the thumbnail are
 * set on the card itself.
 */
#pragma once

#include "Platform/Scrolling/Tables/UITableViewCell.h"
#include "iPhoneUI/ViewControllers/MyReviews/Cards/RZRUserReviewCellContentView.h"

// One of the user's reviews. Self-sizing.
class RZUserReviewTableViewCell : public UITableViewCell
{
public:
    RZUserReviewTableViewCell(UITableViewCellStyle style, const QString &reuseIdentifier);

    // The cell owns the card, so don't keep this reference longer than the cell.
    RZRUserReviewCellContentView &userReviewContentView() const { return *userReviewContentView_; }

private:
    const std::shared_ptr<RZRUserReviewCellContentView> userReviewContentView_ =
        std::make_shared<RZRUserReviewCellContentView>();
};
