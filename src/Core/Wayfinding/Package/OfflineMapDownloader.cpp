/*
 * Keeps one running download for each pair of property and `jsonOnly`, and lets later requests for
 * the same pair join it. The download calls removeDownload() when it ends or is cancelled, before
 * its last callers are told, so a request made from their completions starts anew. The table of
 * downloads is handled on the main thread, while stored files are removed on the background queue.
 */
#include "Core/Wayfinding/Package/OfflineMapDownloader.h"

#include "Core/DataModel/CompletedReservation/RZCompletedResvana.h"
#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/Downloads/DownloadFolders.h"
#include "Core/Wayfinding/Package/OfflineMapDownload.h"
#include "Core/Wayfinding/Package/OfflineMapStore.h"
#include "Core/Wayfinding/Tracking/WayfinderTracking.h"
#include "Platform/Foundation/Singletons.h"

OfflineMapDownloader &OfflineMapDownloader::sharedInstance()
{
    return singleton<OfflineMapDownloader>();
}

OfflineMapDownloader::OfflineMapDownloader()
{
    removeAbandonedDownloads(OfflineMapStore::getSavePathMainDirectory(), DispatchQueue::background());
}

void OfflineMapDownloader::downloadMapDataForResvana(const std::shared_ptr<RZCompletedResvana> &resvana,
                                                     const OfflineMapRequest &request,
                                                     std::function<void(const Error &)> completion)
{
    const std::pair key(resvana->hotel->hotel_id, request.jsonOnly);
    // Creates a null entry if the key is new, which is how a new download is recognised.
    auto &download = downloads_[key];
    const bool isNew = !download;
    if (isNew)
        download =
            std::make_shared<OfflineMapDownload>(resvana, request.jsonOnly, [this, key] { removeDownload(key); });
    // Before start(), because a download without callers counts as cancelled and wouldn't finish.
    download->addCaller(request.silent, std::move(completion));
    if (isNew)
        download->start();
}

void OfflineMapDownloader::removeDownload(const std::pair<qint64, bool> &key)
{
    // It is destroyed later, because it and its transfers are still running a callback.
    DispatchQueue::main().async([ended = downloads_.at(key)] {});
    downloads_.erase(key);
}

void OfflineMapDownloader::backgroundDownloadMapForResvana(const std::shared_ptr<RZCompletedResvana> &resvana)
{
    logWayfinderEvent("pb_wayfinder_user_do_download", *resvana);
    downloadMapDataForResvana(resvana, {.silent = true},
                              [resvana](const Error &error) { trackEndOfMapDownload(!error, *resvana); });
}

void OfflineMapDownloader::removeAllExcept(const std::set<qint64> &hotelIDs)
{
    // Loops over a copy, because cancel() leads to removeDownload(), which erases from downloads_
    // during the loop.
    for (const auto &[key, download] : std::map(downloads_)) {
        if (!hotelIDs.contains(key.first))
            download->cancel();
    }
    // After the files that are being stored.
    DispatchQueue::background().barrier([hotelIDs] { OfflineMapStore::removeAllExcept(hotelIDs); });
}
