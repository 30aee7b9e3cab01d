#pragma once

#include "Platform/TextInput/UITextViewDelegate.h"
#include "Platform/Views/UIViewController.h"
#include "UI/Presentation/Popups/RZPopupContent.h"

class UIButton;
class UILabel;
class UITextView;

// Asks why a feature wasn't useful, records the answer and thanks the user. Depending on an experiment it is shown as a
// popup or as a card; present it with presentSendFeedback().
class RZSendFeedbackViewController : public UIViewController, public RZPopupContent, public UITextViewDelegate
{
public:
    explicit RZSendFeedbackViewController(const QString &featureName = {}, bool featureIsUseful = false);

    // Change these before the view loads.
    QString viewTitle, viewSubtitle, thankYouMessage, userInputPrompt;
    QString sendFeedbackButtonTitle, dontSendFeedbackButtonTitle;
    // Called once, after the popup or card has closed. Not called if the user closes it without an answer.
    std::function<void(bool isSent, const QString &text)> dismissHandler;

    bool isPopup() const { return isPopup_; }

    void viewDidLoad() override;

private:
    void addPopupActions();
    std::shared_ptr<UIView> makeInput();
    std::vector<std::shared_ptr<UIView>> makeButtons();
    void sendFeedback();
    void dontSendFeedback();
    void showThankYouForFeedback();
    // Makes a callback that calls the handler, even after the form is gone.
    std::function<void()> reporting(bool isSent) const;
    void close(bool isSent);

    void textViewDidBeginEditing(UITextView &) override;
    void textViewDidChange(UITextView &) override;
    bool textViewShouldChangeTextInRange(UITextView &, const TextRange &, const QString &replacement) override;

    const QString featureName_;
    const bool featureIsUseful_, isPopup_;
    bool isAnswered_ = false;
    std::shared_ptr<UITextView> userInputTextView_;
    std::shared_ptr<UILabel> userInputPromptLabel_, thankYouMessageLabel_;
    std::shared_ptr<UIButton> sendFeedbackButton_; // null in a popup
    Subscription closing_;
};

void presentSendFeedback(UIViewController &from, const std::shared_ptr<RZSendFeedbackViewController> &form);
