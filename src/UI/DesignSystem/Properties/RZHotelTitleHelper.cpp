/*
 * Assembles a property's title as one attributed string: the name, then the rating and thumbs-up,
 * with the badges before or after them. The constructor derives defaults from the hotel and the
 * font, callers change the public fields, and attributedString() reads them when it is called.
 * Icons and badges go through append(), which puts the separator in front, so a missing element
 * leaves no stray space. The free functions at the end turn a class value into glyphs or into
 * repeated parts.
 */
#include "UI/DesignSystem/Properties/RZHotelTitleHelper.h"

#include "Core/DataModel/Hotel/HotelPlace.h"
#include "Core/DataModel/References/HotelType.h"
#include "Core/Localization/NumberWords.h"
#include "Core/Localization/RZSettings.h"
#include "Core/Localization/RightToLeftText.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Support/IconGlyph.h"
#include "Core/Tracking/EventLog.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Platform/Foundation/Device.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Loyalty/RZLumaroBrandingProvider.h"
#include "UI/ViewUtilities/ScreenTraits.h"

#include <cmath>

// For a 16-point font, an estimated rating gets 10 points (10.67 rounded down) and any other 14
// (from 14.4). The business logo's offset is 16 - 15 = 1 on tablets and 0 elsewhere. It is
// computed once, so changing businessBookersLogoSize or lumaroSize later doesn't move it.
RZHotelTitleHelper::RZHotelTitleHelper(const Hotel &hotel, const UIFont &font)
    : font(font), foregroundColor(resvanaNavyBlueColor()), showRating(hotel.hotel_class.valueAsFloat() > 0),
      showThumbsUp(hotel.preferred),
      ratingSize(std::floor(hotel.hotel_class.isEstimated() ? font.pointSize() * 2 / 3 : font.pointSize() * 0.9)),
      lumaroSize(std::floor(font.pointSize())),
      businessBookersLogoLineOffset(lumaroSize - businessBookersLogoSize - (Device::isTablet() ? 0 : 1)), hotel_(hotel)
{
}

// The space uses the name's font so that it doesn't increase the line height.
static void append(AttributedString &title, const UIFont &font, RZHotelTitleHelper::Prefix prefix,
                   const AttributedString &element)
{
    // Indexed by the value of Prefix, so the order must match the enum's.
    static const QString prefixes[] = {" ", QChar(QChar::Nbsp), "\n", ""};
    if (element.isEmpty())
        return;
    // The first element gets no prefix, so a title without the name doesn't start with a space or
    // a line break.
    if (!title.isEmpty())
        title.append({prefixBidiForString(prefixes[int(prefix)]), {.font = font}});
    title.append(element);
}

static void appendBadge(AttributedString &title, const UIFont &font, RZHotelTitleHelper::Prefix prefix,
                        const QImage &image, double offset)
{
    if (image.isNull())
        return;
    AttributedString badge{TextAttachment{image}};
    badge.addAttributes({.baselineOffset = offset});
    append(title, font, prefix, badge);
}

AttributedString RZHotelTitleHelper::attributedString() const
{
    AttributedString title;
    if (showHotelName)
        title.append(name());
    if (elementsOrder == ElementsOrder::BadgesFirst)
        appendBadges(title);
    appendRating(title);
    if (elementsOrder == ElementsOrder::RatingFirst)
        appendBadges(title);
    // Comes last, as it looks for the largest baseline offset among all the elements.
    correctStringHeight(title);
    return title;
}

AttributedString RZHotelTitleHelper::name() const
{
    // A missing name is only logged; the title is still built from the other elements.
    if (hotel_.localizedName().isEmpty())
        EventLog::skrell("nil_hotel_name", SkrellType::Error, {{"hotel_id", hotel_.hotel_id}});
    TextAttributes attributes{.font = font, .color = foregroundColor};
    if (respectLayoutDirection() && RZSettings::shared()->isRTL())
        attributes.paragraphStyle = ParagraphStyle{.baseWritingDirection = WritingDirection::RightToLeft};
    return {hotel_.localizedName(), attributes};
}

