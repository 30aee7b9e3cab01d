/*
 * Delivers an order from a worker thread and checks that its parser runs and is destroyed on the
 * main queue.
 */
#include "Kernio/RZKOrder.h"

#include "Support/WaitFor.h"

#include <thread>

TEST(RZKOrderTests, DestroysParserOnItsQueue)
{
    struct Screen
    {
        explicit Screen(bool &wasOnMainThread) : wasOnMainThread(wasOnMainThread) {}
        ~Screen() { wasOnMainThread = DispatchQueue::main().isCurrent(); }
        bool &wasOnMainThread;
    };
    bool wasDestroyedOnMainThread = false, isDone = false;
    // The parser holds the sole reference to Screen, so Screen's destructor shows where the parser
    // is released.
    const auto order = std::make_shared<RZKOrder>(
        DispatchQueue::main(), [&isDone, screen = std::make_shared<Screen>(wasDestroyedOnMainThread)](auto &&...) {
            return [&isDone] { isDone = true; };
        });
    std::thread([&] { order->deliver({}, {}); }).join();
    EXPECT_TRUE(waitFor([&] { return isDone; }));
    EXPECT_TRUE(wasDestroyedOnMainThread);
}
