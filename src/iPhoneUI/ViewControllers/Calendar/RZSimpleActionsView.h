/*
 * Declares a bottom bar that swaps a button and an instruction label in the same place, with an
 * optional blur behind them.
 */
#pragma once

#include "Platform/Foundation/Weak.h"
#include "Platform/Views/UIView.h"

class UIButton;
class UILabel;
class UIVisualEffectView;

// A bar that shows either a button or an instruction.
class RZSimpleActionsView : public UIView
{
public:
    RZSimpleActionsView();

    const std::shared_ptr<UILabel> &disabledLabel() const { return disabledLabel_; }
    // Also makes the button the visible control, without animation.
    void setDismissButton(const std::shared_ptr<UIButton> &button);
    bool isDismissButtonActive() const { return dismissButtonDisplay_; }
    void setDismissButtonActive(bool active);
    void setDisplayBlurBackground(bool display);

    // Taller only at large text sizes.
    QSizeF intrinsicContentSize() const override;
    void layoutSubviews() override;

private:
    void place();

    bool displayBlurBackground_ = false;
    bool dismissButtonDisplay_ = false;
    Weak<UIButton> dismissButton_;
    std::shared_ptr<UILabel> disabledLabel_;
    // Null unless blur is requested and available.
    std::shared_ptr<UIVisualEffectView> visualEffectView_;
};
