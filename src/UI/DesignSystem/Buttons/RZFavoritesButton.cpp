#include "UI/DesignSystem/Buttons/RZFavoritesButton.h"

#include "Core/Localization/TranslatedStrings.h"
#include "UI/DesignSystem/Icons/RZFavoritesIcon.h"

RZFavoritesButton::RZFavoritesButton()
{
    setTintColor(Qt::transparent);
    setBackgroundImage(RZFavoritesIcon::imageForStatus(false), StateNormal);
    setBackgroundImage(RZFavoritesIcon::imageForStatus(true), StateSelected);
    setAccessibilityLabel(translatedStringForTag("add_to_list"));
}
