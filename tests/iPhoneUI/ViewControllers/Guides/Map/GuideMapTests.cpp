/*
 * Checks the guide's map: the walk to a selected place, the distance texts, district outlines, the
 * filter and how long a map lives. openMap() shows a new map and keeps it in screen, which the
 * other helpers read, so it must be called before them. Places are selected by their record
 * instead of by a tap on the map, and results are read from the map's annotations and overlays.
 * Routes come from the test server, whose address the constructor sets.
 */
#include "Core/Guides/Goals/RZTravelGuidesGoalTracking.h"
#include "Core/Guides/SavedPlaces/RZTripAssistant.h"
#include "Core/Tracking/ExperimentVariant.h"
#include "Platform/MapServices/MapService.h"
#include "Platform/Maps/MKPolygon.h"
#include "Platform/Maps/MKPolyline.h"
#include "Platform/Positioning/DevicePosition.h"
#include "iPhoneUI/ViewControllers/Guides/Landing/LandingPagesUnderTest.h"
#include "iPhoneUI/ViewControllers/Guides/Map/RZGuideMapViewController.h"

namespace {

class GuideMapTests : public LandingPagesUnderTest
{
protected:
    GuideMapTests()
    {
        MapService::setAddress(QUrl(servers().description()["mapsUrl"].toString()));
        // The fixture puts the hotel right at the city's location. Moving it by 0.005 degrees,
        // about 550 metres, gives the walk a start of its own.
        guide.resvana->hotelLocation.latitude += 0.005;
    }

    RZGuideMapViewController &openMap()
    {
        screen = std::make_shared<RZGuideMapViewController>(guide);
        show(screen);
        return *screen;
    }
    void select(const RZGuideLocation &place)
    {
        screen->selectAnnotationWithIdentifier(place.locationRecord);
        driver.settle();
    }
    // The map may go on drawing after the rest of the screen has settled, so a picture taken
    // earlier could be incomplete.
    void saveScreenshot(const QString &name)
    {
        driver.waitUntil([this] { return !screen->mapView()->isDrawing(); });
        driver.settle();
        Driver::saveScreenshot("Guide map, " + name);
    }
    // Counts the overlays of one type, so that walks (MKPolyline) and outlines (MKPolygon) can be
    // checked apart from each other.
    template <class Overlay>
    int overlays() const
    {
        return int(std::ranges::count_if(screen->mapView()->overlays(), [](const auto &overlay) {
            return dynamic_cast<const Overlay *>(overlay.get()) != nullptr;
        }));
    }
    // Needs a selected annotation, so call select() first.
    QString distance() const { return screen->mapView()->selectedAnnotation()->subtitle(); }
    // Compares the title and the coordinate, so another place with the same name doesn't count.
    bool shows(const RZGuideLocation &place) const
    {
        return std::ranges::any_of(screen->mapView()->annotations(), [&](const auto &annotation) {
            return annotation->title() == place.locationName && annotation->coordinate() == place.location;
        });
    }
    const RZGuideLandmark &landmark(size_t index = 0) const { return *guide.content->landmarks[index]; }

    std::shared_ptr<RZGuideMapViewController> screen;
};

} // namespace

TEST_F(GuideMapTests, ShowsWalkFromPropertyToSelectedPlace)
{
    // Catches the address that the directions button opens, so the test can read it and no other
    // program starts.
    struct Desktop : Application
    {
        bool openURL(const QUrl &url) override { return (opened = url).isValid(); }
        QUrl opened;
    } desktop;
    driver.closeWindow();
    driver.openWindow({375, 667});
    openMap();
    saveScreenshot("start");
    select(landmark(0));
    EXPECT_TRUE(distance().contains(" min, ")) << qPrintable(distance());
    // The distance is there at once, but the line has to wait for the server's answer.
    driver.waitUntil([this] { return overlays<MKPolyline>() == 1; });
    saveScreenshot("walk");
    driver.tap(button("More about this place"));
    EXPECT_EQ(opened.takeLast(), "place " + landmark(0).locationId);

    driver.tap(button("Get directions"));
    EXPECT_TRUE(desktop.opened.toString().contains("saddr=")) << qPrintable(desktop.opened.toString());

    // The answer for the place selected before doesn't matter any more.
    select(landmark(1));
    // Follows without a wait for the walk to landmark 1, so that its answer can still be on the
    // way.
    select(landmark(2));
    driver.waitUntil([this] {
        const auto lines = screen->mapView()->overlays();
        const auto end = MKMapPointForCoordinate(landmark(2).location);
        const auto *const line = dynamic_cast<const MKPolyline *>(lines.back().get());
        return lines.size() == 1 && line && MKMetersBetweenMapPoints(line->points().front(), end) < 200;
    });
}

