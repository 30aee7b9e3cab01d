/*
 * Sets up a stretchable background image, a title font and a fainter title for the disabled state.
 */
#include "UI/DesignSystem/Buttons/RZCallToActionButton.h"

#include "Platform/Controls/UILabel.h"
#include "UI/DesignSystem/ResvanaFonts.h"

RZCallToActionButton::RZCallToActionButton()
{
    setBackgroundImage(UIImage::named("CallToActionBackground").stretchable(15, 15));
    titleLabel()->setFont(resvanaTitleBold());
    // An alpha of 110 out of 255 leaves the white about 43 percent opaque.
    setTitleColor(QColor(255, 255, 255, 110), StateDisabled);
}
