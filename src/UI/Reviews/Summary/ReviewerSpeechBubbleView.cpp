/*
 * Builds the bubble, its text label and the reviewer's figure, and fixes their places with
 * constraints. Subclasses fill the label and can line up their own views with the figure.
 */
#include "UI/Reviews/Summary/ReviewerSpeechBubbleView.h"

#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"

ReviewerSpeechBubbleView::ReviewerSpeechBubbleView(double trailingTextInset)
    : contentLabel_(styledLabel(UIFont::italicSystemFont(13), resvanaNavyBlueColor(), 0)),
      reviewerImageView_(std::make_shared<UIImageView>(UIImage::named("reviewer").flippedForRightToLeft()))
{
    constexpr double bubbleHeight = 80, textInset = 5;
    bubbleView_->setBackgroundColor(QColor(220, 230, 241));
    addFillingSubview(*bubbleView_, contentLabel_, {textInset, textInset, textInset, trailingTextInset});
    addConstrainedSubviews(*this, {bubbleView_, reviewerImageView_});
    // The chain from top to bottom also sets this view's height: an image 50 high gives 80 - 1 +
    // 50 = 129. The bubble stays 80 high however long its text is.
    activate({
        bubbleView_->top() == top(),
        bubbleView_->leading() == leading(),
        bubbleView_->trailing() == trailing(),
        bubbleView_->height() == bubbleHeight,
        // The image includes the bubble's tail.
        reviewerImageView_->top() == bubbleView_->bottom() - 1,
        reviewerImageView_->trailing() == trailing() - 4,
        reviewerImageView_->bottom() == bottom(),
    });
}
