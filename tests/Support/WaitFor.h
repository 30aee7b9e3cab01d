#pragma once

#include <QCoreApplication>
#include <QThread>

#include <functional>

// Processes events until the condition holds, and returns whether it does. Counts its pauses instead of the time, so a
// busy machine gets longer.
inline bool waitFor(const std::function<bool()> &condition, int milliseconds = 30000)
{
    for (int waited = 0; !condition() && waited < milliseconds; ++waited) {
        QCoreApplication::processEvents();
        QThread::msleep(1);
    }
    return condition();
}

// For checks that nothing more happens.
inline void processEventsFor(int milliseconds)
{
    waitFor([] { return false; }, milliseconds);
}
