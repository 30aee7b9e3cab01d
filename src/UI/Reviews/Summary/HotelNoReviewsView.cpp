/*
 * Fills the speech bubble with a fixed notice and puts an info button in the 40 points kept free
 * at its trailing end.
 */
#include "UI/Reviews/Summary/HotelNoReviewsView.h"

#include "Platform/Controls/UIButton.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"

HotelNoReviewsView::HotelNoReviewsView() : ReviewerSpeechBubbleView(40)
{
    showTranslation(*contentLabel(), "no_reviews");
    const auto infoButton = std::make_shared<UIButton>(UIButtonType::DetailDisclosure);
    // The button is just a sign, so taps on it reach the whole view's recognizer.
    infoButton->setUserInteractionEnabled(false);
    infoButton->setIsAccessibilityElement(false);
    addConstrainedSubviews(*this, {infoButton});
    activate({infoButton->trailing() == trailing() - 10, infoButton->centerY() == bubbleView()->centerY()});
}
