#pragma once

#include "UI/Reviews/Summary/ReviewerSpeechBubbleView.h"

// Says that the property has no reviews yet. The owner handles taps.
class HotelNoReviewsView : public ReviewerSpeechBubbleView
{
public:
    HotelNoReviewsView();
};
