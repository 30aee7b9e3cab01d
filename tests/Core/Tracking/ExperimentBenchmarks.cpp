/*
 * Measures how long it takes to ask for a variant repeatedly, by full tag and by device type.
 */
#include "Core/Tracking/RZFlatExperimentsController.h"

#include <benchmark/benchmark.h>

static void exposureWhileScrolling(benchmark::State &state)
{
    // Fills the controller with 300 other exposures before timing starts, so that the lookup is
    // measured among many entries.
    for (int other = 0; other < 300; ++other)
        trackExposure("experiment_number_" + std::to_string(other));
    for (auto _ : state)
        benchmark::DoNotOptimize(trackVariant("ios_uf_sr_peek_pop_iphone"));
}
BENCHMARK(exposureWhileScrolling)->Threads(1)->Threads(4);

static void exposureByDeviceType(benchmark::State &state)
{
    for (auto _ : state)
        benchmark::DoNotOptimize(
            RZFlatExperimentsController::sharedController().trackVariantByDeviceType("pb_enable_p2g"));
}
BENCHMARK(exposureByDeviceType);
