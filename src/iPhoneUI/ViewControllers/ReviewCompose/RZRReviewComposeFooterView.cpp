/*
 * Lays out a centred legal sentence above the submit button and passes taps on its links to the
 * owner. The sentence is built once, in the constructor, with the two page addresses attached to
 * its link texts. A link tap comes back through the text view's delegate method and leaves through
 * didTapLink, while button taps bypass this class: the owner attaches its handler to the exposed
 * button.
 */
#include "iPhoneUI/ViewControllers/ReviewCompose/RZRReviewComposeFooterView.h"

#include "Core/Localization/LabelText.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Networking/ServerURLFunctions.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/DesignSystem/Text/TagStyles.h"
#include "UI/Reviews/Cards/ReviewSpacing.h"

static AttributedString legalSentence()
{
    const QString terms = translatedStringForTag("ios_pb_rc_tandc_link"),
                  guidelines = translatedStringForTag("ios_pb_rc_reviews_link");
    // The link texts are translated apart from their sentences and wrapped in named tags. The
    // style list below finds them by those names, wherever a translation puts them.
    const QString text = joinedTexts(
        translatedStringForTag("ios_pb_rc_tandc_sentence", "<terms>" + terms + "</terms>"),
        translatedStringForTag("ios_pb_rc_reviews_sentence", "<guidelines>" + guidelines + "</guidelines>"));
    return attributedStringWithString(
        text,
        {{"terms", {.link = ServerURLFunctions::termsPageURL().toString()}},
         {"guidelines", {.link = ServerURLFunctions::reviewGuidelinesPageURL().toString()}}});
}

RZRReviewComposeFooterView::RZRReviewComposeFooterView()
    : submitButtonView_(
          std::make_shared<RZRFooterButtonView>(translatedStringForTag("ios_reviews_rate_check_in_page_submit_button")))
{
    using namespace ReviewSpacing;
    constexpr double bottomMargin = 20;
    setBackgroundColor(Qt::white);
    // Without scrolling, the text view takes its height from its text. The constraints below give
    // it no height, so they depend on this.
    textView_->setScrollEnabled(false);
    textView_->setEditable(false);
    textView_->setTintColor(resvanaBrightBlueColor());
    // The text goes in before the font, colour and alignment, because in UIKit assigning an
    // attributed text replaces those set earlier.
    textView_->setAttributedText(legalSentence());
    textView_->setFont(resvanaBody());
    textView_->setTextColor(resvanaGrayColor());
    textView_->setTextAlignment(TextAlignment::Center);
    textView_->setDelegate(this);
    addConstrainedSubviews(*this, {textView_, submitButtonView_});
    // An unbroken chain from top to bottom gives the footer its height. The button takes at least
    // 70% of the width, such as 224 of 320 points, and grows for a longer title.
    activate({
        textView_->top() == top() + medium,
        textView_->leading() == leading() + medium,
        textView_->trailing() == trailing() - medium,
        submitButtonView_->top() == textView_->bottom() + medium,
        submitButtonView_->centerX() == centerX(),
        submitButtonView_->width() >= width() * 0.7,
        submitButtonView_->bottom() == bottom() - bottomMargin,
    });
}

bool RZRReviewComposeFooterView::textViewShouldInteractWithURL(UITextView &, const QUrl &url, const TextRange &)
{
    // The owner must have set didTapLink by now, since calling an empty std::function throws.
    // Returning false keeps the text view from opening the page itself.
    didTapLink(url);
    return false;
}
