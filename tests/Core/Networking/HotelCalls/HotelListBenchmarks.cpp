#include "Core/Networking/HotelCalls/LargeAnswer.h"

#include <benchmark/benchmark.h>

static void fiveHundredHotelsAreRead(benchmark::State &state)
{
    const QVariantList entries = QJsonDocument::fromJson(largeAnswer()).toVariant().toMap()["result"].toList();
    for (auto _ : state) {
        const HotelList list = hotelsFrom_HotelListCall(entries);
        if (list.count != 500)
            state.SkipWithError("some are missing");
    }
}
BENCHMARK(fiveHundredHotelsAreRead)->Unit(benchmark::kMillisecond);

static void fiveHundredHotelsAreReadFromText(benchmark::State &state)
{
    for (auto _ : state)
        benchmark::DoNotOptimize(hotelsIn(largeAnswer()));
}
BENCHMARK(fiveHundredHotelsAreReadFromText)->Unit(benchmark::kMillisecond);
