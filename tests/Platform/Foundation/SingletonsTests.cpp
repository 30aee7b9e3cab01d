/*
 * Checks how long singletons live. Application singletons go with Singletons::reset, device
 * singletons survive it, and session singletons go with SessionSingletons::reset; the same type
 * has a separate instance in each group. Tally makes this visible, because a new instance counts
 * from 0.
 */
#include "Platform/Foundation/Singletons.h"

#include "Platform/Foundation/Clock.h"
#include "Platform/Foundation/DispatchQueue.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/Foundation/SessionSingletons.h"

#include <gtest/gtest.h>

#include <QCoreApplication>

namespace {

struct Tally
{
    int count = 0;
};

struct CountsItsDestruction
{
    // Creates a Tally during the reset if there is none yet. The reset has to destroy that one as
    // well, or the test below would read 1.
    ~CountsItsDestruction() { ++singleton<Tally>().count; }
};

} // namespace

TEST(SingletonsTests, RestartResetsApplicationStateAndKeepsDeviceState)
{
    singleton<Tally>().count = 1;
    deviceSingleton<Tally>().count = 2;
    EXPECT_EQ(singleton<Tally>().count, 1);

    Singletons::reset(Singletons::Lifetime::Application);
    EXPECT_EQ(singleton<Tally>().count, 0);
    EXPECT_EQ(deviceSingleton<Tally>().count, 2);
}

TEST(SingletonsTests, ResetAlsoDestroysSingletonsCreatedByDestructors)
{
    singleton<CountsItsDestruction>();
    Singletons::reset(Singletons::Lifetime::Application);
    EXPECT_EQ(singleton<Tally>().count, 0);
}

TEST(SingletonsTests, ResetDropsTimersQueuedCallbacksAndObservers)
{
    int calls = 0;
    const auto count = [&](auto &&...) { ++calls; };
    const QString name = "SingletonsTestsNotification";
    Clock::hold();
    const Subscription timer = Clock::after(1, count), frames = Clock::eachFrame(count);
    const Subscription observation = NotificationCenter::observe(name, count);
    // The reset may find the outer block waiting or its callback already queued on the main queue;
    // in both cases count must not run.
    DispatchQueue::background().async([count] { DispatchQueue::main().async(count); });

    Singletons::reset(Singletons::Lifetime::Application);
    // Goes past the timer's delay of 1, so a surviving timer would fire.
    Clock::advance(2);
    NotificationCenter::post(name);
    QCoreApplication::processEvents();
    EXPECT_EQ(calls, 0);
}

TEST(SingletonsTests, SessionSingletonStartsAnewWithEachSession)
{
    sessionSingleton<Tally>().count = 1;
    EXPECT_EQ(sessionSingleton<Tally>().count, 1);
    EXPECT_EQ(singleton<Tally>().count, 0);
    SessionSingletons::reset();
    EXPECT_EQ(sessionSingleton<Tally>().count, 0);
}
