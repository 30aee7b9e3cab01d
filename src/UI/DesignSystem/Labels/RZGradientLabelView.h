/*
 * Declares a label on a gradient background and gives access to both, so callers can change the
 * text and colours.
 */
#pragma once

#include "Platform/Views/UIView.h"

class CAGradientLayer;
class UILabel;

// A text on a yellow gradient.
class RZGradientLabelView : public UIView
{
public:
    RZGradientLabelView();

    const std::shared_ptr<UILabel> &titleLabel() const { return titleLabel_; }
    CAGradientLayer &gradientLayer() const;

private:
    std::shared_ptr<UILabel> titleLabel_;
};
