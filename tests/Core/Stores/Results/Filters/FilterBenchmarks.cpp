#include "Core/Stores/Results/Filters/HotelFilters.h"

#include "Core/DataModel/Locations/District.h"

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
        hotel->searchedMinPrice = Price{50.0 + id % 400, hotel->currencyCode};
        hotel->district_id = 1;
        hotel->location = {38.7 + id % 71 * 1e-4, -9.1 + id % 67 * 1e-4};
    }
    return hotels;
}

static std::vector<MKMapPoint> drawnCircle(const MKMapPoint &center, double radius)
{
    constexpr int corners = 100;
    std::vector<MKMapPoint> points;
    for (int corner = 0; corner < corners; ++corner) {
        const double angle = 2 * std::numbers::pi * corner / corners;
        points.push_back({center.x + radius * std::cos(angle), center.y + radius * std::sin(angle)});
    }
    return points;
}

// The worst case: every filter is set and keeps every property.
static void filterFiveThousandProperties(benchmark::State &state)
{
    const auto hotels = hotelsToFilter(5000);
    HotelFilters filters([] {});
    filters.price.setRange({10, 1000}, CurrencyCode("EUR"));
    filters.distance.setRange({.maximum = 20000});
    filters.district.toggleObject(Location(1, "Alfama", {}, {}));
    filters.mapArea.setPolygon(drawnCircle(MKMapPointForCoordinate(hotels.front()->location), 1e5));
    filters.name.setNamePattern("sao");
    for (auto _ : state)
        benchmark::DoNotOptimize(filters.relevant(hotels));
}
BENCHMARK(filterFiveThousandProperties)->Unit(benchmark::kMillisecond);
