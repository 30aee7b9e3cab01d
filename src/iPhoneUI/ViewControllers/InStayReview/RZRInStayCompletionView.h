#pragma once

#include "UI/Reviews/InStay/RZRInStayReviewItemView.h"
#include "UI/Reviews/Rating/RZRCompletionView.h"

// The page that thanks the guest.
class RZRInStayCompletionView : public RZRInStayReviewItemView
{
public:
    RZRInStayCompletionView();

    // The first time only.
    void animateCompletionViewOnce();

private:
    const std::shared_ptr<RZRCompletionView> completionView_ =
        std::make_shared<RZRCompletionView>(RZRCompletionViewStyle::LargeRing);
    bool didAnimateCompletionView_ = false;
};
