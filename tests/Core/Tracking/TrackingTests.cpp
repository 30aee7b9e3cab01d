/*
 * Covers experiments, the event log and replaceable texts. Experiment tests set variants in the
 * library, ask for them through the controller and read which exposures were recorded. Event tests
 * log through EventLog and follow the events in the shared manager's database until they are
 * uploaded or stripped of plain data. The copy test supplies texts through a source of its own,
 * where an experiment's variant decides whether a text is used.
 */
#include "Core/Tracking/CopyTesting.h"
#include "Core/Tracking/EventLog.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Core/Tracking/RZSkrellManager.h"
#include "Core/Tracking/RZStableExperiment.h"
#include "Platform/Foundation/Device.h"
#include "Platform/Storage/AppFolders.h"
#include "Platform/Storage/FakeSecretService.h"
#include "Platform/Storage/FileWriting.h"
#include "Support/WaitFor.h"

#include <gtest/gtest.h>

static ABTestingSDK &library()
{
    return RZFlatExperimentsController::sharedController().etlib();
}

static QVariantMap exposures()
{
    return library().experimentTrackingPayloadDictionary()["track_experiments"].toMap();
}

TEST(TrackingTests, FiltersExperimentsByDeviceType)
{
    // With every variant at one, a zero below means that the device type ruled the experiment out.
    library().setAllExperimentsVariantOne();
    EXPECT_EQ(trackVariant("gallery_iphone"), 1);
    EXPECT_EQ(trackVariant("split_view_ipad"), 0);
    // The tag is completed with the device type: "messages" is counted as "messages_iphone" here
    // and as "messages_ipad" after the switch to a tablet. A tag that already ends in "_ipad"
    // stays as it is.
    EXPECT_EQ(RZFlatExperimentsController::sharedController().trackVariantByDeviceType("messages"), 1);
    Device::setTablet(true);
    EXPECT_EQ(trackVariant("calendar_iphone"), 0);
    RZFlatExperimentsController::sharedController().trackVariantByDeviceType("messages");
    RZFlatExperimentsController::sharedController().trackVariantByDeviceType("rooms_ipad");
    const QVariantMap seen = exposures();
    for (const char *tag : {"gallery_iphone", "messages_iphone", "messages_ipad", "rooms_ipad"})
        EXPECT_TRUE(seen.contains(tag)) << tag;
    // An experiment for the other device type gives zero and isn't counted as an exposure.
    for (const char *tag : {"split_view_ipad", "calendar_iphone", "rooms_ipad_ipad"})
        EXPECT_FALSE(seen.contains(tag)) << tag;
}

TEST(TrackingTests, AStableExperimentKeepsItsVariantUntilItIsRechecked)
{
    RZStableExperiment onPhones("weekends_iphone", "");
    EXPECT_EQ(onPhones.trackVariant(), 0);
    library().setAllExperimentsVariantOne();
    // The first call fixed the answer at 0, so the library's new variant has no effect until
    // recheck() forgets it.
    EXPECT_EQ(onPhones.trackVariant(), 0);
    onPhones.recheck();
    EXPECT_FALSE(onPhones.isTracked());
    EXPECT_EQ(onPhones.trackVariant(), 1);
    Device::setTablet(true);
    onPhones.recheck();
    EXPECT_EQ(onPhones.trackVariant(), 0);
}

TEST(TrackingTests, DropsPlainDataOfEventsWhenUserSignsOut)
{
    const auto keyring = std::make_shared<FakeSecretService>();
    // Set up before the event is logged. While the keyring is locked, the address is found in the
    // file as plain text, as the first check shows.
    keyring->isLocked = true;
    SecretService::temporary() = keyring;
    const QString file = AppFolders::applicationSupport() + "/skrells.sqlite";
    RZSkrellManager &manager = RZSkrellManager::sharedSkrellManager();
    const auto holdsAddress = [&] {
        // Also proves that the event itself survives and that just its plain data go.
        EXPECT_EQ(manager.numberOfSkrells("user_login"), 1); // waits for the queue
        // SQLite may hold recent changes in the "-wal" file, so both files are searched.
        return (readFile(file) + readFile(file + "-wal")).contains("ada@example.com");
    };
    EventLog::skrell("user_login", {{"auth_email", "ada@example.com"}});
    EXPECT_TRUE(holdsAddress());
    manager.protectStoredData();
    EXPECT_TRUE(waitFor([&] { return !holdsAddress(); }));
}

