/*
 * Checks the order, exclusion and waiting rules of dispatch queues and the timers of the clock
 * that delayed work runs on. Most timer tests hold the clock and move it by hand, so due times are
 * exact and nothing really waits. Work sent to the main queue also needs the event loop to be run
 * before its effect can be seen.
 */
#include "Platform/Foundation/Clock.h"
#include "Platform/Foundation/DispatchQueue.h"

#include <gtest/gtest.h>

#include <QCoreApplication>
#include <QElapsedTimer>

#include <thread>

TEST(DispatchQueueTests, SerialQueueRunsTasksInOrderOneAtATime)
{
    const DispatchQueue queue("test.order");
    std::vector<int> order;
    for (int i = 0; i < 1000; ++i)
        queue.async([&, i] { order.push_back(i); });
    // An empty sync returns once everything queued before it has run, so the vector can then be
    // read without a lock.
    ASSERT_TRUE(queue.sync([] {}));
    ASSERT_EQ(order.size(), 1000u);
    EXPECT_TRUE(std::ranges::is_sorted(order));
}

TEST(DispatchQueueTests, RefusesSyncFromSameQueue)
{
    const DispatchQueue queue("test.itself");
    bool ran = false, refused = false;
    // Waiting for the queue from inside one of its own tasks would never end, so sync returns
    // false and drops the task.
    ASSERT_TRUE(queue.sync([&] { refused = !queue.sync([&] { ran = true; }); }));
    EXPECT_TRUE(refused);
    EXPECT_FALSE(ran);
    // The test itself runs on the main thread, so the same rule applies to the main queue.
    EXPECT_FALSE(DispatchQueue::main().sync([] {}));

    // Also refused indirectly, through another queue.
    const DispatchQueue other("test.other");
    ASSERT_TRUE(queue.sync([&] { EXPECT_TRUE(other.sync([&] { refused = !queue.sync([&] { ran = true; }); })); }));
    EXPECT_TRUE(refused);
    EXPECT_FALSE(ran);
}

TEST(DispatchQueueTests, SyncAndAsyncTasksNeverOverlap)
{
    const DispatchQueue queue("test.waiting");
    int pieces = 0; // no mutex: the queue serialises access
    std::vector<std::thread> threads;
    for (int i = 0; i < 4; ++i) {
        threads.emplace_back([&] {
            for (int j = 0; j < 2000; ++j) {
                queue.async([&] { ++pieces; });
                EXPECT_TRUE(queue.sync([&] { ++pieces; }));
            }
        });
    }
    for (std::thread &thread : threads)
        thread.join();
    ASSERT_TRUE(queue.sync([] {}));
    // Four threads add 2000 pieces in each of two ways: 4 * 2000 * 2 = 16000. An overlap could
    // lose an increment.
    EXPECT_EQ(pieces, 16000);
}

TEST(DispatchQueueTests, ABarrierRunsAlone)
{
    std::atomic<int> running = 0;
    // The value -1 means that the barrier has not run yet, as opposed to 0, which means that it
    // ran alone.
    std::atomic<int> besideBarrier = -1;
    const DispatchQueue queue = DispatchQueue::background();
    auto piece = [&] {
        ++running;
        std::this_thread::sleep_for(std::chrono::milliseconds(1));
        --running;
    };
    for (int i = 0; i < 40; ++i)
        queue.async(piece);
    queue.barrier([&] { besideBarrier = running.load(); });
    for (int i = 0; i < 40; ++i)
        queue.async(piece);
    ASSERT_TRUE(queue.sync([] {}));
    queue.barrier([] {});
    while (running || besideBarrier < 0)
        std::this_thread::yield();
    EXPECT_EQ(besideBarrier, 0);
}

