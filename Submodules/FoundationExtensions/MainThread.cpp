/*
 * Asks the main queue whether it is current, then calls or queues the work.
 */
#include "FoundationExtensions/MainThread.h"

#include "Platform/Foundation/DispatchQueue.h"

void dispatchOnMainThread(std::function<void()> work)
{
    const DispatchQueue main = DispatchQueue::main();
    if (main.isCurrent())
        work();
    else
        main.async(std::move(work));
}
