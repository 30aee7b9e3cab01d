#pragma once

#include "Platform/Views/UIStackView.h"

class RZPopupTitleBar;
class UIButton;

// A rounded panel: a title bar, a content, and the buttons that belong to it, one below the other.
class RZPopupView : public UIStackView
{
public:
    explicit RZPopupView(const std::shared_ptr<UIView> &contentView);

    const std::shared_ptr<UIView> &contentView() const { return contentView_; }
    const std::shared_ptr<RZPopupTitleBar> &titleBar() const { return titleBar_; }
    bool isCloseButtonHidden() const;
    void setCloseButtonHidden(bool hidden);

    std::vector<std::shared_ptr<UIButton>> actionButtons() const;
    void addActionButton(const std::shared_ptr<UIButton> &button, bool appearsAsPreferred);
    void removeActionButtons();

private:
    std::shared_ptr<UIView> contentView_;
    std::shared_ptr<RZPopupTitleBar> titleBar_;
    std::shared_ptr<UIStackView> buttonsStackView_;
};
