#pragma once

#include <thread>

// Reports each time the main thread is blocked for longer than the server's limit. Main thread only.
class MainThreadWatchdog
{
public:
    static MainThreadWatchdog &shared();

    void start();

private:
    std::jthread thread_; // the application's timers run on the main thread
};
