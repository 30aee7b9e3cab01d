#pragma once

#include "Platform/Foundation/DispatchQueue.h"
#include "Platform/Foundation/Object.h"

// Reports each time the main thread is blocked for longer than the server's limit. Main thread only.
class MainThreadWatchdog : public Object
{
public:
    static MainThreadWatchdog &shared();

    void start();

private:
    void scheduleProbe();

    const DispatchQueue queue_{"main thread watchdog"};
    Subscription nextProbe_;
};
