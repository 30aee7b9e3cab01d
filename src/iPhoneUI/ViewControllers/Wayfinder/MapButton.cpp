/*
 * Builds the button that the map screens share, 40 by 40 with rounded corners and a soft shadow.
 * The size is already constrained here, so callers add just the position, a title or image, and
 * the tap handling.
 */
#include "iPhoneUI/ViewControllers/Wayfinder/MapButton.h"

#include "Platform/Controls/UILabel.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

std::shared_ptr<UIButton> makeMapButton(TranslationTagArgument name)
{
    const auto button = std::make_shared<UIButton>();
    button->setBackgroundColor(Qt::white);
    button->setTitleColor(resvanaNavyBlueColor());
    button->titleLabel()->setFont(resvanaTitleBold());
    setAccessibilityText(*button, name);
    button->layer()->setCornerRadius(4);
    button->layer()->setShadowOpacity(0.2);
    button->layer()->setShadowOffset({0, 1});
    button->layer()->setShadowRadius(2);
    activate({button->width() == 40, button->height() == 40});
    return button;
}
