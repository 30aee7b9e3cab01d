#pragma once

#include "Platform/Views/UIView.h"

class UIButton;
class UILabel;

// Looks like a navigation bar, on screens that hide the real one. The title and the button at the far end are hidden
// until the screen has something for them.
class RZArtificialNavigationBar : public UIView
{
public:
    RZArtificialNavigationBar();

    const std::shared_ptr<UIView> &backgroundView() const { return backgroundView_; }
    const std::shared_ptr<UIButton> &leftButton() const { return leftButton_; } // leads back
    const std::shared_ptr<UILabel> &titleLabel() const { return titleLabel_; }
    const std::shared_ptr<UIButton> &rightButton() const { return rightButton_; }

private:
    std::shared_ptr<UIView> backgroundView_;
    std::shared_ptr<UIButton> leftButton_, rightButton_;
    std::shared_ptr<UILabel> titleLabel_;
};
