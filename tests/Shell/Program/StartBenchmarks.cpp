#include "Core/Stores/Reservations/StoredReservations.h"
#include "Core/Support/Storage/KeyValueStorage.h"
#include "Shell/Program/StartedProgram.h"

#include <benchmark/benchmark.h>

#include <QElapsedTimer>

// The argument is the number of stored reservations.
static void timeToFirstScreen(benchmark::State &state)
{
    constexpr double limit = 0.15;
    if (storeReservations(EncryptedDictionary(ResvanaCloudsDomain, "DeviceResvanas"), size_t(state.range())))
        return state.SkipWithError("The reservations weren't stored");
    KeyValueStorage::defaultStorage().synchronize();

    double fastest = std::numeric_limits<double>::infinity();
    for (auto _ : state) {
        QElapsedTimer time;
        time.start();
        const StartedProgram program;
        const double seconds = double(time.nsecsElapsed()) / 1e9;
        state.SetIterationTime(seconds);
        if (program.showsFirstScreen())
            fastest = std::min(fastest, seconds);
    }
    if (fastest > limit)
        state.SkipWithError("The first screen did not appear within 150 ms");
}
BENCHMARK(timeToFirstScreen)->Arg(0)->Arg(500)->UseManualTime()->Iterations(5)->Unit(benchmark::kMillisecond);
