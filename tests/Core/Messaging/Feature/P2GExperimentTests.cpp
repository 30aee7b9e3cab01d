#include "Core/DataModel/CompletedReservation/RZCompletedResvana.h"
#include "Core/Messaging/Feature/P2GExperiment.h"
#include "Core/Networking/ServersUnderTest.h"
#include "Core/Support/Identity/TestAccount.h"
#include "Core/Tracking/ExperimentVariant.h"

using enum P2GExperiment::State;

class P2GExperimentTests : public ServersUnderTest
{
protected:
    static void signIn(qint64 account) { TestAccount::signIn(tokenFor(account), account); }
    static bool waitForCheck(const P2GExperiment &experiment)
    {
        return waitFor([&] { return !experiment.isRechecking(); });
    }
    static bool override(P2GExperiment &experiment, P2GExperiment::State state)
    {
        std::optional<bool> isSuccess;
        experiment.overrideWithState(state, [&](bool success) { isSuccess = success; });
        // The callback alone is not enough: a recheck may still be running and could change the
        // state after the caller has read it.
        EXPECT_TRUE(waitFor([&] { return isSuccess.has_value() && !experiment.isRechecking(); }));
        return isSuccess.value_or(false);
    }
};

TEST_F(P2GExperimentTests, FollowsServerForEachUser)
{
    const auto experiment = std::make_shared<P2GExperiment>();
    QList<int> previousStates;
    const Subscription changes =
        NotificationCenter::observe(P2GExperimentChangedNotification, [&](const Notification &change) {
            previousStates << change.info[P2GExperimentChangedNotificationPreviousStateKey].toInt();
        });
    // This attempt must fail without a notification, or previousStates would get an extra entry at
    // its front.
    EXPECT_FALSE(override(*experiment, InVariant)) << "while signed out";
    signIn(DemoAccount::Plain);
    ASSERT_TRUE(waitForCheck(*experiment));
    EXPECT_EQ(experiment->state(), InVariant);
    for (const auto state : {WasInVariant, Off, InVariant}) {
        EXPECT_TRUE(override(*experiment, state));
        EXPECT_EQ(experiment->state(), state);
    }
    experiment->updateWithInVariant(true, true);
    TestAccount::signOut();
    EXPECT_EQ(experiment->state(), Off);
    // Sign-in leaves Off (0), the three overrides leave InVariant (2), WasInVariant (1) and Off
    // (0), and sign-out leaves InVariant (2). The update with an unchanged state adds nothing.
    EXPECT_EQ(previousStates, QList<int>({0, 2, 1, 0, 2}));
}

TEST_F(P2GExperimentTests, KeepsStateAfterFailedCheckAndRestart)
{
    const auto experiment = std::make_shared<P2GExperiment>();
    signIn(DemoAccount::Plain);
    ASSERT_TRUE(waitForCheck(*experiment));
    const QVariantMap faults[] = {{{"fault", "status"}, {"amount", 500}},
                                  {{"fault", "fault"}, {"amount", 1003}},
                                  {{"fault", "body"}, {"body", QVariantMap{{"status", "error"}}}}};
    for (QVariantMap fault : faults) {
        // Drops the previous fault, so that each round meets just its own.
        servers().faults().clear();
        fault["calls"] = "mobile.getP2GFeatureStatus";
        injectFault(fault);
        experiment->recheck();
        ASSERT_TRUE(waitForCheck(*experiment));
        EXPECT_EQ(experiment->state(), InVariant);
    }
    // The new object is not given time for a check, so its state has to come from what was kept.
    EXPECT_EQ(std::make_shared<P2GExperiment>()->state(), InVariant);
}

TEST_F(P2GExperimentTests, ShowsEntryPointForResponsivePropertyToUserWithFeature)
{
    RZCompletedResvana responsive, other;
    responsive.hotelResponsive = true;
    EXPECT_EQ(P2GExperiment::sharedExperiment(), nullptr);
    const ExperimentVariant enabled("pb_enable_p2g_iphone", 1);
    signIn(DemoAccount::Plain);
    // The shared experiment is null until the variant is set to 1, so it may be dereferenced only
    // after that.
    P2GExperiment &experiment = *P2GExperiment::sharedExperiment();
    EXPECT_FALSE(experiment.shouldShowEntryPointForResvana(responsive));
    // WasInVariant is enough to show the entry point; the property must be responsive as well.
    // Below, variant 2 hides it again although the state is the same.
    experiment.setState(WasInVariant);
    EXPECT_TRUE(experiment.shouldShowEntryPointForResvana(responsive));
    EXPECT_FALSE(experiment.shouldShowEntryPointForResvana(other));
    const ExperimentVariant hidden("pb_enable_p2g_iphone", 2);
    EXPECT_FALSE(experiment.shouldShowEntryPointForResvana(responsive));
}
