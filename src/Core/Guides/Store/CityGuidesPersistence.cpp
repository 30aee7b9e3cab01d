/*
 * Ties together the catalogue, the stored content, the stays and the downloader, so that screens
 * can ask for a city's guide and its state in one place. A download is started and then observed
 * through an entry in guidesDownloading_, which exists as long as the guide counts as downloading.
 * The entry is taken out when the deciding component stops loading or when the guide is deleted,
 * and listeners are then told to reload. A change of the application's language discards all
 * stored content, as does a language change found at the start.
 */
#include "Core/Guides/Store/CityGuidesPersistence.h"

#include "Core/Guides/Catalogue/RZTravelGuidesCityService.h"
#include "Core/Guides/Content/GuideContentStore.h"
#include "Core/Guides/Download/HotelPhotoDownload.h"
#include "Core/Guides/Download/RZGuideLanguageSelectionStorage.h"
#include "Core/Guides/Download/RZTravelGuidesDownloader.h"
#include "Core/Guides/Files/GuideFiles.h"
#include "Core/Guides/Rates/GuideCurrencyPersistence.h"
#include "Core/Guides/Stays/GuideStays.h"
#include "Core/Guides/Transport/RZTravelGuidesPublicTransportService.h"
#include "Core/Guides/Weather/RZGuideWeatherPersistence.h"
#include "Core/Localization/ResvanaI18N.h"
#include "Core/Support/CoreNotifications.h"
#include "Core/Support/Storage/KeyValueStorage.h"
#include "Core/Tracking/EventLog.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Platform/Foundation/Clock.h"
#include "Platform/Foundation/Device.h"
#include "Platform/Foundation/NotificationCenter.h"

#include <QDir>

#include <algorithm>

static constexpr auto languagesExperiment = "guides_alternative_languages";

const std::shared_ptr<CityGuidesPersistence> &CityGuidesPersistence::sharedPersistence()
{
    return singleton([] { return std::make_shared<CityGuidesPersistence>(); });
}

// The texts are in the language of their download.
static void followLanguage()
{
    // Holds the language of the last run. It is empty on the first one, when there is nothing to
    // discard and the language is only noted.
    static const QString key = QStringLiteral("kKeyCityGuidesApplicationLanguage");
    KeyValueStorage &storage = KeyValueStorage::defaultStorage();
    const QString language = ResvanaI18N::currentLanguageCode().code();
    const QString before = storage.objectForKey(key, KeyValueStorageCityGuideDomain).toString();
    if (language == before)
        return;
    storage.storeObject(language, key, KeyValueStorageCityGuideDomain);
    if (before.isEmpty())
        return;
    // Downloads are cancelled before the records are removed, so that one in the old language
    // doesn't add its content afterwards.
    RZTravelGuidesDownloader::defaultDownloader().cancelAll();
    GuideContentStore::instance().removeAllRecords();
    RZGuideLanguageSelectionStorage::forgetChoices(); // a guide may be available in the new language
    RZTravelGuidesCityService::sharedInstance().loadAvailableGuides();
}

CityGuidesPersistence::CityGuidesPersistence()
{
    followLanguage(); // also a change in the desktop's settings, before the start
    languageChanges_ = NotificationCenter::observe(RZLanguageChange, [](const Notification &) { followLanguage(); });
}

// The content is null for a guide that hasn't been downloaded, and the stay is empty if none
// belongs to the guide's city.
CityGuide CityGuidesPersistence::guideOf(const RZTravelGuideCity &city) const
{
    return {city, GuideContentStore::instance().contentForUFI(city.cityUFI),
            GuideStays::instance()->currentResvanaInfoForUFI(city.cityUFI), SavedPlaces::forUFI(city.cityUFI)};
}

