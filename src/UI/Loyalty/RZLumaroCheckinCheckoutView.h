#pragma once

#include "Platform/Controls/UILabel.h"

// Tells a member about early check-in and late check-out. Sizes itself.
class RZLumaroCheckinCheckoutView : public UIView
{
public:
    RZLumaroCheckinCheckoutView();

    void setHasCheckin(bool has);
    void setHasCheckout(bool has);
    void setTextAlignment(TextAlignment alignment) { messageLabel_->setTextAlignment(alignment); }

private:
    void setupMessageLabels();

    const std::shared_ptr<UILabel> messageLabel_ = std::make_shared<UILabel>();
    bool hasCheckin_ = true, hasCheckout_ = true;
};
