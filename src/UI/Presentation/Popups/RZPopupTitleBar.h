#pragma once

#include "Platform/Views/UIView.h"

class UIButton;
class UILabel;

// A title of up to two lines, centred between a close button and an equal margin.
class RZPopupTitleBar : public UIView
{
public:
    RZPopupTitleBar();

    // An empty title also hides the separator.
    void setTitle(const QString &title);
    bool isCloseButtonHidden() const;
    void setCloseButtonHidden(bool hidden);
    void setCloseButtonHandler(std::function<void()> handler) { closeButtonHandler_ = std::move(handler); }

    // Touches outside the subviews pass through.
    bool pointInside(const QPointF &point, const UIEvent *event = nullptr) const override;

private:
    const std::shared_ptr<UIButton> closeButton_;
    const std::shared_ptr<UILabel> titleLabel_;
    const std::shared_ptr<UIView> separatorLineView_;
    std::function<void()> closeButtonHandler_;
};
