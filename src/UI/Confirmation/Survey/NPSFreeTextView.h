#pragma once

#include "Platform/TextInput/UITextViewDelegate.h"
#include "UI/Confirmation/Survey/NPSSendRow.h"

// Asks for the reason behind a score. The text may stay empty.
class NPSFreeTextView : public UIView, public UITextViewDelegate
{
public:
    explicit NPSFreeTextView(int numericFeedback);

    void onSend(std::function<void(const QString &text)> send);
    void setState(NPSViewState state);

private:
    void textViewDidChange(UITextView &textView) override;

    const std::shared_ptr<UITextView> freeTextInputView_;
    const std::shared_ptr<UILabel> inputViewPromptLabel_;
    const std::shared_ptr<NPSSendRow> sendRow_ = std::make_shared<NPSSendRow>();
};
