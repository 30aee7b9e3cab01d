#pragma once

#include "Platform/Controls/UIImageView.h"
#include "UI/Presentation/Arrangement/FrameLayoutView.h"
#include "UI/Reviews/Cards/RZRRatingView.h"
#include "UI/Reviews/Cards/ReviewerPictureView.h"

// The top of a review card: the avatar with a flag, the reviewer's name and origin, and the score.
class RZRReviewViewCellContentHeaderView : public FrameLayoutView
{
public:
    static constexpr double avatarSize = ReviewerPictureView::size;
    static constexpr double titleLeading = 52; // in the minimal style

    explicit RZRReviewViewCellContentHeaderView(bool minimalStyle);

    void setReviewer(const QString &name, const QString &info);
    void setReviewInfoFont(const UIFont &font) { infoLabel_->setFont(font); }
    // Without an image, the avatar shows the reviewer's initial.
    void setAvatarImage(const UIImage &image) { avatarView_->setImage(image); }
    void setFlagImage(const UIImage &image) { flagImageView_->setImage(image); }
    void setScore(const QString &score);
    void setShowsScore(bool shows);

private:
    QSizeF arrange(const FrameLayout &layout) const override;

    const bool minimalStyle_;
    const std::shared_ptr<UILabel> nameLabel_, infoLabel_;
    const std::shared_ptr<ReviewerPictureView> avatarView_ = std::make_shared<ReviewerPictureView>();
    const std::shared_ptr<UIImageView> flagImageView_ = std::make_shared<UIImageView>();
    const std::shared_ptr<RZRRatingView> ratingView_;
};
