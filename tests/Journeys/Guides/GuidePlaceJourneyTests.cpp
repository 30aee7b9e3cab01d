/*
 * Pictures the places of a downloaded guide on a phone, then tests the gesture that goes back from
 * the last one, and the menu behind it.
 */
#include "Core/Tracking/ExperimentVariant.h"
#include "Journeys/Guides/GuidePlaceJourney.h"
#include "UI/Navigation/SideMenuViewController.h"

using GuidePlaceJourneyTests = GuidePlaceJourney<Journey>;

TEST_F(GuidePlaceJourneyTests, ShowsPlacesOfDownloadedGuideWithoutConnection)
{
    GuidePlaceRoute last;
    visitPlacesWithoutConnection([&](const RZGuideLocation &place) {
        // Each visit overwrites this, so it ends as the city secret, the last kind visited.
        last = {city, place.locationRecord.type, place.locationRecord.identifier};
        const QString kind = guidePlaceKindName(place.locationRecord.type);
        screenshot("guide place, " + kind);
        driver.drag({180, 600}, {180, 100});
        screenshot("guide place, " + kind + ", map");
    });

    const ExperimentVariant backSwipe("guides_detail_pages_enable_back_gesture", 1);
    ASSERT_TRUE(RZUIOpener::openFromVisibleScreen(last));
    driver.settle();
    const auto &menu = dynamic_cast<SideMenuViewController &>(*resvana->window()->rootViewController());
    // This drag must leave the place open. If it went back, the first full swipe below would open
    // the menu already, and the check that it is closed would fail.
    driver.drag({1, 300}, {100, 300}, 1); // too short
    driver.settle();
    driver.swipeBack();
    EXPECT_FALSE(menu.isMenuOpen());
    driver.swipeBack();
    EXPECT_TRUE(menu.isMenuOpen());
}
