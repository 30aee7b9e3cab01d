#pragma once

#include "UI/DesignSystem/Properties/InfoTextButtonView.h"
#include "UI/Reviews/Summary/TopRatedReviewView.h"

// The property's score, its number of reviews, and its best review if it has one.
class HotelReviewView : public UIView, public RZHotelContaining
{
public:
    HotelReviewView();

private:
    void reloadData() override;

    const std::shared_ptr<UILabel> scoreLabel_;
    const std::shared_ptr<InfoTextButtonView> reviewCountView_ = std::make_shared<InfoTextButtonView>();
    const std::shared_ptr<TopRatedReviewView> topRatedReview_ = std::make_shared<TopRatedReviewView>();
};
