#pragma once

#include "Platform/Controls/PressableControl.h"

class UILabel;

// One number of the scoreboard with its caption.
class RZMyReviewsMenuItemView : public PressableControl
{
public:
    RZMyReviewsMenuItemView();

    // The caption is between <b> and </b>.
    void setTitle(const QString &title);

protected:
    QString defaultAccessibilityLabel() const override;

private:
    const std::shared_ptr<UILabel> titleLabel_;
};
