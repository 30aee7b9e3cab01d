/*
 * Checks the map of a downloaded guide without a connection, first from the guide and then from a
 * single place. The second half goes from the map to the place and back, and expects the map as
 * the user left it. The download comes before the fault, and the filter is stored before the place
 * is opened.
 */
#include "Core/DataModel/CompletedReservation/RZCompletedResvana.h"
#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/Guides/Catalogue/RZTravelGuidesCityService.h"
#include "Journeys/Guides/DownloadGuide.h"
#include "Journeys/Reserving/ConfirmationJourney.h"
#include "Platform/MapView/MKMapView.h"
#include "UI/Navigation/Routes/GuideRoutes.h"
#include "UI/ViewUtilities/ViewTree.h"
#include "iPhoneUI/ViewControllers/Guides/Map/Filter/GuideMapKinds.h"

using GuideMapJourneyTests = ConfirmationJourney;

TEST_F(GuideMapJourneyTests, FindsPlacesOfDownloadedGuideWithoutConnection)
{
    launch();
    driver.waitUntil([] { return !RZTravelGuidesCityService::sharedInstance().availableGuides().empty(); });
    openConfirmation();
    const qint64 city = stored()->hotel->city_id;
    downloadGuide(driver, servers().world(), city);

    injectFault({{"fault", "drop"}, {"calls", "*"}});
    restart();
    ASSERT_TRUE(RZUIOpener::openFromVisibleScreen(CityGuideRoute{city}));
    driver.waitFor("About the city");
    driver.settle();
    driver.tap(button("Map"));
    driver.settle();
    driver.wait(5);
    screenshot("guide map offline");

    const CityGuide guide = CityGuidesPersistence::sharedPersistence()->getCityGuideForUFI(city).value();
    const auto landmark = guide.content->landmarks.front();
    const auto &[kind, identifier, name] = landmark->locationRecord;
    driver.swipeBack();
    driver.settle();
    // Only restaurants pass the filter, while the place opened next is a landmark. Its map is thus
    // opened with a filter that doesn't include it.
    storeCurrentFilter({GuideMapKind::Restaurants});
    ASSERT_TRUE(RZUIOpener::openFromVisibleScreen(GuidePlaceRoute{city, kind, identifier}));
    driver.settle();
    driver.tap("Show on map");
    driver.settle();
    screenshot("guide map, place");
    const MKMapView &map = *subviewOfClass<MKMapView>(*resvana->window(), true);
    // Moves the map away from the region it opened with. Otherwise the comparison below would also
    // hold for a map that had simply been reset.
    driver.drag({180, 500}, {200, 480}, 1);
    driver.settle();
    const MKCoordinateRegion region = map.region();
    driver.tap(button("More about this place"));
    driver.settle();
    EXPECT_TRUE(driver.sees(name));
    driver.tap("Save this place");
    driver.settle();
    driver.tap("Show on map");
    driver.settle();
    EXPECT_TRUE(driver.sees(button("More about this place")));
    // The reference was taken before leaving the map, so this relies on the same view still being
    // there.
    EXPECT_EQ(map.region(), region);
    driver.swipeBack();
    driver.settle();
    // A single swipe leads from the map to the place, so the second "Show on map" must not have
    // put another map on top of the first.
    EXPECT_TRUE(driver.sees("Show on map"));
}
