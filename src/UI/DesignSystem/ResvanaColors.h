/*
 * Defines the palette as inline functions that build a QColor on each call. All of them go through
 * one helper that reads a number as 0xRRGGBB and gives an opaque colour. Most colours belong to
 * families in which the name without a number is the base colour, lying between shade 01, which is
 * darker, and shade 02, which is lighter. Callers get a value, so changing their copy doesn't
 * affect others.
 */
#pragma once

#include <QColor>

// Only the lowest 24 bits are used.
inline QColor colorWithHexColor(unsigned rgb)
{
    // Two hex digits for each channel: 0x003580 is red 0, green 53, blue 128. Higher bits are
    // dropped, so 0xff003580 gives the same opaque colour.
    return QColor::fromRgb(rgb & 0xffffff);
}

// The same colour with its opacity set separately, from 0 for transparent to 1 for opaque. Alpha
// can't be passed in the top bits of the number, because these are masked off.
inline QColor colorWithHexColor(unsigned rgb, float alpha)
{
    QColor color = colorWithHexColor(rgb);
    color.setAlphaF(alpha);
    return color;
}

// The brand's colours. Each family has five shades, from the darkest to the lightest.
inline QColor resvanaNavyBlueColor()
{
    return colorWithHexColor(0x003580);
}
inline QColor resvanaNavyBlueColor01()
{
    return colorWithHexColor(0x02214c);
}
inline QColor resvanaNavyBlueColor02()
{
    return colorWithHexColor(0x355e97);
}
inline QColor resvanaNavyBlueColor03()
{
    return colorWithHexColor(0x819bbf);
}
inline QColor resvanaNavyBlueColor04()
{
    return colorWithHexColor(0xb3c2d8);
}
inline QColor resvanaNavyBlueColor05()
{
    return colorWithHexColor(0xe2edf9);
}

// Also the tint of the stacked buttons' titles.
inline QColor resvanaBrightBlueColor()
{
    return colorWithHexColor(0x0896ff);
}
inline QColor resvanaBrightBlueColor01()
{
    return colorWithHexColor(0x155ea8);
}
inline QColor resvanaBrightBlueColor02()
{
    return colorWithHexColor(0x3cb3e7);
}
inline QColor resvanaBrightBlueColor03()
{
    return colorWithHexColor(0x72c5f0);
}
inline QColor resvanaBrightBlueColor04()
{
    return colorWithHexColor(0xb4e2f6);
}
inline QColor resvanaBrightBlueColor05()
{
    return colorWithHexColor(0xecf7fe);
}

// The end of the gradient behind RZGradientLabelView, which starts from shade 02. Changing one
// without the other alters the strength of that gradient.
inline QColor resvanaYellowColor()
{
    return colorWithHexColor(0xfeba02);
}
inline QColor resvanaYellowColor01()
{
    return colorWithHexColor(0xcf812d);
}
inline QColor resvanaYellowColor02()
{
    return colorWithHexColor(0xfdce59);
}
inline QColor resvanaYellowColor03()
{
    return colorWithHexColor(0xfee29e);
}
inline QColor resvanaYellowColor04()
{
    return colorWithHexColor(0xfff0ce);
}
inline QColor resvanaYellowColor05()
{
    return colorWithHexColor(0xfff8e6);
}

// A bluish grey: blue is the strongest channel here and in the five shades.
inline QColor resvanaGrayColor()
{
    return colorWithHexColor(0x7c90a6);
}
inline QColor resvanaGrayColor01()
{
    return colorWithHexColor(0x3e4853);
}
inline QColor resvanaGrayColor02()
{
    return colorWithHexColor(0xa3b1bf);
}
// Seen as the hairlines between stacked buttons, where it is the background of the column.
inline QColor resvanaGrayColor03()
{
    return colorWithHexColor(0xbec8d2);
}
inline QColor resvanaGrayColor04()
{
    return colorWithHexColor(0xe5e9ed);
}
inline QColor resvanaGrayColor05()
{
    return colorWithHexColor(0xf2f4f6);
}

// Fills the total row of a receipt and marks its discounts, with white text on it, so it has to
// stay dark enough for white to be legible.
inline QColor resvanaGreenColor()
{
    return colorWithHexColor(0x55af32);
}
inline QColor resvanaGreenColor01()
{
    return colorWithHexColor(0x2c5520);
}
inline QColor resvanaGreenColor02()
{
    return colorWithHexColor(0x7bbd65);
}
inline QColor resvanaGreenColor03()
{
    return colorWithHexColor(0x9bcd8a);
}
inline QColor resvanaGreenColor04()
{
    return colorWithHexColor(0xcee5c3);
}
inline QColor resvanaGreenColor05()
{
    return colorWithHexColor(0xdeedd8);
}

inline QColor resvanaOrangeColor()
{
    return colorWithHexColor(0xef6c0a);
}
inline QColor resvanaOrangeColor01()
{
    return colorWithHexColor(0xa44c20);
}
inline QColor resvanaOrangeColor02()
{
    return colorWithHexColor(0xf09860);
}
inline QColor resvanaOrangeColor03()
{
    return colorWithHexColor(0xf5b68c);
}
inline QColor resvanaOrangeColor04()
{
    return colorWithHexColor(0xfae2d0);
}
inline QColor resvanaOrangeColor05()
{
    return colorWithHexColor(0xfdf0e8);
}

// Receipts use this for item prices other than zero.
inline QColor resvanaRedColor()
{
    return colorWithHexColor(0xe52923);
}
inline QColor resvanaRedColor01()
{
    return colorWithHexColor(0x9d2124);
}
inline QColor resvanaRedColor02()
{
    return colorWithHexColor(0xe96b6b);
}
inline QColor resvanaRedColor03()
{
    return colorWithHexColor(0xee9494);
}
inline QColor resvanaRedColor04()
{
    return colorWithHexColor(0xf5bebf);
}
inline QColor resvanaRedColor05()
{
    return colorWithHexColor(0xfce9e9);
}

// A single colour without shades. Receipts don't use it for their prices.
inline QColor resvanaPriceColor()
{
    return colorWithHexColor(0xf2a835);
}
// For business travel features.
inline QColor businessBookersColor()
{
    return colorWithHexColor(0x335e99);
}
// A lighter, greyer blue to go with businessBookersColor.
inline QColor businessBookersAccentColor()
{
    return colorWithHexColor(0x91abc9);
}
// Belongs to another brand's logo, so it doesn't follow changes to this palette.
inline QColor facebookLogoColor()
{
    return colorWithHexColor(0x3b5998);
}
