/*
 * Finds offers among a hotel's loaded rooms and works out its lowest price for the guests of the
 * current search. The numbers of adults and rooms and the wanted terms are read from the
 * reservation at each call, so results change with it. getMinPrice() uses the loaded offers if
 * they suit the search and otherwise the price that came with the search; the amounts and the
 * hotel's budget check build on it. Price pointers lead into data the hotel holds and must not
 * outlive it.
 */
#include "Core/DataModel/Hotel/HotelPrices.h"

#include "Core/DataModel/Hotel/HotelCheckIn.h"
#include "Core/DataModel/Hotel/OfferTerms.h"
#include "Core/DataModel/Rooms/RZNumberOfRoomsFormatter.h"
#include "Core/DataModel/Rooms/ReservationInProgress.h"
#include "Core/Localization/Currencies/PriceText.h"
#include "FoundationExtensions/Sequences.h"

template <class Test>
static std::shared_ptr<const RZRoomBlock> firstRoom(const Hotel &hotel, Test test)
{
    const auto &rooms = hotel.rooms();
    const auto found = std::ranges::find_if(rooms, test);
    return found == rooms.end() ? nullptr : *found;
}

std::shared_ptr<const RZRoomBlock> roomBlockWithId(const Hotel &hotel, const QString &blockId)
{
    return firstRoom(hotel, [&](const auto &room) { return room->blockId == blockId; });
}

std::shared_ptr<const RZRoomBlock> roomBlockWithRoomId(const Hotel &hotel, const QString &roomId)
{
    return firstRoom(hotel, [&](const auto &room) { return room->roomId == roomId; });
}

std::shared_ptr<const RZRoomBlock> recommendedRoom(const Hotel &hotel)
{
    const auto recommended = filtered(hotel.rooms(), [](const auto &room) { return room->isRecommended; });
    // If several offers are recommended, the last one is taken. If the hotel has no rooms at all,
    // the result is null.
    return recommended.empty() ? firstRoom(hotel, [](const auto &) { return true; }) : recommended.back();
}

bool hasFlashDealRoom(const Hotel &hotel)
{
    return std::ranges::any_of(hotel.rooms(), [](const auto &room) { return room->isFlashDeal; });
}

static bool takesAllAdults(const RZRoomBlock &room)
{
    return room.maxPersons >= ReservationInProgress::current().adultsCount();
}

RZRoomBlocks possibleRoomsForCurrentOccupancy(const Hotel &hotel)
{
    const RZRoomBlocks large = filtered(hotel.rooms(), [](const auto &room) { return takesAllAdults(*room); });
    const auto cheapest = std::ranges::min_element(large, {}, [](const auto &room) { return room->basePrice(); });
    return cheapest == large.end() ? RZRoomBlocks() : RZRoomBlocks{*cheapest};
}

bool isAvailable(const Hotel &hotel)
{
    // The list holds at most one offer, so a search for two or more rooms fails here even if
    // enough offers are loaded. getMinPrice() then turns to the searched price.
    return int(possibleRoomsForCurrentOccupancy(hotel).size()) >= ReservationInProgress::current().roomsCount();
}

static const Price *searchedPrice(const Hotel &hotel, OfferTerms wanted)
{
    // A price found for another stay is not used. If no stay was recorded with it, it counts as
    // current.
    const bool isForCurrentStay =
        !hotel.searchedStay || *hotel.searchedStay == ReservationInProgress::current().pricedStay();
    if (!hotel.searchedMinPrice || !isForCurrentStay)
        return nullptr;
    const Price *onTerms = searchedPriceOnTerms(hotel, wanted);
    // If the search has no price on the wanted terms, its overall lowest price is used.
    return onTerms ? onTerms : &*hotel.searchedMinPrice;
}

static MinPrice lowestOfRooms(const Hotel &hotel, OfferTerms wanted)
{
    MinPrice lowest;
    for (const auto &room : hotel.rooms()) {
        // The first price is read below, so an offer without prices must be skipped here.
        if (!room->matchesFilters || !takesAllAdults(*room) || room->incrementalPrice.empty())
            continue;
        if (wanted && !fulfils(termsOf(*room), wanted))
            continue;
        // The comparison is strict, so an offer at the same amount doesn't replace an earlier one.
        if (!lowest.price || room->basePrice() < lowest.price->amount)
            lowest = {&room->incrementalPrice.front(), room};
    }
    return lowest;
}

MinPrice getMinPrice(const Hotel &hotel, OfferTerms wanted)
{
    if (hotel.rooms().empty() || ReservationInProgress::current().isGroupSearch() || !isAvailable(hotel))
        return {searchedPrice(hotel, wanted), nullptr};
    const MinPrice lowest = lowestOfRooms(hotel, wanted);
    // If no offer fulfils the wanted terms, a second pass ignores them, so the returned offer may
    // have other terms than the user asked for.
    return lowest.price || !wanted ? lowest : lowestOfRooms(hotel, {});
}

MinPrice getMinPrice(const Hotel &hotel)
{
    return getMinPrice(hotel, ReservationInProgress::current().wantedTerms());
}

double minPriceAmount(const Hotel &hotel)
{
    const Price *price = minPrice(hotel);
    // A price can be zero, so -1 marks a missing one.
    return price ? price->amount : -1;
}

double minPriceAmountConverted(const Hotel &hotel)
{
    const Price *price = minPrice(hotel);
    return price ? convertToUserCurrency(hotel.currencyCode, price->amount) : -1;
}

static bool isWithinBudget(const Hotel &hotel, const Price *price)
{
    // The limit itself is included: a price of 150 fits a budget of 150. Without a budget the
    // limit is zero, which a missing price meets but a price of 80 doesn't.
    return orEmpty(price).comparableAmount() <= (hotel.budget ? hotel.budget->budget.comparableAmount() : 0);
}

bool hotelIsWithinBudget(const Hotel &hotel)
{
    return isWithinBudget(hotel, minPrice(hotel));
}

bool roomIsWithinBudget(const Hotel &hotel, const RZRoomBlock &room)
{
    return isWithinBudget(hotel, room.incrementalPrice.empty() ? nullptr : &room.incrementalPrice.front());
}

bool hasAvailableRooms(const Hotel &hotel)
{
    return hotel.availableRooms > 0;
}

bool hasUrgency(const Hotel &hotel)
{
    // From 1 to 5 rooms count as the last ones; 0 and 6 don't.
    return hotel.availableRooms != 0 && hotel.availableRooms < 6;
}

QString urgencyMessage(const Hotel &hotel)
{
    // The time left to check in goes before the number of rooms, so if both apply, only the time
    // is shown.
    if (hotel.checkinTodayUntilMinutes > 0)
        return checkInUrgencyString(hotel);
    return hasUrgency(hotel) ? RZNumberOfRoomsFormatter::localizedStringForNumberOfRooms(hotel.availableRooms)
                             : QString();
}

bool shouldShowReinforcementMessage(const Hotel &hotel)
{
    return !hotel.reinforcementMessageServer.isEmpty();
}
