/*
 * Downloads city guides from the test servers and checks the stored files, the state shown to the
 * user and the reports to observers. A guide has components, such as content, graphics and map,
 * which load in one download per city and can be added while it runs. Faults and spoiled files on
 * the server make single components late or wrong, and the store must then keep what it had.
 * Several tests rely on one component being held back while another finishes, so the order of
 * injecting faults and starting downloads matters.
 */
#include "Core/Guides/Download/GuideInstallation.h"
#include "Core/Guides/Files/GuideFiles.h"
#include "Core/Guides/Store/GuidesUnderTest.h"
#include "Core/Support/ApplicationDouble.h"
#include "Core/Support/Identity/TestAccount.h"
#include "Core/Tracking/ExperimentVariant.h"
#include "Core/Tracking/RZSkrellManager.h"
#include "Platform/Foundation/Clock.h"
#include "Platform/Foundation/Device.h"
#include "Platform/Storage/AppFolders.h"
#include "Platform/Storage/FileWriting.h"
#include "Platform/URLLoading/URLError.h"

#include <QDirIterator>

namespace {

using State = RZTravelGuideDownloadState;

class GuideDownloadTests : public GuidesUnderTest
{
protected:
    // The content of every file of the guide, by path.
    std::map<QString, QByteArray> storedFiles() const
    {
        std::map<QString, QByteArray> files;
        // The map and the graph lie outside the photo folder, so the search below would not find
        // them.
        for (const QString &file : {downloadedMapPathForCity(city), downloadedGraphPathForCity(city)})
            files[file] = readFile(file);
        QDirIterator photos(offlinePhotosFolderForUFI(city), QDir::Files, QDirIterator::Subdirectories);
        while (photos.hasNext()) {
            const QString file = photos.next();
            files[file] = readFile(file);
        }
        return files;
    }
};

} // namespace

TEST_F(GuideDownloadTests, StoresWholeGuideForUseOffline)
{
    EXPECT_EQ(store().validateGuideStateForCity(city), CityGuideState::Available);
    const RZOfflineGuideIndex index = download(city);
    EXPECT_FALSE(index.error()) << qPrintable(index.error().domain()) << index.error().code();
    EXPECT_EQ(index.progress(), 1);

    // Cuts the connection, so what follows can only come from the stored files.
    injectFault({{"fault", "drop"}, {"calls", "*"}});
    EXPECT_EQ(store().validateGuideStateForCity(city), CityGuideState::Stored);
    EXPECT_TRUE(store().isOfflineDataAvailable(city));
    const auto guide = store().getCityGuideForUFI(city);
    ASSERT_TRUE(guide && guide->content);
    const GuideContent &content = *guide->content;
    for (const auto &landmark : content.landmarks) {
        EXPECT_TRUE(landmark->headerPhotoURL().isLocalFile()) << qPrintable(landmark->locationName);
        // A landmark's record must lead back to the same object, not just to an equal one.
        EXPECT_EQ(content.locationForRecord(landmark->locationRecord), landmark);
        EXPECT_TRUE(content.bounds->contains(landmark->location));
    }
    EXPECT_FALSE(content.landmarks.empty() || content.restaurants.empty() || content.citySecrets.empty());
    // The tag is a known convention that tells backup programs to skip a folder of files that can
    // be loaded again.
    for (const char *folder : {"OfflineGuides", "maps"})
        EXPECT_TRUE(QFile::exists(AppFolders::documents() + '/' + folder + "/CACHEDIR.TAG")) << folder;
}

TEST_F(GuideDownloadTests, LoadsArchivesOnlyWhenAsked)
{
    // Only the text is asked for. It finishes, but without the map the guide does not count as
    // available offline.
    const RZOfflineGuideIndex index = download(city, GuideComponent::Content);
    EXPECT_EQ(index.components.size(), 1u);
    EXPECT_EQ(index.statusOfComponent(GuideComponent::Content).state, State::Finished);
    EXPECT_FALSE(store().isOfflineDataAvailable(city));
}

TEST_F(GuideDownloadTests, AddsRestaurantsOfTheSecondSourceUnderExperiment)
{
    // Set before the download, as it decides which restaurants are requested.
    const ExperimentVariant secondSource("guides_restaurants_from_foursquare_iphone_outer", 1);
    EXPECT_FALSE(download(city, GuideComponent::Content).error());
    const auto guide = store().getCityGuideForUFI(city);
    ASSERT_TRUE(guide && guide->content);
    EXPECT_FALSE(guide->content->foursquareRestaurants.empty());
}

