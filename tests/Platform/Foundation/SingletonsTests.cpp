#include "Platform/Foundation/Singletons.h"

#include <gtest/gtest.h>

namespace {

struct Tally
{
    int count = 0;
};

struct CountsItsDestruction
{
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
