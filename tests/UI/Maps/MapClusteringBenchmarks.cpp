/*
 * Measures how long one update of the visible annotations takes with 5000 pins in view and none
 * shown before. The input is built once, ahead of the timed loop.
 */
#include "UI/Maps/Clustering/RZHotelsMapDefaultClusterer.h"
#include "UI/Maps/DataSources/RZMapUpdateVisibleAnnotationsOperation.h"
#include "UI/Maps/PinsForTests.h"

#include <benchmark/benchmark.h>
#include <random>

// All of them are in view on a phone.
static void cluster5000Properties(benchmark::State &state)
{
    // 37500 by 60000 map points at 100 to a screen point make 375 by 600 on screen.
    const MapViewport viewport{{1e8, 1e8, 37500, 60000}, 100};
    const MKMapRect &rect = viewport.visibleMapRect;
    // A fixed seed gives each run the same pins, so timings can be compared.
    std::mt19937 random(1);
    std::uniform_real_distribution<double> x(rect.x, rect.x + rect.width), y(rect.y, rect.y + rect.height);
    const auto pins = std::make_shared<MapAnnotationSet>();
    for (int id = 1; id <= 5000; ++id)
        pins->insert(pinAt(id, MKCoordinateForMapPoint({x(random), y(random)})));

    const RZMapUpdateVisibleAnnotationsOperation::Input input{
        pins, {}, viewport, std::make_shared<RZHotelsMapDefaultClusterer>()};
    for (auto _ : state)
        benchmark::DoNotOptimize(RZMapUpdateVisibleAnnotationsOperation::changeFor(input));
}
BENCHMARK(cluster5000Properties)->Unit(benchmark::kMillisecond);
