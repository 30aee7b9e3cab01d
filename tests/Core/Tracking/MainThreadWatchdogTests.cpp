/*
 * Checks that a blocked main thread leads to a freeze event.
 */
#include "Core/Tracking/MainThreadWatchdog.h"

#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Core/Tracking/RZSkrellManager.h"
#include "Support/WaitFor.h"

#include <gtest/gtest.h>

TEST(MainThreadWatchdogTests, ReportsWhenMainThreadIsBlocked)
{
    RZFlatExperimentsController::sharedController().setFreezeThreshold(0.1);
    MainThreadWatchdog::shared().start();
    // Blocks for ten times the 0.1 s threshold; the event may arrive later, hence the wait.
    QThread::sleep(1);
    EXPECT_TRUE(waitFor([] { return RZSkrellManager::sharedSkrellManager().numberOfSkrells("kpi_freeze") > 0; }));
}
