#include "Journeys/Guides/GuidePlaceJourney.h"
#include "Journeys/Tablet/TabletJourney.h"

using TabletGuidePlaceTests = GuidePlaceJourney<TabletJourney>;

TEST_F(TabletGuidePlaceTests, ShowsPlacesOfDownloadedGuideWithoutConnection)
{
    visitPlacesWithoutConnection([this](const RZGuideLocation &place) {
        screenshot("guide place, " + guidePlaceKindName(place.locationRecord.type));
    });
}
