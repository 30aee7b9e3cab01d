/*
 * Finds colours and fonts for callers that have only a name. The palette and type scale tables
 * hold functions, so a style is made when it is looked up and not when the table is built. Colours
 * are sought in the palette first and then among a fixed set of platform names, while fonts have
 * one table. Each table is built on first use and then kept. The name lists come from the same
 * tables as the lookups, so the two can't drift apart, but the platform colours are not listed.
 */
#include "UI/DesignSystem/NamedStyles.h"

#include "UI/DesignSystem/ResvanaColors.h"

// Takes both the key and the function from one identifier: NAMED(resvanaBody) gives the name
// "resvanaBody" and a pointer to resvanaBody. Renaming a function therefore also changes the name
// by which it is found.
#define NAMED(style) {QStringLiteral(#style), style}

static const QHash<QString, QColor (*)()> &paletteByName()
{
    static const QHash<QString, QColor (*)()> palette = {
        NAMED(resvanaNavyBlueColor),     NAMED(resvanaNavyBlueColor01),   NAMED(resvanaNavyBlueColor02),
        NAMED(resvanaNavyBlueColor03),   NAMED(resvanaNavyBlueColor04),   NAMED(resvanaNavyBlueColor05),
        NAMED(resvanaBrightBlueColor),   NAMED(resvanaBrightBlueColor01), NAMED(resvanaBrightBlueColor02),
        NAMED(resvanaBrightBlueColor03), NAMED(resvanaBrightBlueColor04), NAMED(resvanaBrightBlueColor05),
        NAMED(resvanaYellowColor),       NAMED(resvanaYellowColor01),     NAMED(resvanaYellowColor02),
        NAMED(resvanaYellowColor03),     NAMED(resvanaYellowColor04),     NAMED(resvanaYellowColor05),
        NAMED(resvanaGrayColor),         NAMED(resvanaGrayColor01),       NAMED(resvanaGrayColor02),
        NAMED(resvanaGrayColor03),       NAMED(resvanaGrayColor04),       NAMED(resvanaGrayColor05),
        NAMED(resvanaGreenColor),        NAMED(resvanaGreenColor01),      NAMED(resvanaGreenColor02),
        NAMED(resvanaGreenColor03),      NAMED(resvanaGreenColor04),      NAMED(resvanaGreenColor05),
        NAMED(resvanaOrangeColor),       NAMED(resvanaOrangeColor01),     NAMED(resvanaOrangeColor02),
        NAMED(resvanaOrangeColor03),     NAMED(resvanaOrangeColor04),     NAMED(resvanaOrangeColor05),
        NAMED(resvanaRedColor),          NAMED(resvanaRedColor01),        NAMED(resvanaRedColor02),
        NAMED(resvanaRedColor03),        NAMED(resvanaRedColor04),        NAMED(resvanaRedColor05),
        NAMED(resvanaPriceColor),        NAMED(businessBookersColor),     NAMED(businessBookersAccentColor),
        NAMED(facebookLogoColor),
    };
    return palette;
}

QStringList paletteNames()
{
    // QHash keeps its keys in no particular order, and the order can differ between runs. A caller
    // that needs a steady list has to sort it.
    return paletteByName().keys();
}

std::optional<QColor> colorNamed(const QString &name)
{
    // These are finished values, unlike the palette's functions, so they are copied out as they
    // are.
    static const QHash<QString, QColor> platform = {
        {"blackColor", Qt::black},
        {"whiteColor", Qt::white},
        {"clearColor", Qt::transparent},
        {"darkGrayColor", QColor(85, 85, 85)},
        {"grayColor", QColor(128, 128, 128)},
        {"lightGrayColor", QColor(170, 170, 170)},
        {"redColor", Qt::red},
        {"greenColor", Qt::green},
        {"blueColor", Qt::blue},
        {"cyanColor", Qt::cyan},
        {"yellowColor", Qt::yellow},
        {"magentaColor", Qt::magenta},
        {"orangeColor", QColor(255, 128, 0)},
        {"purpleColor", QColor(128, 0, 128)},
        {"brownColor", QColor(153, 102, 51)},
    };
    // For an unknown name value() returns a null pointer, which sends the search on to the
    // platform colours. The palette would win if a name were in both tables; at present none is.
    if (const auto color = paletteByName().value(name))
        return color();
    // Compares with end() because a stored colour, unlike a function pointer, has no null value
    // that could mark a missing name.
    const auto found = platform.find(name);
    return found == platform.end() ? std::nullopt : std::optional(*found);
}

