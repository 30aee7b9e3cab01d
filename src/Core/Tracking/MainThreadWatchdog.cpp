/*
 * A background thread queues a small task on the main queue, and the time until that task runs is
 * the delay of the main thread. The next task is sent only after the last was answered, so one
 * long block gives one report. The report is made by the task itself, so a block that never ends
 * is not reported.
 */
#include "Core/Tracking/MainThreadWatchdog.h"

#include "Core/Tracking/EventLog.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Platform/Foundation/DispatchQueue.h"
#include "Platform/Foundation/Singletons.h"

#include <chrono>
#include <condition_variable>

namespace {

using RealTime = std::chrono::steady_clock;

// Waits in the main queue for as long as the main thread is blocked.
struct Probe
{
    // The queued task shares ownership of the probe, so it can still lock this after the watching
    // thread has ended.
    std::mutex mutex;
    std::condition_variable_any answered;
    bool isWaiting = false;
};

void reportDelay(double seconds)
{
    // Without a limit nothing is reported. With a limit of 2, a delay of 2.0 seconds is reported
    // and 1.9 is not.
    const auto limit = RZFlatExperimentsController::sharedController().freezeThreshold();
    if (limit && seconds >= *limit)
        EventLog::skrell("kpi_freeze", SkrellType::Kpi, {{"seconds", seconds}});
}

void watchMainThread(const std::stop_token &stop)
{
    constexpr std::chrono::milliseconds interval(250);
    const auto probe = std::make_shared<Probe>();
    std::unique_lock lock(probe->mutex);
    while (!stop.stop_requested()) {
        // The condition is never true, so this is a pause that only a stop request cuts short.
        // Blocked time during the pause isn't measured: a block of 3 seconds that begins 100 ms
        // into it counts as about 2.85.
        probe->answered.wait_for(lock, stop, interval, [] { return false; });
        // Set before the task is queued, and with the mutex held until the wait below, so a quick
        // answer can't be overwritten or missed.
        probe->isWaiting = true;
        DispatchQueue::main().async([probe, sent = RealTime::now()] {
            reportDelay(std::chrono::duration<double>(RealTime::now() - sent).count());
            const std::lock_guard guard(probe->mutex);
            probe->isWaiting = false;
            probe->answered.notify_one();
        });
        probe->answered.wait(lock, stop, [&] { return !probe->isWaiting; });
    }
}

} // namespace

MainThreadWatchdog &MainThreadWatchdog::shared()
{
    return singleton<MainThreadWatchdog>();
}

void MainThreadWatchdog::start()
{
    // Further calls do nothing while the thread exists.
    if (!thread_.joinable())
        thread_ = std::jthread(watchMainThread);
}
