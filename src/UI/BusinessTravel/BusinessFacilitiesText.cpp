/*
 * Turns a hotel's business facilities into one string of icon glyphs. It walks the list of known
 * icons in order and asks iconColor() whether each is shown and in which colour.
 */
#include "UI/BusinessTravel/BusinessFacilitiesText.h"

#include "Core/DataModel/Hotel/BusinessFacilities.h"
#include "UI/DesignSystem/ResvanaFonts.h"

// Returns nullopt for an icon that is left out.
static std::optional<QColor> iconColor(const Hotel &hotel, const QString &icon, const BusinessFacilitiesStyle &style)
{
    if (style.excludedFacilities.contains(icon))
        return {};
    if (activeStatusForFacilityIcon(hotel, icon))
        return style.color;
    const bool isPaid = activeStatusForPaidFacilityIcon(hotel, icon);
    // Icons that aren't active are either paid or inactive, each with its own switch and its own
    // optional colour. With the default style a paid icon appears in the main colour and an
    // inactive one is left out.
    if (isPaid ? style.excludePaid : style.excludeInactive)
        return {};
    return (isPaid ? style.paidColor : style.inactiveColor).value_or(style.color);
}

AttributedString businessFacilitiesString(const Hotel &hotel, const BusinessFacilitiesStyle &style)
{
    AttributedString text;
    for (const QString &icon : businessFacilityIcons()) {
        // The space goes before an icon and only when something has been added already, so icons
        // that are left out leave no gaps.
        if (const std::optional<QColor> color = iconColor(hotel, icon, style))
            text.append({text.isEmpty() ? icon : u' ' + icon, {resvanaFontWithSize(style.fontSize), color}});
    }
    return text;
}

AttributedString appendBusinessFacilitiesToString(AttributedString text, const Hotel &hotel,
                                                  const BusinessFacilitiesStyle &style)
{
    text.append(QStringLiteral(" "));
    text.append(businessFacilitiesString(hotel, style));
    return text;
}
