/*
 * Adds the reviewer's name, date and flag to the speech bubble.
 */
#pragma once

#include "UI/DesignSystem/Properties/RZHotelContaining.h"
#include "UI/Reviews/Summary/ReviewerSpeechBubbleView.h"

// Quotes the property's best review.
class TopRatedReviewView : public ReviewerSpeechBubbleView, public RZHotelContaining
{
public:
    TopRatedReviewView();

private:
    // Changes nothing without a best review, so the owner has to hide the view then.
    void reloadData() override;

    const std::shared_ptr<UILabel> reviewerNameLabel_, dateLabel_;
    const std::shared_ptr<UIImageView> reviewerCountryFlagImageView_ = std::make_shared<UIImageView>();
};
