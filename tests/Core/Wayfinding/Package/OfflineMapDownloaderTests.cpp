/*
 * Runs the shared OfflineMapDownloader against a test server that has a map and a zipped routing
 * graph for one property, and checks what ends up in OfflineMapStore. Tests start downloads
 * through start(), which collects completions in a list, and wait until they arrive. The
 * application double shows what happens to the loading sheet, while server controls spoil files or
 * delay replies. The last two tests add the sign-in lifecycle, under which maps of another user
 * have to disappear.
 */
#include "Core/Wayfinding/Package/OfflineMapDownloader.h"

#include "Core/DataModel/CompletedReservation/RZCompletedResvana.h"
#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/GuideTiles/MBTilesOverlay.h"
#include "Core/Networking/ServersUnderTest.h"
#include "Core/Support/ApplicationDouble.h"
#include "Core/Support/Identity/TestAccount.h"
#include "Core/Support/Lifecycle.h"
#include "Core/Wayfinding/Package/OfflineMapStore.h"
#include "Platform/Foundation/WorkerActivity.h"
#include "Platform/Storage/AppFolders.h"
#include "Platform/Storage/FileWriting.h"
#include "Platform/Storage/UserDefaults.h"
#include "Platform/URLLoading/LoadingThread.h"
#include "Platform/URLLoading/SessionLoader.h"
#include "Platform/URLLoading/URLError.h"
#include "servers/World/WorldProperty.h"

#include <QDir>

#include <future>

void installCoreWayfinding(Lifecycle &app);

namespace {

class OfflineMapDownloaderTests : public ServersUnderTest
{
protected:
    OfflineMapDownloaderTests()
    {
        ApplicationServices::plugIn(application);
        World &world = servers().world();
        property = world.city(world.atlas().cities().front()).byPopularity().front()->id;
        resvana->hotel = std::make_shared<Hotel>();
        resvana->hotel->hotel_id = property;
        resvana->hotel->name = "Casa do Miradouro";
        // The reservation carries just the address of the map. The server keeps the graph beside
        // it, under the same number with the ending json.zip.
        resvana->wayfinderMapURL = QUrl(servers().description()["staticAssetsUrl"].toString())
                                       .resolved(QUrl(QStringLiteral("/wayfinder/%1.mbtiles").arg(property)));
    }

    using Errors = std::vector<Error>;
    // The callback holds a reference to the list, so the list must outlive the download. Appending
    // instead of overwriting reveals a caller that is completed twice.
    void start(const OfflineMapRequest &request, Errors &errors)
    {
        OfflineMapDownloader::sharedInstance().downloadMapDataForResvana(
            resvana, request, [&errors](const Error &error) { errors.push_back(error); });
    }
    // Returns the first completion. An Error that converts to false means success, and at(0)
    // throws instead of reading an empty list if the wait runs out.
    Error download(const OfflineMapRequest &request = {})
    {
        Errors errors;
        start(request, errors);
        EXPECT_TRUE(waitFor([&] { return !errors.empty(); }));
        return errors.at(0);
    }
    void spoil(const char *ending, const char *how) const
    {
        control("spoilFile", {{"path", QStringLiteral("wayfinder/%1.%2").arg(property).arg(ending)}, {"how", how}});
    }
    bool hasMap() const { return OfflineMapStore::hasSavedMapForHotelId(property); }
    bool hasGraph() const { return OfflineMapStore::hasSavedJSONForHotelId(property); }

    // These two are initialised before the constructor body runs, which plugs in the one and fills
    // the other.
    const std::shared_ptr<ApplicationDouble> application = std::make_shared<ApplicationDouble>();
    const std::shared_ptr<RZCompletedResvana> resvana = std::make_shared<RZCompletedResvana>();
    qint64 property;
};

} // namespace

TEST_F(OfflineMapDownloaderTests, StoresMapAndRoutingGraphBehindLoadingSheet)
{
    Errors errors;
    start({}, errors);
    EXPECT_TRUE(waitFor([&] { return application->sheet.contains("Casa do Miradouro: "); }));
    EXPECT_TRUE(waitFor([&] { return !errors.empty(); }));
    EXPECT_FALSE(errors.at(0));
    EXPECT_TRUE(hasMap() && hasGraph());
    EXPECT_TRUE(application->sheet.isNull());
    const auto map = OfflineMapStore::openMap(OfflineMapStore::getSavePathForHotelId(property));
    ASSERT_TRUE(map);
    EXPECT_GT(map->maximumLevel(), map->minimumLevel());
    const QDir folder(OfflineMapStore::getSavePathMainDirectory());
    // The map and the unpacked graph are the two entries that stay. Cleaning up may end after the
    // completion, hence the wait.
    EXPECT_TRUE(waitFor([&] { return folder.entryList(QDir::AllEntries | QDir::NoDotAndDotDot).size() == 2; }))
        << "temporary files are gone";
}

