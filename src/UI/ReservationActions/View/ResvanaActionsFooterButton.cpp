/*
 * Styles an outlined white button and keeps its border in step with the title colour while it is
 * pressed.
 */
#include "UI/ReservationActions/View/ResvanaActionsFooterButton.h"

#include "Platform/Controls/UILabel.h"
#include "Platform/Views/UIScreen.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

ResvanaActionsFooterButton::ResvanaActionsFooterButton()
{
    setBackgroundColor(Qt::white);
    setClipsToBounds(true);
    titleLabel()->setFont(resvanaSubtitleMedium());
    setTitleColor(resvanaBrightBlueColor());
    setTitleColor(resvanaBrightBlueColor01(), StateHighlighted);
    layer()->setCornerRadius(5);
    // One physical pixel: at scale 3 the border is a third of a point wide.
    layer()->setBorderWidth(1 / UIScreen::main().scale());
    layer()->setBorderColor(resvanaBrightBlueColor());
}

void ResvanaActionsFooterButton::setHighlighted(bool highlighted)
{
    UIButton::setHighlighted(highlighted);
    // The title has a colour for each state, but the layer has a single border colour, so it is
    // switched by hand.
    layer()->setBorderColor(highlighted ? resvanaBrightBlueColor01() : resvanaBrightBlueColor());
}
