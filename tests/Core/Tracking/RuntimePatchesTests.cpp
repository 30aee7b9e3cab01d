/*
 * Checks that patches are reported but not run: exit() would end the test process.
 */
#include "Core/Tracking/RZSkrellManager.h"
#include "Core/Tracking/RuntimePatches.h"

#include <gtest/gtest.h>

TEST(RuntimePatchesTests, ReportsPatchesWithoutRunningThem)
{
    RZSkrellManager &events = RZSkrellManager::sharedSkrellManager();
    reportIgnoredPatches({});
    EXPECT_EQ(events.numberOfSkrells("runtime_patches_ignored"), 0);
    // Two patches in one call make a single event.
    reportIgnoredPatches({{{"code", "exit()"}}, {{"code", "exit()"}}});
    EXPECT_EQ(events.numberOfSkrells("runtime_patches_ignored"), 1);
}
