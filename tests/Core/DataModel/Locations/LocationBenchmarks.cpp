/*
 * Times city lookups in two situations: IDs that a fresh CitiesDB has not been asked for yet, and
 * one fixed ID requested again and again from the shared instance.
 */
#include "Core/DataModel/Locations/Databases/CitiesDB.h"
#include "Core/Support/Databases/RZDatabase.h"

#include <benchmark/benchmark.h>

// Uncached cities, one after the other.
static void cityFromDatabase(benchmark::State &state)
{
    std::vector<qint64> ids;
    RZDatabase::localCacheQueue().sync([&](SqliteDatabase &database) {
        logIfFailed("Reading cities",
                    database.eachRow("SELECT city_id FROM cities ORDER BY nr_hotels DESC", {},
                                     [&](const SqliteRow &row) { ids.push_back(row.value(0).toLongLong()); }));
    });
    size_t next = 0;
    auto cities = std::make_unique<CitiesDB>(RZDatabase::localCacheQueue());
    for (auto _ : state) {
        // Starting over with the same CitiesDB would ask for cities it has already looked up, so
        // the object is replaced too.
        if (next == ids.size()) {
            cities = std::make_unique<CitiesDB>(RZDatabase::localCacheQueue());
            next = 0;
        }
        benchmark::DoNotOptimize(cities->cityForID(ids[next++]));
    }
}
BENCHMARK(cityFromDatabase);

static void cityFromMemory(benchmark::State &state)
{
    for (auto _ : state)
        benchmark::DoNotOptimize(CitiesDB::instance().cityForID(-2601889));
}
BENCHMARK(cityFromMemory);
