/*
 * Measures how long 500 hotels take to parse, from entries already decoded and from the JSON text.
 */
#include "Core/Networking/HotelCalls/LargeResponse.h"

#include <benchmark/benchmark.h>

static void parse500Hotels(benchmark::State &state)
{
    const QVariantList entries = QJsonDocument::fromJson(largeResponse()).toVariant().toMap()["result"].toList();
    for (auto _ : state) {
        const HotelList list = hotelsFrom_HotelListCall(entries);
        // A parser that skipped entries would seem faster, so a wrong count is an error.
        if (list.count != 500)
            state.SkipWithError("some are missing");
    }
}
BENCHMARK(parse500Hotels)->Unit(benchmark::kMillisecond);

static void parse500HotelsFromText(benchmark::State &state)
{
    for (auto _ : state)
        benchmark::DoNotOptimize(hotelsIn(largeResponse()));
}
BENCHMARK(parse500HotelsFromText)->Unit(benchmark::kMillisecond);
