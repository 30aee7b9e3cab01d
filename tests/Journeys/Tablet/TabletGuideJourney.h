/*
 * Takes a tablet journey as far as a stored city guide and opens it. Both methods work on the same
 * city_, so launchAndDownloadGuide has to run before openGuide.
 */
#pragma once

#include "Core/Guides/Store/CityGuidesPersistence.h"
#include "Core/Networking/ServerFiles.h"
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
        // The files must be on the server before the download asks for them.
        makeGuideFiles(servers().world(), city_);
        guides.downloadCityGuide(city_);
        // An empty download queue doesn't prove success, so the stored data is checked too.
        driver.waitUntil([&] { return guides.numberOfDownloads() == 0 && guides.isOfflineDataAvailable(city_); });
    }

    void openGuide()
    {
        ASSERT_TRUE(RZUIOpener::openFromVisibleScreen(CityGuideRoute{city_}));
        driver.waitFor("About the city");
    }

private:
    const qint64 city_ = WorldGuide::cityIds().first();
};
