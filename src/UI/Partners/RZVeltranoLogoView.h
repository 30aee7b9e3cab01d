#pragma once

#include "Platform/Views/UIView.h"

class UIStackView;

// The mark and the name of the partner Veltrano, side by side or one above the other.
class RZVeltranoLogoView : public UIView
{
public:
    RZVeltranoLogoView();

    void setIsVertical(bool isVertical);
    QSizeF sizeThatFits(const QSizeF &size) const override;

private:
    std::shared_ptr<UIStackView> stack_;
};
