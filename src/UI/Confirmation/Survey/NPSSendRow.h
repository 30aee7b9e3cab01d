#pragma once

#include "Platform/Views/UIView.h"

class UIActivityIndicatorView;
class UIButton;
class UILabel;

enum class NPSViewState { Ready, Sending, Sent };

// The end of a survey step: the send button, which gives way to an indicator and then to the thank-you.
class NPSSendRow : public UIView
{
public:
    NPSSendRow();

    const std::shared_ptr<UIButton> &sendButton() const { return sendButton_; }
    void setState(NPSViewState state);

private:
    const std::shared_ptr<UIButton> sendButton_;
    const std::shared_ptr<UIActivityIndicatorView> sendingActivityIndicator_;
    const std::shared_ptr<UILabel> feedbackSentLabel_;
};
