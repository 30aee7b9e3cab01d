/*
 * Maps a style to a font and a text colour. A valid override colour wins over the style's, and
 * both setters make the same choice, so they can be called in any order.
 */
#include "UI/DesignSystem/Labels/RUILabel.h"

#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

static QString describe(RUILabelStyle style)
{
    switch (style) {
    case RUILabelStyleBodyEmphasis: return "Body Emphasis";
    case RUILabelStyleBody: return "Body";
    case RUILabelStyleBodySmall: return "Body Small";
    case RUILabelStyleNone: break;
    }
    // Reached by RUILabelStyleNone and by a value outside the enum.
    return "None";
}

RUILabel::RUILabel(RUILabelStyle style)
{
    setLabelStyle(style);
    setText(describe(style));
}

void RUILabel::setLabelStyle(RUILabelStyle style)
{
    // Stored first, because styleColor reads it below.
    style_ = style;
    switch (style) {
    case RUILabelStyleBodyEmphasis: setFont(resvanaSubtitleMedium()); break;
    case RUILabelStyleBody: setFont(resvanaSubtitle()); break;
    case RUILabelStyleBodySmall: setFont(resvanaBody()); break;
    case RUILabelStyleNone: setFont({}); break;
    }
    // A default QColor is invalid, so a new label starts with its style's colour.
    setTextColor(overrideTextColor_.isValid() ? overrideTextColor_ : styleColor());
}

QColor RUILabel::styleColor() const
{
    return style_ == RUILabelStyleNone ? QColor(Qt::black) : resvanaGrayColor01();
}

void RUILabel::setOverrideTextColor(const QColor &color)
{
    overrideTextColor_ = color;
    setTextColor(color.isValid() ? color : styleColor());
}
