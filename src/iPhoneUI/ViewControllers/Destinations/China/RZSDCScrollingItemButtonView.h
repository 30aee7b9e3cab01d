#pragma once

#include "Platform/Controls/PressableControl.h"

class UILabel;

// A tab: a pill, which is filled while the tab is selected.
class RZSDCScrollingItemButtonView : public PressableControl
{
public:
    explicit RZSDCScrollingItemButtonView(const QString &title);

protected:
    void stateChanged() override;
    QString defaultAccessibilityLabel() const override;

private:
    const std::shared_ptr<UIView> containerView_;
    const std::shared_ptr<UILabel> titleLabel_;
};
