/*
 * Composes the line below a place's name in two forms, styled text with symbols for the eye and
 * plain text for screen readers. Both take the distance from distanceText and treat an empty
 * result as "leave this part out". The price appears only for restaurants whose price range is
 * known.
 */
#include "iPhoneUI/ViewControllers/Guides/Place/Header/PlaceSubtitle.h"

#include "Core/Guides/Lists/GuideOrigin.h"
#include "Core/Guides/Lists/GuidePlaceFilter.h"
#include "Core/Guides/Places/GuideDistances.h"
#include "Core/Guides/Places/GuidePrices.h"
#include "Core/Localization/RightToLeftText.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Support/IconGlyph.h"
#include "FoundationExtensions/StringUtilities.h"
#include "UI/DesignSystem/ResvanaFonts.h"

// Empty if the place's position isn't known.
static QString distanceText(const CityGuide &guide, const RZGuideLocation &place)
{
    // A default-constructed coordinate stands for "unknown"; both callers test the text for being
    // empty.
    if (place.location == CLLocationCoordinate2D())
        return {};
    // Falls back from the user's position to the guide's starting point, and below to the city's
    // centre. The last step also applies if the guide has no bounds. Without it, someone still at
    // home would see the distance from there.
    GuideOrigin origin = ownOrigin(guide).value_or(GuideOrigin{GuideOrigin::Kind::Hotel, guide.startingPoint()});
    const auto &bounds = guide.content->bounds;
    if (!bounds || !bounds->contains(origin.coordinate))
        origin = {GuideOrigin::Kind::CityCentre, guide.city.location};
    return textForDistance(origin.metresTo(place),
                           {.toOwnPosition = origin.kind == GuideOrigin::Kind::OwnPosition, .useShortText = true});
}

// Always three symbols or more, of which only the first ones count: "€€€".
static AttributedString priceString(const CityGuide &guide, const RZGuideRestaurant &restaurant)
{
    // A level of "€" leaves 3 - 1 = 2 symbols to add at half opacity. A level of four characters
    // would give -1, which max turns into 0.
    constexpr int shown = 3;
    const CurrencyCode currency(guide.content->overview.localCurrencyCode);
    const QString level = getCurrencyStringForType(restaurant.priceRange, currency, false);
    const QString symbol = getCurrencyStringForType(GuidePriceRange::CheapEat, currency, false);
    AttributedString text(' ' + level, {.font = resvanaSubtitle(), .color = Qt::white});
    text.append({symbol.repeated(std::max<qsizetype>(0, shown - level.size())),
                 {.font = resvanaSubtitle(), .color = QColor(255, 255, 255, 128)}});
    return text;
}

AttributedString subtitleForLocation(const CityGuide &guide, const RZGuideLocation &place)
{
    // Invisible characters that only influence the order in which text of mixed direction is laid
    // out around the walking symbol.
    constexpr QChar leftToRightMark(0x200E), rightToLeftMark(0x200F);
    const TextAttributes plain{.font = resvanaSubtitle(), .color = Qt::white};
    const QString distance = distanceText(guide, place);
    AttributedString subtitle;
    if (!place.locationType.isEmpty()) {
        subtitle.append({place.locationType, plain});
        if (const auto *restaurant = dynamic_cast<const RZGuideRestaurant *>(&place);
            restaurant && restaurant->priceRange != GuidePriceRange::Unknown)
            subtitle.append(priceString(guide, *restaurant));
        // The bullet needs a type before it and a distance after it, so it never stands at either
        // end of the line.
        if (!distance.isEmpty())
            subtitle.append({" • ", {.font = resvanaFontWithSize(12), .color = Qt::white}});
    }
    if (!distance.isEmpty()) {
        subtitle.append({QString(leftToRightMark) + IconGlyph::walkingPerson + ' ' + rightToLeftMark,
                         {.font = resvanaFontWithSize(15), .color = Qt::white}});
        subtitle.append({distance, plain});
    }
    return subtitle;
}

QString spokenSubtitleForLocation(const CityGuide &guide, const RZGuideLocation &place)
{
    const auto *restaurant = dynamic_cast<const RZGuideRestaurant *>(&place);
    const bool hasPrice = restaurant && restaurant->priceRange != GuidePriceRange::Unknown;
    const QString price = hasPrice
        ? translatedStringForTag(titleOfPriceRange(restaurant->priceRange, hasFoursquareRestaurants(guide)))
        : QString();
    // Empty parts are dropped together with their separators.
    return joinedNonEmpty({place.locationType, price, distanceText(guide, place)}, listSeparator());
}
