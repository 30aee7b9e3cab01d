#pragma once

#include "Core/Guides/Download/RZTravelGuidesDownloader.h"
#include "Core/Guides/Store/CityGuidesPersistence.h"
#include "Support/Driver.h"

// Downloads a guide with its map and photos.
inline void downloadGuide(Driver &driver, qint64 city)
{
    driver.waitUntil([=] { return CityGuidesPersistence::sharedPersistence()->isGuideAvailableForUFI(city); });
    RZTravelGuidesDownloader &downloader = RZTravelGuidesDownloader::defaultDownloader();
    const auto download = [&] {
        if (downloader.isGuideDownloading(city))
            return false;
        const auto index = downloader.offlineGuideIndexForUFI(city);
        const bool hasAll = index && std::ranges::all_of(index->components, [](const auto &entry) {
                                return entry.second.state == RZTravelGuideDownloadState::Finished;
                            });
        // The servers make the files first. On a busy machine that takes longer than the application waits for them,
        // so it has to ask again.
        if (!hasAll)
            downloader.startLoadingGuide(city);
        return hasAll;
    };
    driver.waitUntil(download, 180);
}
