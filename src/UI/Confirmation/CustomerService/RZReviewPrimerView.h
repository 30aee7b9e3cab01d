#pragma once

#include "Platform/Views/UIView.h"

// Wishes a good trip and announces that we will ask for a review. Sizes itself.
class RZReviewPrimerView : public UIView
{
public:
    RZReviewPrimerView();
};
