/*
 * Downloads a reservation's offline map, either in the background on Wi-Fi or after asking the
 * user. The offer goes through showMessage() to handleOfflineMapUserQuestionForResvana(), which
 * mutes further offers after a refusal and otherwise calls downloadOfflineMap(). The `leave`
 * function is passed along this path and runs at each end of it except a stored map.
 */
#include "UI/Wayfinding/OfflineMapDownloads.h"

#include "Core/DataModel/CompletedReservation/RZCompletedResvana.h"
#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Support/ApplicationServices.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"
#include "Core/Wayfinding/Package/OfflineMapDownloader.h"
#include "Core/Wayfinding/Package/OfflineMapStore.h"
#include "Core/Wayfinding/Tracking/WayfinderTracking.h"
#include "UI/Presentation/Alerts/ErrorAlerts.h"
#include "UI/Presentation/Alerts/QuickAlerts.h"

void downloadOfflineMap(const std::shared_ptr<RZCompletedResvana> &resvana, const OfflineMapRequest &request,
                        std::function<void(bool)> completion)
{
    OfflineMapDownloader::sharedInstance().downloadMapDataForResvana(
        resvana, request, [completion = std::move(completion)](const Error &error) {
            if (error)
                showError(error);
            // Runs after a failure too, once the error is shown, so callers must look at the flag.
            completion(!error);
        });
}

void loadOfflineMapOnWiFi(const std::shared_ptr<RZCompletedResvana> &resvana)
{
    if (ApplicationServices::shared().isOnWiFi() && !resvana->cancelled && resvana->isWayfinderAvailable())
        OfflineMapDownloader::sharedInstance().backgroundDownloadMapForResvana(resvana);
}

static void handleOfflineMapUserQuestionForResvana(bool isWanted, const std::shared_ptr<RZCompletedResvana> &resvana,
                                                   const std::function<void()> &leave)
{
    GoogleAnalyticsHelper::trackEvent(isWanted ? "Upcoming widget offline map yes" : "Upcoming widget offline map no",
                                      "Upcoming widget");
    if (!isWanted) {
        // offerOfflineMapWithoutWiFi() checks this mark and then leaves without asking again about
        // this reservation.
        OfflineMapStore::muteOfflineMapForResvana(*resvana);
        logWayfinderEvent("pb_wayfinder_user_dont_download", *resvana);
        return leave();
    }
    logWayfinderEvent("pb_wayfinder_user_do_download", *resvana);
    downloadOfflineMap(resvana, {}, [resvana, leave](bool isStored) {
        trackEndOfMapDownload(isStored, *resvana);
        // After a success the user stays to read the message, so `leave` is not called.
        if (!isStored)
            return leave();
        showMessage(translatedStringForTag("pb_wayfinder_download_done_home_screen"),
                    translatedStringForTag("pb_wayfinder_offline_map"));
    });
}

void offerOfflineMapWithoutWiFi(const std::shared_ptr<RZCompletedResvana> &resvana, std::function<void()> leave)
{
    // A saved map is looked up by hotel, so one downloaded for another stay there also ends the
    // offer, while a refusal is looked up by reservation.
    if (ApplicationServices::shared().isOnWiFi() || resvana->cancelled || !resvana->isWayfinderAvailable()
        || OfflineMapStore::isOfflineMapMutedForResvana(*resvana)
        || OfflineMapStore::hasSavedMapForHotelId(resvana->hotel->hotel_id))
        return leave();
    showMessage(translatedStringForTag("pb_wayfinder_download_offline_map_message"),
                translatedStringForTag("pb_wayfinder_download_offline_map_title"), translatedStringForTag("no"),
                {translatedStringForTag("OK")}, [resvana, leave = std::move(leave)](int button) {
                    // Button 1 accepts. Any other value is handled as a refusal and mutes the
                    // offer.
                    handleOfflineMapUserQuestionForResvana(button == 1, resvana, leave);
                });
}
