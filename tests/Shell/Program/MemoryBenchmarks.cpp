#include "Platform/Foundation/Allocator.h"
#include "Shell/Program/StartedServers.h"
#include "Shell/Program/Traveller.h"
#include "Support/ResidentMemory.h"

#include <benchmark/benchmark.h>

// Each iteration opens and closes another property, its thumbnails and two of its photos.
static void memoryAfterVisitingProperties(benchmark::State &state)
{
    const bool onTablet = state.range();
    const double limit = onTablet ? 300 : 200, growthLimit = 10; // MB; the growth is that of the last quarter
    const StartedServers servers;
    extendHeapForFirstScreen();
    Traveller traveller(onTablet);
    tuneAllocator(); // as the application does after its first screen
    const Hotels hotels = traveller.searchLisbon();

    std::vector<double> megabytes;
    for (auto _ : state) {
        traveller.visit(hotels.at(megabytes.size()));
        megabytes.push_back(residentMegabytesOf(getpid()));
    }
    const double growth = megabytes.back() - megabytes[megabytes.size() * 3 / 4];
    state.counters["MB after the first"] = megabytes.front();
    state.counters["MB at the end"] = megabytes.back();
    state.counters["MB of late growth"] = growth;
    if (megabytes.back() > limit || growth > growthLimit)
        state.SkipWithError(
            qPrintable(QString("%1 MB, of which %2 MB are late growth").arg(megabytes.back()).arg(growth)));
}
BENCHMARK(memoryAfterVisitingProperties)
    ->ArgName("tablet")
    ->Arg(false)
    ->Arg(true)
    ->Iterations(100)
    ->Unit(benchmark::kMillisecond);
