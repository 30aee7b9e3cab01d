#pragma once

#include "UI/Reviews/Form/RZRReviewComposeAnswerView.h"

// Five small faces for the rating of a place.
inline std::shared_ptr<RZRReviewComposeAnswerView> makePlaceAnswers()
{
    auto answers = std::make_shared<RZRReviewComposeAnswerView>(RZRRatingOptionViewStyle::Colorful);
    answers->setShowsVeryPoorOption(true);
    answers->setAnswerSize(28);
    answers->setThinAnswerOutline(true);
    answers->setOptionsSpacing(16);
    return answers;
}
