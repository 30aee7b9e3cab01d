#pragma once

#include "Core/Guides/Download/RZTravelGuidesDownloader.h"
#include "Core/Guides/Store/CityGuidesPersistence.h"
#include "Core/Networking/ServerFiles.h"
#include "Support/Driver.h"

// Downloads a guide with its map and photos.
inline void downloadGuide(Driver &driver, World &world, qint64 city)
{
    // The servers need the guide's files before the application asks for them, so this comes
    // first.
    makeGuideFiles(world, city);
    driver.waitUntil([=] { return CityGuidesPersistence::sharedPersistence()->isGuideAvailableForUFI(city); });
    RZTravelGuidesDownloader &downloader = RZTravelGuidesDownloader::defaultDownloader();
    downloader.startLoadingGuide(city);
    driver.waitUntil([&] { return !downloader.isGuideDownloading(city); });
}
