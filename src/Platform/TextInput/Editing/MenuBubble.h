#pragma once

#include "Platform/TextInput/Editing/UIMenuController.h"
#include "Platform/Views/UIView.h"

class UIButton;

// The edit menu's bubble, with an arrow that points at its target.
class MenuBubble : public UIView
{
public:
    explicit MenuBubble(const std::vector<UIMenuItem> &items);

    // Above the target, or below it if there is no space.
    void pointAt(const QRectF &target, const QRectF &screen);

    void layoutSubviews() override;
    void drawRect(QPainter &painter, const QRectF &rect) override;

private:
    QRectF body() const;

    std::vector<std::shared_ptr<UIButton>> buttons_;
    double arrowX_ = 0;
    bool isBelow_ = false;
};
