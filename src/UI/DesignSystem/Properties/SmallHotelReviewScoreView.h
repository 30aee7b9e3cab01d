#pragma once

#include "Platform/Controls/UILabel.h"

class Hotel;

// The review score in a card's corner: "Superb 9.1" and the review count.
class SmallHotelReviewScoreView : public UIView
{
public:
    SmallHotelReviewScoreView();

    void setHotel(const Hotel &hotel);
    void setTextColor(const QColor &color);
    // White, for cards that are selected.
    void invertColors(bool inverted);
    double estimatedHeight() const;

    void layoutSubviews() override;

private:
    void showColors();

    const std::shared_ptr<UILabel> scoreLabel_ = std::make_shared<UILabel>(),
                                   judgementLabel_ = std::make_shared<UILabel>(),
                                   guestReviewsLabel_ = std::make_shared<UILabel>();
    QColor textColor_;
    bool colorsInverted_ = false;
};
