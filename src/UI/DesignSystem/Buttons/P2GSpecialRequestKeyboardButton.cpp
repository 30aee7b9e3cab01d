/*
 * Colours a button by style and state, and composes its title from two parts in different fonts.
 * The title colours are registered per state in setStyle(), while the background is chosen again
 * in stateChanged() each time the state changes. Both read the same colour set from colorsOf().
 * The spoken label is derived from the composed title.
 */
#include "UI/DesignSystem/Buttons/P2GSpecialRequestKeyboardButton.h"

#include "Platform/Controls/UILabel.h"
#include "Platform/Text/SpokenText.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

// colorsOf() fills these members by position, so their order must match its initialisers.
struct P2GSpecialRequestKeyboardButton::Colors
{
    QColor normal, pressed, disabled;
    QColor pressedTitle, disabledTitle;
};

P2GSpecialRequestKeyboardButton::Colors P2GSpecialRequestKeyboardButton::colorsOf(Style style)
{
    switch (style) {
    case Style::Green:
        return {resvanaGreenColor(), resvanaGreenColor01(), resvanaGreenColor03(), resvanaGreenColor04(),
                resvanaGreenColor05()};
    case Style::Orange:
        return {resvanaOrangeColor(), resvanaOrangeColor01(), resvanaOrangeColor03(), resvanaOrangeColor04(),
                resvanaOrangeColor05()};
    case Style::Red:
        return {resvanaRedColor(), resvanaRedColor01(), resvanaRedColor03(), resvanaRedColor04(), resvanaRedColor05()};
    // Blue shares the result below with any value outside the enum.
    case Style::Blue: break;
    }
    return {resvanaBrightBlueColor(), resvanaBrightBlueColor01(), resvanaGrayColor(), resvanaBrightBlueColor04(),
            resvanaBrightBlueColor05()};
}

P2GSpecialRequestKeyboardButton::P2GSpecialRequestKeyboardButton(Style style) : style_(style)
{
    // Without a line limit, long titles can wrap and the subtitle can have its own line.
    titleLabel()->setNumberOfLines(0);
    titleLabel()->setTextAlignment(TextAlignment::Center);
    layer()->setCornerRadius(4);
    setStyle(style);
}

void P2GSpecialRequestKeyboardButton::setStyle(Style style)
{
    style_ = style;
    const Colors colors = colorsOf(style);
    setTitleColor(Qt::white);
    // Highlighted and selected together form a state of their own, so the combination is
    // registered besides the two single flags.
    for (const unsigned state : {unsigned(StateHighlighted), unsigned(StateSelected), StateHighlighted | StateSelected})
        setTitleColor(colors.pressedTitle, state);
    setTitleColor(colors.disabledTitle, StateDisabled);
    // A new style does not change the state, so the background has to be refreshed explicitly.
    stateChanged();
}

void P2GSpecialRequestKeyboardButton::setTitleAndSubtitle(const QString &title, const QString &subtitle)
{
    AttributedString text(title, {.font = resvanaSubtitleMedium()});
    // The separator is added only between two non-empty parts: "Yes" alone stays "Yes", while
    // "Yes" with "Now" becomes two lines.
    if (!title.isEmpty() && !subtitle.isEmpty())
        text.append(QString('\n'));
    text.append(AttributedString(subtitle, {.font = resvanaBodyLight()}));
    setAttributedTitle(text);
}

void P2GSpecialRequestKeyboardButton::setIconAndTitle(const QString &iconGlyph, const QString &title)
{
    AttributedString text(iconGlyph, {.font = resvanaFontWithSize(16)});
    if (!iconGlyph.isEmpty() && !title.isEmpty())
        text.append(QString(' '));
    text.append(AttributedString(title, {.font = resvanaSubtitleMedium()}));
    setAttributedTitle(text);
}

void P2GSpecialRequestKeyboardButton::stateChanged()
{
    UIButton::stateChanged();
    const Colors colors = colorsOf(style_);
    const bool isPressed = isHighlighted() || isSelected();
    // Pressed takes precedence over disabled, so a button that is selected and disabled keeps the
    // pressed background.
    setBackgroundColor(isPressed ? colors.pressed : isEnabled() ? colors.normal : colors.disabled);
}

QString P2GSpecialRequestKeyboardButton::defaultAccessibilityLabel() const
{
    return spokenText(attributedTitle());
}
