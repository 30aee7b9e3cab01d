#include "Core/Tracking/MainThreadWatchdog.h"

#include "Core/Tracking/EventLog.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Platform/Foundation/Singletons.h"
#include "Platform/Foundation/Weak.h"

#include <chrono>

using RealTime = std::chrono::steady_clock;

static void reportDelay(double seconds)
{
    const auto limit = RZFlatExperimentsController::sharedController().freezeThreshold();
    if (limit && seconds >= *limit)
        EventLog::skrell("kpi_freeze", SkrellType::Kpi, {{"seconds", seconds}});
}

MainThreadWatchdog &MainThreadWatchdog::shared()
{
    return *singleton([] { return std::make_shared<MainThreadWatchdog>(); });
}

void MainThreadWatchdog::start()
{
    if (!nextProbe_)
        scheduleProbe();
}

// Each probe waits in the main queue for as long as the main thread is blocked.
void MainThreadWatchdog::scheduleProbe()
{
    constexpr double interval = 0.25;
    const auto answer = guarded(this, [this](RealTime::time_point sent) {
        reportDelay(std::chrono::duration<double>(RealTime::now() - sent).count());
        scheduleProbe();
    });
    nextProbe_ = queue_.after(
        interval, [answer] { DispatchQueue::main().async([answer, sent = RealTime::now()] { answer(sent); }); });
}
