/*
 * Measures the two costs of a large key-value domain: writing it to disk, and changing and reading
 * it in memory. Both benchmarks fill their own storage before the timed loop.
 */
#include "Core/Support/Storage/KeyValueStorage.h"

#include <benchmark/benchmark.h>

#include <QTemporaryDir>

namespace {

// With a domain of 10,000 records.
struct FilledStorage
{
    FilledStorage()
    {
        for (int i = 0; i < 10000; ++i) {
            const QVariantMap place{{"id_", i}, {"string_", QString("Place %1").arg(i)}, {"viewed", i % 2 == 0}};
            storage.storeObject(place, QString::number(i), "Places");
        }
        // Writes the initial records now, so that their first save is not part of the measurement.
        storage.synchronize();
    }
    // Counts up, so each call stores a value that differs from the last one.
    void change() { storage.storeObject(++changes, "change", "Places"); }

    const QTemporaryDir folder;
    KeyValueStorage storage{folder.path()};
    int changes = 0;
};

// Includes the disk write.
void saveDomain(benchmark::State &state)
{
    FilledStorage filled;
    for (auto _ : state) {
        filled.change();
        filled.storage.synchronize();
    }
}
// Counts the processor time of all threads, and real time decides how long the benchmark runs.
BENCHMARK(saveDomain)->Unit(benchmark::kMillisecond)->MeasureProcessCPUTime()->UseRealTime();

// The cost for a main-thread caller during a save.
void storeWhileSaving(benchmark::State &state)
{
    FilledStorage filled;
    for (auto _ : state) {
        // Nothing waits for the disk here; saves start in the background as changes add up.
        filled.change();
        benchmark::DoNotOptimize(filled.storage.objectForKey("17", "Places"));
    }
}
BENCHMARK(storeWhileSaving);

} // namespace
