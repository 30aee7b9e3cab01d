#include "Core/Localization/TranslatedStrings.h"

#include <benchmark/benchmark.h>

static void aText(benchmark::State &state)
{
    for (auto _ : state)
        benchmark::DoNotOptimize(translatedStringForTag("yesterday"));
}
BENCHMARK(aText);

static void aTextForANumber(benchmark::State &state)
{
    for (auto _ : state)
        benchmark::DoNotOptimize(pluralizedStringForTag("ios_x_nights", 12));
}
BENCHMARK(aTextForANumber);

static void aTextWithValues(benchmark::State &state)
{
    const QString city = "Lisbon", country = "Portugal";
    for (auto _ : state)
        benchmark::DoNotOptimize(translatedStringForTag("hotel_in", city, country));
}
BENCHMARK(aTextWithValues);
