#pragma once

#include "UI/PhotoStrips/RZImageGridView.h"
#include "UI/Reviews/Cards/ReviewSpacing.h"

// The photos of a review.
class RZRReviewPhotosView : public RZImageGridView
{
public:
    RZRReviewPhotosView() : RZImageGridView(ReviewSpacing::tiny) {}
};
