#include "UI/DesignSystem/Properties/RZHotelTitleHelper.h"

#include "Core/DataModel/Hotel/Hotel.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

#include <cmath>

RZHotelTitleHelper::RZHotelTitleHelper(const Hotel &hotel, const UIFont &font)
    : font(font), foregroundColor(resvanaNavyBlueColor()), showRating(hotel.hotel_class.valueAsFloat() > 0),
      showThumbsUp(hotel.preferred),
      ratingSize(std::floor(hotel.hotel_class.isEstimated() ? font.pointSize() * 2 / 3 : font.pointSize() * 0.9)),
      hotel_(hotel)
{
}

// The space uses the name's font so that it doesn't increase the line height.
static void append(AttributedString &title, const UIFont &font, RZHotelTitleHelper::Prefix prefix,
                   const AttributedString &element)
{
    static const QString prefixes[] = {" ", QChar(QChar::Nbsp), "\n", ""};
    if (element.isEmpty())
        return;
    if (!title.isEmpty())
        title.append({prefixes[int(prefix)], {.font = font}});
    title.append(element);
}

static void appendBadge(AttributedString &title, const UIFont &font, RZHotelTitleHelper::Prefix prefix,
                        const QImage &image, double offset)
{
    if (image.isNull())
        return;
    AttributedString badge{TextAttachment{image}};
    badge.addAttributes(0, badge.length(), {.baselineOffset = offset});
    append(title, font, prefix, badge);
}

AttributedString RZHotelTitleHelper::attributedString() const
{
    AttributedString title;
    if (showHotelName)
        title.append({hotel_.localizedName(), {.font = font, .color = foregroundColor}});
    if (elementsOrder == ElementsOrder::BadgesFirst)
        appendBadges(title);
    appendRating(title);
    if (elementsOrder == ElementsOrder::RatingFirst)
        appendBadges(title);
    return title;
}

void RZHotelTitleHelper::appendRating(AttributedString &title) const
{
    if (showRating)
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
    appendBadge(title, font, lumaroPrefix, lumaroImage, lumaroBaseLineOffset);
    appendBadge(title, font, lumaroPrefix, dealsImage, dealsBaseLineOffset);
}

AttributedString ratingAttributedStringForHotel(const Hotel &hotel, double size)
{
    const double rating = hotel.hotel_class.valueAsFloat();
    return {hotel.hotel_class.isEstimated() ? estimatedRatingGlyphString(rating) : starRatingGlyphString(rating),
            {.font = resvanaFontWithSize(size), .color = resvanaYellowColor()}};
}
