#include "UI/ServerDrivenViews/DesignSystemValues.h"

#include "Platform/Foundation/Fields.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

// Calls the function on every read, because fonts follow the preferred text size.
template <class T>
static Field designValue(std::string_view name, T (*function)())
{
    return {name, fieldType<T>, [function](const Object &) { return QVariant::fromValue(function()); }, {}, {}};
}

#define DESIGN_VALUE(function) designValue(#function, function)

const Fields &TypeScaleValues::fields() const
{
    static const Fields table = Object::fields().with({
        DESIGN_VALUE(resvanaSmallest),
        DESIGN_VALUE(resvanaBodySmallBold),
        DESIGN_VALUE(resvanaBodySmall),
        DESIGN_VALUE(resvanaBodySmallLight),
        DESIGN_VALUE(resvanaBodySmallMedium),
        DESIGN_VALUE(resvanaBodySmallSemibold),
        DESIGN_VALUE(resvanaBoldSmall),
        DESIGN_VALUE(resvanaBodySmallerLight),
        DESIGN_VALUE(resvanaBoldSmallerLight),
        DESIGN_VALUE(resvanaBody),
        DESIGN_VALUE(resvanaSystemThirteen),
        DESIGN_VALUE(resvanaBodyLight),
        DESIGN_VALUE(resvanaBodyMedium),
        DESIGN_VALUE(resvanaBodyBold),
        DESIGN_VALUE(resvanaSystemFourteen),
        DESIGN_VALUE(resvanaOnlineButton),
        DESIGN_VALUE(resvanaBoldSystemFourteen),
        DESIGN_VALUE(resvanaSubtitle),
        DESIGN_VALUE(resvanaSubtitleThin),
        DESIGN_VALUE(resvanaSubtitleLight),
        DESIGN_VALUE(resvanaSubtitleMedium),
        DESIGN_VALUE(resvanaHeader2),
        DESIGN_VALUE(resvanaBubble),
        DESIGN_VALUE(resvanaBoldBubble),
        DESIGN_VALUE(hotelLargeBoldFont),
        DESIGN_VALUE(resvanaSystemSeventeen),
        DESIGN_VALUE(resvanaBoldParagraph),
        DESIGN_VALUE(resvanaTitle),
        DESIGN_VALUE(resvanaSystemEighteen),
        DESIGN_VALUE(resvanaTitleThin),
        DESIGN_VALUE(resvanaTitleLight),
        DESIGN_VALUE(resvanaTitleMedium),
        DESIGN_VALUE(resvanaTitleSemibold),
        DESIGN_VALUE(resvanaTitleBold),
        DESIGN_VALUE(resvanaHeading1),
        DESIGN_VALUE(resvanaHeading1Light),
        DESIGN_VALUE(resvanaHeading1Medium),
        DESIGN_VALUE(resvanaHeading1Bold),
        DESIGN_VALUE(resvanaHeading2),
        DESIGN_VALUE(resvanaHeading2Light),
        DESIGN_VALUE(resvanaHeading2Medium),
        DESIGN_VALUE(resvanaExtraLargeBold),
        DESIGN_VALUE(resvanaUberSize),
        DESIGN_VALUE(resvanaHeading3),
        DESIGN_VALUE(resvanaHeading3Thin),
        DESIGN_VALUE(resvanaHeading3Light),
        DESIGN_VALUE(resvanaSuperSize),
        DESIGN_VALUE(resvanaHeading4Thin),
        DESIGN_VALUE(resvanaHeading4Light),
        DESIGN_VALUE(resvanaHeading4Medium),
        DESIGN_VALUE(resvanaBannerFont),
        DESIGN_VALUE(resvanaSans),
        DESIGN_VALUE(resvanaSansItalic),
        DESIGN_VALUE(resvanaSansBold),
        DESIGN_VALUE(resvanaSansLight),
        DESIGN_VALUE(resvanaSansSemiBold),
        DESIGN_VALUE(resvanaSansCondBold),
        DESIGN_VALUE(resvanaSansCondLight),
        DESIGN_VALUE(resvanaIconLargest),
    });
    return table;
}

const Fields &PaletteValues::fields() const
{
    static const Fields table = Object::fields().with({
        DESIGN_VALUE(resvanaNavyBlueColor),
        DESIGN_VALUE(resvanaNavyBlueColor01),
        DESIGN_VALUE(resvanaNavyBlueColor02),
        DESIGN_VALUE(resvanaNavyBlueColor03),
        DESIGN_VALUE(resvanaNavyBlueColor04),
        DESIGN_VALUE(resvanaNavyBlueColor05),
        DESIGN_VALUE(resvanaBrightBlueColor),
        DESIGN_VALUE(resvanaBrightBlueColor01),
        DESIGN_VALUE(resvanaBrightBlueColor02),
        DESIGN_VALUE(resvanaBrightBlueColor03),
        DESIGN_VALUE(resvanaBrightBlueColor04),
        DESIGN_VALUE(resvanaBrightBlueColor05),
        DESIGN_VALUE(resvanaYellowColor),
        DESIGN_VALUE(resvanaYellowColor01),
        DESIGN_VALUE(resvanaYellowColor02),
        DESIGN_VALUE(resvanaYellowColor03),
        DESIGN_VALUE(resvanaYellowColor04),
        DESIGN_VALUE(resvanaYellowColor05),
        DESIGN_VALUE(resvanaGrayColor),
        DESIGN_VALUE(resvanaGrayColor01),
        DESIGN_VALUE(resvanaGrayColor02),
        DESIGN_VALUE(resvanaGrayColor03),
        DESIGN_VALUE(resvanaGrayColor04),
        DESIGN_VALUE(resvanaGrayColor05),
        DESIGN_VALUE(resvanaGreenColor),
        DESIGN_VALUE(resvanaGreenColor01),
        DESIGN_VALUE(resvanaGreenColor02),
        DESIGN_VALUE(resvanaGreenColor03),
        DESIGN_VALUE(resvanaGreenColor04),
        DESIGN_VALUE(resvanaGreenColor05),
        DESIGN_VALUE(resvanaOrangeColor),
        DESIGN_VALUE(resvanaOrangeColor01),
        DESIGN_VALUE(resvanaOrangeColor02),
        DESIGN_VALUE(resvanaOrangeColor03),
        DESIGN_VALUE(resvanaOrangeColor04),
        DESIGN_VALUE(resvanaOrangeColor05),
        DESIGN_VALUE(resvanaRedColor),
        DESIGN_VALUE(resvanaRedColor01),
        DESIGN_VALUE(resvanaRedColor02),
        DESIGN_VALUE(resvanaRedColor03),
        DESIGN_VALUE(resvanaRedColor04),
        DESIGN_VALUE(resvanaRedColor05),
        DESIGN_VALUE(resvanaPriceColor),
        DESIGN_VALUE(businessBookersColor),
        DESIGN_VALUE(businessBookersAccentColor),
        DESIGN_VALUE(facebookLogoColor),
    });
    return table;
}

#undef DESIGN_VALUE
