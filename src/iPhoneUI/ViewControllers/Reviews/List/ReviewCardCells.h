#pragma once

#include "Core/Reviews/Images/RZReviewPhotoLoader.h"
#include "Core/Reviews/List/ReviewListFeatures.h"
#include "Core/Reviews/UserReviews/RZRUserReviewManager.h"
#include "UI/Reviews/Cards/RZRReviewViewCell.h"
#include "iPhoneUI/ViewControllers/Reviews/List/ReviewCells.h"

#include <set>

// Presents reviews as cards, loads their images and handles the taps on them.
class ReviewCardCells : public ReviewCells
{
public:
    // The screen owns this object and opens the photos.
    ReviewCardCells(UIViewController &screen, const ReviewListFeatures &features, const QString &propertyName);

    std::shared_ptr<UITableViewCell> cellForReview(UITableView &table, const Review &review) override;
    double heightForReview(const Review &review, double width) override;
    void reset() override { expandedResponses_.clear(); }

private:
    using Card = RZRReviewViewCellContentView;

    // Everything that affects the height.
    void configure(Card &card, const Review &review) const;
    void configureReviewerInfo(Card &card, const HotelReview &review) const;
    void connect(Card &card, const Review &review);
    void loadAvatar(Card &card, const Review &review);
    void loadPhotos(Card &card, const Review &review, double width);
    void vote(Card &card, const Review &review);

    UIViewController &screen_;
    const ReviewListFeatures features_;
    const QString propertyName_;
    const std::shared_ptr<RZRReviewViewPlainCell> sizingCell_ = std::make_shared<RZRReviewViewPlainCell>();
    std::set<Review> expandedResponses_;
    std::set<QString> newlyVotedHashes_; // votes that the loaded statistics don't count yet
    RZRUserReviewManager userReviewManager_;
    RZReviewPhotoLoader reviewPhotoLoader_;
};
