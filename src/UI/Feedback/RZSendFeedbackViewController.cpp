/*
 * Builds the form, records the answer and reports it once the form has closed. isPopup_ decides
 * whether the answers are actions of the popup or buttons below the text, and
 * presentSendFeedback() picks the container by the same flag. Both ways lead to sendFeedback() or
 * dontSendFeedback(), of which the first call wins. Sending shows the thanks before close(), while
 * declining closes at once. close() finds the container and has it call the handler made by
 * reporting().
 */
#include "UI/Feedback/RZSendFeedbackViewController.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Platform/Containers/EnclosingController.h"
#include "Platform/Foundation/Clock.h"
#include "Platform/TextInput/UITextView.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Buttons/RUIButton.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Feedback/FeaturePoll.h"
#include "UI/Presentation/Panels/RZCardContainerViewController.h"
#include "UI/Presentation/Popups/RZPopupController.h"
#include "UI/ViewUtilities/LayerEffects.h"

static constexpr double readingTime = 1.2;

RZSendFeedbackViewController::RZSendFeedbackViewController(const QString &featureName, bool featureIsUseful)
    : viewTitle(translatedStringForTag("ios_pb_not_useful_title")),
      viewSubtitle(translatedStringForTag("ios_pb_not_useful_subtitle")),
      thankYouMessage(translatedStringForTag("ios_pb_feedback_thank_you")),
      userInputPrompt(translatedStringForTag("ios_pb_not_useful_textbox_prompt")),
      sendFeedbackButtonTitle(translatedStringForTag("ios_pb_not_useful_send_feedback")),
      dontSendFeedbackButtonTitle(translatedStringForTag("ios_pb_not_useful_dont_send_feedback")),
      featureName_(featureName), featureIsUseful_(featureIsUseful),
      isPopup_(trackVariant("ios_shared_popup_component_feedback_forms") != 0)
{
}

void RZSendFeedbackViewController::viewDidLoad()
{
    view()->setBackgroundColor(Qt::white);
    view()->setTintColor(resvanaBrightBlueColor());
    const auto title =
        centeredLabel(viewTitle, resvanaHeading2Light(), isPopup_ ? resvanaGrayColor01() : resvanaNavyBlueColor());
    title->setAccessibilityTraits(TraitHeader);
    const auto subtitle = centeredLabel(viewSubtitle, resvanaTitleLight(), resvanaGrayColor01());

    // The input has to be made before the buttons: makeButtons() replaces the active input view
    // that makeInput() sets.
    std::vector<std::shared_ptr<UIView>> rows{title, subtitle, makeInput()};
    if (isPopup_)
        addPopupActions();
    else
        std::ranges::copy(makeButtons(), std::back_inserter(rows));
    addFillingSubview(*view(), columnOf(rows, 14),
                      isPopup_ ? UIEdgeInsets{10, 20, 20, 20} : UIEdgeInsets{44, 20, 10, 20});
}

// Stacks three things in one place: the text view, a prompt that stands in it until editing
// begins, and the thanks, transparent until the answer is sent.
std::shared_ptr<UIView> RZSendFeedbackViewController::makeInput()
{
    constexpr UIEdgeInsets inset{8, 5, 8, 5};
    userInputTextView_ = std::make_shared<UITextView>();
    userInputTextView_->setDelegate(this);
    userInputTextView_->setFont(resvanaBody());
    userInputTextView_->setTextContainerInset(inset);
    // Speaks the prompt for the text view, since the label that shows it is hidden from assistive
    // technology.
    userInputTextView_->setAccessibilityLabel(userInputPrompt);
    drawRoundedBounds(*userInputTextView_, 4, 1, resvanaGrayColor02());
    setActiveInputView(userInputTextView_);

    userInputPromptLabel_ = styledLabel(userInputPrompt, resvanaBody(), resvanaGrayColor02(), 0);
    userInputPromptLabel_->setIsAccessibilityElement(false);
    thankYouMessageLabel_ = centeredLabel(thankYouMessage, resvanaHeading2Light(), resvanaNavyBlueColor());
    thankYouMessageLabel_->setAlpha(0);

    const auto input = std::make_shared<UIView>();
    addFillingSubview(*input, userInputTextView_);
    addConstrainedSubviews(*input, {userInputPromptLabel_, thankYouMessageLabel_});
    // Lines the prompt up with the first typed character, which is set in by both the inset and
    // the padding: with a padding of 5, both start at 10.
    const double side = inset.left + userInputTextView_->lineFragmentPadding();
    activate({
        input->height() >= 110,
        userInputPromptLabel_->top() == input->top() + inset.top,
        userInputPromptLabel_->leading() == input->leading() + side,
        userInputPromptLabel_->trailing() <= input->trailing() - side,
        thankYouMessageLabel_->centerY() == input->centerY(),
        thankYouMessageLabel_->leading() == input->leading(),
        thankYouMessageLabel_->trailing() == input->trailing(),
        thankYouMessageLabel_->height() <= input->height(),
    });
    return input;
}

// Here sending doesn't depend on the length of the text: there is no sendFeedbackButton_ for
// textViewDidChange() to switch.
void RZSendFeedbackViewController::addPopupActions()
{
    const auto send =
        std::make_shared<RZPopupAction>(sendFeedbackButtonTitle, guarded(this, [this] { sendFeedback(); }), false);
    const auto dontSend = std::make_shared<RZPopupAction>(dontSendFeedbackButtonTitle,
                                                          guarded(this, [this] { dontSendFeedback(); }), false);
    setPopupActions({send, dontSend});
    setPreferredPopupAction(send);
}

