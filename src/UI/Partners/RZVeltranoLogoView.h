#pragma once

#include "Platform/Views/UIView.h"

class UIStackView;

// A text about the partnership and the logo of Veltrano, side by side or one above the other. Taps are only counted.
class RZVeltranoLogoView : public UIView
{
public:
    RZVeltranoLogoView();

    void setIsVertical(bool isVertical);
    QSizeF sizeThatFits(const QSizeF &size) const override;
    void touchesEnded(const UITouches &touches, const UIEvent &event) override;

private:
    std::shared_ptr<UIView> veltranoLabel_, logo_;
    std::shared_ptr<UIStackView> stack_;
};
