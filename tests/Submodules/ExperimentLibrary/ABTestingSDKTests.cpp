/*
 * Runs ABTestingSDK against an in-process server and a pinned time, from fetching and retrying to
 * tracking, overrides and stored state. A test scripts the server's answer first, then calls the
 * library or moves the time, and finally checks variants, the number of fetches or the reported
 * payloads. Calendar supplies the time for throttling and elapsed seconds, while Clock drives the
 * retries. The fixture's temporary folder holds the library's state, so a second instance on the
 * same path stands for a new launch.
 */
#include "ExperimentLibrary/ABTestingSDK.h"

#include "Platform/Foundation/Calendar.h"
#include "Platform/Foundation/Clock.h"
#include "Platform/Foundation/NotificationCenter.h"

#include <QTemporaryDir>

#include <gtest/gtest.h>

// Calls completions before returning, so the effect of refresh() or reportNow() can be checked on
// the next line. One error field decides the outcome of both fetches and reports.
class FakeExperimentServer : public ExperimentServer
{
public:
    void fetchExperiments(std::function<void(const QVariantMap &, const Error &)> completion) override
    {
        ++fetches;
        completion(experiments, error);
    }
    void report(const QVariantMap &payload, std::function<void(const Error &)> completion) override
    {
        // Stored before the outcome is passed on, so a failed report is counted as well.
        reports << payload;
        completion(error);
    }

    QVariantMap experiments;
    Error error;
    int fetches = 0;
    QList<QVariantMap> reports;
};

static QVariantMap assigned(int variant)
{
    return {{"id", 7}, {"variant", variant}, {"track", true}};
}

class ABTestingSDKTests : public testing::Test
{
protected:
    ABTestingSDKTests()
    {
        Calendar::setNow(start);
        library->setServer(server);
    }

    const QDateTime start{QDate(2027, 3, 1), QTime(12, 0), Qt::UTC};
    std::shared_ptr<FakeExperimentServer> server = std::make_shared<FakeExperimentServer>();
    const QTemporaryDir folder;
    // Declared after folder because it needs the path; members are destroyed in reverse, so the
    // fixture lets go of the library before the folder is removed.
    std::shared_ptr<ABTestingSDK> library = std::make_shared<ABTestingSDK>(folder.path());
};

TEST_F(ABTestingSDKTests, VariantsAreTheBaseUntilTheServerAssignsThem)
{
    int refreshes = 0;
    auto refreshed = NotificationCenter::observe(kDidRefreshRemoteExperiments, [&](auto &) { ++refreshes; });
    // "broken" has no variant and must stay at the base, 0, without spoiling its neighbour.
    server->experiments = {{"new_map", assigned(2)}, {"broken", QVariantMap{{"id", 1}}}};
    EXPECT_EQ(library->variant("new_map"), 0);
    library->refresh();
    // Repeated at the same moment, so it is throttled: one fetch and one notification in total.
    library->refresh();
    EXPECT_EQ(server->fetches, 1);
    EXPECT_EQ(refreshes, 1);
    EXPECT_EQ(library->variant("new_map"), 2);
    EXPECT_EQ(library->variant("broken"), 0);

    server->experiments = {};
    // 1800 seconds are enough for another fetch. An experiment missing from the new answer falls
    // back to the base.
    Calendar::setNow(start.addSecs(1800));
    library->refresh();
    EXPECT_EQ(library->variant("new_map"), 0);

    server->error = Error("NSURLErrorDomain", -1009);
    Calendar::setNow(start.addSecs(3600));
    library->refresh();
    library->refresh();
    EXPECT_EQ(server->fetches, 4); // a failed fetch isn't throttled
    // The two successful fetches notified; the two failed ones didn't.
    EXPECT_EQ(refreshes, 2);
}

TEST_F(ABTestingSDKTests, RepeatsFailedRefreshOnlyUntilVariantsAreStored)
{
    // Holding the clock leaves it to advance() to make the retries due.
    Clock::hold();
    const Error offline("NSURLErrorDomain", -1009);
    server->experiments = {{"new_map", assigned(2)}};
    server->error = offline;
    library->refresh();
    // The first retry is due within these 61 seconds. It fails too, which leads to another within
    // the next 60; that one succeeds and stores variant 2.
    Clock::advance(61);
    EXPECT_EQ(server->fetches, 2);
    server->error = {};
    Clock::advance(60);
    EXPECT_EQ(server->fetches, 3);
    EXPECT_EQ(library->variant("new_map"), 2);

    server->error = offline;
    Calendar::setNow(start.addSecs(3600));
    library->refresh();
    // The fourth fetch is the refresh() above. Its failure isn't retried, since variants are
    // already stored from the earlier success.
    Clock::advance(120);
    EXPECT_EQ(server->fetches, 4);
}

