/*
 * Adds up the extra beds and cots over a property's recommended rooms and words their prices. All
 * sums go through sumOverRecommendations, which also decides what a block ID selects. Beds and
 * cots are kept apart where each has its own text, and are counted together in the functions that
 * return plain totals.
 */
#include "Core/Rooms/Recommendations/RecommendedExtraBeds.h"

#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/Localization/Currencies/PriceText.h"
#include "Core/Localization/TranslatedStrings.h"
#include "FoundationExtensions/StringUtilities.h"

// std::invoke lets the member be a field or a method, as the callers pass both. The sum has the
// member's own type without reference or const, so counts aren't added up as floating-point
// numbers.
template <class Member>
static auto sumOverRecommendations(const Hotel &hotel, const QString &blockId, Member member)
{
    std::decay_t<std::invoke_result_t<Member, const RZRoomRecommendation &>> sum = 0;
    for (const RZRoomRecommendation &room : hotel.roomRecommendations()) {
        // An empty ID selects all rooms, including those without an offer.
        if (blockId.isEmpty() || orEmpty(room.roomBlock).blockId == blockId)
            sum += std::invoke(member, room);
    }
    return sum;
}

RecommendedExtraBeds::RecommendedExtraBeds(const Hotel &hotel, Kind kind, const QString &blockId)
    : kind(kind), currency(hotel.currencyCode)
{
    using Room = RZRoomRecommendation;
    // Count and total price must cover the same kind of bed, because the price per bed is their
    // quotient.
    if (kind == Kind::BabyCots) {
        count = sumOverRecommendations(hotel, blockId, &Room::extraBabyCotsCount);
        totalPrice = sumOverRecommendations(hotel, blockId, &Room::totalExtraBabyCotsPrice);
    } else {
        count = sumOverRecommendations(hotel, blockId, &Room::extraBedsForChildrenAndAdultsTotalCount);
        totalPrice = sumOverRecommendations(hotel, blockId, &Room::extraBedsForChildrenAndAdultsTotalPrice);
    }
}

QString RecommendedExtraBeds::pricePlanString(int nights, bool showUserCurrency) const
{
    // This check must come before the one for the price: without beds the total is 0 too, and the
    // text would call them free.
    if (count == 0)
        return {};
    const bool isCot = kind == Kind::BabyCots;
    if (totalPrice <= 0)
        return translatedStringForTag(isCot ? "ios_bp_baby_cot_is_free"_tag : "ios_bp_extra_bed_is_free"_tag);

    // Both functions take the currency and an amount. A total of 120 for 2 beds and 3 nights is
    // passed on as 20.
    const auto format = showUserCurrency ? formatPriceWithConversion : formatPriceConverted;
    return translatedStringForTag(isCot ? "ios_bp_baby_cot_cost_per_night"_tag : "ios_bp_extra_bed_cost_per_night"_tag,
                                  format(currency, pricePerExtraBedPerNight(nights)));
}

int roomRecommendationsExtraBedsCount(const Hotel &hotel, const QString &blockId)
{
    return sumOverRecommendations(hotel, blockId, &RZRoomRecommendation::extraBedsCount);
}

double roomRecommendationsTotalExtraBedPrice(const Hotel &hotel, const QString &blockId)
{
    return sumOverRecommendations(hotel, blockId, &RZRoomRecommendation::totalExtraBedPrice);
}

QString recommendedExtraBedPrices(const Hotel &hotel, const QString &blockId, int nights)
{
    QStringList lines;
    // Beds come before cots. A kind that isn't needed gives an empty text, which leaves no blank
    // line.
    for (const auto kind : {RecommendedExtraBeds::Kind::Beds, RecommendedExtraBeds::Kind::BabyCots})
        lines << RecommendedExtraBeds(hotel, kind, blockId).pricePlanString(nights, true);
    return joinedNonEmpty(lines, "\n");
}

QString roomRecommendationsExtraBedsSpecialRequestCommentForRoomBlock(const Hotel &hotel, const QString &blockId)
{
    const int count = roomRecommendationsExtraBedsCount(hotel, blockId);
    return count == 0 ? QString() : pluralizedStringForTag("ios_group_search_request_n_extra_beds", count);
}