TEST_F(GuideMapTests, MeasuresFromUserWithinCityOnly)
{
    // Turns off the walking route, so the overlays can be expected to be empty below.
    const ExperimentVariant withoutRoute("guides_map_remove_route", 1);
    // Grants the permission along with the coordinate, as the map can't use a position without it.
    const auto moveTo = [this](const CLLocationCoordinate2D &coordinate) {
        DevicePosition::change([&](DevicePosition &position) {
            position.authorization = CLAuthorizationStatus::AuthorizedWhenInUse;
            position.coordinate = coordinate;
        });
        driver.settle();
    };
    moveTo(landmark().location);
    openMap();
    select(landmark());
    EXPECT_EQ(distance(), "You have arrived");
    // This position is outside the city, so the distance is measured from the hotel again.
    moveTo({0, 0});
    select(landmark());
    EXPECT_NE(distance(), "You have arrived");
    EXPECT_EQ(screen->mapView()->overlays().size(), 0u);

    // With neither a stay nor a user in the city there is nothing to measure from: the text is
    // empty and directions can't be asked for.
    guide.resvana.reset();
    openMap();
    select(landmark());
    EXPECT_EQ(distance(), "");
    EXPECT_FALSE(driver.find(button("Get directions")).isEnabled());
}

TEST_F(GuideMapTests, OutlinesSelectedDistrict)
{
    const ExperimentVariant withoutRoute("guides_map_remove_route", 1);
    openMap();
    // Selecting the second district must replace the outline of the first, so the count stays at
    // 1.
    for (int index = 0; index < 2; ++index) {
        select(*guide.content->districts[size_t(index)]);
        EXPECT_EQ(overlays<MKPolygon>(), 1);
    }
    screen->mapView()->setRegion({guide.content->districts[1]->location, {0.05, 0.05}});
    saveScreenshot("district");
    // A landmark has no outline, and the one of the district goes away.
    select(landmark());
    EXPECT_EQ(overlays<MKPolygon>(), 0);
}

TEST_F(GuideMapTests, FilterKeepsSavedPlacesOfHiddenKinds)
{
    const ExperimentVariant savedPlaces("guide_saved_places_on_map_iphone", 1);
    RZTripAssistant::forUFI(city)->savePlace(landmark(0).locationRecord);
    openMap();
    driver.tap(button("Show on map"));
    driver.settle();
    saveScreenshot("filter");
    // Everything was selected, so this tap clears the filter, and applying it brings up the
    // message.
    driver.tap("Everything");
    driver.tap(button("Apply"));
    driver.settle();
    EXPECT_TRUE(driver.sees("No places to show"));
    driver.tap(button("OK"));
    driver.settle();
    driver.tap("Restaurants");
    driver.tap("Saved places");
    driver.tap(button("Apply"));
    driver.settle();
    // Landmark 0 is visible only because it is saved. Landmark 1 is of the same kind but not
    // saved, so the filter hides it.
    const auto check = [this] {
        EXPECT_TRUE(shows(landmark(0)));
        EXPECT_FALSE(shows(landmark(1)));
        EXPECT_TRUE(shows(*guide.content->restaurants.front()));
    };
    check();
    saveScreenshot("filtered");
    // A new map starts with the filter chosen on the previous one.
    openMap();
    check();
    RZTripAssistant::forUFI(city)->removeSavedPlace(landmark(0).locationRecord);
    EXPECT_FALSE(shows(landmark(0)));
    // Selecting a place shows it even though the filter would hide it.
    select(landmark(0));
    EXPECT_TRUE(shows(landmark(0)));
}

TEST_F(GuideMapTests, IsSharedByScreensOfSameStay)
{
    auto landing = std::make_shared<UIViewController>();
    const auto sharedMap = [&] { return RZGuideMapViewController::sharedInstanceForGuide(guide, *landing); };
    // A weak reference, so the test doesn't keep the first map alive itself. That the next call
    // returns the same map shows that it is held elsewhere.
    const Weak<RZGuideMapViewController> map = sharedMap();
    EXPECT_EQ(sharedMap().get(), map.get());
    // Another stay gets a map of its own, and the former one is released, which empties the weak
    // reference.
    guide.resvana->resvanaID = "456";
    EXPECT_NE(sharedMap().get(), map.get());
    EXPECT_FALSE(map);
}

TEST_F(GuideMapTests, TracksNoUseOfMapThatNeverAppeared)
{
    const int points = RZTravelGuidesGoalTracking::sharedInstance().usagePoints();
    const auto map = std::make_shared<RZGuideMapViewController>(guide);
    // Begins to appear and is then told to disappear before the appearance was completed. Such a
    // map must not add to the points.
    map->beginAppearanceTransition(true, false);
    map->setAppearance(false, false);
    EXPECT_EQ(RZTravelGuidesGoalTracking::sharedInstance().usagePoints(), points);
}
