#pragma once

#include "UI/DesignSystem/Icons/RZIconAndTextLabel.h"
#include "UI/Reviews/Cards/RZRRatingView.h"

struct RZRUserReview;

// How much of a review is shown below its property's name. Each value includes those before it.
enum class UserReviewDetails { Status, Score, Votes };

// The property's name, and the score, the votes and the status of the user's review of it.
class RZUserReviewInfoView : public UIView
{
public:
    RZUserReviewInfoView();

    void setUserReview(const RZRUserReview &review, UserReviewDetails details);

private:
    void showScore(const RZRUserReview &review);
    void showStatus(const RZRUserReview &review);

    const std::shared_ptr<UILabel> hotelNameLabel_, titleLabel_;
    const std::shared_ptr<RZRRatingView> ratingView_ = std::make_shared<RZRRatingView>();
    const std::shared_ptr<UIView> scoreView_;
    const std::shared_ptr<RZIconAndTextLabel> helpfulVotesView_, agreementVotesView_, statusView_;
};
