#include "Core/Tracking/MainThreadWatchdog.h"

#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Core/Tracking/RZSkrellManager.h"
#include "Support/WaitFor.h"

#include <gtest/gtest.h>

TEST(MainThreadWatchdogTests, ReportsDelaysAboveLimit)
{
    RZFlatExperimentsController::sharedController().setFreezeThreshold(0);
    MainThreadWatchdog::shared().start();
    EXPECT_TRUE(waitFor([] { return RZSkrellManager::sharedSkrellManager().numberOfSkrells("kpi_freeze") > 0; }));
}
