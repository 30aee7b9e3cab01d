/*
 * Turns the guides' cities, transport, weather and kinds of place into glyphs and colours, and
 * draws the map markers from them. The lookups are constant tables or switches, each with its own
 * answer for a value it doesn't list. The marker functions build on one another: the glyph and
 * colour of a kind go into a circle, and a saved place's marker is the plain marker with a badge
 * painted over it.
 */
#include "UI/Guides/GuideSymbols.h"

#include "Core/Guides/Transport/RZTransportStation.h"
#include "Core/Support/IconGlyph.h"
#include "Platform/Foundation/Device.h"
#include "UI/DesignSystem/Icons/IconLabel.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/ViewUtilities/ImageDrawing.h"

#include <QHash>
#include <QPainter>

// The table is built once, on the first call. An identifier that isn't in it gets 0xe612, so the
// result is never null: -2140479 gives 0xe600, while 1 gives 0xe612.
QChar iconTypeForUFI(qint64 ufi)
{
    static const QHash<qint64, char16_t> icons{
        {20088325, 0xe60c}, {-3414440, 0xe601}, {-2960561, 0xe60b}, {-2601889, 0xe608}, {-2140479, 0xe600},
        {-1995499, 0xe613}, {-1898541, 0xe603}, {-1746443, 0xe604}, {-1603135, 0xe610}, {-1456928, 0xe60d},
        {-1353149, 0xe606}, {-782831, 0xe605},  {-755070, 0xe607},  {-666610, 0xe60e},  {-390625, 0xe609},
        {-372490, 0xe602},  {-126693, 0xe60f},  {-121726, 0xe60a},  {-73635, 0xe611}};
    return icons.value(ufi, 0xe612);
}

// Names must match exactly, including case: "metro" gives 0xe620, but "Metro" gives the null
// character, which a caller has to expect before drawing it.
QChar iconTypeForTransport(const QString &name)
{
    static const QHash<QString, char16_t> icons{{"aeroplane", 0xe614},
                                                {"bicycle", 0xe615},
                                                {"boat", 0xe616},
                                                {"bus", 0xe617},
                                                {"cable_car", 0xe618},
                                                {"car", 0xe619},
                                                {"ferry", 0xe61b},
                                                {"funicular", 0xe61c},
                                                {"gondola", 0xe61d},
                                                {"helicopter", 0xe61e},
                                                {"horse_and_carriage", 0xe61a},
                                                {"metro", 0xe620},
                                                {"motorcycle", 0xe621},
                                                {"speed_boat", 0xe622},
                                                {"taxi", 0xe623},
                                                {"train", 0xe625},
                                                {"tram", 0xe626},
                                                {"walking", 0xe627}};
    return icons.value(name);
}

// Every type other than Train shares the second glyph.
QChar iconTypeForStation(RZTransportType type)
{
    return QChar(type == RZTransportType::Train ? 0xe6bd : 0xe6bc);
}

// Several names share a glyph where the icons make no difference between them: "snow" and
// "snowthunder" both give 0xe65b. "sun" has no entry, as the fallback 0xe657 is already its glyph.
QChar iconTypeForWeather(const QString &name)
{
    static const QHash<QString, char16_t> icons{{"rain", 0xe658},
                                                {"fog", 0xe659},
                                                {"cloud", 0xe65a},
                                                {"lightcloud", 0xe65a},
                                                {"partlycloud", 0xe65a},
                                                {"snow", 0xe65b},
                                                {"snowthunder", 0xe65b},
                                                {"snowsun", 0xe65c},
                                                {"snowsunthunder", 0xe65c},
                                                {"sleet", 0xe65d},
                                                {"sleetthunder", 0xe65d},
                                                {"sleetsun", 0xe65e},
                                                {"sleetsunthunder", 0xe65e},
                                                {"lightrain", 0xe65f},
                                                {"lightrainsun", 0xe660},
                                                {"rainthunder", 0xe661},
                                                {"lightrainthunder", 0xe662},
                                                {"lightrainthundersun", 0xe662}};
    return icons.value(name, 0xe657);
}

