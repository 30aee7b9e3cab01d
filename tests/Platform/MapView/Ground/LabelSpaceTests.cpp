/*
 * Checks that a slanted label claims only a strip along its line, and that a refused label claims
 * nothing.
 */
#include "Platform/MapView/Ground/LabelSpace.h"

#include <gtest/gtest.h>

TEST(LabelSpaceTests, SlantedLabelTakesOnlyTheSpaceAlongIt)
{
    LabelSpace space;
    ASSERT_TRUE(space.takeAlong({-50, -50, 100, 100}, 12));
    EXPECT_FALSE(space.takeAlong({0, 80, 80, 0}, 12));
    EXPECT_FALSE(space.take({-45, -45, 4, 4}));
    // Runs parallel to the first line, about 28 away, although their bounding boxes overlap.
    EXPECT_TRUE(space.takeAlong({0, -40, 140, 100}, 12));
}

TEST(LabelSpaceTests, RefusedLabelTakesNothing)
{
    LabelSpace space;
    ASSERT_TRUE(space.take({60, 60, 10, 10}));
    EXPECT_FALSE(space.takeAll({{0, 0, 10, 10}, {65, 65, 10, 10}}));
    EXPECT_TRUE(space.take({0, 0, 10, 10}));
}
