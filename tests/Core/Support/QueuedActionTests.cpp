/*
 * Checks an action that waits for a reactive condition behind a loading sheet. If the condition
 * holds, the action runs at once; otherwise it is kept until the condition turns true or the sheet
 * is closed. The queue is one instance for all tests and holds one action at a time, while each
 * test plugs in its own application double.
 */
#include "Core/Support/ApplicationDouble.h"
#include "Core/Support/RZQueuedAction.h"
#include "ReactiveValues/RVTransaction.h"
#include "ReactiveValues/RVVariable.h"

#include <gtest/gtest.h>

class QueuedActionTests : public testing::Test
{
protected:
    QueuedActionTests() { ApplicationServices::plugIn(application); }

    std::function<void()> note(const char *name)
    {
        return [this, name] { ran << name; };
    }

    const std::shared_ptr<ApplicationDouble> application = std::make_shared<ApplicationDouble>();
    RVVariable<bool> isLoaded{false};
    QStringList ran;
};

TEST_F(QueuedActionTests, ShowsLoadingSheetUntilConditionIsTrue)
{
    RZQueuedAction &queue = RZQueuedAction::instance();
    queue.when(isLoaded, note("first"), "Loading");
    // Replaces the first action, which therefore never runs, and updates the sheet.
    queue.when(isLoaded, note("second"), "Still loading");
    EXPECT_EQ(application->sheet, "Still loading");
    isLoaded.setValue(true);
    EXPECT_EQ(ran, QStringList{"second"});
    EXPECT_EQ(application->sheet, "");
    // A second change to true must not run the action again, since it is dropped after running.
    isLoaded.setValue(false);
    isLoaded.setValue(true);
    EXPECT_EQ(ran, QStringList{"second"});
    queue.when(isLoaded, note("third"), "Loading");
    EXPECT_EQ(ran, (QStringList{"second", "third"}));
}

TEST_F(QueuedActionTests, WaitsForDirtyCondition)
{
    isLoaded.setValue(true);
    // Inside the transaction the condition is dirty. Its value is true already, but the action has
    // to wait until the transaction ends.
    RVTransaction::wrap(isLoaded, [this] {
        RZQueuedAction::instance().when(isLoaded, note("action"), "Loading");
        EXPECT_EQ(ran, QStringList());
    });
    EXPECT_EQ(ran, QStringList{"action"});
    EXPECT_EQ(application->sheet, "");
}

TEST_F(QueuedActionTests, ClosingSheetDropsAction)
{
    RZQueuedAction::instance().when(isLoaded, note("action"), "Loading", note("closed"));
    // Stands for the user closing the sheet: the last callback runs and the action is forgotten.
    application->closed();
    isLoaded.setValue(true);
    EXPECT_EQ(ran, QStringList{"closed"});

    RVVariable<bool> never{false};
    RZQueuedAction::instance().when(never, note("never"), "Loading");
    // Running at once also discards the action still waiting for the other condition, and its
    // sheet with it.
    RZQueuedAction::instance().when(isLoaded, note("at once"), "Loading");
    EXPECT_EQ(application->sheet, ""); // no action is pending
}
