/*
 * Rounds the chosen corners with a shape mask on the layer. The mask does not follow the bounds by
 * itself, so it is rebuilt on layout as well as on a change of corners or radius.
 */
#include "UI/DesignSystem/Buttons/RZRoundedButton.h"

#include "Platform/Layers/CAShapeLayer.h"

void RZRoundedButton::setRoundedCorners(unsigned corners)
{
    if (std::exchange(roundedCorners_, corners) != corners)
        updateRoundMask();
}

void RZRoundedButton::setCornerRadius(double radius)
{
    if (std::exchange(cornerRadius_, radius) != radius)
        updateRoundMask();
}

void RZRoundedButton::layoutSubviews()
{
    RZTitleAndImageButton::layoutSubviews();
    updateRoundMask();
}

void RZRoundedButton::updateRoundMask()
{
    // A radius of 30 in a 100 x 40 button becomes 20.
    const double radius = std::min({cornerRadius_, bounds().width() / 2, bounds().height() / 2});
    auto mask = std::make_shared<CAShapeLayer>();
    mask->setFrame(bounds());
    mask->setPath(roundedCornersPath({{}, bounds().size()}, roundedCorners_, {radius, radius}));
    layer()->setMask(std::move(mask));
}
