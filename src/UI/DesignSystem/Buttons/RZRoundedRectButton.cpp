/*
 * Paints background, border and corners on the layer and the title through the per-state colours.
 * The constructor calls showBackground() itself to show the first background.
 */
#include "UI/DesignSystem/Buttons/RZRoundedRectButton.h"

#include "Platform/Views/UIScreen.h"

RZRoundedRectButton::RZRoundedRectButton(const QColor &textColor, const QColor &backgroundColor,
                                         const QColor &borderColor, double cornerRadius)
    : textColor_(textColor), backgroundColor_(backgroundColor)
{
    layer()->setCornerRadius(cornerRadius);
    layer()->setMasksToBounds(true);
    // One device pixel: a third of a point at scale 3.
    layer()->setBorderWidth(1 / UIScreen::main().scale());
    layer()->setBorderColor(borderColor);
    setTitleColor(textColor);
    setTitleColor(backgroundColor, StateHighlighted);
    showBackground();
}

void RZRoundedRectButton::stateChanged()
{
    UIButton::stateChanged();
    showBackground();
}

void RZRoundedRectButton::showBackground()
{
    // A state other than exactly StateHighlighted gets the normal background.
    layer()->setBackgroundColor(state() == StateHighlighted ? textColor_ : backgroundColor_);
}
