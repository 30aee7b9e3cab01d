#pragma once

#include "Platform/Views/UIStackView.h"
#include "UI/Reviews/Rating/RZRRatingOptionView.h"

enum class RZRReviewComposeAnswerOption { None, VeryPoor, Poor, Average, Good, Great };

// A row of faces that answer one question of a review.
class RZRReviewComposeAnswerView : public UIView
{
public:
    using Option = RZRReviewComposeAnswerOption;

    explicit RZRReviewComposeAnswerView(RZRRatingOptionViewStyle style = RZRRatingOptionViewStyle::Blue);

    Option selectedOption() const { return selectedOption_; }
    void setSelectedOption(Option option, bool animated = false);
    // Called at once when the user chooses an option, and again after the animation.
    std::function<void(Option option)> didSelectOption, didFinishSelectionAnimation;

    // Hidden by default.
    void setShowsVeryPoorOption(bool shows);
    void setAnswerSize(double size);
    void setThinAnswerOutline(bool thin);
    // By default the options share the width.
    void setOptionsSpacing(double spacing);

private:
    std::array<std::shared_ptr<RZRRatingOptionView>, 5> ratingOptionViews_; // from the worst
    std::shared_ptr<UIStackView> row_;
    Option selectedOption_ = Option::None;
};
