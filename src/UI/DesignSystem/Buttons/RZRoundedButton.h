/*
 * The corners and the radius are stored here and turned into a layer mask by updateRoundMask().
 */
#pragma once

#include "UI/DesignSystem/Buttons/RZTitleAndImageButton.h"
#include "UI/DesignSystem/Shapes/RoundedCorners.h"

// Flags to combine with |. They share the values of RectCorner, so a set can go to
// roundedCornersPath() unconverted.
enum RZCorners : unsigned {
    RZCornerTopLeft = RectCornerTopLeft,
    RZCornerTopRight = RectCornerTopRight,
    RZCornerBottomLeft = RectCornerBottomLeft,
    RZCornerBottomRight = RectCornerBottomRight,
    RZCornersAll = 0xf,
};

// A button with selected corners rounded.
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
    // The wanted radius. The mask uses less when a side is shorter than 8.
    double cornerRadius_ = 4;
};
