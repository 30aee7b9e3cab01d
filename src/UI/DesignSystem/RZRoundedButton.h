/*
 * Declares a button with a set of round corners and one radius for all of them. Both settings end
 * in the same mask, which layout also renews.
 */
#pragma once

#include "UI/DesignSystem/RZTitleAndImageButton.h"

// One bit for each corner, to be combined with |: the two top corners are 1 | 2 = 3.
enum RZCorners : unsigned {
    RZCornerTopLeft = 1 << 0,
    RZCornerTopRight = 1 << 1,
    RZCornerBottomLeft = 1 << 2,
    RZCornerBottomRight = 1 << 3,
    RZCornersAll = 0xf,
};

// A button of which some corners are round.
class RZRoundedButton : public RZTitleAndImageButton
{
public:
    using RZTitleAndImageButton::RZTitleAndImageButton;

    unsigned roundedCorners() const { return roundedCorners_; }
    void setRoundedCorners(unsigned corners);
    double cornerRadius() const { return cornerRadius_; }
    void setCornerRadius(double radius);

    void layoutSubviews() override;

private:
    void updateRoundMask();

    unsigned roundedCorners_ = RZCornersAll;
    // An upper limit in points; small buttons are drawn with less, while the getter still returns
    // this value.
    double cornerRadius_ = 4;
};
