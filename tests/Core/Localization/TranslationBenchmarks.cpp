/*
 * Measures fetching a text by tag in the current language: plain, in a plural form, and with two
 * arguments.
 */
#include "Core/Localization/TranslatedStrings.h"

#include <benchmark/benchmark.h>

static void lookUpText(benchmark::State &state)
{
    for (auto _ : state)
        benchmark::DoNotOptimize(translatedStringForTag("yesterday"));
}
BENCHMARK(lookUpText);

static void lookUpPlural(benchmark::State &state)
{
    for (auto _ : state)
        benchmark::DoNotOptimize(pluralizedStringForTag("ios_x_nights", 12));
}
BENCHMARK(lookUpPlural);

static void formatTextWithArguments(benchmark::State &state)
{
    // Built outside the loop so that making the strings isn't timed.
    const QString city = "Lisbon", country = "Portugal";
    for (auto _ : state)
        benchmark::DoNotOptimize(translatedStringForTag("hotel_in", city, country));
}
BENCHMARK(formatTextWithArguments);
