/*
 * Downloads a guide, cuts off the servers and restarts, then opens a place of each visited kind
 * and takes pictures of it and its map.
 */
#include "Journeys/GuidePlaces.h"
#include "Journeys/Journey.h"
#include "servers/World/Guides/WorldGuide.h"

class GuidePlaceJourneyTests : public Journey
{
};

TEST_F(GuidePlaceJourneyTests, ShowsPlacesOfDownloadedGuideWithoutConnection)
{
    const qint64 city = WorldGuide::cityIds().first();
    launch();
    downloadGuide(driver, city);
    // Comes after the download, which needs the servers, and before the restart.
    injectFault({{"fault", "drop"}, {"calls", "*"}});
    restart();
    visitPlaces(driver, city, [this](const RZGuideLocation &place) {
        const QString kind = guidePlaceKindName(place.locationRecord.type);
        EXPECT_TRUE(driver.sees(place.locationName));
        screenshot("guide place, " + kind);
        driver.drag({180, 600}, {180, 100});
        screenshot("guide place, " + kind + ", map");
    });
}