std::vector<std::shared_ptr<UIView>> RZSendFeedbackViewController::makeButtons()
{
    sendFeedbackButton_ = std::make_shared<RUIButton>();
    sendFeedbackButton_->setTitle(sendFeedbackButtonTitle);
    // The text is empty at first; textViewDidChange() enables the button once it is long enough.
    sendFeedbackButton_->setEnabled(false);
    sendFeedbackButton_->onTap([this] { sendFeedback(); });
    const auto dontSend = std::make_shared<UIButton>();
    dontSend->setTitle(dontSendFeedbackButtonTitle);
    dontSend->setTitleColor(resvanaBrightBlueColor());
    dontSend->titleLabel()->setFont(resvanaBodyLight());
    dontSend->onTap([this] { dontSendFeedback(); });
    activate({sendFeedbackButton_->height() >= 44, dontSend->height() >= 44});
    setActiveInputView(dontSend); // so that the keyboard covers neither the text nor the buttons
    return {sendFeedbackButton_, dontSend};
}

// Typing

void RZSendFeedbackViewController::textViewDidBeginEditing(UITextView &)
{
    // Nothing shows the prompt again, even if the user leaves the text empty.
    userInputPromptLabel_->setHidden(true);
}

void RZSendFeedbackViewController::textViewDidChange(UITextView &)
{
    constexpr int shortestAnswer = 5;
    // Four characters, as in "slow", leave the button disabled; a fifth enables it. Spaces count
    // too, and deleting below five disables it again.
    if (sendFeedbackButton_)
        sendFeedbackButton_->setEnabled(userInputTextView_->text().size() >= shortestAnswer);
}

bool RZSendFeedbackViewController::textViewShouldChangeTextInRange(UITextView &, const TextRange &,
                                                                   const QString &replacement)
{
    // The return key closes the keyboard and adds no line. Pasted text that has line breaks among
    // other characters is let through.
    if (replacement != "\n")
        return true;
    view()->endEditing(true);
    return false;
}

// Answering

void RZSendFeedbackViewController::sendFeedback()
{
    // A second tap, or a tap on the other button while the thanks are shown, must not record
    // another answer.
    if (std::exchange(isAnswered_, true))
        return;
    // Recorded at once: the user may close the form during the animation.
    sendToPollFeature(featureName_, featureIsUseful_, userInputTextView_->text());
    view()->endEditing(true);
    // If the user closes the card while the thanks are shown, the handler still learns that the
    // answer was sent. close() sets the same report again when the time is up.
    if (auto *card = cardContainerViewController(*this))
        card->setDismissHandler(reporting(true));
    showThankYouForFeedback();
}

void RZSendFeedbackViewController::dontSendFeedback()
{
    if (std::exchange(isAnswered_, true))
        return;
    // The user chose not to send the text.
    sendToPollFeature(featureName_, featureIsUseful_);
    view()->endEditing(true);
    close(false);
}

void RZSendFeedbackViewController::showThankYouForFeedback()
{
    // Runs once the text has faded out. The times add up: 0.25 to fade out, 0.1 of delay, 0.25 to
    // fade in and 1.2 to read, so the form starts to close after about 1.8 seconds.
    const auto fadeIn = [this](bool) {
        UIView::animate(
            {.duration = 0.25, .delay = 0.1, .curve = CAMediaTimingFunction::easeIn()},
            [this] { thankYouMessageLabel_->setAlpha(1); },
            guarded(this, [this](bool) { closing_ = Clock::after(readingTime, [this] { close(true); }); }));
    };
    UIView::animate(
        {.duration = 0.25, .curve = CAMediaTimingFunction::easeOut()},
        [this] {
            userInputTextView_->setAlpha(0);
            userInputPromptLabel_->setAlpha(0);
        },
        guarded(this, fadeIn));
}

std::function<void()> RZSendFeedbackViewController::reporting(bool isSent) const
{
    // Copies the handler and the text now, as the form and its text view may be gone when the
    // callback runs. The text is passed on even if isSent is false.
    return [handler = dismissHandler, isSent, text = userInputTextView_->text()] {
        if (handler)
            handler(isSent, text);
    };
}

void RZSendFeedbackViewController::close(bool isSent)
{
    const auto closed = reporting(isSent);
    // The handler is given to the container, which runs it after closing. Without a popup or card
    // there is nothing to wait for, so it is called directly.
    if (auto *popup = enclosingController<RZPopupController>(*this)) {
        popup->performDismissWithCompletionHandler(closed);
    } else if (auto *card = cardContainerViewController(*this)) {
        card->setDismissHandler(closed);
        card->dismiss();
    } else {
        closed();
    }
}

void presentSendFeedback(UIViewController &from, const std::shared_ptr<RZSendFeedbackViewController> &form)
{
    if (form->isPopup())
        from.presentViewController(std::make_shared<RZPopupController>(form), true);
    else
        from.presentViewController(
            std::make_shared<RZCardContainerViewController>(form, RZCardContainerOptions{.showCloseButton = true}),
            true);
}
