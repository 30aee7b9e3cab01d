/*
 * Defines the sort orders for hotel lists. Each order is a plain function that turns a hotel into
 * a HotelRank, whose values are compared in turn, lowest first. Descending orders negate the
 * value, and a missing price or date becomes infinity so that it ends up last. sortHotels computes
 * the ranks once and then sorts by them.
 */
#include "Core/DataModel/Hotel/HotelOrder.h"

#include "Core/DataModel/Hotel/HotelPlace.h"
#include "Core/DataModel/Hotel/HotelPrices.h"
#include "Core/DataModel/Loyalty/RZLumaroFreebiesHelper.h"
#include "Core/DataModel/Rooms/ReservationInProgress.h"
#include "FoundationExtensions/StringUtilities.h"

#include <cmath>
#include <limits>

// The pointers must not be null. They are moved out into the ranked list and back, so the vector
// holds empty pointers until the last step.
void sortHotels(std::vector<std::shared_ptr<Hotel>> &hotels, const HotelOrder &order)
{
    std::vector<std::pair<HotelRank, std::shared_ptr<Hotel>>> ranked;
    ranked.reserve(hotels.size());
    for (auto &hotel : hotels)
        ranked.emplace_back(order.rank(*hotel), std::move(hotel));
    std::ranges::stable_sort(ranked, [](const auto &a, const auto &b) { return a.first < b.first; });
    std::ranges::transform(ranked, hotels.begin(), [](auto &entry) { return std::move(entry.second); });
}

// Properties without a price come last in both directions.
template <int direction>
static double priceRank(const Hotel &hotel)
{
    // The direction applies to the price alone. Descending, 120 and 80 become -120 and -80, and a
    // missing price stays at infinity behind both.
    const Price *price = minPrice(hotel);
    return price ? direction * price->comparableAmount() : std::numeric_limits<double>::infinity();
}

// Rounds to half stars, ignoring floating-point error.
static double stars(const Hotel &hotel)
{
    return std::round(hotel.hotel_class.valueAsFloat() * 100);
}

static double deals(const Hotel &hotel)
{
    // Each weight exceeds the sum of those after it, so the strongest deal decides: a flash deal
    // alone (4) beats last-minute and smart together (3).
    return hotel.isLumaroDeal * 8 + hotel.isFlashDeal * 4 + hotel.isLastMinuteDeal * 2 + hotel.isSmartDeal;
}

static bool hasPerksForMembers(const Hotel &hotel)
{
    return hotel.isLumaroDeal || RZLumaroFreebiesHelper::freebiesAvailableForHotel(hotel);
}

static bool isInDestination(const Hotel &hotel)
{
    const auto destination = ReservationInProgress::current().destination();
    const QString &name = orEmpty(destination).string();
    // Without the check for an empty name, a hotel with no district would match a search with no
    // destination.
    return !name.isEmpty() && (name == orEmpty(district(hotel)).string() || name == city(hotel)->string());
}

static double latestFirst(const QDateTime &moment)
{
    return moment.isValid() ? -double(moment.toMSecsSinceEpoch()) : std::numeric_limits<double>::infinity();
}

static HotelRank distanceRank(const Hotel &hotel)
{
    return {distanceInResults(hotel)};
}

template <auto value, int direction = 1>
static HotelRank thenPopularity(const Hotel &hotel)
{
    // For reviews, a score of 8.5 and a ranking of 12 give {-8.5, 12}.
    return {direction * double(value(hotel)), double(hotel.ranking)};
}

const HotelOrder compareByPopularity{[](const Hotel &hotel) { return HotelRank{double(hotel.ranking)}; }};
const HotelOrder compareByPrice{thenPopularity<priceRank<1>>};
// The reversal is done inside priceRank. A direction of -1 here would turn the infinity of hotels
// without a price into the lowest rank and put them first.
const HotelOrder compareByPriceInvert{thenPopularity<priceRank<-1>>};
const HotelOrder compareByStars{thenPopularity<stars>};
const HotelOrder compareByStarsInvert{thenPopularity<stars, -1>};
const HotelOrder compareByReviews{thenPopularity<[](const Hotel &hotel) { return hotel.reviewScore; }, -1>};
const HotelOrder compareByMatchScore{thenPopularity<[](const Hotel &hotel) { return hotel.preferedMatchScore; }, -1>};
const HotelOrder compareByDeal{thenPopularity<deals, -1>};
const HotelOrder compareByLumaro{thenPopularity<hasPerksForMembers, -1>};
const HotelOrder compareByRecentlyViewedAndThenRanking{
    thenPopularity<[](const Hotel &hotel) { return latestFirst(hotel.lastViewed); }>};

// The second value is a ranking in one group and a distance in the other. The two are never
// compared, because the first value already separates the groups.
const HotelOrder compareByDistanceAndRank{[](const Hotel &hotel) {
    return isInDestination(hotel) ? HotelRank{0, double(hotel.ranking)}
                                  : HotelRank{1, distanceFromSearchLocation(hotel)};
}};

// Both numbers stay 0, so the text alone decides.
const HotelOrder compareByName{[](const Hotel &hotel) { return HotelRank{.text = folded(hotel.localizedName())}; }};
const HotelOrder compareByDistanceFromCityCenter{distanceRank};
const HotelOrder compareByDistanceFromCurrentLocation{distanceRank}; // also offered for addresses
const HotelOrder compareByViewed{[](const Hotel &hotel) { return HotelRank{latestFirst(hotel.lastViewed)}; }};
const HotelOrder compareByBooked{[](const Hotel &hotel) { return HotelRank{latestFirst(hotel.lastBooked)}; }};
