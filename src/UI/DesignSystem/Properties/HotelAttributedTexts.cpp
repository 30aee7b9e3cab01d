/*
 * Builds the styled texts for a hotel's name, reviews, prices and budget badge. The name functions
 * set up an RZHotelTitleHelper and differ in colour, sizes, order and badges; the text is
 * requested last, after all the settings. Two small helpers fill in the badges for them, one
 * building on the other. The price functions format the amount first and style the finished
 * string.
 */
#include "UI/DesignSystem/Properties/HotelAttributedTexts.h"

#include "Core/DataModel/Hotel/HotelPrices.h"
#include "Core/DataModel/Loyalty/RZLumaroFreebiesHelper.h"
#include "Core/DataModel/Reviews/HotelReviewTexts.h"
#include "Core/Localization/Currencies/PriceText.h"
#include "Core/Localization/PercentText.h"
#include "Core/Localization/RightToLeftText.h"
#include "Core/Localization/Strings/ResultsStrings.h"
#include "Core/Localization/UnitText.h"
#include "UI/DesignSystem/Properties/PriceStyles.h"
#include "UI/DesignSystem/Properties/RZDealsTubeIcon.h"
#include "UI/DesignSystem/Properties/RZHotelTitleHelper.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Loyalty/RZLumaroTubeIcon.h"

#include <cmath>

AttributedString discountStringWithSize(const Hotel &hotel, double fontSize)
{
    const UIFont font = UIFont::systemFont(fontSize);
    // The rate is a fraction and is shown as a negative whole percentage: 0.126 becomes 12.6, is
    // rounded to 13 and shown as -13.
    const QString discount = percentText(-std::round(hotel.discountRate * 100)) + ' ';
    AttributedString text(discount, {.font = font, .color = resvanaOrangeColor()});
    text.append({formatPriceConverted(hotel.currencyCode, hotel.fullPrice),
                 {.font = font, .color = resvanaGrayColor(), .strikethrough = true}});
    return text;
}

AttributedString attributedReviewScore(const Hotel &hotel)
{
    // The text is white, so it needs a darker background behind it.
    return {reviewScoreString(hotel), {.font = resvanaTitle(), .color = Qt::white}};
}

AttributedString attributedReviewDescriptiveScore(const Hotel &hotel)
{
    return {translatedStringForTag("ios_reviews_p_score", judgementString(hotel)),
            {.font = resvanaSubtitle(), .color = resvanaNavyBlueColor()}};
}

AttributedString attributedReviewCount(const Hotel &hotel)
{
    return {pluralizedStringForTag("ios_reviews_from_x_reviews", hotel.reviewCount),
            {.font = resvanaBodyLight(), .color = resvanaGrayColor()}};
}

AttributedString attributedHotelNameStringWithTextColor(const Hotel &hotel, const QColor &color, const UIFont &font,
                                                        bool hidePreferredIcon)
{
    RZHotelTitleHelper title(hotel, font);
    title.foregroundColor = color;
    title.thumbsUpPrefix = RZHotelTitleHelper::Prefix::Space;
    title.showThumbsUp = hotel.preferred && !hidePreferredIcon;
    return title.attributedString();
}

// Shared by both badges, so that they are requested at the same height.
static constexpr double badgeHeight = 15;

static void addLoyaltyBadge(RZHotelTitleHelper &title, const Hotel &hotel)
{
    title.showLumaro = hotel.isLumaroDeal || RZLumaroFreebiesHelper::freebiesAvailableForHotel(hotel);
    // The image is made only when the badge is shown. A Lumaro deal is enough for that, even
    // without freebies.
    if (title.showLumaro)
        title.lumaroImage = teaserIconForHotel(hotel, badgeHeight).bitmap();
}

static void addLoyaltyAndDealBadges(RZHotelTitleHelper &title, const Hotel &hotel)
{
    addLoyaltyBadge(title, hotel);
    title.showDeals = RZDealsTubeIcon::dealsLogoAvailable(hotel);
    if (title.showDeals)
        title.dealsImage = RZDealsTubeIcon(hotel, badgeHeight).image().bitmap();
    // This reads showRating, so a caller that wants to change it must do so before adding the
    // badges. Both badges get the same offset, -3 with a rating and 0 without one, which keeps
    // them level with each other.
    title.lumaroBaseLineOffset = title.dealsBaseLineOffset = title.showRating ? -3 : 0;
}