// A font can be found by name only if it has an entry here, and the entry also adds it to
// typeScaleNames().
static const QHash<QString, UIFont (*)()> &typeScaleByName()
{
    static const QHash<QString, UIFont (*)()> scale = {
        NAMED(resvanaSmallest),
        NAMED(resvanaBodySmallBold),
        NAMED(resvanaBodySmall),
        NAMED(resvanaBodySmallLight),
        NAMED(resvanaBodySmallMedium),
        NAMED(resvanaBodySmallSemibold),
        NAMED(resvanaBoldSmall),
        NAMED(resvanaBodySmallerLight),
        NAMED(resvanaBoldSmallerLight),
        NAMED(resvanaBody),
        NAMED(resvanaSystemThirteen),
        NAMED(resvanaBodyLight),
        NAMED(resvanaBodyMedium),
        NAMED(resvanaBodyBold),
        NAMED(resvanaSystemFourteen),
        NAMED(resvanaOnlineButton),
        NAMED(resvanaBoldSystemFourteen),
        NAMED(resvanaSubtitle),
        NAMED(resvanaSubtitleThin),
        NAMED(resvanaSubtitleLight),
        NAMED(resvanaSubtitleMedium),
        NAMED(resvanaHeader2),
        NAMED(resvanaBubble),
        NAMED(resvanaBoldBubble),
        NAMED(hotelLargeBoldFont),
        NAMED(resvanaSystemSeventeen),
        NAMED(resvanaBoldParagraph),
        NAMED(resvanaTitle),
        NAMED(resvanaSystemEighteen),
        NAMED(resvanaTitleThin),
        NAMED(resvanaTitleLight),
        NAMED(resvanaTitleMedium),
        NAMED(resvanaTitleSemibold),
        NAMED(resvanaTitleBold),
        NAMED(resvanaHeading1),
        NAMED(resvanaHeading1Light),
        NAMED(resvanaHeading1Medium),
        NAMED(resvanaHeading1Bold),
        NAMED(resvanaHeading2),
        NAMED(resvanaHeading2Light),
        NAMED(resvanaHeading2Medium),
        NAMED(resvanaExtraLargeBold),
        NAMED(resvanaUberSize),
        NAMED(resvanaHeading3),
        NAMED(resvanaHeading3Thin),
        NAMED(resvanaHeading3Light),
        NAMED(resvanaSuperSize),
        NAMED(resvanaHeading4Thin),
        NAMED(resvanaHeading4Light),
        NAMED(resvanaHeading4Medium),
        NAMED(resvanaBannerFont),
        NAMED(resvanaSans),
        NAMED(resvanaSansItalic),
        NAMED(resvanaSansBold),
        NAMED(resvanaSansLight),
        NAMED(resvanaSansSemiBold),
        NAMED(resvanaSansCondBold),
        NAMED(resvanaSansCondLight),
        NAMED(resvanaIconLargest),
    };
    return scale;
}

QStringList typeScaleNames()
{
    return typeScaleByName().keys();
}

std::optional<UIFont> fontNamed(const QString &name)
{
    const auto font = typeScaleByName().value(name);
    // The null check must come before the call, since an unknown name gives a null function
    // pointer.
    return font ? std::optional(font()) : std::nullopt;
}
