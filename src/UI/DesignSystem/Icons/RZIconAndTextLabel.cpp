/*
 * Builds a row of an icon glyph and a text that share one font size and one grey, and fills the
 * view with it.
 */
#include "UI/DesignSystem/Icons/RZIconAndTextLabel.h"

#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Icons/IconLabel.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

RZIconAndTextLabel::RZIconAndTextLabel(const QString &iconString, const QString &text, double fontSize)
    : iconLabel_(labelWithCustomFont(resvanaFontWithSize(fontSize), iconString, resvanaGrayColor())),
      textLabel_(styledLabel(UIFont::systemFont(fontSize), resvanaGrayColor(), 0))
{
    textLabel_->setText(text);
    // The glyph keeps its own width, so a long text wraps instead of squeezing it.
    keepNaturalWidth(*iconLabel_);
    addFillingSubview(*this, rowOf({iconLabel_, textLabel_}, 6, UIStackViewAlignment::Center));
}