TEST(DispatchQueueTests, DelayedWorkFollowsTheClockAndCanBeCancelled)
{
    Clock::hold();
    QStringList ran;
    auto second = DispatchQueue::main().after(2, [&] { ran << "second"; });
    auto first = DispatchQueue::main().after(1, [&] { ran << "first"; });
    auto cancelled = DispatchQueue::main().after(1.5, [&] { ran << "cancelled"; });
    auto each = Clock::every(0.5, [&] { ran << "each"; });
    Clock::advance(1.2);
    QCoreApplication::processEvents();
    // By 1.2 the repeating timer has fired at 0.5 and 1.0, and the first delayed task was due at
    // 1.
    EXPECT_EQ(ran, (QStringList{"each", "each", "first"}));
    cancelled.end();
    each.end();
    // Moves from 1.2 to 2.2, past the cancelled task's 1.5 and the second task's 2.
    Clock::advance(1);
    QCoreApplication::processEvents();
    EXPECT_EQ(ran.mid(3), QStringList{"second"});
}

TEST(DispatchQueueTests, RestartedTimerFiresOnceAfterLastRestart)
{
    Clock::hold();
    const double start = Clock::now();
    QStringList ran;
    Subscription quiet;
    const auto happened = [&](const QString &what) {
        // Assigning a new subscription ends the timer held before, so "a" and "b" never fire.
        quiet = Clock::after(1, [&, what] { ran << what + QString::number(Clock::now() - start, 'f', 1); });
    };
    happened("a");
    Clock::advance(0.5);
    happened("b");
    Clock::advance(0.4);
    happened("c");
    Clock::advance(5);
    // The last start is at 0.5 + 0.4 = 0.9. The callback sees its due time of 1.9, although the
    // clock is on its way to 5.9.
    EXPECT_EQ(ran, QStringList{"c1.9"});
}

TEST(DispatchQueueTests, TheRealClockWakesTheMainThread)
{
    int frames = 0;
    bool done = false;
    auto frame = Clock::eachFrame([&] { ++frames; });
    auto delay = Clock::after(0.1, [&] { done = true; });
    QElapsedTimer waited;
    waited.start();
    // The call sleeps until an event arrives, so the clock has to wake the loop by itself. The
    // limit of five seconds is checked only between events.
    while ((!done || frames < 2) && waited.elapsed() < 5000)
        QCoreApplication::processEvents(QEventLoop::WaitForMoreEvents);
    EXPECT_TRUE(done);
    EXPECT_GE(frames, 2);
}

TEST(DispatchQueueTests, RepeatingTimerContinuesWhenClockAdvancesInCallback)
{
    Clock::hold();
    int runs = 0, others = 0;
    auto other = Clock::every(0.1, [&] { ++others; });
    auto each = Clock::every(1, [&] {
        // Moves the clock from within a callback of the outer advance; both timers must go on
        // afterwards.
        if (++runs == 1)
            Clock::advance(0.5);
    });
    // Ending slightly past 4 keeps the last due times of both timers clear of rounding errors.
    Clock::advance(4.05);
    EXPECT_GE(runs, 3);
    EXPECT_GE(others, 40);
}

namespace {

// Constructed before main(), so it is destroyed after all statics created later.
struct DestroyedLast
{
    ~DestroyedLast()
    {
        if (work)
            work();
    }
    void (*work)() = nullptr;
} lastOfAll;

} // namespace

TEST(DispatchQueueTests, SharedQueuesAcceptWorkDuringStaticDestruction)
{
    // This style starts the test program afresh for the child process, because threads of the
    // queues would not survive a plain fork.
    GTEST_FLAG_SET(death_test_style, "threadsafe");
    const auto end = [] {
        // Uses the shared queue once before the exit, so that whatever it sets up exists when
        // destruction begins.
        DispatchQueue::background();
        lastOfAll.work = [] {
            // The task ends the process with code 0. If it is never run, the sleep passes and the
            // process ends with the code 1 given to exit.
            DispatchQueue::background().async([] { std::_Exit(0); });
            std::this_thread::sleep_for(std::chrono::seconds(5));
        };
        std::exit(1);
    };
    EXPECT_EXIT(end(), testing::ExitedWithCode(0), "");
}