AttributedString attributedHotelNameAndRatingStringWithTextColor(const Hotel &hotel, const QColor &color,
                                                                 const UIFont &font, bool hidePreferredIcon)
{
    RZHotelTitleHelper title(hotel, font);
    title.foregroundColor = color;
    // A rating that is shown and only estimated gets the smaller size 8; otherwise the size is 11,
    // the same as the thumbs-up.
    title.ratingSize = title.showRating && hotel.hotel_class.isEstimated() ? 8 : 11;
    title.thumbsUpSize = 11;
    title.showThumbsUp = hotel.preferred && !hidePreferredIcon;
    title.elementsOrder = RZHotelTitleHelper::ElementsOrder::BadgesFirst;
    addLoyaltyAndDealBadges(title, hotel);
    return title.attributedString();
}

AttributedString attributedHotelRatingWithTextColor(const Hotel &hotel, const QColor &color, bool hidePreferredIcon)
{
    RZHotelTitleHelper title(hotel, resvanaBoldSystemFourteen());
    title.foregroundColor = color;
    title.showHotelName = false;
    title.ratingSize = title.thumbsUpSize = 11;
    title.showThumbsUp = hotel.preferred && !hidePreferredIcon;
    addLoyaltyAndDealBadges(title, hotel);
    return title.attributedString();
}

AttributedString nameWithIcons(const Hotel &hotel)
{
    RZHotelTitleHelper title(hotel, resvanaHeading1Medium());
    addLoyaltyBadge(title, hotel);
    return title.attributedString();
}

AttributedString nameWithIconsRecents(const Hotel &hotel)
{
    RZHotelTitleHelper title(hotel, resvanaSubtitleMedium());
    title.foregroundColor = resvanaBrightBlueColor();
    addLoyaltyBadge(title, hotel);
    return title.attributedString();
}

AttributedString minPriceFormatted(const Hotel &hotel, double fontSize)
{
    const MinPrice lowest = getMinPrice(hotel);
    // A missing price and an amount of zero or less are treated alike, so a price of 0 is never
    // shown.
    if (!lowest.price || lowest.price->amount <= 0)
        return {};
    // A deal doesn't count as discounted here, even if its rack rate is higher than its price.
    // Without a room there is no rack rate to compare, so the price is styled as a normal one.
    const bool isDiscounted = lowest.room && !lowest.room->isDeal() && lowest.room->rackRatePresentAndLargerThanPrice();
    return attributedPriceStringForString(formatPriceConverted(hotel.currencyCode, lowest.price->amount), isDiscounted,
                                          fontSize);
}

AttributedString priceStringWithNumberOfNights(const Hotel &hotel, int nights)
{
    const QString price = formatPriceConverted(hotel.currencyCode, minPriceAmount(hotel));
    QString text = price;
    // One night shows the price alone. Otherwise Japanese and Chinese put the price between the
    // nights and a closing word, while other languages put it last. There it is enclosed, so that
    // the direction of the surrounding text doesn't reorder its digits and currency sign.
    if (nights != 1) {
        const bool isPriceInTheMiddle = ResvanaI18N::currentLanguageCode().isJapaneseOrChinese();
        text = isPriceInTheMiddle ? nightsText(nights) + ' ' + price + ' ' + translatedStringForTag("ios_sr_from_cj")
                                  : localizedNightsFrom(nights) + ' ' + bidiEnclose(price);
    }
    // Either sign is enough to turn the whole text red, the price included, because the later step
    // changes only the price's font.
    const bool isUrgent = hasUrgency(hotel) || hotel.checkinTodayUntilMinutes > 0;
    AttributedString styled(text,
                            {.font = resvanaBodySmallerLight(),
                             .color = isUrgent ? QColor(Qt::red) : resvanaGreenColor(),
                             .paragraphStyle = ParagraphStyle{.alignment = TextAlignment::Right}});
    // The price is found by its content, so this must be the same string that went into the text,
    // without the enclosing marks.
    styled.addAttributesTo(price, {.font = hotelLargeBoldFont()});
    return styled;
}

AttributedString budgetConformityBadgeText(bool isWithinBudget)
{
    // Wording and background depend on the same flag, so they have to change together: green
    // within the budget, red outside it.
    return {isWithinBudget ? translatedStringForTag("bbt_within_budget") : translatedStringForTag("bbt_outside_budget"),
            {.font = resvanaBodySmallerLight(),
             .color = Qt::white,
             .backgroundColor = isWithinBudget ? resvanaGreenColor() : resvanaRedColor()}};
}