std::optional<CityGuide> CityGuidesPersistence::getCityGuideForUFI(qint64 ufi) const
{
    const RZTravelGuidesCityService &catalogue = RZTravelGuidesCityService::sharedInstance();
    // A city's own guide comes first. Otherwise a stay can lead to it: for city 20, a stay with
    // original city 20 and guide city 10 gives the guide of city 10, if the catalogue has it.
    if (const RZTravelGuideCity *city = catalogue.guideCityForUFI(ufi))
        return guideOf(*city);
    for (const GuideStay &stay : GuideStays::instance()->unlockedCityGuides()) {
        const RZTravelGuideCity *city =
            stay.originalCityUFI == ufi ? catalogue.guideCityForUFI(stay.guideCityUFI) : nullptr;
        if (city)
            return guideOf(*city);
    }
    return std::nullopt;
}

CityGuideState CityGuidesPersistence::validateGuideStateForCity(qint64 ufi) const
{
    // Tested before the stored content, because a guide that is downloaded again, for instance in
    // another language, can still have its old content. It then counts as downloading.
    if (guidesDownloading_.contains(ufi))
        return CityGuideState::Downloading;
    if (GuideContentStore::instance().hasContentForUFI(ufi))
        return CityGuideState::Stored;
    return RZTravelGuidesCityService::sharedInstance().isGuideAvailableForCityUFI(ufi) ? CityGuideState::Available
                                                                                       : CityGuideState::NotAvailable;
}

GuideComponents CityGuidesPersistence::initialComponents()
{
    return Device::isTablet() ? allGuideComponents : GuideComponents(GuideComponent::Content);
}

void CityGuidesPersistence::downloadCityGuide(qint64 ufi)
{
    RZTravelGuidesDownloader &downloader = RZTravelGuidesDownloader::defaultDownloader();
    downloader.startLoadingGuide(ufi, initialComponents()); // also for another language
    // A repeated call passes the request on to the downloader, but keeps the first start time and
    // the one observer, so the duration is measured from the first call.
    if (guidesDownloading_.contains(ufi))
        return;
    // Observed only after the start, since downloadDidAdvance() takes any status that isn't
    // loading as the end of the download.
    guidesDownloading_[ufi] = {Clock::now(),
                               downloader.addProgressObserverForGuide(
                                   ufi, [this, ufi](const auto &index) { downloadDidAdvance(ufi, index); })};
    downloadSideData(ufi);
}

// What the guide's screens show besides the guide itself.
void CityGuidesPersistence::downloadSideData(qint64 ufi) const
{
    RZTravelGuidesPublicTransportService &transport = RZTravelGuidesPublicTransportService::sharedService();
    transport.fetchTransportForUFI(ufi);
    const auto stay = GuideStays::instance()->currentResvanaInfoForUFI(ufi);
    // The ID is 0 for a stay known only from the server's list, and then there is no hotel to find
    // a station for.
    if (stay && stay->hotelID != 0)
        transport.updateStationNearHotel(stay->hotelID);
    storeHotelPhoto(ufi);
    GuideCurrencyPersistence::sharedPersistence()->updateCurrency();
    if (Device::isTablet())
        RZGuideWeatherPersistence::retrieveWeatherInfoForUFI(ufi).detach();
}

void CityGuidesPersistence::downloadDidAdvance(qint64 ufi, const RZOfflineGuideIndex &index)
{
    // This component alone decides when the download has ended, so it must be one of
    // initialComponents(). If it weren't requested, the end couldn't be recognised from its
    // status.
    const GuideComponent last = Device::isTablet() ? GuideComponent::Graphics : GuideComponent::Content;
    const RZTravelGuideDownloadStatus status = index.statusOfComponent(last);
    if (status.isLoading())
        return;
    // Taking the entry out before anything else means that the guide no longer counts as
    // downloading when listeners ask for its state. The local variable also keeps the subscription
    // alive until this method, which that subscription called, returns. The entry must exist here.
    const Download download = std::move(guidesDownloading_.extract(ufi).mapped());
    if (status.state == RZTravelGuideDownloadState::Finished) {
        // A download started at 1000 on the clock and finished at 1042.5 is logged with 42.5
        // seconds.
        const double seconds = Clock::now() - download.startTime;
        GoogleAnalyticsHelper::trackEvent("Guide download session duration", "Cityguide Persistence",
                                          QString::number(ufi), seconds);
        EventLog::skrell("guide_download_session_duration", {{"UFI", ufi}, {"download_time", seconds}});
        GoogleAnalyticsHelper::trackEvent("Guide download complete", "Cityguide Persistence", {}, 1);
    } else {
        // So that the next attempt downloads everything again.
        RZTravelGuidesDownloader::defaultDownloader().cancelLoadingGuide(ufi);
    }
    // Posted after a failure too, so that screens stop showing the download.
    NotificationCenter::post(kNFCityGuidesReloaded);
}

