/*
 * Opens the property map against the test servers and checks its card, map type, walking circles,
 * route and location bubble. The fixture prepares one hotel and a three-night search, openMap()
 * builds a fresh screen from them, and the tests then act through the driver or directly on the
 * map manager. Hotel data and experiment variants are set before the screen that should reflect
 * them is opened. The last test needs no map and calls the score formatter directly.
 */
#include "Core/DataModel/Locations/Address.h"
#include "Core/DataModel/Reservation/Resvana.h"
#include "Core/Networking/ServersUnderTest.h"
#include "Core/Stores/Results/HotelResults.h"
#include "Core/Tracking/ExperimentVariant.h"
#include "Platform/Foundation/Calendar.h"
#include "Platform/MapServices/MapService.h"
#include "Platform/MapView/MKAnnotationView.h"
#include "Platform/Positioning/CLGeocoder.h"
#include "UI/Maps/StoredMapType.h"
#include "UI/Navigation/Router.h"
#include "UI/Navigation/Routes/RoomRoutes.h"
#include "UI/PropertyMap/HotelMapViewController.h"
#include "UI/PropertyMap/LocationInfo/RZLocationReassuranceScoreFormatter.h"
#include "UI/PropertyMap/WalkingDistance/RZWalkingDistanceFromHotelOverlayRenderer.h"
#include "UI/ScreensUnderTest.h"

namespace {

class PropertyMapTests : public ServersUnderTest, public ScreensUnderTest
{
protected:
    PropertyMapTests()
    {
        // Both services are pointed at the test servers before a map exists, so that no request
        // goes elsewhere.
        MapService::setAddress(QUrl(servers().description()["mapsUrl"].toString()));
        CLGeocoder::setService(QUrl(servers().description()["geocoderUrl"].toString()));
        hotel->hotel_id = 1;
        hotel->name = "Casa do Miradouro";
        hotel->location = {38.722, -9.145};
        hotel->reviewScore = 8.7f;
        hotel->searchedMinPrice = Price{312, CurrencyCode("EUR")};
        search->setNumberOfNights(3);
    }

    // Replaces screen with a new controller in a new navigation stack. The returned map belongs to
    // that controller, so a reference from an earlier call should not be used after the next one.
    MKMapView &openMap()
    {
        screen = std::make_shared<HotelMapViewController>(hotel, search);
        driver.open(std::make_shared<UINavigationController>(screen));
        driver.settle();
        return *screen->mapManager().mapView();
    }
    void saveScreenshot(const QString &name)
    {
        // The map can go on drawing after the interface has settled, and a picture taken then
        // would differ from run to run.
        driver.waitUntil([this] { return !screen->mapManager().mapView()->isDrawing(); });
        driver.saveScreenshot(name);
    }

