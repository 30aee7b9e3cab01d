/*
 * Books the rooms that the server recommends and answers later questions about that booking.
 * Recommendations are grouped by offer, and a room's position in its group is also its index among
 * the booked rooms of that offer, which links each booked room to the beds it needs. The special
 * request is generated from the current beds for as long as the reservation has no comment of its
 * own.
 */
#include "Core/Rooms/Recommendations/RecommendedRooms.h"

#include "Core/DataModel/Reservation/ResvanaPrices.h"
#include "Core/Localization/EnumeratedText.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Rooms/Recommendations/RecommendedExtraBeds.h"

Resvana::Recommendations roomRecommendationsGroupedByBlockId(const Hotel &hotel)
{
    Resvana::Recommendations groups;
    for (const RZRoomRecommendation &room : hotel.roomRecommendations()) {
        // A recommendation without a block ID can't be booked and is left out. The groups that
        // exist therefore have at least one room, on which the calls of front() below rely.
        if (const QString &blockId = orEmpty(room.roomBlock).blockId; !blockId.isEmpty())
            groups[blockId].push_back(room);
    }
    return groups;
}

double priceOfRecommendedRooms(const Hotel &hotel)
{
    double sum = 0;
    for (const auto &[blockId, rooms] : roomRecommendationsGroupedByBlockId(hotel)) {
        // Rooms are priced per offer and not one by one, and a negative price counts as 0. Two
        // rooms for 200 in total with extra beds for 30 add 230.
        sum += std::max(rooms.front().roomBlock->totalPriceForNumberOfRooms(int(rooms.size())), 0.0)
            + roomRecommendationsTotalExtraBedPrice(hotel, blockId);
    }
    return sum;
}

static void reserveRoomBlockWithRecommendations(Resvana &stay, const std::vector<RZRoomRecommendation> &rooms)
{
    const RZRoomBlock &offer = *rooms.front().roomBlock;
    // The count must be set first, as it determines the booked rooms that the loop visits. The
    // loop ends at the first index without a booked room, so rooms[index] relies on there being no
    // more of them than recommendations.
    stay.setBookedCount(int(rooms.size()), offer);
    for (size_t index = 0; BookedRoomInstance *room = stay.bookedRoomInstanceForRoom(offer, index); ++index)
        room->activateExtraBedsAndBabyCotsFromRecommendation(rooms[index]);
}

bool bookRecommendedRooms(Resvana &stay)
{
    const Hotel &hotel = orEmpty(stay.hotel());
    const Resvana::Recommendations groups = roomRecommendationsGroupedByBlockId(hotel);
    // Earlier selections are dropped, so that only recommended rooms remain and the count at the
    // end can be compared.
    stay.clearBookedCountForAllRooms();
    for (const auto &[blockId, rooms] : groups)
        reserveRoomBlockWithRecommendations(stay, rooms);
    stay.setRecommendedRoomsForTracking(groups);

    // An unset comment lets specialRequest() generate the text. A comment left from an earlier
    // selection would take precedence over it.
    stay.guestDetails.comments.reset();
    stay.asksForRecommendedBeds = roomRecommendationsExtraBedsCount(hotel) > 0;
    // Three recommendations of which one has no block ID book two rooms at most, so the result is
    // false. Without the check for groups, a hotel with no recommendations would pass as 0 == 0.
    return !groups.empty() && totalNumberOfRooms(stay) == int(hotel.roomRecommendations().size());
}

namespace {

struct RequestedBeds
{
    int beds = 0, cots = 0;
};

// The beds that one booked room asks for, from the recommendation and the traveller's choice of
// add-ons. A room beyond the recommended ones is compared with a default recommendation.
RequestedBeds requestedBeds(const Resvana &stay, const RZRoomBlock &offer, size_t index)
{
    const Resvana::Recommendations groups = roomRecommendationsGroupedByBlockId(orEmpty(stay.hotel()));
    const auto group = groups.find(offer.blockId);
    const bool isRecommended = group != groups.end() && index < group->second.size();
    const RZRoomRecommendation needed = isRecommended ? group->second[index] : RZRoomRecommendation();
    // Without a matching add-on there is nothing to switch, so the recommended count holds. With
    // one, its state decides: switched off gives 0 even if 2 beds are recommended, switched on
    // gives at least 1. The index must then be that of a booked room.
    const auto requested = [&](int addonType, int count) {
        const RoomAddon *addon = offer.addonForType(addonType);
        if (!addon)
            return count;
        const auto &active = stay.bookedRoomInstancesForRoom(offer).at(index).activeAddonIdentifiers;
        return active.contains(addon->ID) ? std::max(count, 1) : 0;
    };
    return {.beds = requested(RoomAddon::extraBed, needed.extraBedsForChildrenAndAdultsTotalCount()),
            .cots = requested(RoomAddon::babyCot, needed.extraBabyCotsCount)};
}

} // namespace

