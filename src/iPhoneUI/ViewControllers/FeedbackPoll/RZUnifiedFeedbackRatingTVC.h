/*
 * Declares the row of faces, which reports the chosen rating by pointer, or null when there is
 * none.
 */
#pragma once

#include "Platform/Scrolling/Tables/UITableViewCell.h"
#include "iPhoneUI/ViewControllers/FeedbackPoll/RZUnifiedFeedback.h"

class UIButton;

// The row of faces. A second tap on the chosen face takes the rating back.
class RZUnifiedFeedbackRatingTVC : public UITableViewCell
{
public:
    using RatingChanged = std::function<void(const RZUnifiedFeedbackRating *rating)>;

    RZUnifiedFeedbackRatingTVC(const std::vector<RZUnifiedFeedbackRating> &ratings, RatingChanged ratingChangedHandler);

private:
    void selectRating(const RZUnifiedFeedbackRating *rating);

    // A reference, not a copy: the vector must outlive the cell and must not be changed, as
    // selected_ and the reported pointers point into it.
    const std::vector<RZUnifiedFeedbackRating> &ratings_;
    const RatingChanged ratingChangedHandler_;
    const RZUnifiedFeedbackRating *selected_ = nullptr;
    std::vector<std::shared_ptr<UIButton>> faces_;
    const std::shared_ptr<UILabel> lblRatingText_, lblRatingReaction_;
};
