#include "UI/DesignSystem/Buttons/RZFavoritesButton.h"

#include "UI/DesignSystem/Icons/RZFavoritesIcon.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"

RZFavoritesButton::RZFavoritesButton()
{
    setTintColor(Qt::transparent);
    setBackgroundImage(RZFavoritesIcon::imageForStatus(false), StateNormal);
    setBackgroundImage(RZFavoritesIcon::imageForStatus(true), StateSelected);
    setAccessibilityText(*this, "add_to_list");
}
