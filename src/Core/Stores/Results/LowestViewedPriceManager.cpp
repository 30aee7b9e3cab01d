#include "Core/Stores/Results/LowestViewedPriceManager.h"

#include "Core/DataModel/Hotel/HotelPlace.h"
#include "Core/DataModel/Hotel/HotelPrices.h"
#include "Core/DataModel/Reservation/Resvana.h"
#include "Core/DataModel/Reservation/ResvanaPrices.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Platform/Foundation/Singletons.h"

static bool takesWholeParty(const RZRoomBlock &room)
{
    const RZGuestInfo &guests = Resvana::currentResvana()->searchOptions()->guestInfo();
    return !guests.isGroupSearch() && room.maxPersons >= guests.adultsCount();
}

static double priceOfRecommendedRooms(const Hotel &hotel)
{
    double sum = 0;
    for (const RZRoomRecommendation &recommendation : hotel.roomRecommendations()) {
        if (recommendation.roomBlock)
            sum += totalPriceForRoom(*Resvana::currentResvana(), *recommendation.roomBlock);
    }
    return sum;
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
    return prices.empty() ? 0 : std::ranges::min(prices);
}

LowestViewedPriceManager &LowestViewedPriceManager::sharedInstance()
{
    return *singleton([] { return std::make_shared<LowestViewedPriceManager>(); });
}

void LowestViewedPriceManager::configureIfNeeded(const Hotel &hotel)
{
    const Resvana &stay = *Resvana::currentResvana();
    const bool usesCityOfHotel = trackVariant("hp_lowest_viewed_price_city_fix") != 0;
    const SearchKey search{stay.checkin(), stay.checkout(), orEmpty(stay.destination()).ID(),
                           stay.searchOptions()->guestInfo(),
                           usesCityOfHotel ? hotel.localizedCityName() : orEmpty(stay.searchLocation()).string()};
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
    const double price = Price{lowestPriceForHotel(hotel), hotel.currencyCode}.comparableAmount();
    if (price <= 0)
        return false;
    const bool hasRival = lowest_ && (lowest_->hasRival || lowest_->hotelID != hotel.hotel_id);
    if (lowest_ && price > lowest_->price) {
        lowest_->hasRival = hasRival;
        return false;
    }
    lowest_ = {hotel.hotel_id, price, hasRival};
    return hasRival;
}

bool LowestViewedPriceManager::shouldPresentLowestPricedViewForRoom(const RZRoomBlock &room, const Hotel &hotel)
{
    return shouldPresentLowestPricedViewForHotel(hotel) && takesWholeParty(room)
        && totalPriceForRoom(*Resvana::currentResvana(), room) <= lowestPriceForHotel(hotel);
}
