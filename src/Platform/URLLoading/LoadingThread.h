#pragma once

#include <functional>

class QObject;

// The thread that runs all transfers. Started on first use and stopped at exit.
class LoadingThread
{
public:
    // Runs the work on the loading thread, in FIFO order. Work submitted during shutdown is dropped.
    static void run(std::function<void()> work);
    // The parent for objects that live as long as the thread.
    static QObject *context();
};
