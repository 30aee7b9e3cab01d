#pragma once

#include <functional>

class QObject;

// The thread on which all transfers run, from the first one until the application ends.
class LoadingThread
{
public:
    // Runs there after all that was handed over before. What comes when the application is ending is dropped.
    static void run(std::function<void()> work);
    static bool isCurrent();
    // Whatever lives as long as the thread is its child.
    static QObject *context();
};
