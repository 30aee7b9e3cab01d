#include "UI/DesignSystem/Buttons/RZOrangeCloseButton.h"

#include "Core/Localization/TranslatedStrings.h"

RZOrangeCloseButton::RZOrangeCloseButton()
{
    setImage(UIImage::named("orangeCloseIcon"));
    setImage(UIImage::named("orangeCloseIconPressed"), StateSelected);
    setAccessibilityLabel(translatedStringForTag("ios_misc_close"));
}
