#pragma once

#include "Core/Guides/Download/RZTravelGuidesDownloader.h"
#include "Core/Guides/Store/CityGuidesPersistence.h"
#include "Journeys/Tablet/TabletJourney.h"
#include "UI/Navigation/RZUIOpener.h"
#include "UI/Navigation/Routes/GuideRoutes.h"
#include "servers/World/Guides/WorldGuide.h"

// For journeys through a downloaded city guide.
class TabletGuideJourney : public TabletJourney
{
protected:
    void launchAndDownloadGuide()
    {
        launch();
        CityGuidesPersistence &guides = *CityGuidesPersistence::sharedPersistence();
        driver.waitUntil([&] { return guides.isGuideAvailableForUFI(city_); });
        const auto download = [&] {
            // The servers make the files first. On a busy machine that takes longer than the application waits for
            // them, so it has to ask again.
            if (!RZTravelGuidesDownloader::defaultDownloader().isGuideDownloading(city_)
                && !guides.isOfflineDataAvailable(city_))
                guides.downloadCityGuide(city_);
            return guides.numberOfDownloads() == 0 && guides.isOfflineDataAvailable(city_);
        };
        driver.waitUntil(download, 120);
    }

    void openGuide()
    {
        ASSERT_TRUE(RZUIOpener::openFromVisibleScreen(CityGuideRoute{city_}));
        driver.waitFor("About the city");
    }

private:
    const qint64 city_ = WorldGuide::cityIds().first();
};
