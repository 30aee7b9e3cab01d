/*
 * Measures how long the program takes to show its first screen and how much memory it then uses.
 * Each benchmark first prepares stored data, then launches the executable repeatedly as a separate
 * process, which finds that data through the application's folder.
 */
#include "Core/Stores/Reservations/StoredReservations.h"
#include "Core/Support/Storage/KeyValueStorage.h"
#include "Shell/Program/StartedProgram.h"
#include "Shell/Program/StartedServers.h"
#include "Shell/Program/Traveller.h"
#include "servers/Methods/Accounts/Accounts.h"

#include <benchmark/benchmark.h>

#include <QElapsedTimer>

// Judges the fastest start, which other load disturbs least, but the highest memory use. The
// fastest time begins at infinity, so the benchmark fails if no start shows a first screen. A
// start of 120,000,000 ns counts as 0.12 s, is reported as 120 ms, and passes the limit of 0.15 s.
static void startProgram(benchmark::State &state, const QStringList &arguments = {})
{
    constexpr double limit = 0.15, memoryLimit = 65;
    double fastest = std::numeric_limits<double>::infinity(), megabytes = 0;
    for (auto _ : state) {
        QElapsedTimer time;
        time.start();
        // The constructor returns once the first screen is logged, so the time read next covers
        // the whole launch. Killing the process falls outside it.
        const StartedProgram program(arguments);
        const double seconds = double(time.nsecsElapsed()) / 1e9;
        state.SetIterationTime(seconds);
        if (program.showsFirstScreen())
            fastest = std::min(fastest, seconds);
        megabytes = std::max(megabytes, program.megabytes());
    }
    state.counters["ms at best"] = fastest * 1e3;
    state.counters["MB"] = megabytes;
    if (fastest > limit || megabytes > memoryLimit)
        state.SkipWithError(qPrintable(QString("%1 ms, %2 MB").arg(fastest * 1e3).arg(megabytes)));
}

// The argument is the number of stored reservations.
static void timeToFirstScreen(benchmark::State &state)
{
    if (storeReservations(EncryptedDictionary(ResvanaCloudsDomain, "DeviceResvanas"), size_t(state.range())))
        return state.SkipWithError("The reservations weren't stored");
    // The reservations must be written out before another process can read them.
    KeyValueStorage::defaultStorage().synchronize();
    startProgram(state);
}
BENCHMARK(timeToFirstScreen)->Arg(0)->Arg(500)->UseManualTime()->Iterations(5)->Unit(benchmark::kMillisecond);

// A signed-in member who has used every part of the application.
static void timeToFirstScreenOfMember(benchmark::State &state)
{
    const bool onTablet = state.range();
    const StartedServers servers;
    const QTemporaryDir data;
    AppFolders::setRoot(data.path());
    {
        // The traveller must be gone before the singletons are reset and the measured program
        // starts on the same data.
        Traveller traveller(onTablet);
        traveller.signIn("member@example.com", demoPassword());
        traveller.openAllMenuEntries();
        const Hotels hotels = traveller.searchLisbon();
        for (size_t index = 0; index < 20; ++index)
            traveller.visit(hotels.at(index));
    }
    Singletons::reset(Singletons::Lifetime::Application);
    startProgram(state, onTablet ? QStringList("--tablet") : QStringList());
}
BENCHMARK(timeToFirstScreenOfMember)
    ->ArgName("tablet")
    ->Arg(false)
    ->Arg(true)
    ->UseManualTime()
    ->Iterations(10)
    ->Unit(benchmark::kMillisecond);