// Sunny is yellow and the three cloudy names are blue. All other names, such as "rain" or "fog",
// are grey.
QColor colorForWeather(const QString &name)
{
    if (name == u"sun")
        return resvanaYellowColor();
    const bool isCloudy = name == u"cloud" || name == u"lightcloud" || name == u"partlycloud";
    return isCloudy ? resvanaBrightBlueColor03() : QColor(Qt::gray);
}

// These colours equal those of the attractions, restaurants, districts and secrets in
// guideSellingPoints(), so change them in both places to keep a kind recognizable.
QColor colorForMapLocationType(GuidePlaceKind kind)
{
    switch (kind) {
    case GuidePlaceKind::Landmark: return resvanaYellowColor01();
    case GuidePlaceKind::Restaurant: return resvanaGreenColor();
    case GuidePlaceKind::District: return QColor(0, 125, 172);
    case GuidePlaceKind::CitySecret: return QColor(207, 102, 175);
    }
    // Each kind has to return above, because getting here is undefined behaviour. With no default
    // case, the compiler can warn when a new kind isn't handled.
    Q_UNREACHABLE();
}

// A new kind needs a case here as well as in colorForMapLocationType, since guideMarkerImage asks
// both.
QChar characterIconForMapLocationType(GuidePlaceKind kind)
{
    switch (kind) {
    case GuidePlaceKind::Landmark: return IconGlyph::landmark;
    case GuidePlaceKind::Restaurant: return IconGlyph::restaurant;
    case GuidePlaceKind::District: return IconGlyph::district;
    case GuidePlaceKind::CitySecret: return IconGlyph::citySecret;
    }
    Q_UNREACHABLE();
}

// The circle comes first and the icon second, so that the icon lies on top. The icon's height is
// independent of the circle's size, and callers must choose one that fits inside the border.
UIImage createCircleImageWithIcon(QChar icon, const QColor &fillColor, int circleSize, double iconHeight)
{
    constexpr int borderWidth = 2;
    return mergeImages(filledCircle(circleSize, fillColor, borderWidth, Qt::white),
                       iconImage(icon, iconHeight, Qt::white));
}

// Circle and icon grow by the same factor, which keeps their proportions. A marker has a circle of
// 35 and an icon of 17, or 70 and 34 when selected; on a tablet it is 30 and 14, or 60 and 28.
UIImage guideMarkerImage(GuidePlaceKind kind, bool isSelected)
{
    const int enlargement = isSelected ? 2 : 1;
    const int circle = Device::isTablet() ? 30 : 35, icon = Device::isTablet() ? 14 : 17;
    return createCircleImageWithIcon(characterIconForMapLocationType(kind), colorForMapLocationType(kind),
                                     circle * enlargement, icon * enlargement);
}

// Starts from the unselected marker, so a saved place has no enlarged form here. The badge's glyph
// belongs to the city guide font, unlike the marker's, and is therefore drawn from a label with
// that font.
UIImage savedGuideMarkerImage(GuidePlaceKind kind)
{
    constexpr int badgeSize = 16;
    constexpr QChar savedPlace(0xE908);
    const UIImage marker = guideMarkerImage(kind);
    const UIImage badge =
        mergeImages(filledCircle(badgeSize, resvanaBrightBlueColor(), 1, Qt::white),
                    imageFromIcon(*labelWithCustomFont(cityGuideFontWithSize(9), savedPlace, Qt::white)));
    // The canvas is no larger than the marker, so the badge has to lie within it. It sits in the
    // top right corner: on a marker 35 wide, it starts at x = 35 - 16 = 19. Painting the marker
    // first keeps the badge visible.
    return UIImage::drawn(marker.size(), [&](QPainter &painter) {
        painter.drawImage(QPointF(), marker.bitmap());
        painter.drawImage(QPointF(marker.size().width() - badgeSize, 0), badge.bitmap());
    });
}
