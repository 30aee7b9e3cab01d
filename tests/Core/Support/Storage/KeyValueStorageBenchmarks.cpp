#include "Core/Support/Storage/KeyValueStorage.h"

#include <benchmark/benchmark.h>

#include <QTemporaryDir>

static void fill(KeyValueStorage &storage)
{
    for (int i = 0; i < 10000; ++i) {
        storage.storeObject(QVariantMap{{"id_", i}, {"string_", QString("Place %1").arg(i)}, {"viewed", i % 2 == 0}},
                            QString::number(i), "Places");
    }
    storage.synchronize();
}

// 10,000 records, down to the disk.
static void saveDomain(benchmark::State &state)
{
    const QTemporaryDir folder;
    KeyValueStorage storage(folder.path());
    fill(storage);
    int change = 0;
    for (auto _ : state) {
        storage.storeObject(++change, "change", "Places");
        storage.synchronize();
    }
}
BENCHMARK(saveDomain)->Unit(benchmark::kMillisecond)->UseRealTime();

// What a caller on the main thread pays while all that is written.
static void storeWhileSaving(benchmark::State &state)
{
    const QTemporaryDir folder;
    KeyValueStorage storage(folder.path());
    fill(storage);
    int change = 0;
    for (auto _ : state) {
        storage.storeObject(++change, "change", "Places");
        benchmark::DoNotOptimize(storage.objectForKey("17", "Places"));
    }
}
BENCHMARK(storeWhileSaving);
