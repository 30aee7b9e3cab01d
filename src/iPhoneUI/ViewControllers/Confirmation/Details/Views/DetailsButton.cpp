/*
 * Builds a tappable row from a title and a glyph, with the style deciding their order, colours,
 * padding and background. Everything is set up once in the constructor. After that, the look
 * changes only when a highlight dims the whole control.
 */
#include "iPhoneUI/ViewControllers/Confirmation/Details/Views/DetailsButton.h"

#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Icons/IconLabel.h"
#include "iPhoneUI/ViewControllers/Confirmation/Details/Views/DetailsLabels.h"

static TextAttributes titleStyleFor(DetailsButton::Style style)
{
    switch (style) {
    case DetailsButton::Style::Link: return {.font = resvanaBoldSystemFourteen(), .color = colorWithHexColor(0x333333)};
    case DetailsButton::Style::Contact: return {.font = resvanaBubble(), .color = QColor(Qt::white)};
    case DetailsButton::Style::Plain: break;
    }
    return {.font = resvanaSystemFourteen(), .color = resvanaBrightBlueColor()};
}

DetailsButton::DetailsButton(Style style, const QString &title, const QString &glyph, std::function<void()> action)
{
    const TextAttributes titleStyle = titleStyleFor(style);
    const auto label = detailsLabel(title, titleStyle);
    // A Link has a smaller, gray glyph. The other styles reuse the title's colour, which is
    // dereferenced here, so titleStyleFor() must set a colour for each of them.
    const auto icon = style == Style::Link ? labelWithCustomFont(resvanaFontWithSize(14), glyph, resvanaGrayColor())
                                           : labelWithCustomFont(resvanaFontWithSize(18), glyph, *titleStyle.color);
    keepNaturalWidth(*icon);
    const bool isPlain = style == Style::Plain;
    const auto row = isPlain ? rowOf({icon, label}, 8) : rowOf({label, icon}, 10);
    // The row lets touches through, so that the control around it receives them.
    row->setUserInteractionEnabled(false);
    const double padding = isPlain ? 0 : 10;
    addFillingSubview(*this, row, {6, padding, 6, padding});
    // The height is at least 44. The equality has the lowest priority, so it holds a short button
    // at 44 but gives way when a wrapped title needs more.
    activate({height() >= 44, (height() == 44).withPriority(1)});

    if (!isPlain)
        setBackgroundColor(style == Style::Link ? resvanaGrayColor05() : resvanaBrightBlueColor());
    layer()->setCornerRadius(4);
    setAccessibilityLabel(title);
    onTap(std::move(action));
}
