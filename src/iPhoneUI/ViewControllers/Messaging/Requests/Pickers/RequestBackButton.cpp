/*
 * Makes a button whose title is a chevron glyph and gives it the accessibility text "back",
 * because the glyph alone tells a screen reader nothing; the caller places it and adds the tap
 * handler.
 */
#include "iPhoneUI/ViewControllers/Messaging/Requests/Pickers/RequestBackButton.h"

#include "Platform/Controls/UIButton.h"
#include "Platform/Controls/UILabel.h"
#include "UI/DesignSystem/Icons/Chevrons.h"
#include "UI/DesignSystem/Labels/AccessibilityText.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

std::shared_ptr<UIButton> makeRequestBackButton()
{
    const auto button = std::make_shared<UIButton>();
    button->titleLabel()->setFont(resvanaFontWithSize(20));
    button->setTitleColor(resvanaBrightBlueColor());
    button->setTitle(backChevron());
    setAccessibilityText(*button, "back");
    return button;
}
