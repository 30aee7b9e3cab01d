#pragma once

#include "UI/Reviews/InStay/RZRInStayReviewItemView.h"
#include "UI/Reviews/Rating/RZRRatingOptionView.h"

// The page that asks how the check-in was.
class RZRInStayRatingView : public RZRInStayReviewItemView
{
public:
    RZRInStayRatingView();

    // "excellent", "good", "average", "poor" or empty.
    void setSelectedResponse(const QString &response);

    // Returns whether the tapped answer becomes the selected one.
    std::function<bool(const QString &response)> shouldSelectResponse;
    // After the animation of a tap.
    std::function<void()> didSelectResponse;

    void setSpacerHeight(double height) override;

private:
    void selectAnswer(std::optional<size_t> answer, bool animated);

    std::vector<std::shared_ptr<RZRRatingOptionView>> ratingOptionViews_;
};
