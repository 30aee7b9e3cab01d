/*
 * Times, in milliseconds, building a city's properties from the atlas and pricing each property of
 * a ready city for a three-night stay.
 */
#include "servers/World/Streets/StreetNetwork.h"
#include "servers/World/World.h"
#include "servers/World/WorldOffer.h"

#include <benchmark/benchmark.h>

static void makeACity(benchmark::State &state)
{
    const WorldAtlas atlas;
    const AtlasPlace &largest = atlas.cities().front();
    for (auto _ : state) {
        // The network is new in each pass, so its construction is part of the measured time.
        StreetNetwork streets(atlas, 1);
        benchmark::DoNotOptimize(WorldCity(atlas, &streets, largest, 1, 1).properties().size());
    }
}
BENCHMARK(makeACity)->Unit(benchmark::kMillisecond);

static void priceACity(benchmark::State &state)
{
    World world(1);
    const WorldCity &city = world.city(world.atlas().cities().front());
    const WorldStay stay{QDate(2027, 5, 1), 3};
    for (auto _ : state) {
        for (const WorldProperty &property : city.properties())
            benchmark::DoNotOptimize(WorldOffer::of(property, stay, QDate(2027, 1, 1)).size());
    }
}
BENCHMARK(priceACity)->Unit(benchmark::kMillisecond);
