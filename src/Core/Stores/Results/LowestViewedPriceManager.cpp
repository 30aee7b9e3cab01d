/*
 * Remembers the lowest price viewed during the current search and tells whether a property or room
 * should be presented as the cheapest so far. Each query first passes through configureIfNeeded(),
 * which drops the record when the search has changed, and then updates the record itself, so
 * asking has side effects. The answer is yes only once at least two different properties have been
 * compared.
 */
#include "Core/Stores/Results/LowestViewedPriceManager.h"

#include "Core/DataModel/Hotel/HotelPlace.h"
#include "Core/DataModel/Hotel/HotelPrices.h"
#include "Core/DataModel/Reservation/Resvana.h"
#include "Core/DataModel/Reservation/ResvanaPrices.h"
#include "Core/Rooms/Recommendations/RecommendedRooms.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Platform/Foundation/SessionSingletons.h"

static bool takesWholeParty(const RZRoomBlock &room)
{
    const RZGuestInfo &guests = Resvana::currentResvana()->searchOptions()->guestInfo();
    // Only adults are counted against the room's capacity: with three adults, a room for two is
    // left out even if it is cheaper.
    return !guests.isGroupSearch() && room.maxPersons >= guests.adultsCount();
}

double lowestPriceForHotel(const Hotel &hotel)
{
    if (!hotel.roomRecommendations().empty())
        return priceOfRecommendedRooms(hotel);
    if (hotel.rooms().empty() || Resvana::currentResvana()->isGroupSearch())
        return orEmpty(minPrice(hotel)).amount;
    std::vector<double> prices;
    for (const auto &room : hotel.rooms()) {
        if (takesWholeParty(*room))
            prices.push_back(totalPriceForRoom(*Resvana::currentResvana(), *room));
    }
    // The minimum of an empty range is undefined. The 0 means no price, which the caller rejects.
    return prices.empty() ? 0 : std::ranges::min(prices);
}

LowestViewedPriceManager &LowestViewedPriceManager::sharedInstance()
{
    return sessionSingleton<LowestViewedPriceManager>();
}

void LowestViewedPriceManager::configureIfNeeded(const Hotel &hotel)
{
    const Resvana &stay = *Resvana::currentResvana();
    const bool usesCityOfHotel = trackVariant("hp_lowest_viewed_price_city_fix") != 0;
    const SearchKey search{stay.checkin(), stay.checkout(), orEmpty(stay.destination()).ID(),
                           stay.searchOptions()->guestInfo(),
                           usesCityOfHotel ? hotel.localizedCityName() : orEmpty(stay.searchLocation()).string()};
    // The new key is stored in either case, and the old one is compared with it.
    if (std::exchange(search_, search) == search)
        return;
    localizedCityDisplayName_ = usesCityOfHotel ? hotel.localizedCityName() : city(hotel)->string();
    lowest_.reset();
}

bool LowestViewedPriceManager::shouldPresentLowestPricedViewForHotel(const Hotel &hotel)
{
    if (hotel.localizedCityName().isEmpty())
        return false;
    configureIfNeeded(hotel);
    const Price price{lowestPriceForHotel(hotel), hotel.currencyCode};
    // Recorded as the lowest, a zero would keep later properties from being presented.
    if (price.amount <= 0)
        return false;
    // For example, A at 100 is recorded without a rival: no. B at 120 is dearer but marks the
    // rival: no. A again at 100 is now presented, as B would be at 90. An equal price also passes
    // and takes over the record.
    const bool hasRival = lowest_ && (lowest_->hasRival || lowest_->hotelID != hotel.hotel_id);
    if (lowest_ && price.comparableAmount() > lowest_->price.comparableAmount()) {
        lowest_->hasRival = hasRival;
        return false;
    }
    lowest_ = {hotel.hotel_id, price, hasRival};
    return hasRival;
}

bool LowestViewedPriceManager::shouldPresentLowestPricedViewForRoom(const RZRoomBlock &room, const Hotel &hotel)
{
    // The property check runs first, so its price is recorded even when the room is then turned
    // down.
    return shouldPresentLowestPricedViewForHotel(hotel) && takesWholeParty(room)
        && totalPriceForRoom(*Resvana::currentResvana(), room) <= lowestPriceForHotel(hotel);
}
