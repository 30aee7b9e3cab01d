/*
 * Builds labels that show one glyph and turns labels into images. iconImage() joins both steps,
 * with a label that lives only for the call.
 */
#include "UI/DesignSystem/Icons/IconLabel.h"

#include "Platform/Views/UIScreen.h"
#include "UI/DesignSystem/ResvanaFonts.h"

std::shared_ptr<UILabel> labelWithCustomFont(const UIFont &font, const QString &iconGlyph, const QColor &textColor)
{
    auto label = std::make_shared<UILabel>();
    label->setFont(font);
    label->setText(iconGlyph);
    label->setTextColor(textColor);
    label->setLineBreakMode(LineBreakMode::TruncatingMiddle);
    label->setIsAccessibilityElement(false);
    // Comes after the font and the text, which decide the size; a picture of the label needs that
    // area.
    label->sizeToFit();
    return label;
}

UIImage imageFromIcon(const UILabel &label)
{
    return label.picture(UIScreen::main().scale());
}

UIImage iconImage(const QString &glyph, double size, const QColor &color)
{
    return imageFromIcon(*labelWithCustomFont(resvanaFontWithSize(size), glyph, color));
}
