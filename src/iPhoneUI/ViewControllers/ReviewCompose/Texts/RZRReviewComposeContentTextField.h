#pragma once

#include "Platform/Layout/UILayoutGuide.h"
#include "Platform/TextInput/UITextView.h"

class UILabel;

// A text of the review. It grows with its content.
class RZRReviewComposeContentTextField : public UIView, public UITextViewDelegate
{
public:
    enum class Type {
        Placeholder,              // hidden once there is text
        FloatingPlaceholder,      // rises above the text
        FloatingWithEncouragement // and has a line below the text
    };

    RZRReviewComposeContentTextField(Type type, const QString &placeholder);

    void setText(const QString &text);
    const std::shared_ptr<UITextView> &textView() const { return textView_; }
    // Empty at first. Null for the other types.
    const std::shared_ptr<UILabel> &subtitleLabel() const { return subtitleLabel_; }
    // The place of the text's first line, for icons beside it.
    const std::shared_ptr<UILayoutGuide> &firstLineGuide() const { return firstLineGuide_; }

private:
    void addConstraints();
    void addFloatingPlaceholder();
    // Returns whether it moves.
    bool placePlaceholder(bool floats);
    void setPlaceholderFloats(bool floats);

    void textViewDidChange(UITextView &textView) override;
    void textViewDidBeginEditing(UITextView &textView) override;
    void textViewDidEndEditing(UITextView &textView) override;

    const Type type_;
    const std::shared_ptr<UITextView> textView_ = std::make_shared<UITextView>();
    const std::shared_ptr<UILabel> placeholderLabel_;
    std::shared_ptr<UILabel> subtitleLabel_;
    const std::shared_ptr<UILayoutGuide> firstLineGuide_ = std::make_shared<UILayoutGuide>();
    std::shared_ptr<NSLayoutConstraint> placeholderOnFirstLine_, placeholderAboveText_;
};