TEST_F(GuideDownloadTests, AddsComponentsToRunningDownload)
{
    downloader().startLoadingGuide(city, GuideComponent::Content);
    // Asks for more while the content is loading. Both requests end as one download with three
    // components, not as two.
    const RZOfflineGuideIndex index = download(city, offlineMapComponents);
    EXPECT_EQ(index.components.size(), 3u);
    EXPECT_FALSE(index.error());
    EXPECT_TRUE(store().isOfflineDataAvailable(city));
}

TEST_F(GuideDownloadTests, LoadsTextInAnotherLanguageWhileMapIsLoading)
{
    const ExperimentVariant languages("guides_alternative_languages", 1);
    // Holds the map back far longer than the test runs, so the download is still going on at each
    // change of language.
    injectFault({{"fault", "delay"}, {"amount", 60000}, {"calls", "*map.mbtiles"}});
    // Goes back to a language used before, so that case is covered as well as a new one.
    for (const char *language : {"de", "en", "de"}) {
        store().chooseLanguage(language, city);
        downloader().startLoadingGuide(city, offlineMapComponents);
        EXPECT_TRUE(waitFor([this] { return store().isStoredInChosenLanguage(city); })) << language;
        EXPECT_TRUE(downloader().isGuideDownloading(city));
    }
    downloader().cancelLoadingGuide(city);
    // Cancelling counts as a failure of the map, and once only, although the download was asked
    // for three times.
    EXPECT_EQ(RZSkrellManager::sharedSkrellManager().numberOfSkrells("city_guides_map_download_finished_failure"), 1);
}

TEST_F(GuideDownloadTests, TabletStoresTextInAnotherLanguageDuringAndAfterPhotos)
{
    // Set before the download starts, since on a tablet the photos come from another archive.
    Device::setTablet(true);
    const ExperimentVariant languages("guides_alternative_languages", 1);
    Clock::hold();
    // With the clock held, these delays pass only as the test moves the time: 0.1 seconds for the
    // photos and 600 for the map.
    injectFault({{"fault", "delay"}, {"amount", 100}, {"calls", "*ipad*.zip"}});
    injectFault({{"fault", "delay"}, {"amount", 600000}, {"calls", "*map.mbtiles"}});
    store().downloadCityGuide(city);
    // Reads the index without checking it, so a download must have been started before.
    const auto isLoading = [this](GuideComponent component) {
        return downloader().offlineGuideIndexForUFI(city)->statusOfComponent(component).isLoading();
    };
    EXPECT_TRUE(waitFor([&] { return !isLoading(GuideComponent::Content); }));
    for (const char *language : {"de", "en"}) {
        // In the first round the clock has not moved and the photos are still on their way. By the
        // second they have arrived, so the text is loaded once during and once after them.
        EXPECT_EQ(isLoading(GuideComponent::Graphics), language == std::string_view("de"));
        store().chooseLanguage(language, city);
        store().downloadCityGuide(city);
        EXPECT_TRUE(waitFor([this] {
            // Each poll moves the time by a hundredth of a second, so the photos are due after
            // ten.
            Clock::advance(0.01); // the photos arrive
            return store().isStoredInChosenLanguage(city);
        })) << language;
        // The time moved is far short of the map's delay, so the new text did not have to wait for
        // the map.
        EXPECT_TRUE(isLoading(GuideComponent::Map));
    }
}

TEST_F(GuideDownloadTests, KeepsEarlierGuideWhenDownloadFails)
{
    ASSERT_FALSE(download(city).error());
    // The contents themselves are kept, so that even a file overwritten in place would be noticed.
    const auto before = storedFiles();
    for (const char *file : {"iphone.zip", "map.mbtiles", "map.json.zip"}) {
        const QString path = QStringLiteral("guides/%1/%2").arg(city).arg(file);
        // Each of the three files is spoiled in four ways, which makes twelve failed downloads
        // over the same stored guide.
        for (const char *how : {"unlisted", "missing", "damaged", "escaping"}) {
            control("spoilFile", {{"path", path}, {"how", how}});
            EXPECT_TRUE(download(city).error()) << file << ' ' << how;
            EXPECT_EQ(storedFiles(), before) << file << ' ' << how;
            EXPECT_EQ(store().validateGuideStateForCity(city), CityGuideState::Stored);
        }
        // An empty "how" puts the file right again, so that only one file is spoiled at a time.
        control("spoilFile", {{"path", path}, {"how", ""}});
    }
    // The name of a file that an archive might try to place outside the folder of its guide.
    EXPECT_FALSE(QFile::exists(AppFolders::documents() + "/escaped.json"));
}

TEST_F(GuideDownloadTests, ReportsServerFaultAsFailure)
{
    // Without an earlier guide, a failure must leave the city as available for download, not as
    // stored.
    injectFault({{"fault", "status"}, {"amount", 500}, {"calls", "*execute*"}});
    EXPECT_TRUE(download(city).error());
    EXPECT_EQ(store().validateGuideStateForCity(city), CityGuideState::Available);
}

