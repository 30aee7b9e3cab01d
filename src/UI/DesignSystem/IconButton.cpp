/*
 * Makes a button with an icon glyph as its title, sized last because the size depends on the font
 * and the glyph.
 */
#include "UI/DesignSystem/IconButton.h"

#include "Platform/Controls/UILabel.h"

std::shared_ptr<UIButton> buttonWithCustomFont(const UIFont &font, const QString &iconGlyph, const QColor &textColor)
{
    auto button = std::make_shared<UIButton>();
    button->titleLabel()->setFont(font);
    button->setTitle(iconGlyph);
    button->setTitleColor(textColor);
    button->sizeToFit();
    return button;
}
