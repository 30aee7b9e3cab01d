#pragma once

#include "Platform/Views/UIView.h"

class UIButton;
class UILabel;

// A title of up to two lines between a button that closes what is below, and the room that balances it.
class RZPopupTitleBar : public UIView
{
public:
    RZPopupTitleBar();

    // Without a title there is no line below it either.
    void setTitle(const QString &title);
    bool isCloseButtonHidden() const;
    void setCloseButtonHidden(bool hidden);
    void setCloseButtonHandler(std::function<void()> handler) { closeButtonHandler_ = std::move(handler); }

    // Touches beside its parts go to whatever lies behind.
    bool pointInside(const QPointF &point, const UIEvent *event = nullptr) const override;

private:
    const std::shared_ptr<UIButton> closeButton_;
    const std::shared_ptr<UILabel> titleLabel_;
    const std::shared_ptr<UIView> separatorLineView_;
    std::function<void()> closeButtonHandler_;
};
