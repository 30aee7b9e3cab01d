#pragma once

#include "Platform/Foundation/Weak.h"
#include "Platform/Views/UIView.h"

class UIButton;
class UILabel;
class UIVisualEffectView;

// A bar with a button, or with what has to be done first. One makes place for the other.
class RZSimpleActionsView : public UIView
{
public:
    RZSimpleActionsView();

    const std::shared_ptr<UILabel> &disabledLabel() const { return disabledLabel_; }
    void setDismissButton(const std::shared_ptr<UIButton> &button);
    bool isDismissButtonActive() const { return dismissButtonDisplay_; }
    void setDismissButtonActive(bool active);
    void setDisplayBlurBackground(bool display);

    // Higher than usual only for large type.
    QSizeF intrinsicContentSize() const override;
    void layoutSubviews() override;

private:
    void place();

    bool displayBlurBackground_ = false;
    bool dismissButtonDisplay_ = false;
    Weak<UIButton> dismissButton_;
    std::shared_ptr<UILabel> disabledLabel_;
    std::shared_ptr<UIVisualEffectView> visualEffectView_;
};
