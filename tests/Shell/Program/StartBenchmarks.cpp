#include "Shell/Program/StartedProgram.h"

#include <benchmark/benchmark.h>

#include <QElapsedTimer>

static void timeToFirstScreen(benchmark::State &state)
{
    constexpr double limit = 0.3;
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
        state.SkipWithError("The first screen did not appear within 300 ms");
}
BENCHMARK(timeToFirstScreen)->UseManualTime()->Iterations(5)->Unit(benchmark::kMillisecond);
