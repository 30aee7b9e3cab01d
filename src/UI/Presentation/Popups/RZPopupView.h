#pragma once

#include "Platform/Views/UIStackView.h"

class RZPopupTitleBar;
class UIButton;

// A rounded panel with a title bar, content and buttons, stacked vertically.
class RZPopupView : public UIStackView
{
public:
    explicit RZPopupView(const std::shared_ptr<UIView> &contentView);

    const std::shared_ptr<RZPopupTitleBar> &titleBar() const { return titleBar_; }
    bool isCloseButtonHidden() const;
    void setCloseButtonHidden(bool hidden);

    void addActionButton(const std::shared_ptr<UIButton> &button, bool appearsAsPreferred);

private:
    const std::shared_ptr<RZPopupTitleBar> titleBar_;
    const std::shared_ptr<UIStackView> buttonsStackView_;
};
