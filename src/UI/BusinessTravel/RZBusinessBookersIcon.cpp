/*
 * Draws the badge as a row of coloured items in one pill: the logo, then the score, amenities and
 * discount where they apply. The cache key is built from the same properties as the drawing.
 */
#include "UI/BusinessTravel/RZBusinessBookersIcon.h"

#include "Core/Localization/UnitText.h"
#include "UI/DesignSystem/Badges/RZTubeIcon.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

QString RZBusinessBookersIcon::cacheKey() const
{
    // A new property that changes the drawing has to be added here too, or icons that differ only
    // in it would share a key.
    return QString::asprintf("height=%g;flags=%d:%d;rtl=%d;rating=", height, isBusiness, hasDiscount, isRTL)
        + withOneDecimal(rating) + ";facilities=" + facilitiesString;
}

UIImage RZBusinessBookersIcon::uncachedImage() const
{
    RZTubeIcon pill;
    pill.height = height;
    // The radius is 3 at the usual height and grows in proportion, so twice the height gives 6.
    pill.cornerRadius = 3 * height / RZTubeIcon::usualHeight;
    const auto add = [&pill](const QString &text, const UIFont &font, const QColor &color = resvanaBrightBlueColor()) {
        pill.addItem({.iconChar = text, .backgroundColor = color, .iconFont = font, .padding = {0, 4, 0, 4}});
    };
    // The font sizes follow the height: at 20 the logo is 14 and the other items are 12.
    add("bb-frube-title", resvanaFontWithSize(height - 6),
        isBusiness ? businessBookersColor() : businessBookersAccentColor());
    if (rating > 3)
        add(withOneDecimal(rating), UIFont::systemFont(height - 8, UIFontWeight::Medium));
    if (!facilitiesString.isEmpty())
        add(facilitiesString, resvanaFontWithSize(height - 8));
    if (hasDiscount)
        add("percentage", resvanaFontWithSize(height - 8));
    return pill.image();
}
