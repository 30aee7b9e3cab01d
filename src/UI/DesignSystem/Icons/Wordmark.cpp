/*
 * Builds the logo as a label from two runs in the icon font; the second has a fixed colour,
 * whatever colour the caller passes.
 */
#include "UI/DesignSystem/Icons/Wordmark.h"

#include "Platform/Controls/UILabel.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

std::shared_ptr<UILabel> makeWordmark(double size, const QColor &color)
{
    AttributedString logo("ricon-resvana", {.font = resvanaFontWithSize(size), .color = color});
    logo.append({"ricon-resvana-dot", {.font = resvanaFontWithSize(size), .color = colorWithHexColor(0x33b2e9)}});
    auto label = std::make_shared<UILabel>();
    label->setAttributedText(logo);
    // The two runs form one picture, so their order must not flip in right-to-left languages.
    label->setSemanticContentAttribute(UISemanticContentAttribute::ForceLeftToRight);
    setAccessibilityText(*label, "app_name");
    label->sizeToFit();
    return label;
}