TEST_F(GuideDownloadTests, TellsObserversAboutEndOnce)
{
    int ends = 0;
    // Counts only the reports in which nothing is loading any more. Both observers share the
    // counter.
    const auto count = [&](const RZOfflineGuideIndex &index) { ends += index.isLoading() ? 0 : 1; };
    downloader().startLoadingGuide(city, GuideComponent::Content);
    const Subscription first = downloader().addProgressObserverForGuide(city, count);
    EXPECT_TRUE(waitFor([&] { return ends == 1; }));
    // Comes after the end, but must still hear of it: the count goes from 1 to 2.
    const Subscription late = downloader().addProgressObserverForGuide(city, count);
    EXPECT_TRUE(waitFor([&] { return ends == 2; }));
}

TEST_F(GuideDownloadTests, AnnouncesStoredGuideToItsUserOnly)
{
    int announced = 0;
    const Subscription observer = NotificationCenter::observe(RZTravelGuideDownloadTaskCompletedNotification,
                                                              [&](const Notification &) { ++announced; });
    // The session expires during the download. In the first round the same user returns and is
    // told of the guide; in the second another user signs in and is not. Both downloads finish, so
    // one announcement is expected from two guides.
    for (const qint64 next : {DemoAccount::Plain, DemoAccount::Member}) {
        TestAccount::signIn(tokenFor(DemoAccount::Plain), DemoAccount::Plain);
        downloader().startLoadingGuide(city, GuideComponent::Content);
        TestAccount::signOut(AccountSession::End::TokenExpired);
        TestAccount::signIn(tokenFor(next), next);
        EXPECT_FALSE(waitForDownload(city).error());
    }
    EXPECT_EQ(announced, 1);
}

TEST_F(GuideDownloadTests, CancelledDownloadCanStartAgain)
{
    store().downloadCityGuide(city);
    EXPECT_EQ(store().validateGuideStateForCity(city), CityGuideState::Downloading);
    downloader().cancelLoadingGuide(city);
    // Waits, because the state need not change within the call that cancels.
    EXPECT_TRUE(waitFor([&] { return store().validateGuideStateForCity(city) == CityGuideState::Available; }));
    // The cancelled state is kept in the index, but must not stand in the way of the new download
    // below.
    EXPECT_EQ(downloader().offlineGuideIndexForUFI(city)->statusOfComponent(GuideComponent::Content).state,
              State::Cancelled);
    EXPECT_FALSE(download(city, GuideComponent::Content).error());
}

TEST_F(GuideDownloadTests, ReportsLossOfWiFi)
{
    const auto application = std::make_shared<ApplicationDouble>();
    // Plugged in before the download starts, so that the network type it sees is the one the test
    // controls.
    ApplicationServices::plugIn(application);
    // Slows the map down, so that the network can change between the first progress and the end.
    injectFault({{"fault", "slow"}, {"amount", 2000}, {"calls", "*map.mbtiles"}});
    downloader().startLoadingGuide(city, GuideComponent::Map);
    const Subscription progress = downloader().addProgressObserverForGuide(city, [&](const RZOfflineGuideIndex &index) {
        // Switches to cellular only after some data has arrived, so the loss hits a running
        // transfer and not its start.
        if (index.statusOfComponent(GuideComponent::Map).progress > 0)
            application->network = NetworkType::Cellular;
    });
    const RZTravelGuideDownloadStatus map = waitForDownload(city).statusOfComponent(GuideComponent::Map);
    EXPECT_EQ(map.state, State::Cancelled);
    // The state is the same as after cancelling by hand; the error tells that the connection was
    // the cause.
    EXPECT_TRUE(map.error.is(URLError::domain(), URLError::ConnectionLost));
}

TEST_F(GuideDownloadTests, TabletOffersGuideAgainAfterPhotosFailed)
{
    Device::setTablet(true);
    const QString photos = QStringLiteral("guides/%1/ipad_retina.zip").arg(city);
    control("spoilFile", {{"path", photos}, {"how", "damaged"}});
    store().downloadCityGuide(city);
    EXPECT_TRUE(waitForDownload(city).error());
    // On a tablet the photos belong to the guide. Without them it must be offered again rather
    // than shown as stored, even if its other parts arrived.
    EXPECT_TRUE(waitFor([&] { return store().validateGuideStateForCity(city) == CityGuideState::Available; }));

    // With the archive put right, asking again must complete the guide that was left unfinished.
    control("spoilFile", {{"path", photos}, {"how", ""}});
    store().downloadCityGuide(city);
    EXPECT_FALSE(waitForDownload(city).error());
    EXPECT_TRUE(waitFor([&] { return store().validateGuideStateForCity(city) == CityGuideState::Stored; }));
}
