/*
 * Declares the poll's comment row, which looks after its own text view; its owner only reads the
 * text and closes the keyboard.
 */
#pragma once

#include "Platform/Scrolling/Tables/UITableViewCell.h"
#include "Platform/TextInput/UITextViewDelegate.h"

class UIProgressView;
class UITextView;

// A comment of up to 499 characters. A bar encourages longer ones.
class RZUnifiedFeedbackCommentTVC : public UITableViewCell, public UITextViewDelegate
{
public:
    RZUnifiedFeedbackCommentTVC();

    QString currentText() const;
    void hideKeyboard();

private:
    void textViewDidBeginEditing(UITextView &) override;
    void textViewDidEndEditing(UITextView &) override;
    void textViewDidChange(UITextView &) override;
    // Asked before a change is made, whereas textViewDidChange() is told afterwards, so this is
    // the place that can enforce the limit.
    bool textViewShouldChangeTextInRange(UITextView &, const TextRange &range, const QString &replacement) override;

    const std::shared_ptr<UITextView> txtDetails_;
    const std::shared_ptr<UIProgressView> progressBar_;
    const std::shared_ptr<UILabel> placeholder_, lblProgress_;
};