TEST_F(OfflineMapDownloaderTests, RemovesDownloadsThatAnEarlierRunLeft)
{
    const QDir folder(OfflineMapStore::getSavePathMainDirectory());
    // The leftover has a folder inside it, so it can't be removed as an empty directory.
    ASSERT_TRUE(folder.mkpath("downloading-abcdef/7.json.zip.unpacked"));
    ASSERT_FALSE(replaceFile(folder.filePath("7.mbtiles"), "a map"));
    // Obtaining the instance is enough to start the cleaning; nothing is downloaded here.
    OfflineMapDownloader::sharedInstance();
    EXPECT_TRUE(waitFor([&] { return folder.entryList(QDir::Dirs | QDir::NoDotAndDotDot).isEmpty(); }));
    EXPECT_TRUE(folder.exists("7.mbtiles"));
}

TEST_F(OfflineMapDownloaderTests, FailureKeepsWhatIsStored)
{
    ASSERT_FALSE(download({.silent = true}));
    const QByteArray map = readFile(OfflineMapStore::getSavePathForHotelId(property));
    // One file is spoiled at a time while the other stays good, so a failure of either half must
    // leave both stored files in place.
    for (const char *ending : {"mbtiles", "json.zip"}) {
        for (const char *how : {"missing", "damaged", "escaping", "unrelated"}) {
            spoil(ending, how);
            EXPECT_TRUE(download({.silent = true})) << ending << ' ' << how;
            EXPECT_TRUE(hasGraph());
            EXPECT_EQ(readFile(OfflineMapStore::getSavePathForHotelId(property)), map);
        }
        // Ends the spoiling of this file, so that the next round fails because of the other one
        // alone.
        spoil(ending, "");
    }
    EXPECT_FALSE(QFile::exists(AppFolders::caches() + "/escaped.json"));
    // All nine downloads above were silent, and failures mustn't bring up a sheet either.
    EXPECT_EQ(application->sheetsShown, 0);
}

TEST_F(OfflineMapDownloaderTests, LoadsRoutingGraphAlone)
{
    spoil("json.zip", "missing");
    // The completion carries an error although the map was saved, so an error doesn't mean that
    // nothing was stored.
    EXPECT_TRUE(download());
    EXPECT_TRUE(hasMap() && !hasGraph()) << "the map is useful without routes";
    EXPECT_TRUE(download({.jsonOnly = true}));
    spoil("json.zip", "");
    spoil("mbtiles", "missing");
    // A request for the graph alone succeeds while the map can't be loaded, which shows that it
    // doesn't ask for the map.
    EXPECT_FALSE(download({.jsonOnly = true}));
    EXPECT_TRUE(hasGraph());
}

TEST_F(OfflineMapDownloaderTests, CallersShareOneDownloadAndCompleteOnce)
{
    // The delay keeps the download running until all three callers have joined it.
    injectFault({{"fault", "delay"}, {"amount", 200}, {"calls", "*wayfinder*"}});
    Errors background, first, second;
    start({.silent = true}, background);
    start({}, first);
    start({}, second);
    // The silent caller shows no sheet, the other two show one each.
    EXPECT_EQ(application->sheetsShown, 2);
    // Closing the sheet cancels the latest caller alone, and does so before closed() returns, so
    // no wait is needed. The download goes on for the other two.
    application->closed();
    ASSERT_EQ(second.size(), 1u);
    EXPECT_TRUE(second[0].is(URLError::domain(), URLError::Cancelled));
    EXPECT_TRUE(waitFor([&] { return !background.empty() && !first.empty(); }));
    EXPECT_FALSE(background[0] || first[0]);
    // With none of the lists empty, a sum of three proves that each caller completed exactly once.
    EXPECT_EQ(background.size() + first.size() + second.size(), 3u);
}

TEST_F(OfflineMapDownloaderTests, UnusableAddressFails)
{
    resvana->wayfinderMapURL = QUrl("nonsense:1.mbtiles");
    EXPECT_TRUE(download());
    // A failure has to take the sheet down as well.
    EXPECT_TRUE(application->sheet.isNull());
}

