/*
 * Lays out the page of thanks, with the completion view above a reminder text. The completion view
 * starts hidden and is revealed by the first call of animateCompletionViewOnce().
 */
#include "iPhoneUI/ViewControllers/InStayReview/RZRInStayCompletionView.h"

#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

RZRInStayCompletionView::RZRInStayCompletionView()
{
    showTranslation(*titleLabel(), "in_stay_ratings_thank_you");
    const auto textLabel = centeredLabel("in_stay_ratings_dont_forget"_tag, resvanaBody(), resvanaGrayColor01());
    completionView_->setVisible(false);
    // An empty view of zero width that copies the height of the top layout guide. With a guide 40
    // high, the text starts 40 below the completion view.
    const auto spacer = std::make_shared<UIView>();
    addConstrainedSubviews(*this, {completionView_, spacer, textLabel});
    activate({completionView_->top() == topLayoutGuideView()->bottom(), completionView_->centerX() == centerX(),
              spacer->top() == completionView_->bottom(), spacer->height() == topLayoutGuideView()->height(),
              spacer->leading() == leading(), spacer->width() == 0, textLabel->top() == spacer->bottom(),
              textLabel->leading() == leading() + contentInset, textLabel->trailing() == trailing() - contentInset});
}

void RZRInStayCompletionView::animateCompletionViewOnce()
{
    // std::exchange sets the flag and returns its old value, so the first call sees false and
    // later calls do nothing.
    if (!std::exchange(didAnimateCompletionView_, true))
        completionView_->setVisible(true, true);
}