    const std::shared_ptr<Hotel> hotel = std::make_shared<Hotel>();
    const std::shared_ptr<RZSearchOptions> search = std::make_shared<RZSearchOptions>();
    std::shared_ptr<HotelMapViewController> screen;
};

TEST_F(PropertyMapTests, ShowsCardAndOpensRooms)
{
    const ExperimentVariant card("hp_map_property_card", 1);
    bool openedRooms = false;
    // The assignment records the call and also yields true as the handler's result. The
    // subscription is held in a variable so that it lasts until the button is tapped.
    const Subscription rooms =
        provideRoute<AvailabilityRoute>([&](auto &, const auto &) { return openedRooms = true; });
    openMap();
    saveScreenshot("Property map");
    // The price covers the whole stay: 312 is shown as it is, not multiplied by the 3 nights.
    EXPECT_TRUE(driver.sees("€312 for 3 nights"));
    driver.tap(button("Reserve now"));
    EXPECT_TRUE(openedRooms);

    // The language changes before the second openMap(), because that screen has to be laid out
    // from right to left from the start.
    speak("ar");
    openMap();
    saveScreenshot("Property map, right to left");
}

TEST_F(PropertyMapTests, SoldOutPropertyHasNoBarOrCard)
{
    const ExperimentVariant card("hp_map_property_card", 1);
    hotel->soldout = true;
    const MKMapView &map = openMap();
    EXPECT_FALSE(driver.sees("Reserve now"));
    // Without the bar the map takes up the whole view. Rounding to whole points keeps tiny layout
    // fractions out of the comparison.
    EXPECT_EQ(map.bounds().size().toSize(), screen->view()->bounds().size().toSize());
}

TEST_F(PropertyMapTests, RemembersMapType)
{
    openMap();
    driver.tap(button("Map type"));
    driver.tap("Switch to satellite view");
    // A new screen starts with the satellite choice, so the choice must be stored outside the
    // controller.
    EXPECT_EQ(openMap().mapType(), MKMapType::Hybrid);
    driver.tap(button("Map type"));
    driver.tap("Switch to map view");
    EXPECT_EQ(storedMapType(), MKMapType::Standard);

    const ExperimentVariant fixedType("hp_map_remove_switch_to_satellite_option", 1);
    openMap();
    EXPECT_FALSE(driver.sees("Map type"));
}

TEST_F(PropertyMapTests, HidesWalkingDistancesWhileZoomedOut)
{
    const ExperimentVariant distances("walking_distance_on_hotel_map", 1);
    MKMapView &map = openMap();
    // The walking circles are the first overlay on the map. If the cast gives null, the assertion
    // below ends the test before the pointer is used.
    const auto circles = std::dynamic_pointer_cast<RZWalkingDistanceFromHotelOverlayRenderer>(
        map.rendererForOverlay(map.overlays().front().get()));
    ASSERT_TRUE(circles);
    EXPECT_TRUE(driver.sees("5 min") && driver.sees("15 min"));
    EXPECT_FALSE(circles->isHidden());
    // The larger value shows a wider area, in which the circles would be too small to read; both
    // the labels and the drawing must go.
    screen->mapManager().centerMapOnHotelCoordinate(0.06, false);
    EXPECT_FALSE(driver.sees("15 min"));
    EXPECT_TRUE(circles->isHidden());

    screen->mapManager().centerMapOnHotelCoordinate(0.004, false);
    // After zooming in closely, appearing again must widen the view until the outer circle fits
    // completely.
    screen->mapManager().viewDidAppear(false);
    EXPECT_TRUE(MKMapRectContainsRect(map.visibleMapRect(), map.overlays().front()->boundingMapRect()));
    EXPECT_TRUE(driver.sees("15 min"));
}

TEST_F(PropertyMapTests, RouteFromSearchedAddressKeepsCirclesAndOneAddressPin)
{
    const ExperimentVariant circles("walking_distance_on_hotel_map", 1);
    CLPlacemark place;
    place.name = "Rua Nova 3";
    place.location = {38.7265, -9.149};
    search->setDestination(Address::withPlacemark(place));
    // Check-in is set relative to today, so the search stays in the future whenever the test runs.
    search->setCheckin(Calendar::today().addDays(7));
    const auto call = HotelResults::instance().search(search, "test");

    MKMapView &map = openMap();
    // Setting the hotel and appearing once more must not add a second address pin or a second set
    // of circles. The two overlays awaited are the circles and the route.
    screen->mapManager().setHotel(hotel);
    screen->mapManager().viewDidAppear(false);
    driver.waitUntil([&] { return map.overlays().size() == 2; });
    saveScreenshot("Property map, route");
    EXPECT_EQ(driver.findAll("Rua Nova 3").size(), 1u);
    EXPECT_EQ(driver.findAll("15 min").size(), 1u);
}

TEST_F(PropertyMapTests, LocationBubbleMovesIntoViewAndClosesWithSelection)
{
    hotel->locationReviewScore = 9.3f;
    hotel->locationReviewCount = 412;
    MKMapView &map = openMap();
    HotelMapManager &manager = screen->mapManager();
    manager.setHotel(nullptr);
    manager.setHotelPinAnnotation(std::make_shared<RZBasicHotelAnnotation>(hotel));
    // The point 160 right of and 200 below the centre becomes the new centre, so whatever was in
    // the middle moves left and up towards the corner. A bubble opened there would stick out
    // unless the map moved.
    map.setCenterCoordinate(map.coordinateAtPoint(map.bounds().center() + QPointF(160, 200)));
    manager.showLocationInfoPopover(true);
    driver.window()->layoutIfNeeded();
    driver.wait(1);
    saveScreenshot("Property map, location bubble");

    const auto bubble = map.viewForAnnotation(map.annotations().back().get());
    EXPECT_EQ(bubble->accessibilityValue(), "Excellent location: 9.3 from 412 reviews");
    // The whole bubble has to be inside the map, not just its pin.
    EXPECT_TRUE(map.bounds().contains(bubble->frame()));
    // A tap away from the bubble clears the selection, and the bubble has to go with it.
    driver.tap(QPointF(250, 500));
    driver.wait(1);
    EXPECT_FALSE(bubble->superview());
}

TEST_F(PropertyMapTests, PraisesOnlyGoodLocations)
{
    const RZLocationReassuranceScoreFormatter formatter;
    // Praise starts at 8 and becomes excellent at 9: 7.9 gives an empty text, 8.9 is still good.
    // Whole scores keep one decimal, and a single review is written in the singular.
    EXPECT_EQ(formatter.stringForLocationReviewScore(7.9f, 5), "");
    EXPECT_EQ(formatter.stringForLocationReviewScore(8, 1), "Good location: 8.0 from 1 review");
    EXPECT_EQ(formatter.stringForLocationReviewScore(8.9f, 5), "Good location: 8.9 from 5 reviews");
    EXPECT_EQ(formatter.stringForLocationReviewScore(9, 5), "Excellent location: 9.0 from 5 reviews");
}

} // namespace