TEST_F(ABTestingSDKTests, ReportsEachMilestoneOnce)
{
    library->trackVariant("new_map");
    // A repeated exposure adds nothing to the payload.
    library->trackVariant("new_map");
    library->trackStage(2, "new_map");
    library->trackCustomGoal(1, "new_map");
    library->trackPredefinedGoal("customer_logged_in");
    Calendar::setNow(start.addSecs(40));
    server->error = Error("NSURLErrorDomain", -1009);
    // The failed report must leave the milestones pending, so the next call sends the same payload
    // again.
    library->reportNow();
    server->error = {};
    library->reportNow();

    // The inner keys are the variant, stage or goal, and the values are the seconds since it was
    // tracked: 40 here. No variants were fetched, so the exposure is for "0". A predefined goal
    // belongs to no experiment and is filed under "*".
    const QVariantMap payload{
        {"track_experiments", QVariantMap{{"new_map", QVariantMap{{"0", 40}}}}},
        {"track_stages", QVariantMap{{"new_map", QVariantMap{{"2", 40}}}}},
        {"track_goals",
         QVariantMap{{"*", QVariantMap{{"customer_logged_in", 40}}}, {"new_map", QVariantMap{{"1", 40}}}}},
    };
    EXPECT_EQ(server->reports, (QList{payload, payload}));

    // Exposure and stage were delivered, so tracking them again leaves nothing to send and the
    // server isn't called.
    library->trackVariant("new_map");
    library->trackStage(2, "new_map");
    library->reportNow();
    EXPECT_EQ(server->reports.size(), 2);
    // Unlike exposures and stages, a custom goal counts again after it was reported.
    library->trackCustomGoal(1, "new_map");
    library->reportNow();
    EXPECT_EQ(server->reports.last().keys(), QStringList{"track_goals"});
}

TEST_F(ABTestingSDKTests, ReportsExposureOnceTheServerTracksTheExperiment)
{
    QVariantMap experiment = assigned(2);
    experiment["track"] = false;
    server->experiments = {{"new_map", experiment}};
    library->refresh();
    // With "track" off the assigned variant is still returned, but no exposure is recorded.
    EXPECT_EQ(library->trackVariant("new_map"), 2);
    EXPECT_TRUE(library->experimentTrackingPayloadDictionary().isEmpty());

    server->experiments = {{"new_map", assigned(2)}};
    Calendar::setNow(start.addSecs(1800));
    library->refresh();
    // The untracked call above must not count as the exposure, or this one would be dropped as a
    // repeat. No time has passed since, hence the 0.
    library->trackVariant("new_map");
    EXPECT_EQ(library->experimentTrackingPayloadDictionary(),
              (QVariantMap{{"track_experiments", QVariantMap{{"new_map", QVariantMap{{"2", 0}}}}}}));
}

TEST_F(ABTestingSDKTests, OverridesTakePrecedenceOverServer)
{
    server->experiments = {{"new_map", assigned(2)}};
    library->setAllExperimentsVariantOne();
    library->refresh();
    EXPECT_EQ(library->variant("new_map"), 1);
    // The blanket override also covers names that the server didn't list.
    EXPECT_EQ(library->trackVariant("never_heard_of"), 1);
    library->setAllExperimentsBase();
    EXPECT_EQ(library->trackVariant("new_map"), 0);
    // An override for one experiment wins over the blanket base set before it.
    library->overrideVariant("new_map", 3);
    EXPECT_EQ(library->trackVariant("new_map"), 3);
    // Clears both kinds of override, so the fetched variant shows again and an unknown name
    // returns to 0.
    library->setAllExperimentsToServerVariant();
    EXPECT_EQ(library->variant("new_map"), 2);
    EXPECT_EQ(library->variant("never_heard_of"), 0);
}

TEST_F(ABTestingSDKTests, ACopyExperimentReplacesTextsOfItsLanguage)
{
    QVariantMap copy = assigned(1);
    copy["texts"] = QVariantMap{{"de", QVariantMap{{"search_title", "Wohin?"}}}};
    server->experiments = {{"short_title", copy}};
    library->refresh();
    EXPECT_EQ(library->translationOverrideForTag("search_title", "de"), "Wohin?");
    EXPECT_TRUE(library->translationOverrideForTag("search_title", "fr").isNull());
    // Looking up a replaced text counts as exposure: trackVariant() wasn't called here.
    EXPECT_TRUE(library->experimentTrackingPayloadDictionary()["track_experiments"].toMap().contains("short_title"));
    library->setAllExperimentsBase();
    // On the base there is no replacement. The result is null rather than empty, which tells it
    // from an override with an empty text.
    EXPECT_TRUE(library->translationOverrideForTag("search_title", "de").isNull());
}

TEST_F(ABTestingSDKTests, PersistsStateAcrossLaunches)
{
    server->experiments = {{"new_map", assigned(2)}};
    library->refresh();
    library->createOrUpdateExperimentsWithSSVData({{"banner", assigned(1)}});
    library->overrideVariant("new_map", 1);
    library->trackVariant("new_map");
    // Delivers the exposure before the relaunch, while stage 3, tracked afterwards, is still
    // pending.
    library->reportNow();
    library->trackStage(3, "new_map");

    // Releases the first instance before the second one reads the same folder.
    library.reset();
    library = std::make_shared<ABTestingSDK>(folder.path());
    library->setServer(server);
    EXPECT_EQ(library->trackVariant("new_map"), 1);
    EXPECT_EQ(library->variant("banner"), 1);
    // An empty value removes the override. The 2 below comes from stored state, as the new
    // instance hasn't refreshed.
    library->overrideVariant("new_map", {});
    EXPECT_EQ(library->variant("new_map"), 2);
    library->reportNow();
    // The exposure tracked again after the relaunch is missing, so what was already reported is
    // remembered across launches too.
    EXPECT_EQ(server->reports.last(), (QVariantMap{{"track_stages", QVariantMap{{"new_map", QVariantMap{{"3", 0}}}}}}));
}
