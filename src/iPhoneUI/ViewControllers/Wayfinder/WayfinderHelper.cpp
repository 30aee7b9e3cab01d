/*
 * Lets the user pick between the online map and an offline one, and reports the pick through the
 * chosen callback. Whether a map is stored is read once, when the sheet is built; that value sets
 * both the title of the first button and what a tap on it does. Without a stored map the tap
 * starts a download, and the callback then runs only after it succeeds.
 */
#include "iPhoneUI/ViewControllers/Wayfinder/WayfinderHelper.h"

#include "Core/DataModel/CompletedReservation/RZCompletedResvana.h"
#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Wayfinding/Package/OfflineMapDownloader.h"
#include "Core/Wayfinding/Package/OfflineMapStore.h"
#include "Core/Wayfinding/Tracking/WayfinderTracking.h"
#include "UI/Presentation/Alerts/QuickAlerts.h"
#include "UI/Wayfinding/OfflineMapDownloads.h"

using Result = WayfinderActionSheetResult;

static void downloadChosenMap(const std::shared_ptr<RZCompletedResvana> &resvana,
                              const std::function<void(Result)> &chosen)
{
    downloadOfflineMap(resvana, {}, [resvana, chosen](bool isStored) {
        logWayfinderEvent(isStored ? "pb_wayfinder_map_downloaded" : "pb_wayfinder_map_download_failed", *resvana);
        // After a failure only the event is logged here, and chosen doesn't run.
        if (!isStored)
            return;
        showMessage(translatedStringForTag("pb_wayfinder_download_done_same_screen"),
                    translatedStringForTag("pb_wayfinder_offline_map"));
        chosen(Result::MapDownloaded);
    });
}

std::shared_ptr<RKActionSheet>
WayfinderHelper::actionSheetForResvana(const std::shared_ptr<RZCompletedResvana> &resvana,
                                       const std::function<void(Result)> &chosen)
{
    // Here chosen runs before the method returns, so callers must be ready for it before they have
    // a result.
    if (!resvana->isWayfinderAvailable()) {
        chosen(Result::OnlineMap);
        return nullptr;
    }
    const bool isStored = OfflineMapStore::hasSavedMapForHotelId(resvana->hotel->hotel_id);
    const auto clicked = [resvana, chosen, isStored](const RKActionSheet &sheet, int button) {
        if (button == sheet.cancelButtonIndex())
            return;
        // Indexes follow the list of titles below: 0 is the offline map, 1 the online one. A new
        // title before "show_on_map" would shift them.
        if (button == 1)
            chosen(Result::OnlineMap);
        else if (isStored)
            chosen(Result::OfflineMap);
        else
            downloadChosenMap(resvana, chosen);
    };
    return std::make_shared<RKActionSheet>(
        translatedStringForTag("ios_pb_view_property_location"), translatedStringForTag("cancel"), QString(),
        QStringList{
            translatedStringForTag(isStored ? "pb_wayfinder_offline_map"_tag : "pb_wayfinder_offline_map_download"_tag),
            translatedStringForTag("show_on_map")},
        clicked);
}
