/*
 * Sums up a property's recommended rooms for one cell with a title, a total price and a reserve
 * button. The constructor takes all it needs from the hotel and makes one room model for each
 * offer, so later changes to the hotel's currency or recommendations don't reach the totals here.
 * Amounts stay in the hotel's currency until totalPriceText() formats them.
 */
#include "Core/Rooms/Recommendations/RZGroupCellRecommendationModel.h"

#include "Core/Localization/Currencies/PriceText.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Rooms/Recommendations/RecommendedRooms.h"
#include "Platform/Foundation/Fields.h"

RZGroupCellRecommendationModel::Guests RZGroupCellRecommendationModel::recommendedGuests(const Hotel &hotel)
{
    Guests guests;
    for (const RZRoomRecommendation &room : hotel.roomRecommendations()) {
        guests.adults += room.adultsCount;
        guests.children += room.childrenCount + room.babiesCount;
    }
    return guests;
}

// The guests come from the caller and need not equal recommendedGuests(). They affect only the
// texts, not the rooms or prices.
RZGroupCellRecommendationModel::RZGroupCellRecommendationModel(Guests guests, const Hotel &hotel, int numberOfNights)
    : guests_(guests), currencyCode_(hotel.currencyCode), isHotelLike_(hotel.isHotelLikeAccomodation()),
      totalNumberOfRooms_(int(hotel.roomRecommendations().size())), totalPrice_(priceOfRecommendedRooms(hotel))
{
    // Equal offers share one room model, with the size of the group as its multiplier: rooms A, A
    // and B give two models with multipliers 2 and 1. A group is created with its first room, so
    // front() exists.
    for (const auto &[blockId, rooms] : roomRecommendationsGroupedByBlockId(hotel)) {
        rooms_.push_back(std::make_shared<RZGroupCellRecommendationRoomModel>(hotel, rooms.front().roomBlock,
                                                                              int(rooms.size()), numberOfNights));
    }
}

const Fields &RZGroupCellRecommendationModel::fields() const
{
    using Model = RZGroupCellRecommendationModel;
    static const Fields table = Object::fields().with({
        derived("roomRecommendations", &Model::roomRecommendations),
        derived("totalNumberOfRooms", &Model::totalNumberOfRooms),
        derived("totalPrice", &Model::totalPrice),
        derived("recommendationTitleText", &Model::recommendationTitleText),
        derived("reserveButtonText", &Model::reserveButtonText),
        derived("reserveButtonSubtext", &Model::reserveButtonSubtext),
        derived("totalPriceText", &Model::totalPriceText),
    });
    return table;
}

qint64 RZGroupCellRecommendationModel::bonusPoints() const
{
    qint64 points = 0;
    // Negative points count as none, so they can't reduce the points of other rooms. Offers with
    // 200 points for 3 rooms and -1 for 2 rooms give 600.
    for (const auto &room : rooms_)
        points += std::max<qint64>(room->roomBlock()->bonusPoints, 0) * room->multiplier();
    return points;
}

QString RZGroupCellRecommendationModel::withChildren(const QString &adultsText) const
{
    // Without children the adults' text stands alone, which avoids a mention of 0 children.
    if (guests_.children == 0)
        return adultsText;
    return adultsText + ' ' + pluralizedStringForTag("ios_group_search_recommended_children", guests_.children);
}

QString RZGroupCellRecommendationModel::recommendationTitleText() const
{
    return withChildren(pluralizedStringForTag("ios_group_search_recommended_adults", guests_.adults));
}

QString RZGroupCellRecommendationModel::reserveButtonText() const
{
    // Only hotel-like properties count rooms on the button. Others speak of the stay as a whole.
    return isHotelLike_ ? pluralizedStringForTag("ios_search_reserve_these_rooms", totalNumberOfRooms_)
                        : translatedStringForTag("ios_group_search_reserve_stay");
}

QString RZGroupCellRecommendationModel::reserveButtonSubtext() const
{
    return withChildren(pluralizedStringForTag("ios_group_search_for_n_adults", guests_.adults));
}

QString RZGroupCellRecommendationModel::totalPriceText() const
{
    return formatPriceConverted(currencyCode_, totalPrice_);
}