bool RZHotelTitleHelper::showsRatingInWords() const
{
    if (!showStarRatingTitle || hotel_.hotel_class.valueAsFloat() < 1)
        return false;
    // Properties in these two countries keep the glyphs even when words are asked for.
    const QString country = city(hotel_)->countryCode().code();
    return country != "de" && country != "au";
}

// The translation of "stars" contains the spaces that its language needs.
AttributedString RZHotelTitleHelper::ratingInWords() const
{
    // The class is cut to a whole number: 3.5 reads as three.
    const QString words = numberInWords(int(hotel_.hotel_class.valueAsFloat())) + translatedStringForTag("stars")
        + (hotel_.type ? hotel_.type->name() : QString()) + ' ';
    return {showHotelName ? '\n' + words : words, {.font = resvanaBodySmallerLight(), .color = resvanaNavyBlueColor()}};
}

void RZHotelTitleHelper::correctStringHeight(AttributedString &title) const
{
    // In variant 0 the title keeps the paragraph style it has, and lineSpacing has no effect.
    if (RZFlatExperimentsController::sharedController().trackVariantByDeviceType("bb_ios_title_line_spacing") == 0)
        return;
    double spacing = lineSpacing;
    // Offsets count in both directions: with lineSpacing 0, elements shifted by 2 and -3 give a
    // spacing of 3.
    for (const AttributedString::Run &run : title.runs())
        spacing = std::max(spacing, std::abs(run.attributes.baselineOffset.value_or(0)));
    const ParagraphStyle style{.alignment = naturalTextAlignment(), .lineSpacing = spacing};
    title.addAttributes({.paragraphStyle = style});
}

void RZHotelTitleHelper::appendRating(AttributedString &title) const
{
    // The words bring their own line break after a name, so they bypass append() and ratingPrefix.
    if (showRating && showsRatingInWords())
        title.append(ratingInWords());
    else if (showRating)
        append(title, font, ratingPrefix, ratingAttributedStringForHotel(hotel_, ratingSize));
    if (showThumbsUp) {
        append(title, font, thumbsUpPrefix,
               {preferredPartnerGlyph,
                {.font = resvanaFontWithSize(thumbsUpSize),
                 .color = resvanaYellowColor(),
                 .baselineOffset = thumbsUpBaseLineOffset}});
    }
}

void RZHotelTitleHelper::appendBadges(AttributedString &title) const
{
    if (showBusinessBookersLogo) {
        append(title, font, Prefix::Space,
               {IconGlyph::businessLogo,
                {.font = resvanaFontWithSize(businessBookersLogoSize),
                 .color = businessBookersColor(),
                 .baselineOffset = businessBookersLogoLineOffset}});
    }
    if (showLumaro) {
        const QImage mark =
            lumaroImage.isNull() ? RZLumaroBrandingProvider::currentBranding(lumaroSize).image().bitmap() : lumaroImage;
        appendBadge(title, font, lumaroPrefix, mark, lumaroBaseLineOffset);
    }
    // A null dealsImage adds nothing, even with showDeals set, since appendBadge() skips it.
    if (showDeals)
        appendBadge(title, font, lumaroPrefix, dealsImage, dealsBaseLineOffset);
}

AttributedString ratingAttributedStringForHotel(const Hotel &hotel, double size)
{
    const double rating = hotel.hotel_class.valueAsFloat();
    return {hotel.hotel_class.isEstimated() ? estimatedRatingGlyphString(rating) : starRatingGlyphString(rating),
            {.font = resvanaFontWithSize(size), .color = resvanaYellowColor()}};
}

AttributedString ratingStringWithValue(double value, const AttributedString &joiner, const AttributedString &full,
                                       const AttributedString &half, const AttributedString &empty)
{
    constexpr int highestRating = 5;
    AttributedString rating;
    const auto repeat = [&](const AttributedString &part, int count) {
        for (int copy = 0; copy < count; ++copy) {
            if (!rating.isEmpty())
                rating.append(joiner);
            rating.append(part);
        }
    };
    // 3.5 gives three full parts, one half and 5 - 4 = 1 empty. 3.75 gives the same, as a fraction
    // above a quarter earns a half and never a full part.
    repeat(full, int(value));
    repeat(half, value - std::floor(value) > 0.25 ? 1 : 0);
    if (!empty.isEmpty())
        repeat(empty, highestRating - int(std::ceil(value)));
    return rating;
}
