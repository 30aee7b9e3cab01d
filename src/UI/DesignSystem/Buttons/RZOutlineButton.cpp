/*
 * Styles a button through a stretched border image. The caps of 15 keep its corners undistorted.
 */
#include "UI/DesignSystem/Buttons/RZOutlineButton.h"

#include "Platform/Controls/UILabel.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

RZOutlineButton::RZOutlineButton()
{
    setBackgroundImage(UIImage::named("ButtonBorderStyleRounded").stretchable(15, 15));
    setTitleColor(resvanaBrightBlueColor());
    titleLabel()->setFont(resvanaTitleBold());
}
