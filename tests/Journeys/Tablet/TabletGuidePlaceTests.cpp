#include "Journeys/GuidePlaces.h"
#include "Journeys/Tablet/TabletJourney.h"
#include "servers/World/Guides/WorldGuide.h"

class TabletGuidePlaceTests : public TabletJourney
{
};

TEST_F(TabletGuidePlaceTests, ShowsPlacesOfDownloadedGuideWithoutConnection)
{
    const qint64 city = WorldGuide::cityIds().first();
    launch();
    downloadGuide(driver, city);
    injectFault({{"fault", "drop"}, {"calls", "*"}});
    restart();
    visitPlaces(driver, city, [this](const RZGuideLocation &place) {
        EXPECT_TRUE(driver.sees(place.locationName));
        screenshot("guide place, " + guidePlaceKindName(place.locationRecord.type));
    });
}
