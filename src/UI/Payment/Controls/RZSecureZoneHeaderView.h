#pragma once

#include "Platform/Controls/UIControl.h"
#include "Platform/Controls/UILabel.h"

// The strip above a card form. Tapping it explains how the card is protected.
class RZSecureZoneHeaderView : public UIControl
{
public:
    static constexpr double preferredHeight = 30;

    RZSecureZoneHeaderView();

    QSizeF intrinsicContentSize() const override { return {noIntrinsicMetric, preferredHeight}; }

protected:
    QString defaultAccessibilityLabel() const override { return messageLabel_->text(); }

private:
    const std::shared_ptr<UILabel> messageLabel_;
};

void showSecureZoneMessage();
