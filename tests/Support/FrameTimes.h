#pragma once

#include <benchmark/benchmark.h>

#include <algorithm>
#include <ctime>
#include <vector>

// Collects the main thread's CPU time for each frame of a benchmark, which other load on the machine doesn't distort.
class FrameTimes
{
public:
    void measure(const auto &frame)
    {
        const double start = milliseconds();
        frame();
        times_.push_back(milliseconds() - start);
    }

    void report(benchmark::State &state)
    {
        std::ranges::sort(times_);
        // A busy machine changes this least, so compare it between two versions.
        state.counters["ms at the median"] = times_[times_.size() / 2];
        state.counters["ms at the 99th percentile"] = times_[times_.size() * 99 / 100];
        state.counters["ms at most"] = times_.back();
    }

private:
    static double milliseconds()
    {
        timespec time;
        clock_gettime(CLOCK_THREAD_CPUTIME_ID, &time);
        return double(time.tv_sec) * 1e3 + double(time.tv_nsec) / 1e6;
    }

    std::vector<double> times_;
};
