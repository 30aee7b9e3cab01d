#pragma once

#include "Platform/Scrolling/Collections/UICollectionViewCell.h"

class UILabel;

// A question's score as a horizontal bar below a title.
class HotelReviewCollectionViewCell : public UICollectionViewCell
{
public:
    HotelReviewCollectionViewCell();

    const std::shared_ptr<UILabel> &titleLabel() const { return titleLabel_; }
    // Out of ten; animated.
    void setReviewScore(double score);
    void layoutSubviews() override;

private:
    const std::shared_ptr<UILabel> titleLabel_;
    const std::shared_ptr<UIView> scoreBackgroundView_ = std::make_shared<UIView>();
    const std::shared_ptr<UIView> scoreView_ = std::make_shared<UIView>();
    double score_ = 0;
};
