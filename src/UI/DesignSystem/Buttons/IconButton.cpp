/*
 * Builds buttons whose title is one glyph of an icon font. The back button goes through the
 * general helper and has a fixed title colour, while the close button is a system button coloured
 * by its tint.
 */
#include "UI/DesignSystem/Buttons/IconButton.h"

#include "Core/Support/IconGlyph.h"
#include "Platform/Controls/UILabel.h"
#include "UI/DesignSystem/Icons/Chevrons.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"

std::shared_ptr<UIButton> buttonWithCustomFont(const UIFont &font, const QString &iconGlyph, const QColor &textColor)
{
    auto button = std::make_shared<UIButton>();
    button->titleLabel()->setFont(font);
    button->setTitle(iconGlyph);
    button->setTitleColor(textColor);
    // Has to follow the font and title, since the size is measured from them.
    button->sizeToFit();
    return button;
}

std::shared_ptr<UIButton> backButton(const UIFont &iconFont, const QColor &color)
{
    auto button = buttonWithCustomFont(iconFont, backChevron(), color);
    setAccessibilityText(*button, "back");
    return button;
}

std::shared_ptr<UIButton> closeButton(const UIFont &iconFont, const QColor &color)
{
    auto button = std::make_shared<UIButton>(UIButtonType::System);
    button->titleLabel()->setFont(iconFont);
    button->setTitle(IconGlyph::close);
    button->setTintColor(color);
    setAccessibilityText(*button, "ios_misc_close");
    button->sizeToFit();
    return button;
}
