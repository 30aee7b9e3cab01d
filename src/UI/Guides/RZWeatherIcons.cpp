/*
 * Draws the icon of a weather condition as one character of an icon font. The condition's name is
 * used twice, once for the glyph and once for the colour, so conditions that share a glyph are
 * still coloured by their own names.
 */
#include "UI/Guides/RZWeatherIcons.h"

#include "UI/DesignSystem/Icons/IconLabel.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Guides/GuideSymbols.h"

#include <QHash>

// The codes lie in Unicode's private use area and mean something only in the weather font. Names
// must match exactly: "snow" and "snowthunder" both give 0xe90a, while "Snow" gets the fallback
// 0xe90b.
static QChar glyphFor(const QString &condition)
{
    static const QHash<QString, char16_t> glyphs{{"cloud", 0xe900},
                                                 {"lightcloud", 0xe900},
                                                 {"partlycloud", 0xe900},
                                                 {"lightrainthunder", 0xe901},
                                                 {"lightrainthundersun", 0xe901},
                                                 {"sleetsun", 0xe902},
                                                 {"sleetsunthunder", 0xe902},
                                                 {"snowsun", 0xe903},
                                                 {"snowsunthunder", 0xe903},
                                                 {"fog", 0xe904},
                                                 {"rainthunder", 0xe905},
                                                 {"lightrain", 0xe906},
                                                 {"lightrainsun", 0xe907},
                                                 {"rain", 0xe908},
                                                 {"sleet", 0xe909},
                                                 {"sleetthunder", 0xe909},
                                                 {"snow", 0xe90a},
                                                 {"snowthunder", 0xe90a}};
    return glyphs.value(condition, 0xe90b);
}

UIImage RZWeatherIcons::imageForWeatherType(const QString &condition, double size)
{
    // The size is that of the font.
    return imageFromIcon(
        *labelWithCustomFont(weatherFontWithSize(size), glyphFor(condition), colorForWeather(condition)));
}
