/*
 * Builds a survey step with a title that quotes the chosen score, a text box and a send row. The
 * prompt is a separate label over the box, and the box reports its changes to this view, which
 * hides or shows the prompt. setState() changes the box and the row together, so the text can be
 * edited only while it can be sent.
 */
#include "UI/Confirmation/Survey/NPSFreeTextView.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Platform/Controls/UIButton.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/TextInput/UITextView.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/DesignSystem/TextSizeConstraint.h"

NPSFreeTextView::NPSFreeTextView(int numericFeedback)
    : freeTextInputView_(std::make_shared<UITextView>()),
      inputViewPromptLabel_(styledLabel(resvanaBody(), resvanaGrayColor02(), 0))
{
    const auto title = styledLabel(translatedStringForTag("ios_nps_feedback_selected_number", numericFeedback),
                                   resvanaSubtitle(), resvanaNavyBlueColor(), 0);

    constexpr double padding = 8;
    const QString prompt = translatedStringForTag("ios_nps_feedback_free_text_hint");
    inputViewPromptLabel_->setText(prompt);
    // The text box has the same words as its accessibility label, so the prompt would be read out
    // twice.
    inputViewPromptLabel_->setIsAccessibilityElement(false);
    freeTextInputView_->setAccessibilityLabel(prompt);
    freeTextInputView_->setDelegate(this);
    freeTextInputView_->setFont(resvanaBody());
    freeTextInputView_->setTextColor(resvanaNavyBlueColor());
    freeTextInputView_->setTextContainerInset({padding, padding, padding, padding});
    // Without this padding the text starts exactly at the inset of 8, where the constraints below
    // put the prompt.
    freeTextInputView_->setLineFragmentPadding(0);
    freeTextInputView_->layer()->setBorderColor(resvanaGrayColor02());
    freeTextInputView_->layer()->setBorderWidth(0.5);
    freeTextInputView_->layer()->setCornerRadius(3);

    addFillingSubview(*this, columnOf({title, columnOf({freeTextInputView_, sendRow_}, 4)}, 10), {16, 16, 4, 16});
    // Added after the column, so that the prompt lies above the text box.
    addConstrainedSubviews(*this, {inputViewPromptLabel_});
    // The box is four body lines high: at a line height of 20 that makes 80.
    activate({
        withTextSize(freeTextInputView_->height() == 0, [] { return 4 * resvanaBody().lineHeight(); }),
        inputViewPromptLabel_->top() == freeTextInputView_->top() + padding,
        inputViewPromptLabel_->leading() == freeTextInputView_->leading() + padding,
        inputViewPromptLabel_->trailing() == freeTextInputView_->trailing() - padding,
    });
}

void NPSFreeTextView::onSend(std::function<void(const QString &text)> send)
{
    // The text is read at the tap, after editing has ended, and not when the handler is set.
    sendRow_->sendButton()->onTap([this, send = std::move(send)] {
        endEditing();
        send(freeTextInputView_->text());
    });
}

void NPSFreeTextView::setState(NPSViewState state)
{
    freeTextInputView_->setEditable(state == NPSViewState::Ready);
    sendRow_->setState(state);
}

void NPSFreeTextView::textViewDidChange(UITextView &textView)
{
    // Deleting the last character brings the prompt back.
    inputViewPromptLabel_->setHidden(textView.hasText());
}
