#include "UI/DesignSystem/Buttons/RZOrangeCloseButton.h"

#include "UI/DesignSystem/Labels/AccessibilityText.h"

RZOrangeCloseButton::RZOrangeCloseButton()
{
    setImage(UIImage::named("orangeCloseIcon"));
    setImage(UIImage::named("orangeCloseIconPressed"), StateSelected);
    setAccessibilityText(*this, "ios_misc_close");
}
