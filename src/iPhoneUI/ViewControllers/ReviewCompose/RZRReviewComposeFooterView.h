#pragma once

#include "Platform/TextInput/UITextView.h"
#include "UI/Reviews/Rating/RZRFooterButtonView.h"

// The submit button, below a sentence with links to the terms and the guidelines.
class RZRReviewComposeFooterView : public UIView, public UITextViewDelegate
{
public:
    RZRReviewComposeFooterView();

    std::function<void(const QUrl &page)> didTapLink;
    const std::shared_ptr<RZRFooterButtonView> &submitButtonView() const { return submitButtonView_; }

private:
    bool textViewShouldInteractWithURL(UITextView &, const QUrl &url, const TextRange &) override;

    const std::shared_ptr<UITextView> textView_ = std::make_shared<UITextView>();
    const std::shared_ptr<RZRFooterButtonView> submitButtonView_;
};