bool requestsRecommendedExtraBeds(const Resvana &stay, const RZRoomBlock &offer, size_t index)
{
    const RequestedBeds requested = requestedBeds(stay, offer, index);
    // Both parts are needed: an add-on that the traveller chose without a recommendation doesn't
    // count, nor does a recommended bed that was switched off.
    return roomRecommendationsExtraBedsCount(orEmpty(stay.hotel()), offer.blockId) > 0
        && requested.beds + requested.cots > 0;
}

static QString roomRecommendationsExtraBedsSpecialRequestComment(const Resvana &stay)
{
    // Adds up all booked rooms of all offers, so the request names each kind of bed once with its
    // total.
    int beds = 0, cots = 0;
    for (const auto &offer : stay.roomBlocks()) {
        for (size_t index = 0; index < stay.bookedRoomInstancesForRoom(*offer).size(); ++index) {
            const RequestedBeds requested = requestedBeds(stay, *offer, index);
            beds += requested.beds;
            cots += requested.cots;
        }
    }
    QStringList items;
    if (beds > 0)
        items << pluralizedStringForTag("ios_bp_num_extra_beds", beds);
    if (cots > 0)
        items << pluralizedStringForTag("ios_bp_num_baby_cots", cots);
    if (items.isEmpty())
        return {};
    // There are at most two items, so a plain "and" is enough in English. Other languages use the
    // general enumeration.
    const bool isEnglish = ResvanaI18N::currentLanguageCode().isEnglish();
    return translatedStringForTag("ios_bp_requested_by_the_guest",
                                  isEnglish ? items.join(" and ") : enumeratedText(items));
}

QString specialRequest(const Resvana &stay)
{
    // A comment that is set but empty is returned as well, so a text the traveller has deleted
    // doesn't come back.
    if (stay.guestDetails.comments)
        return *stay.guestDetails.comments;
    return stay.asksForRecommendedBeds ? roomRecommendationsExtraBedsSpecialRequestComment(stay) : QString();
}

bool isRecommendedRoomCombinationBooked(const Resvana &stay)
{
    const Resvana::Recommendations &groups = stay.defaultRoomBlockRecommendations();
    const auto isSelected = [&](const auto &group) {
        const std::vector<RZRoomRecommendation> &rooms = group.second;
        return stay.bookedCountForRoom(*rooms.front().roomBlock) == int(rooms.size());
    };
    // Equal numbers of offers rule out a selection with further offers, which the check of each
    // group would miss. An empty recommendation needs its own check, since all_of is true for an
    // empty range.
    return !groups.empty() && groups.size() == stay.roomBlocks().size() && std::ranges::all_of(groups, isSelected);
}

bool isRecommendedRoomCombinationUnchanged(const Resvana &stay)
{
    return !stay.defaultRoomBlockRecommendationsChanged();
}

bool mustShowExtraBedPaidSeparatelyMessageForBlock(const Resvana &stay, const RZRoomBlock &room)
{
    using Kind = RecommendedExtraBeds::Kind;
    // Beds that cost something are paid separately if the offer has no add-on for them. One such
    // kind is enough for the message, even if the other has an add-on.
    const auto isPaidSeparately = [&](Kind kind, int addonType) {
        return RecommendedExtraBeds(orEmpty(stay.hotel()), kind, room.blockId).totalPrice > 0
            && !room.addonForType(addonType);
    };
    return isPaidSeparately(Kind::Beds, RoomAddon::extraBed) || isPaidSeparately(Kind::BabyCots, RoomAddon::babyCot);
}
