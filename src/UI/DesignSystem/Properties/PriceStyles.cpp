/*
 * Builds the text attributes for prices. The discounted and member styles copy a base style and
 * change one colour, so a change to the base reaches them too. attributedPriceStringForString()
 * picks a style and replaces its font.
 */
#include "UI/DesignSystem/Properties/PriceStyles.h"

#include "Platform/Foundation/Device.h"
#include "UI/DesignSystem/ResvanaColors.h"

// resvanaPriceColor() is too pale for a text on a light background.
TextAttributes defaultPriceStyle()
{
    return {.font = UIFont::boldSystemFont(18), .color = resvanaOrangeColor()};
}

TextAttributes defaultDiscountedPriceStyle()
{
    TextAttributes style = defaultPriceStyle();
    style.color = resvanaRedColor();
    return style;
}

TextAttributes defaultRackRateStyle()
{
    return {.font = UIFont::systemFont(12),
            .color = resvanaNavyBlueColor(),
            .strikethrough = true,
            .strikethroughColor = Device::isTablet() ? resvanaGrayColor01() : resvanaRedColor()};
}

TextAttributes lumaroStrikethroughRateStyle()
{
    TextAttributes style = defaultRackRateStyle();
    style.strikethroughColor = resvanaPriceColor();
    return style;
}

AttributedString attributedPriceStringForString(const QString &price, bool isDiscountFromRackRate, double fontSize)
{
    // Tablets show a discounted price in the usual orange; red is for phones.
    const bool isDiscounted = isDiscountFromRackRate && !Device::isTablet();
    TextAttributes style = isDiscounted ? defaultDiscountedPriceStyle() : defaultPriceStyle();
    // The requested size replaces the 18 points that both styles carry.
    style.font = UIFont::boldSystemFont(fontSize);
    return {price, style};
}
