/*
 * Stacks a send button, an activity indicator and a thank-you label in one place and shows one of
 * them at a time. The row doesn't react to taps itself: its owner sets a handler on sendButton()
 * and calls setState() as the request starts, succeeds or fails.
 */
#include "UI/Confirmation/Survey/NPSSendRow.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Platform/Controls/UIActivityIndicatorView.h"
#include "Platform/Controls/UIButton.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Views/Arrangement.h"
#include "Platform/Views/Gestures/HastyTaps.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

NPSSendRow::NPSSendRow()
    : sendButton_(std::make_shared<UIButton>(UIButtonType::System)),
      sendingActivityIndicator_(std::make_shared<UIActivityIndicatorView>(UIActivityIndicatorViewStyle::Gray)),
      feedbackSentLabel_(centeredLabel({}, resvanaBody(), resvanaGreenColor()))
{
    sendButton_->titleLabel()->setFont(resvanaBody());
    sendButton_->setContentEdgeInsets({12, 16, 12, 16});
    ignoreHastyTaps(*sendButton_); // the next step has its button at the same place

    addFillingSubview(*this, feedbackSentLabel_);
    addConstrainedSubviews(*this, {sendButton_, sendingActivityIndicator_});
    // The button stays tied to the top and bottom even while it is hidden, so the row keeps its
    // height when the state changes.
    activate({
        sendButton_->centerX() == centerX(),
        sendButton_->top() == top(),
        sendButton_->bottom() == bottom(),
        sendingActivityIndicator_->centerX() == centerX(),
        sendingActivityIndicator_->centerY() == centerY(),
    });
    showTranslation(*sendButton_, "pb_nps_send_feedback");
    showTranslation(*feedbackSentLabel_, "pb_nps_feedback_sent");
    // Hides the thank-you label, which would otherwise show together with the button from the
    // start.
    setState(NPSViewState::Ready);
}

void NPSSendRow::setState(NPSViewState state)
{
    // Each view is set from the new state alone, so the previous state doesn't matter and a failed
    // request can go back to Ready.
    sendButton_->setHidden(state != NPSViewState::Ready);
    feedbackSentLabel_->setHidden(state != NPSViewState::Sent);
    if (state == NPSViewState::Sending)
        sendingActivityIndicator_->startAnimating();
    else
        sendingActivityIndicator_->stopAnimating();
}
