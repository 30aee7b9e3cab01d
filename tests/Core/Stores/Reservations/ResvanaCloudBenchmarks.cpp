/*
 * Measures how long it takes to read 500 reservations from encrypted storage and rebuild them;
 * they are saved once, before the timed loop.
 */
#include "Core/DataModel/CompletedReservation/RZCompletedResvana.h"
#include "Core/Stores/Reservations/StoredReservations.h"

#include <benchmark/benchmark.h>

// The background part of a load: decrypting, decoding and restoring.
static void load500Reservations(benchmark::State &state)
{
    const EncryptedDictionary dictionary(ResvanaCloudsDomain, "BenchmarkResvanas");
    const Error saving = storeReservations(dictionary, 500);
    for (auto _ : state) {
        Error error;
        CompletedResvanas restored;
        for (const QVariant &saved : dictionary.read(&error))
            restored.push_back(RZCompletedResvana::fromSavedDictionary(saved.toMap()));
        // Checked in each pass, so that a load that fails early can't pass for a fast one.
        if (saving || error || restored.size() != 500)
            state.SkipWithError("The reservations weren't loaded");
    }
    // The dictionary is persistent and would otherwise outlive the run.
    dictionary.removeAll();
}
BENCHMARK(load500Reservations)->Unit(benchmark::kMillisecond);
