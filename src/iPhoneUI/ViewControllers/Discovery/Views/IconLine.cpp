#include "iPhoneUI/ViewControllers/Discovery/Views/IconLine.h"

#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Icons/IconLabel.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

std::shared_ptr<UIView> iconLine(const QString &icon, const QString &text, const QColor &color)
{
    const auto glyph = labelWithCustomFont(resvanaFontWithSize(18), icon, color);
    glyph->setTextAlignment(TextAlignment::Center);
    activate({glyph->width() == 24});
    return rowOf({glyph, styledLabel(text, resvanaBody(), resvanaGrayColor01(), 0)}, 8, UIStackViewAlignment::Center);
}