TEST_F(OfflineMapDownloaderTests, ClosingWhileFilesFailLeavesNextDownloadAlone)
{
    // Keeps the usable address for the second download while the first one gets an address that
    // fails.
    const QUrl address = std::exchange(resvana->wayfinderMapURL, QUrl("nonsense:1.mbtiles"));
    Errors closed, next;
    start({}, closed);
    std::promise<void> failed;
    // This task runs on the loading thread after the failing loads. Waiting for it blocks the main
    // thread, so their failure has happened but its notification is still pending.
    LoadingThread::run([&] { failed.set_value(); });
    failed.get_future().wait(); // the main thread hasn't been notified yet
    // Closing completes the first caller now. The notification that arrives later must neither
    // complete it again nor end the download started next.
    application->closed();
    resvana->wayfinderMapURL = address;
    start({.silent = true}, next);
    EXPECT_TRUE(waitFor([&] { return !next.empty(); }));
    EXPECT_FALSE(next.at(0));
    EXPECT_EQ(closed.size(), 1u);
}

TEST_F(OfflineMapDownloaderTests, NextUserFindsNoMapOfFormerUser)
{
    const auto signInAgain = [](qint64 account) {
        TestAccount::signOut(AccountSession::End::TokenExpired);
        TestAccount::signIn(tokenFor(account), account);
    };
    control("addReservation", {{"email", "plain@example.com"}, {"hotel_id", property}});
    TestAccount::signIn(tokenFor(DemoAccount::Plain), DemoAccount::Plain);
    Lifecycle features;
    installCoreWayfinding(features);
    features.run(LaunchPhase::Refresh);
    ASSERT_FALSE(download({.silent = true}));
    // The same user signing in again keeps the map: the request below loads the graph alone, yet
    // the map is still there.
    signInAgain(DemoAccount::Plain);
    ASSERT_FALSE(download({.jsonOnly = true}));
    EXPECT_TRUE(hasMap());

    // The delay makes sure that the download is still running when another account signs in. It
    // has to end as cancelled, or it could store a map after the removal.
    injectFault({{"fault", "delay"}, {"amount", 500}, {"calls", "*wayfinder*"}});
    Errors running;
    start({.silent = true}, running);
    signInAgain(DemoAccount::Member);
    EXPECT_TRUE(waitFor([&] { return !running.empty() && !hasMap() && !hasGraph(); }));
    EXPECT_TRUE(running.at(0).is(URLError::domain(), URLError::Cancelled));
}

TEST_F(OfflineMapDownloaderTests, SignInRemovesMapsThatAnEarlierRunLeftOfOtherUsers)
{
    std::unique_ptr<Lifecycle> features;
    const auto launch = [&] {
        features.reset(); // an earlier run observes nothing
        features = std::make_unique<Lifecycle>();
        installCoreWayfinding(*features);
        features->run(LaunchPhase::Refresh);
    };
    // Simulates a new run followed by a sign-in. Removal may go on after signIn() returns, so
    // without waiting for idle loaders and workers, the check that a map is still there could pass
    // too early.
    const auto startAndSignIn = [&](qint64 account) {
        launch();
        TestAccount::signIn(tokenFor(account), account);
        EXPECT_TRUE(waitFor([] { return !SessionLoader::isAnyLoading() && !areWorkersBusy(); }));
    };
    startAndSignIn(DemoAccount::Frequent);
    ASSERT_FALSE(download({.silent = true}));
    TestAccount::signOut(AccountSession::End::TokenExpired);
    startAndSignIn(DemoAccount::Frequent);
    EXPECT_TRUE(hasMap()) << "although its reservation hasn't been loaded";
    TestAccount::signOut(AccountSession::End::TokenExpired);
    startAndSignIn(DemoAccount::Member);
    EXPECT_FALSE(hasMap());

    UserDefaults::standard()->remove("OfflineMapsUser"); // earlier versions didn't store it
    // Member is still signed in during this launch, with the stored key gone. The map downloaded
    // now must still count as another user's when Frequent signs in.
    launch();
    ASSERT_FALSE(download({.silent = true}));
    TestAccount::signOut(AccountSession::End::TokenExpired);
    startAndSignIn(DemoAccount::Frequent);
    EXPECT_FALSE(hasMap());
}