// Stops the download before it removes anything, so that the loader doesn't write behind the
// removal. Erasing the entry also ends its observation, and does nothing if no download was
// running.
void CityGuidesPersistence::deleteCityGuide(qint64 ufi)
{
    RZTravelGuidesDownloader::defaultDownloader().cancelLoadingGuide(ufi);
    RZTravelGuidesDownloader::defaultDownloader().resetIndexForUFI(ufi);
    guidesDownloading_.erase(ufi);
    GuideContentStore::instance().removeRecord(ufi);
    clearMapCacheForCity(ufi);
    // The folder's path is worked out here and moved into the task, which runs later on the queue
    // for files and doesn't use this object.
    guideFilesQueue().async([photos = offlinePhotosFolderForUFI(ufi)] { QDir(photos).removeRecursively(); });
    GoogleAnalyticsHelper::trackEvent("Deleted cityguide", "Cityguide Persistence", QStringLiteral("City %1").arg(ufi));
    NotificationCenter::post(kNFCityGuidesReloaded);
}

bool CityGuidesPersistence::isOfflineDataAvailable(qint64 ufi) const
{
    // Both files are needed; with only one of them the map counts as not available.
    return QFile::exists(downloadedMapPathForCity(ufi)) && QFile::exists(downloadedGraphPathForCity(ufi));
}

void CityGuidesPersistence::clearMapCacheForCity(qint64 ufi)
{
    // The paths are captured by value, because the queued run happens after this method has
    // returned. Removing a file that doesn't exist does no harm, so running it twice is fine.
    const auto remove = [map = downloadedMapPathForCity(ufi), graph = downloadedGraphPathForCity(ufi)] {
        QFile::remove(map);
        QFile::remove(graph);
    };
    // The first run is immediate, so that isOfflineDataAvailable() no longer finds the old files
    // when this returns.
    remove();
    // A file that is being unpacked appears only when that is done.
    guideFilesQueue().async(remove);
}

void CityGuidesPersistence::chooseLanguage(const QString &code, qint64 ufi)
{
    // Read before the new choice overwrites it. A first choice counts towards no goal, choosing
    // the same language again counts as goal 1, and switching to another as goal 2.
    const QString before = RZGuideLanguageSelectionStorage::languageCodeForUFI(ufi);
    if (!before.isEmpty())
        trackCustomGoal(code == before ? 1 : 2, languagesExperiment);
    RZGuideLanguageSelectionStorage::storeLanguageCode(code, ufi);
    GoogleAnalyticsHelper::trackEvent("Language selected", "Guide language Selection");
}

bool CityGuidesPersistence::isStoredInChosenLanguage(qint64 ufi) const
{
    const auto content = GuideContentStore::instance().contentForUFI(ufi);
    const QString chosen = RZGuideLanguageSelectionStorage::languageCodeForUFI(ufi);
    // The experiment is asked last, only if the content's language differs from the choice. With
    // content in "en" and "de" chosen, the result is true in variant 0 and false in the others.
    // Without content it is false.
    return content && (chosen.isEmpty() || chosen == content->language || trackVariant(languagesExperiment) == 0);
}

bool shouldShowFoursquareContent()
{
    return RZFlatExperimentsController::sharedController().trackVariantByDeviceType(
               "guides_restaurants_from_foursquare")
        == 1;
}
