/*
 * Measures the formatting of a day and of a moment; DoNotOptimize keeps the unused texts from
 * being optimised away.
 */
#include "Core/Localization/DisplayFormat.h"

#include <benchmark/benchmark.h>

static void formatDay(benchmark::State &state)
{
    for (auto _ : state)
        benchmark::DoNotOptimize(inDisplayFormat(QDate(2018, 3, 1), DisplayFormat::EEEdMMM));
}
BENCHMARK(formatDay);

static void formatDateTime(benchmark::State &state)
{
    // Created outside the loop, so its cost isn't measured.
    const QDateTime moment(QDate(2018, 3, 1), QTime(20, 30), Qt::UTC);
    for (auto _ : state)
        benchmark::DoNotOptimize(inDisplayFormat(moment, DisplayFormat::EEEdMMMyjmm));
}
BENCHMARK(formatDateTime);
