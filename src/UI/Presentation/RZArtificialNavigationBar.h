#pragma once

#include "Platform/Views/UIView.h"

class UIButton;
class UILabel;

// Imitates a navigation bar on screens that hide the real one. The title and trailing button are hidden until set.
class RZArtificialNavigationBar : public UIView
{
public:
    RZArtificialNavigationBar();

    const std::shared_ptr<UIView> &backgroundView() const { return backgroundView_; }
    const std::shared_ptr<UIButton> &leftButton() const { return leftButton_; } // the back button
    const std::shared_ptr<UILabel> &titleLabel() const { return titleLabel_; }
    const std::shared_ptr<UIButton> &rightButton() const { return rightButton_; }

private:
    std::shared_ptr<UIView> backgroundView_;
    std::shared_ptr<UIButton> leftButton_, rightButton_;
    std::shared_ptr<UILabel> titleLabel_;
};
