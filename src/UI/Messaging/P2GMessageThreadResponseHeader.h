#pragma once

#include "Platform/Controls/UIButton.h"
#include "Platform/Controls/UILabel.h"

// The strip below a thread's title: how fast the property replies, and a button to call it. Its height is 40 points.
class P2GMessageThreadResponseHeader : public UIView
{
public:
    explicit P2GMessageThreadResponseHeader(const QRectF &frame = {});

    const std::shared_ptr<UILabel> &messageLabel() const { return messageLabel_; }
    // Hide it if there is no number to call. The text then takes the whole width.
    const std::shared_ptr<UIButton> &callButton() const { return callButton_; }

private:
    const std::shared_ptr<UILabel> messageLabel_ = std::make_shared<UILabel>();
    const std::shared_ptr<UIButton> callButton_ = std::make_shared<UIButton>();
};
