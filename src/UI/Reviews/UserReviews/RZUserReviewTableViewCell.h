/*
 * Declares a reusable table cell that is built once and then refilled through two setters, one for
 * the review's texts and one for its image.
 */
#pragma once

#include "Platform/Controls/UIImageView.h"
#include "Platform/Scrolling/UITableViewCell.h"
#include "UI/Reviews/UserReviews/RZUserReviewInfoView.h"

// One of the user's reviews on a white card, beside the property's thumbnail. Self-sizing.
class RZUserReviewTableViewCell : public UITableViewCell
{
public:
    RZUserReviewTableViewCell(UITableViewCellStyle style, const QString &reuseIdentifier);

    void setUserReview(const RZRUserReview &review);
    // Separate from setUserReview(), which leaves the image alone: a reused cell keeps its old
    // thumbnail until this is called.
    void setThumbnail(const UIImage &thumbnail) { thumbnailView_->setImage(thumbnail); }

private:
    std::shared_ptr<UIView> makeTexts() const;

    const std::shared_ptr<UIImageView> thumbnailView_ = std::make_shared<UIImageView>();
    const std::shared_ptr<UILabel> cityLabel_, datesLabel_;
    const std::shared_ptr<RZUserReviewInfoView> infoView_ = std::make_shared<RZUserReviewInfoView>();
};
