/*
 * Places an icon in a fixed column before a text that may wrap, and offers iconLine() to make and
 * fill such a line in one call.
 */
#include "iPhoneUI/ViewControllers/Discovery/Views/IconLine.h"

#include "UI/DesignSystem/Icons/IconLabel.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

IconLine::IconLine(const QColor &iconColor)
    : icon_(labelWithCustomFont(resvanaFontWithSize(18), {}, iconColor)),
      text_(styledLabel(resvanaBody(), resvanaGrayColor01(), 0))
{
    setSpacing(8);
    setAlignment(UIStackViewAlignment::Center);
    icon_->setTextAlignment(TextAlignment::Center);
    // Glyphs differ in width. With a fixed column of 24 and a spacing of 8, the text starts 32
    // points in, whichever icon is shown.
    activate({icon_->width() == 24});
    addArrangedSubview(icon_);
    addArrangedSubview(text_);
}

void IconLine::show(const QString &icon, const QString &text)
{
    icon_->setText(icon);
    text_->setText(text);
}

std::shared_ptr<IconLine> iconLine(const QString &icon, const QString &text, const QColor &iconColor)
{
    auto line = std::make_shared<IconLine>(iconColor);
    line->show(icon, text);
    return line;
}
