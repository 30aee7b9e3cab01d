#include "Journeys/Guides/GuidePlaceJourney.h"

using GuidePlaceJourneyTests = GuidePlaceJourney<Journey>;

TEST_F(GuidePlaceJourneyTests, ShowsPlacesOfDownloadedGuideWithoutConnection)
{
    visitPlacesWithoutConnection([this](const RZGuideLocation &place) {
        const QString kind = guidePlaceKindName(place.locationRecord.type);
        screenshot("guide place, " + kind);
        driver.drag({180, 600}, {180, 100});
        screenshot("guide place, " + kind + ", map");
    });
}
