#pragma once

#include "iPhoneUI/ViewControllers/ReviewCompose/Texts/RZRReviewComposeContentTextField.h"

// The title of the review, what the user liked and what they didn't. The variant for long texts has the title last and
// encourages the user to write more.
class RZRReviewComposeContentView : public UIView
{
public:
    explicit RZRReviewComposeContentView(bool optimizedForLongText);

    // In reading order.
    std::vector<std::shared_ptr<UITextView>> textViews() const;
    const std::shared_ptr<UITextView> &titleTextView() const { return titleTextField_->textView(); }
    const std::shared_ptr<UITextView> &positiveCommentTextView() const { return positiveCommentTextField_->textView(); }
    const std::shared_ptr<UITextView> &negativeCommentTextView() const { return negativeCommentTextField_->textView(); }

    void setTexts(const QString &title, const QString &positiveComment, const QString &negativeComment);
    // Only in the variant for long texts.
    void updateEncouragement();

    // The place of the score.
    const std::shared_ptr<UILayoutGuide> &ratingGuide() const { return ratingGuide_; }
    // Starts where the texts do.
    UIView &labelGuideView() const { return *titleTextField_; }

private:
    using TextField = RZRReviewComposeContentTextField;

    void arrangeTitleFirst(UIView &positiveIcon, UIView &negativeIcon);
    void arrangeTitleLast(UIView &positiveIcon, UIView &negativeIcon);

    const bool optimizedForLongText_;
    const std::shared_ptr<UILayoutGuide> ratingGuide_ = std::make_shared<UILayoutGuide>();
    const std::shared_ptr<TextField> titleTextField_, positiveCommentTextField_, negativeCommentTextField_;
};
