/*
 * Measures three operations on the same 5000 generated hotels and the same set of filters:
 * filtering the list, counting the choices of the filter groups and counting the popular choices.
 * The generated values and the filter settings depend on each other, so a change to one must be
 * matched in the other. Hotels and filters are built before the timed loop, so their cost is not
 * measured.
 */
#include "Core/Stores/Results/Filters/FilterChoices.h"
#include "Core/Stores/Results/Filters/HotelFilters.h"

#include <benchmark/benchmark.h>

#include <numbers>

static std::vector<std::shared_ptr<Hotel>> hotelsToFilter(int count)
{
    std::vector<std::shared_ptr<Hotel>> hotels;
    for (int id = 0; id < count; ++id) {
        const auto hotel = hotels.emplace_back(std::make_shared<Hotel>());
        hotel->hotel_id = id;
        hotel->name = QString("Hôtel São Jorge %1").arg(id);
        hotel->currencyCode = CurrencyCode("EUR");
        // Prices run from 50 to 449, inside the 10 to 1000 range set below. The price must be set
        // before the loop over terms, which dereferences it.
        hotel->searchedMinPrice = Price{50.0 + id % 400, hotel->currencyCode};
        hotel->mealPlans = {1};
        hotel->hasRefundable = true;
        std::vector<PriceOnTerms> prices;
        for (const OfferTerms terms :
             {OfferTerms(), OfferTerms(OfferTerm::FreeCancellation), OfferTerms(OfferTerm::Breakfast),
              OfferTerm::Breakfast | OfferTerm::FreeCancellation})
            prices.push_back({terms, *hotel->searchedMinPrice});
        setSearchedPricesOnTerms(*hotel, std::move(prices));
        hotel->district_id = 1;
        hotel->reviewScore = 9;
        for (const qint64 facility : {2, 3, 8, 16, 28, 47, 54, 96, 103, 107})
            hotel->facilities[facility] = nullptr;
        // The offsets stay within 0.007 degrees. As 71 and 67 share no factor, positions repeat
        // only after 4757 hotels.
        hotel->location = {38.7 + id % 71 * 1e-4, -9.1 + id % 67 * 1e-4};
    }
    return hotels;
}

static std::vector<MKMapPoint> drawnCircle(const MKMapPoint &center, double radius)
{
    constexpr int corners = 100;
    std::vector<MKMapPoint> points;
    for (int corner = 0; corner < corners; ++corner) {
        // Corner 25 of 100 gives a quarter turn, the point straight along y from the center. The
        // first corner is not repeated at the end.
        const double angle = 2 * std::numbers::pi * corner / corners;
        points.push_back({center.x + radius * std::cos(angle), center.y + radius * std::sin(angle)});
    }
    return points;
}

// The worst case: every filter is set and keeps every property.
static void setFilters(HotelFilters &filters, const std::vector<std::shared_ptr<Hotel>> &hotels)
{
    const auto select = [&](HotelFilterType type, qint64 choice) {
        // The cast is unchecked, so the type must belong to a group filter. Toggling a choice
        // twice would clear it again.
        static_cast<HotelGroupFilter &>(filters.filterForType(type)).toggleObject(choice);
    };
    filters.price.setRange({10, 1000}, CurrencyCode("EUR"));
    filters.distance.setRange({.maximum = 20000});
    select(HotelFilterType::District, 1);
    select(HotelFilterType::ReviewScore, 8);
    select(HotelFilterType::Stars, 0);
    select(HotelFilterType::Facilities, 103);
    select(HotelFilterType::Meals, 1);
    select(HotelFilterType::FreeCancellation, 1);
    // The radius is in map points, not metres, and far exceeds the spread of the hotels. The list
    // must not be empty, since its first hotel is the center.
    filters.mapArea.setPolygon(drawnCircle(MKMapPointForCoordinate(hotels.front()->location), 1e5));
    // Matches "São" only when case and accents are ignored.
    filters.name.setNamePattern("sao");
}

static void filterFiveThousandProperties(benchmark::State &state)
{
    const auto hotels = hotelsToFilter(5000);
    HotelFilters filters;
    setFilters(filters, hotels);
    for (auto _ : state)
        benchmark::DoNotOptimize(filters.relevant(hotels));
}
BENCHMARK(filterFiveThousandProperties)->Unit(benchmark::kMillisecond);

static void countChoicesOfFiveThousandProperties(benchmark::State &state)
{
    const auto hotels = hotelsToFilter(5000);
    HotelFilters filters;
    setFilters(filters, hotels);
    for (auto _ : state)
        benchmark::DoNotOptimize(groupChoices(filters, hotels));
}
BENCHMARK(countChoicesOfFiveThousandProperties)->Unit(benchmark::kMillisecond);

static void countPopularChoicesOfFiveThousandProperties(benchmark::State &state)
{
    const auto hotels = hotelsToFilter(5000);
    HotelFilters filters;
    setFilters(filters, hotels);
    for (auto _ : state)
        benchmark::DoNotOptimize(popularChoices(filters, hotels));
}
BENCHMARK(countPopularChoicesOfFiveThousandProperties)->Unit(benchmark::kMillisecond);
