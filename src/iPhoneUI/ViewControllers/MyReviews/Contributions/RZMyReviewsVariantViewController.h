#pragma once

#include "iPhoneUI/ViewControllers/MyReviews/Contributions/RZMyReviewsLists.h"
#include "iPhoneUI/ViewControllers/MyReviews/RZMyReviewsViewController.h"

class RZMyReviewsMenuView;

// Also shows what came of the reviews: a scoreboard whose numbers open the lists behind them.
class RZMyReviewsVariantViewController : public RZMyReviewsViewController
{
public:
    RZMyReviewsVariantViewController() : RZMyReviewsViewController(UserReviewDetails::Votes) {}

private:
    std::shared_ptr<UIView> makeContentView() override;
    void reviewsDidChange() override;
    void languageDidChange() override { reviewsDidChange(); }

    void presentApprovedUserReviewListViewController();
    void presentVotedReviewListViewController();
    void presentGalleryViewController();

    std::shared_ptr<RZMyReviewsMenuView> menuView_;
    RZMyReviewsLists myReviewsLists_{{}};
};
