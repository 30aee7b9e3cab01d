#pragma once

#include "Core/Guides/Catalogue/RZTravelGuidesCityService.h"
#include "Core/Guides/Download/RZTravelGuidesDownloader.h"
#include "Core/Guides/Store/CityGuidesPersistence.h"
#include "Core/Networking/ErrorOf.h"
#include "Core/Networking/ServersUnderTest.h"
#include "servers/World/Guides/WorldGuide.h"

// Fixture with the catalogue of the stand-in servers.
class GuidesUnderTest : public ServersUnderTest
{
protected:
    GuidesUnderTest() { loadCatalogue(); }

    static void loadCatalogue()
    {
        EXPECT_FALSE(errorOf([](auto done) { RZTravelGuidesCityService::sharedInstance().loadAvailableGuides(done); }));
    }
    static CityGuidesPersistence &store() { return *CityGuidesPersistence::sharedPersistence(); }
    static RZTravelGuidesDownloader &downloader() { return RZTravelGuidesDownloader::defaultDownloader(); }

    // Downloads a guide, and returns the final status of its components.
    static RZOfflineGuideIndex download(qint64 ufi, GuideComponents components = allGuideComponents)
    {
        downloader().startLoadingGuide(ufi, components);
        return waitForDownload(ufi);
    }
    static RZOfflineGuideIndex waitForDownload(qint64 ufi)
    {
        // Under a sanitizer, the servers take this long to make the archives.
        EXPECT_TRUE(waitFor([&] { return !downloader().isGuideDownloading(ufi); }, 120000));
        return downloader().offlineGuideIndexForUFI(ufi).value_or(RZOfflineGuideIndex());
    }

    const qint64 city = WorldGuide::cityIds().first();
};
