/*
 * Draws the loyalty badge, either as a pill of coloured items or as the plain mark, depending on
 * the options. The pill is built anew for drawing and for measuring, so both work from the same
 * items. The free functions turn a property or a height into options, and also find the plate's
 * place so that other views can point at it.
 */
#include "UI/Loyalty/RZLumaroTubeIcon.h"

#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/DataModel/Loyalty/RZLumaroFreebiesHelper.h"
#include "Core/Support/IconGlyph.h"
#include "Platform/Views/UIApplication.h"
#include "UI/DesignSystem/Badges/RZTubeIcon.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

QString RZLumaroTubeIcon::cacheKey() const
{
    // An option that changes the drawing has to be part of this key, or two different badges would
    // share one.
    return QString::asprintf("height=%g;flags=%d:%d:%d:%d;rtl=%d", options_.height, options_.lumaroPlate,
                             options_.discount, options_.freebies, options_.hideFlap, options_.isRTL);
}

RZTubeIcon RZLumaroTubeIcon::pill() const
{
    // The sizes below are meant for the usual height. At twice that height the corner radius
    // becomes 6 and the per cent glyph 20.
    const double scale = options_.height / RZTubeIcon::usualHeight;
    RZTubeIcon pill;
    pill.height = options_.height;
    pill.cornerRadius = 3 * scale;
    pill.reversed = options_.isRTL;
    const auto add = [&](QChar glyph, double size, const QColor &background, QPointF offset = {}) {
        RZTubeIconItem item;
        item.iconChar = glyph;
        item.iconFont = resvanaFontWithSize(size * scale);
        item.foregroundColor = Qt::white;
        item.backgroundColor = background;
        item.centerOffset = offset;
        pill.addItem(item);
    };
    // The order of these checks sets the items' indices: the plate, if present, is item 0, and an
    // item left out moves the later ones down by one.
    if (options_.lumaroPlate)
        add(IconGlyph::loyaltyDot, 19, resvanaYellowColor(), {0.5, 0});
    if (options_.discount)
        add(IconGlyph::percent, 10, resvanaBrightBlueColor());
    if (options_.freebies)
        add(IconGlyph::gift, 15, resvanaBrightBlueColor());
    return pill;
}

UIImage RZLumaroTubeIcon::uncachedImage() const
{
    return isPill() ? pill().image() : RZDotLumaroIcon(options_.height).image();
}

QRectF RZLumaroTubeIcon::frameForItemAtIndex(size_t index) const
{
    // The plain mark has no items, so the rectangle is empty.
    return isPill() ? pill().frameForItemAtIndex(index) : QRectF();
}

UIImage teaserIconForHotel(const Hotel &hotel, double height)
{
    // The helper decides about the gift here, while the expanded icon looks straight at the
    // property's list of freebies.
    const bool hasFreebies = RZLumaroFreebiesHelper::freebiesAvailableForHotel(hotel);
    return RZLumaroTubeIcon({.height = height, .discount = hotel.isLumaroDeal, .freebies = hasFreebies}).image();
}

UIImage expandedFreebiesIconForHotel(const Hotel &hotel, bool showsDiscount, double height)
{
    const bool hasFreebies = !hotel.lumaroFreebies.freebies().isEmpty();
    return RZLumaroTubeIcon({.height = height, .discount = showsDiscount, .freebies = hasFreebies}).image();
}

UIImage lumaroIconWithBasketForHeight(double height)
{
    return RZLumaroTubeIcon({.height = height, .freebies = true}).image();
}

double lumaroCenterOffsetInFreebiesIconForHeight(double height)
{
    return RZLumaroTubeIcon({.height = height, .freebies = true}).centerForItemAtIndex(0).x();
}

double lumaroPlateOffset(const UIImage &icon)
{
    // An image doesn't tell where its plate is, so the place is measured on a helper icon of the
    // same height.
    const double fromLeft = lumaroCenterOffsetInFreebiesIconForHeight(icon.size().height());
    return UIApplication::shared().isRightToLeft() ? icon.size().width() - fromLeft : fromLeft;
}
