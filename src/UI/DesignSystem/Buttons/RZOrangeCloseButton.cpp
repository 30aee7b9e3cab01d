/*
 * Sets the images for the normal and selected states and a translated accessibility text.
 */
#include "UI/DesignSystem/Buttons/RZOrangeCloseButton.h"

#include "UI/DesignSystem/Labels/TranslatedText.h"

RZOrangeCloseButton::RZOrangeCloseButton()
{
    setImage(UIImage::named("orangeCloseIcon"));
    setImage(UIImage::named("orangeCloseIconPressed"), StateSelected);
    setAccessibilityText(*this, "ios_misc_close");
}
