/*
 * Stacks the form in a scroll view and lays the questions over it on demand. The blurred overlay
 * lies inside the form and covers it, while the rating and the questions card are siblings added
 * after the form, so they stay sharp in front. showsQuestions_ holds which state is current, and
 * setShowsQuestions is the one place that changes it, whether the owner or a tap asks for it. One
 * toolbar serves the texts of the form.
 */
#include "iPhoneUI/ViewControllers/ReviewCompose/RZRReviewComposeView.h"

#include "Platform/Controls/UIImageView.h"
#include "Platform/TextInput/UITextField.h"
#include "Platform/Views/Arrangement.h"
#include "Platform/Views/Gestures/UITapGestureRecognizer.h"
#include "Platform/Views/UIScreen.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/Shapes/HorizontalLine.h"
#include "UI/PhotoReviews/Thumbnails/RZRReviewComposePhotosView.h"
#include "UI/Presentation/Forms/KeyboardInset.h"
#include "UI/Reviews/Cards/RZRRatingView.h"
#include "UI/ViewUtilities/ImageEffects.h"
#include "iPhoneUI/ViewControllers/ReviewCompose/RZRReviewComposeToolbar.h"

// Members are initialised in the order of their declaration, not of this list. The form needs the
// views inside it and keyboardInset_ needs scrollView_, so those must stay declared earlier.
RZRReviewComposeView::RZRReviewComposeView(RZRReviewComposeViewType type, bool optimizedForLongText,
                                           std::vector<AttributedString> questions)
    : contentView_(std::make_shared<RZRReviewComposeContentView>(optimizedForLongText)),
      photosView_(std::make_shared<RZRReviewComposePhotosView>()),
      detailsView_(std::make_shared<RZRReviewComposeDetailsView>(
          type,
          optimizedForLongText ? RZRReviewComposeDetailsCellView::IconPlace::Center
                               : RZRReviewComposeDetailsCellView::IconPlace::Leading)),
      footerView_(std::make_shared<RZRReviewComposeFooterView>()),
      questionsView_(std::make_shared<RZRReviewComposeQuestionsView>(std::move(questions))),
      formView_(
          columnOf({contentView_, photosView_, horizontalLine(resvanaGrayColor04(), 0.5), detailsView_, footerView_})),
      overlayView_(std::make_shared<UIImageView>()),
      ratingView_(std::make_shared<RZRRatingView>(RZRRatingViewStyle::Large)),
      keyboardInset_(insetForKeyboard(*scrollView_))
{
    setBackgroundColor(Qt::white);
    scrollView_->setAlwaysBounceVertical(true);
    overlayView_->setBackgroundColor(Qt::white); // the blurred form is transparent between its texts
    // At alpha 0 a view gets no touches in UIKit, so the hidden overlay doesn't block the form
    // beneath it.
    overlayView_->setAlpha(0);
    overlayView_->setUserInteractionEnabled(true);
    overlayView_->addGestureRecognizer(std::make_shared<UITapGestureRecognizer>([this] { toggleQuestions(); }));
    questionsView_->setAlpha(0);
    ratingView_->addGestureRecognizer(std::make_shared<UITapGestureRecognizer>([this] { toggleQuestions(); }));
    ratingView_->setIsAccessibilityElement(true);
    ratingView_->setAccessibilityTraits(TraitButton);
    setAccessibilityText(*ratingView_, "ios_rate_your_stay");
    // A placeholder that stays until the owner has an average to show.
    setRating("...");
    addConstraints(optimizedForLongText);
    addToolbar();
}

void RZRReviewComposeView::addConstraints(bool optimizedForLongText)
{
    constexpr double spaceAboveQuestions = 2;
    addFillingSubview(*this, scrollView_);
    addFillingSubview(*scrollView_, formView_);
    addFillingSubview(*formView_, overlayView_);
    addConstrainedSubviews(*scrollView_, {questionsView_, ratingView_});
    // The form keeps an empty place for the rating. The rating view lies outside the form but is
    // pinned to that place, so it looks like part of it without being blurred or covered.
    const auto &place = contentView_->ratingGuide();
    activate({
        formView_->width() == scrollView_->width(),
        ratingView_->leading() == place->leading(),
        ratingView_->trailing() == place->trailing(),
        ratingView_->top() == place->top(),
        ratingView_->bottom() == place->bottom(),
        questionsView_->top() == ratingView_->bottom() + spaceAboveQuestions,
        questionsView_->leading() == formView_->leading(),
        questionsView_->trailing() == formView_->trailing(),
        questionsView_->arrowView().centerX() == ratingView_->centerX(),
    });
    // Lines up the labels of the texts with those of the details. The long-text layout has its
    // icons in the centre, so this alignment is left out there.
    if (!optimizedForLongText)
        activate({contentView_->labelGuideView().leading() == detailsView_->nameRow()->guideView().leading()});
}

void RZRReviewComposeView::addToolbar()
{
    const std::vector<std::shared_ptr<UITextView>> texts = contentView_->textViews();
    const std::shared_ptr<UITextField> &name = detailsView_->nameRow()->textField();
    // The name comes last because the details lie below the texts, and the toolbar moves in this
    // order. A name row without a text field adds nothing.
    std::vector<Weak<UIView>> fields(texts.begin(), texts.end());
    if (name)
        fields.emplace_back(name);
    const auto toolbar = std::make_shared<RZRReviewComposeToolbar>(fields);
    // The toolbar lives on through the fields that show it. Its own references to them are weak,
    // as strong ones would form a cycle.
    for (const auto &text : texts)
        text->setInputAccessoryView(toolbar);
    if (name)
        name->setInputAccessoryView(toolbar);
}

void RZRReviewComposeView::setRating(const QString &rating)
{
    ratingView_->setRating(rating);
    ratingView_->setAccessibilityValue(rating);
}

void RZRReviewComposeView::toggleQuestions()
{
    // Opening needs no permission. The callback is asked just before closing, and must be set by
    // then.
    if (!showsQuestions_ || shouldDismissQuestionsView())
        setShowsQuestions(!showsQuestions_);
}

void RZRReviewComposeView::setShowsQuestions(bool shows, size_t first)
{
    // A repeated call with the same state ends here, so showing the card twice neither takes a new
    // picture nor jumps to another question.
    if (std::exchange(showsQuestions_, shows) == shows)
        return;
    scrollView_->setScrollEnabled(!shows);
    formView_->setAccessibilityElementsHidden(shows);
    if (shows) {
        // The order matters: editing ends and the form scrolls to the top, where the rating and
        // the card are, before the picture is taken. The card is still invisible, so it can jump
        // to its question without animation.
        endEditing();
        scrollView_->scrollToTop();
        questionsView_->scrollToQuestion(first, false);
        showBlurredForm();
    }
    UIView::animate(0.3, [=, this] {
        overlayView_->setAlpha(shows ? 1 : 0);
        questionsView_->setAlpha(shows ? 1 : 0);
    });
}

void RZRReviewComposeView::showBlurredForm()
{
    constexpr double radius = 2, saturation = 1;
    // The overlay is inside the form, but its alpha is still 0 at this point, so an earlier
    // picture doesn't show up in the new one.
    const UIImage form = formView_->picture(UIScreen::main().scale());
    overlayView_->setImage(applyBlur(form, radius, colorWithHexColor(0, 0.1f), saturation));
}
