#include "Core/Localization/DisplayFormat.h"

#include <benchmark/benchmark.h>

static void aDay(benchmark::State &state)
{
    for (auto _ : state)
        benchmark::DoNotOptimize(inDisplayFormat(QDate(2018, 3, 1), DisplayFormat::EEEdMMM));
}
BENCHMARK(aDay);

static void aMoment(benchmark::State &state)
{
    const QDateTime moment(QDate(2018, 3, 1), QTime(20, 30), Qt::UTC);
    for (auto _ : state)
        benchmark::DoNotOptimize(inDisplayFormat(moment, DisplayFormat::EEEdMMMyjmm));
}
BENCHMARK(aMoment);