TEST(TrackingTests, KeepsEventsUntilUploadSucceeds)
{
    RZSkrellManager &manager = RZSkrellManager::sharedSkrellManager();
    manager.setMutedSkrellMessages({"noise"});
    EventLog::skrell("noise");
    // Plain values are sent as text, so 3 becomes "3", while a raw object keeps its list.
    EventLog::skrell("user_searched", {{"nights", 3}, {"child_ages", RZSkrellRawObject{QVariantList{4, 7}}}});
    EventLog::skrell("no_answer", Error("NSURLErrorDomain", -1001), {{"method", "getHotels"}});
    EXPECT_EQ(manager.numberOfSkrells("noise"), 0);
    EXPECT_EQ(manager.numberOfSkrells("user_searched"), 1);

    QList<QVariantMap> uploads;
    bool isTaken = false;
    manager.setUpload([&](const QVariantMap &events, const std::function<void(bool)> &completion) {
        uploads << events;
        // Reporting false leaves the events stored, so the next upload sends the same batch again;
        // true deletes them.
        completion(isTaken);
    });
    manager.uploadNow();
    EXPECT_EQ(manager.numberOfSkrells("user_searched"), 1);
    isTaken = true;
    manager.uploadNow();
    (void)manager.numberOfSkrells({}); // drains the queue so that the response is handled
    EXPECT_EQ(manager.numberOfSkrells("user_searched"), 0);
    // The handler refers to local variables and the manager outlives this test, so it is taken out
    // here.
    manager.setUpload({});

    ASSERT_EQ(uploads.size(), 2);
    EXPECT_EQ(uploads[0], uploads[1]);
    // Events are sent as columns: the same index in message, type and data belongs to one event.
    // The muted "noise" is in none of them.
    EXPECT_EQ(uploads[0]["message"].toList(), (QVariantList{"user_searched", "no_answer"}));
    EXPECT_EQ(uploads[0]["type"].toList(), (QVariantList{"event", "error"}));
    // An error adds its code, domain, message and description to the fields given by the caller.
    EXPECT_EQ(uploads[0]["data"].toList(),
              (QVariantList{QVariantMap{{"nights", "3"}, {"child_ages", QVariantList{4, 7}}},
                            QVariantMap{{"method", "getHotels"},
                                        {"code", "-1001"},
                                        {"domain", "NSURLErrorDomain"},
                                        {"message", "NSURLErrorTimedOut"},
                                        {"localizedDescription", "Empty description"}}}));
}

TEST(TrackingTests, CopyTestsReplaceTextsOfTheCurrentLanguage)
{
    // Plays both server and storage. It answers within the call, so the test needs no waiting, and
    // records the languages asked for.
    struct Source : CopyTestingSource
    {
        void requestOverrides(const QString &language, std::function<void(const QVariantMap &)> completion) override
        {
            asked << language;
            const auto copy = [](const char *tag, const char *text, const char *experiment, int variant) {
                return QVariantMap{{"tag", tag}, {"text", text}, {"experiment", experiment}, {"variant", variant}};
            };
            // Covers the four cases: variant 1 uses the text, variant 0 doesn't, "no_exp" uses it
            // without an experiment, and an empty text is ignored.
            completion({{"last_change", 50},
                        {"tags",
                         QVariantList{copy("search", "Find", "copy_search", 1), copy("book", "Get", "copy_book", 0),
                                      copy("help", "Ask us", "no_exp", 0), copy("empty", "", "no_exp", 0)}}});
        }
        QVariantMap savedOverrides() override { return saved; }
        void saveOverrides(const QVariantMap &overrides) override { saved = overrides; }

        QStringList asked;
        QVariantMap saved;
    };
    auto source = std::make_shared<Source>();
    CopyTesting &copies = CopyTesting::instance();
    copies.setSource(source);
    copies.setLanguage("en-us");
    copies.checkUpdateRequiredSince(50);
    // The first answer had 50 as its last change, so nothing newer is due and no second request is
    // made.
    copies.checkUpdateRequiredSince(50);
    EXPECT_EQ(source->asked, QStringList{"en-us"});
    EXPECT_EQ(copies.getCopy("search"), "Find");
    EXPECT_EQ(copies.getCopy("help"), "Ask us");
    for (const char *tag : {"book", "empty", "other"})
        EXPECT_TRUE(copies.getCopy(tag).isNull()) << tag;
    // Asking for "book" counts as an exposure although variant 0 keeps the text unreplaced;
    // otherwise the two groups couldn't be compared.
    EXPECT_TRUE(exposures().contains("copy_book"));

    // Texts belong to the language they were fetched for, so none may show up under another one.
    copies.setLanguage("de");
    EXPECT_TRUE(copies.getCopy("search").isNull());
    copies.setLanguage("en-us");
    // Setting the source again brings back the saved texts without a new update check.
    copies.setSource(source);
    EXPECT_EQ(copies.getCopy("search"), "Find");
}
