/*
 * Builds the texts on a result card that concern price and offers. Each function checks whether
 * its text applies and otherwise returns an empty string, which makes the card leave that line
 * out. A sold-out hotel shows a notice in place of its price and gets no group recommendation or
 * deal label.
 */
#include "iPhoneUI/ViewControllers/Results/Card/OfferTexts.h"

#include "Core/DataModel/Hotel/HotelPrices.h"
#include "Core/DataModel/Hotel/UserData/PartnerBonus.h"
#include "Core/DataModel/Reservation/Resvana.h"
#include "Core/Localization/RightToLeftText.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Stores/Results/SearchSummaries.h"
#include "Core/Support/IconGlyph.h"
#include "UI/DesignSystem/Properties/HotelAttributedTexts.h"
#include "UI/DesignSystem/Properties/RZDealsTubeIcon.h"
#include "UI/DesignSystem/RZHotelSearchCardHelper.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

// These texts are aligned to the trailing edge.
static ParagraphStyle alignedAtEnd()
{
    return {.alignment = mirroredTextAlignment(TextAlignment::Right)};
}

AttributedString priceStringForHotel(const Hotel &hotel, int numberOfNights)
{
    // Checked before the price, so an amount still stored for a sold-out hotel isn't shown.
    if (hotel.soldout)
        return {translatedStringForTag("ios_sr_sold_out"), {.font = hotelLargeBoldFont(), .color = Qt::red}};
    // An amount of zero or less counts as no price.
    if (minPriceAmount(hotel) <= 0)
        return {};
    AttributedString price = priceStringWithNumberOfNights(hotel, numberOfNights);
    // Added to the finished text, so its fonts and colours stay as they were built.
    price.addAttributes({.paragraphStyle = alignedAtEnd()});
    return price;
}

AttributedString groupSearchRecommendationForHotel(const Hotel &hotel)
{
    // The guests come from the current search, not from the hotel.
    const RZGuestInfo &guests = Resvana::currentResvana()->searchOptions()->guestInfo();
    if (hotel.soldout || !guests.isGroupSearch())
        return {};
    QString text = pluralizedStringForTag("ios_group_search_recommended_adults", guests.adultsCount());
    // Two adults and one child give two phrases joined by a space; without children the adults'
    // phrase stands alone.
    if (guests.childrenCount() > 0)
        text += ' ' + pluralizedStringForTag("ios_group_search_recommended_children", guests.childrenCount());
    return {text, {.font = resvanaBodySmallerLight(), .color = resvanaGrayColor(), .paragraphStyle = alignedAtEnd()}};
}

AttributedString budgetConformityForHotel(const Hotel &hotel)
{
    // With no known budget the text is empty, as the badge would otherwise claim a result either
    // way.
    return hasKnownBudget(hotel) ? budgetConformityBadgeText(hotelIsWithinBudget(hotel)) : AttributedString();
}

AttributedString dealLabelForHotel(const Hotel &hotel)
{
    // With the pill, the title shows the deal instead.
    if (RZDealsTubeIcon::isEnabled() || !hotel.isDeal() || hotel.soldout)
        return {};
    // Smart deals have a text of their own; other types use their standard label.
    const DealType type = Deal::of(hotel).dealType;
    const QString label =
        type == DealType::Smart ? translatedStringForTag("ios_sr_today_value_deal") : Deal::labelForDealType(type);
    // The label is as wide as the photo, which doesn't scale with the text size.
    return {label,
            {.font = UIFont::systemFont(11, UIFontWeight::Medium),
             .color = Qt::white,
             .paragraphStyle = ParagraphStyle{.alignment = TextAlignment::Center}}};
}

AttributedString bonusPointsforHotel(const Hotel &hotel)
{
    // Without points the partner isn't asked. Its answer can be empty too, so the check below
    // covers both cases and avoids a tick with no text.
    const QString bonus = hotel.bonusPoints > 0 ? PartnerBonus::current().bonusString(hotel) : QString();
    if (bonus.isEmpty())
        return {};
    return RZHotelSearchCardHelper::appendString({bonus, {.font = resvanaBody(), .color = businessBookersColor()}},
                                                 IconGlyph::checkYes, businessBookersColor());
}
