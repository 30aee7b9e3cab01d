/*
 * Measures how long it takes to sort a thousand search results by each of six orders.
 * sort1000Hotels() plugs in a reservation double and prices in dollars, builds the hotels and then
 * sorts them again and again with the comparison that its registration passes in.
 */
#include "Core/DataModel/Hotel/HotelOrder.h"

#include "Core/DataModel/Locations/City.h"
#include "Core/DataModel/Rooms/OffersInTests.h"
#include "Core/DataModel/Rooms/ReservationDouble.h"
#include "Core/Localization/CurrencyServerDouble.h"

#include <benchmark/benchmark.h>

#include <random>

// Search results with ten offers each.
static std::vector<std::shared_ptr<Hotel>> thousandHotels()
{
    // The fixed seed makes the same hotels on each run, so timings stay comparable.
    std::mt19937 random(7);
    // The bound itself is excluded: upTo(4) gives 0 to 3.
    const auto upTo = [&](int most) { return int(random() % unsigned(most)); };
    std::vector<std::shared_ptr<Hotel>> hotels;
    for (int id = 1; id <= 1000; ++id) {
        const auto hotel = hotels.emplace_back(std::make_shared<Hotel>());
        hotel->hotel_id = id;
        hotel->name = "Harbour " + QString::number(upTo(1000));
        hotel->ranking = upTo(1000);
        hotel->city_id = -1;
        hotel->cityName = upTo(2) ? "Delft" : "Leiden";
        hotel->location = {52 + upTo(100) / 100.0, 4 + upTo(100) / 100.0};
        hotel->hotel_class = HotelClass(float(upTo(10)) / 2);
        hotel->lumaroFreebies = {{"b_lumaro_perks_widget_bike"}};
        RZRoomBlocks rooms;
        for (int room = 0; room < 10; ++room) {
            RZRoomBlock offered = offer("1", {50.0 + upTo(200)}, 1 + upTo(4));
            offered.matchesFilters = true;
            rooms.push_back(std::make_shared<RZRoomBlock>(offered));
        }
        hotel->setRooms(std::move(rooms));
    }
    return hotels;
}

static void sort1000Hotels(benchmark::State &state, const HotelOrder *order)
{
    const auto reservation = std::make_shared<ReservationDouble>();
    reservation->adults = 2;
    reservation->place = reservation->searched =
        std::make_shared<City>(5, "Delft", "", CountryCode("nl"), CLLocationCoordinate2D{52, 4});
    // Reservation and currency are set up outside the timed loop and before the first comparison.
    ReservationInProgress::plugIn(reservation);
    readPricesIn(CurrencyCode("USD"), {{euro, 0.9}});
    const auto hotels = thousandHotels();
    for (auto _ : state) {
        // Each round starts from the unsorted list, as sorting a sorted one would measure another
        // case. The copy is timed too, but it copies only pointers.
        auto sorted = hotels;
        sortHotels(sorted, *order);
        benchmark::DoNotOptimize(sorted);
    }
}
BENCHMARK_CAPTURE(sort1000Hotels, byPrice, &compareByPrice);
BENCHMARK_CAPTURE(sort1000Hotels, byDeal, &compareByDeal);
BENCHMARK_CAPTURE(sort1000Hotels, byLumaro, &compareByLumaro);
BENCHMARK_CAPTURE(sort1000Hotels, byName, &compareByName);
BENCHMARK_CAPTURE(sort1000Hotels, byDistance, &compareByDistanceFromCityCenter);
BENCHMARK_CAPTURE(sort1000Hotels, byDistanceAndRank, &compareByDistanceAndRank);
