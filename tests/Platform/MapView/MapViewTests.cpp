/*
 * Drives a real MKMapView in a 375 by 667 window through simulated touches, scrolling,
 * accessibility queries and changes of device position, and checks what it then shows. The fixture
 * is the map's delegate: it counts the starts and ends of region changes, supplies pin views and
 * records taps on callouts. Most checks convert between coordinates and screen points, remembering
 * which place lay under a point and measuring how far it has moved. Since movements are animated,
 * tests settle or wait before they read a final state, and read without settling when the state
 * during a movement matters.
 */
#include "Platform/MapView/MKMapView.h"

#include "Platform/MapView/Ground/MapPalette.h"
#include "Platform/MapView/MKPinAnnotationView.h"
#include "Platform/MapView/MKUserLocation.h"
#include "Platform/MapView/MapCamera.h"
#include "Platform/Positioning/DevicePosition.h"
#include "Platform/Views/Gestures/TouchDispatcher.h"
#include "Platform/Views/UIScreen.h"
#include "Support/Driver.h"

#include <gtest/gtest.h>

#include <cmath>

namespace {

constexpr CLLocationCoordinate2D paris{48.8534, 2.3488}, lyon{45.7485, 4.8467};

class MapViewTests : public testing::Test, public Object, public MKMapViewDelegate
{
protected:
    // The delegate is set before the first region, so the constructor itself can raise the
    // counters; tests that count changes reset them first. The region spans latitudes 41.5 to 51.5
    // and longitudes -2.5 to 7.5, which keeps both Paris and Lyon in view.
    MapViewTests()
    {
        map->setDelegate(this);
        map->setRegion({{46.5, 2.5}, {10, 10}});
        driver.open(map);
    }

    void mapViewRegionWillChange(MKMapView &, bool) override { ++begun; }
    void mapViewRegionDidChange(MKMapView &, bool) override { ++ended; }
    std::shared_ptr<MKAnnotationView> mapViewViewForAnnotation(MKMapView &,
                                                               const std::shared_ptr<MKAnnotation> &annotation) override
    {
        // Returning null leaves the choice of view to the map, which is how the user's location
        // gets its own look instead of a city pin.
        if (!std::dynamic_pointer_cast<MKPointAnnotation>(annotation) || annotation == map->userLocation())
            return nullptr;
        auto view = map->dequeueReusableAnnotationView("city");
        if (!view) {
            // Counts constructed views but not dequeued ones, which lets a test tell reuse from
            // creation.
            ++made;
            view = std::make_shared<MKPinAnnotationView>(annotation, "city");
            view->setCanShowCallout(true);
            const auto choose = std::make_shared<UIControl>(QRectF(0, 0, 44, 35));
            choose->setAccessibilityLabel("Choose");
            // A tap on this control has to reach two places: this handler, and the delegate method
            // below that records the title.
            choose->onTap([this] { isPressed = true; });
            view->setRightCalloutAccessoryView(choose);
        }
        // A dequeued view may still belong to another annotation, so this is set for reused views
        // as well as new ones.
        view->setAnnotation(annotation);
        return view;
    }
    void mapViewCalloutAccessoryControlTapped(MKMapView &, MKAnnotationView &view, UIControl &) override
    {
        chosen = view.annotation()->title();
    }

    std::shared_ptr<MKPointAnnotation> mark(const CLLocationCoordinate2D &place, const QString &name)
    {
        const auto annotation = std::make_shared<MKPointAnnotation>(place, name, "Some places to stay");
        map->addAnnotation(annotation);
        return annotation;
    }

    // Straight distance in screen points between where a place is drawn now and a given point; an
    // offset of 3 across and 4 down gives 5.
    double distanceOnScreen(const CLLocationCoordinate2D &place, const QPointF &point) const
    {
        const QPointF way = map->pointForCoordinate(place) - point;
        return std::hypot(way.x(), way.y());
    }

    Driver driver;
    const std::shared_ptr<MKMapView> map = std::make_shared<MKMapView>(QRectF(0, 0, 375, 667));
    int begun = 0, ended = 0, made = 0;
    QString chosen;
    bool isPressed = false;
};

} // namespace

TEST_F(MapViewTests, ShowsWholeRequestedRegion)
{
    // The second region crosses the 180th meridian, reaching from 175.5 to 183.5, and the third
    // lies far north, where the projection stretches latitudes strongly.
    const MKCoordinateRegion regions[] = {
        {{46.5, 2.5}, {10, 10}}, {{-18, 179.5}, {5, 8}}, {{65, 15}, {14, 20}}, {{35.9, 14.4}, {0.3, 0.4}}};
    for (const MKCoordinateRegion &asked : regions) {
        map->setRegion(asked);
        const MKCoordinateRegion seen = map->region();
        // The region rarely has the window's proportions, so the map may show more than was asked
        // but not less.
        EXPECT_GE(seen.span.latitudeDelta, asked.span.latitudeDelta - 1e-6);
        EXPECT_GE(seen.span.longitudeDelta, asked.span.longitudeDelta - 1e-6);
        // The remainder treats longitudes a full turn apart as equal: 179.5 and -180.5 differ by
        // 360, which becomes 0.
        EXPECT_NEAR(std::remainder(seen.center.longitude - asked.center.longitude, 360), 0, 1e-6);
        // This point is the middle of the northern edge, 51.5 by 2.5 for the first region. The
        // bounds are widened by a hundredth of a point because it may fall exactly on the border.
        const CLLocationCoordinate2D corner{asked.center.latitude + asked.span.latitudeDelta / 2,
                                            asked.center.longitude};
        EXPECT_TRUE(inset(map->bounds(), -0.01, -0.01).contains(map->pointForCoordinate(corner)));
        // Setting the region that is already visible must not zoom out further, or saving and
        // restoring a region would make it grow each time.
        map->setRegion(seen);
        EXPECT_NEAR(map->region().span.latitudeDelta, seen.span.latitudeDelta, 1e-6);
    }
}

TEST_F(MapViewTests, ShowsAllAnnotations)
{
    // A single place has no extent, yet must still give a close view. The last pair lies on both
    // sides of the 180th meridian: the short way is 10.8 degrees and the long way 349.2, so a
    // limit of 30 accepts only the short one.
    const struct
    {
        std::vector<CLLocationCoordinate2D> places;
        double widestSpan;
    } cases[] = {{{paris}, 0.1}, {{paris, lyon}, 10}, {{{-17.7, 177.4}, {-13.8, -171.8}}, 30}};
    for (const auto &[places, widestSpan] : cases) {
        MKMapView::Annotations annotations;
        for (const auto &place : places)
            annotations.push_back(std::make_shared<MKPointAnnotation>(place, "City", ""));
        map->showAnnotations(annotations, false);
        EXPECT_LT(map->region().span.longitudeDelta, widestSpan);
        for (const auto &annotation : annotations)
            EXPECT_NE(map->viewForAnnotation(annotation.get()), nullptr);
        map->removeAnnotations(annotations);
    }
}

TEST_F(MapViewTests, KeepsRegionVisibleAfterResize)
{
    // The width limits the scale in the tall frame and the height does in this flat one, so the
    // map has to zoom out to keep the 10 degrees of latitude visible.
    map->setFrame({0, 0, 320, 200});
    EXPECT_GE(map->region().span.latitudeDelta, 10 - 1e-6);
    EXPECT_NEAR(map->region().center.longitude, 2.5, 1e-6);
}

TEST_F(MapViewTests, PansAndDecelerates)
{
    begun = ended = 0;
    const QPointF from(100, 300), to(250, 350);
    // The place under the finger is noted before the touch, so that the test can check that it
    // follows the finger.
    const CLLocationCoordinate2D held = map->coordinateAtPoint(from);
    driver.touch(from);
    driver.moveTo(to);
    // The first few points are consumed by the drag threshold.
    EXPECT_LT(distanceOnScreen(held, to), 20);
    // The change isn't over while the finger is down. Drag and deceleration together count as one
    // change, hence one start and one end after settling.
    EXPECT_EQ(ended, 0);
    driver.lift();
    driver.settle();
    // Deceleration carries the place on past the point where the finger was lifted.
    EXPECT_GT(distanceOnScreen(held, to), 20);
    EXPECT_EQ(begun, 1);
    EXPECT_EQ(ended, 1);
}

TEST_F(MapViewTests, TouchStopsDeceleration)
{
    // The drag is quick and isn't followed by settling, so the map is still moving when the next
    // touch arrives.
    driver.drag({100, 300}, {250, 350}, 0.05);
    driver.touch({200, 300});
    // Read after the touch has landed and compared half a second later with the finger still down;
    // any remaining motion would make the two differ.
    const MKCoordinateRegion held = map->region();
    driver.wait(0.5);
    EXPECT_EQ(map->region(), held);
    driver.lift();
}

TEST_F(MapViewTests, PinchZoomsAndPansSimultaneously)
{
    begun = ended = 0;
    const CLLocationCoordinate2D left = map->coordinateAtPoint({100, 300}), right = map->coordinateAtPoint({200, 300});
    const auto touch = [](UITouchPhase phase, const QPointF &one, const QPointF &other) {
        TouchDispatcher::shared().touch(1, phase, one);
        TouchDispatcher::shared().touch(2, phase, other);
    };
    touch(UITouchPhase::Began, {100, 300}, {200, 300});
    for (int step = 1; step <= 20; ++step) {
        driver.wait(0.02);
        // After 20 steps the fingers are at (80, 400) and (320, 400). Their distance has grown
        // from 100 to 240 points while both moved 100 down, so zooming and panning are tested at
        // once.
        touch(UITouchPhase::Moved, QPointF(100, 300) + QPointF(-1, 5) * step, QPointF(200, 300) + QPointF(6, 5) * step);
    }
    // Holding the fingers still before lifting them leaves no speed to decelerate from, which
    // would shift the places measured below.
    driver.wait(0.2);
    touch(UITouchPhase::Ended, {80, 400}, {320, 400});
    driver.settle();
    EXPECT_NEAR(distanceOnScreen(left, map->pointForCoordinate(right)), 240, 1);
    // The points consumed by the drag threshold have since been scaled by the zoom.
    EXPECT_LT(distanceOnScreen(left, {80, 400}), 30);
    EXPECT_EQ(begun, 1);
    EXPECT_EQ(ended, 1);

    const auto apart = [&] { return QLineF(map->pointForCoordinate(left), map->pointForCoordinate(right)).length(); };
    const double before = apart();
    // Two fingers that come down and lift without moving zoom out by half, so the places go from
    // about 240 points apart to about 120.
    touch(UITouchPhase::Began, {100, 300}, {200, 300});
    driver.wait(0.1);
    touch(UITouchPhase::Ended, {100, 300}, {200, 300});
    driver.settle();
    EXPECT_NEAR(apart(), before / 2, 1);
}

TEST_F(MapViewTests, DoubleTapZoomsInAtItsLocation)
{
    // The point is deliberately away from the centre at (187.5, 333.5). Zooming in twofold around
    // the centre would move this place by about 171 points, far beyond the tolerance of 1.
    const QPointF point(80, 200);
    const CLLocationCoordinate2D place = map->coordinateAtPoint(point);
    const double span = map->region().span.longitudeDelta;
    driver.touch(point);
    driver.lift();
    driver.touch(point);
    driver.lift();
    driver.settle();
    EXPECT_NEAR(map->region().span.longitudeDelta, span / 2, span / 100);
    EXPECT_LT(distanceOnScreen(place, point), 1);
}

TEST_F(MapViewTests, WheelAndAssistiveTechnologyZoomInAndOut)
{
    const double span = map->region().span.longitudeDelta;
    // Passing true makes this scroll zoom, and a negative distance zooms in. The decrease below
    // must undo it to within one percent, so both have to change the scale by the same factor.
    map->scrollBy({0, -100}, true);
    driver.settle();
    EXPECT_LT(map->region().span.longitudeDelta, span * 0.6);
    driver.find("Map").decrease();
    driver.settle();
    EXPECT_NEAR(map->region().span.longitudeDelta, span, span / 100);
}

TEST_F(MapViewTests, StepsOfTrackpadAreOneMovement)
{
    begun = ended = 0;
    for (int step = 0; step < 10; ++step) {
        driver.wait(0.02);
        // Zooming and scrolling alternate every 0.02 seconds, and neither may end the movement
        // that the other continues.
        map->zoomBy(1.05, {100, 300});
        map->scrollBy({5, 5}, false);
    }
    // The movement ends about 0.2 seconds after the last step: it is still open after 0.19 and
    // closed after 0.21.
    driver.wait(0.19);
    EXPECT_EQ(ended, 0);
    driver.wait(0.02);
    EXPECT_EQ(begun, 1);
    EXPECT_EQ(ended, 1);
}

TEST_F(MapViewTests, PinShowsCalloutForItsAnnotation)
{
    mark(paris, "Paris");
    // With two pins on the map, the test also shows that the tap selects the right one and that
    // the callout reports that pin's annotation.
    const auto marked = mark(lyon, "Lyon");
    driver.tap(button("Lyon"));
    EXPECT_EQ(map->selectedAnnotation(), marked);
    EXPECT_TRUE(driver.sees("Some places to stay"));
    driver.tap("Choose");
    EXPECT_EQ(chosen, "Lyon");
    EXPECT_TRUE(isPressed);

    // The title changes while the callout is open, which must update without a new selection.
    marked->setTitle("Lione");
    EXPECT_TRUE(driver.sees("Lione"));
    // This place is inside the visible region but away from both pins, so the tap lands on bare
    // map and deselects.
    driver.tap(map->pointForCoordinate({47, -2}));
    EXPECT_EQ(map->selectedAnnotation(), nullptr);
    EXPECT_FALSE(driver.sees("Choose"));
}

TEST_F(MapViewTests, ScreenReadersSkipDisabledPins)
{
    const auto marked = mark(paris, "Paris");
    EXPECT_TRUE(driver.sees("Paris"));
    map->viewForAnnotation(marked.get())->setEnabled(false);
    EXPECT_FALSE(driver.sees("Paris"));
}

TEST_F(MapViewTests, PansToRevealCalloutAtEdge)
{
    const MKMapPoint place = MKMapPointForCoordinate(paris);
    // The rectangle's western edge runs through Paris, so the pin stands at the side of the map,
    // where its callout has little room.
    map->setVisibleMapRect({place.x, place.y + 20000, 1e6, 1e6});
    mark(paris, "Paris");
    driver.tap(button("Paris"));
    driver.settle();
    EXPECT_GE(driver.find("Choose").frame().top(), 0);
}

TEST_F(MapViewTests, ReusesOffScreenAnnotationViews)
{
    mark(paris, "Paris");
    // Paris has to leave the screen before Sydney is added, because only then is its view free for
    // reuse. A count of 1 shows that Sydney took it over.
    map->setRegion({{-33, 151}, {4, 4}});
    EXPECT_FALSE(driver.sees("Paris"));
    mark({-33.87, 151.21}, "Sydney");
    EXPECT_TRUE(driver.sees("Sydney"));
    EXPECT_EQ(made, 1);
}

TEST_F(MapViewTests, ShowsUserLocation)
{
    DevicePosition::change([](DevicePosition &device) {
        device.authorization = CLAuthorizationStatus::AuthorizedWhenInUse;
        device.coordinate = paris;
    });
    map->setShowsUserLocation(true);
    const QRectF before = driver.waitFor("Current Location").frame();
    EXPECT_LT(distanceOnScreen(paris, before.center()), 2);
    DevicePosition::change([](DevicePosition &device) { device.coordinate = lyon; });
    // The new position arrives later, so the test waits until the marker has left its old frame.
    driver.waitUntil([&] { return driver.find("Current Location").frame() != before; });
    map->setShowsUserLocation(false);
    EXPECT_FALSE(driver.sees("Current Location"));
}

TEST_F(MapViewTests, CannotLeaveItsLimits)
{
    const MKMapRect area = mapRectForRegion(MKCoordinateRegionMakeWithDistance(paris, 3000, 3000));
    map->setLimits({.area = area, .closestZoom = 16});
    // Setting limits must move the current view of France into the area at once. The area is
    // widened by one map point on each side to allow for rounding.
    EXPECT_TRUE(MKMapRectContainsRect(MKMapRectInset(area, -1, -1), map->visibleMapRect()));
    // Lyon is far outside the area, so neither this call nor the repeated drags below may bring
    // the map there.
    map->setCenterCoordinate(lyon);
    for (int i = 0; i < 4; ++i) {
        driver.drag({100, 100}, {300, 500});
        driver.settle();
    }
    EXPECT_TRUE(MKMapRectContainsRect(MKMapRectInset(area, -1, -1), map->visibleMapRect()));
    for (int i = 0; i < 8; ++i) {
        // Eight doublings ask for a 256-fold zoom, so the closest zoom must stop them.
        map->zoomBy(2);
        driver.settle();
    }
    // At zoom 16 the world is 256 * 65536 = 16777216 points wide, and the map shows 375 of them.
    EXPECT_NEAR(map->visibleMapRect().width, map->bounds().width() * MKMapSizeWorld / 256 / std::exp2(16), 1);
}

TEST_F(MapViewTests, FollowsUserWithHeadingUntilDragged)
{
    const auto place = [](const CLLocationCoordinate2D &coordinate, double heading) {
        DevicePosition::change([&](DevicePosition &device) {
            device.authorization = CLAuthorizationStatus::AuthorizedWhenInUse;
            device.coordinate = coordinate;
            device.heading = heading;
        });
    };
    // The device is in Paris while the map shows Lyon, so the map centres on Paris only if
    // tracking moves it.
    place(paris, 90);
    map->setRegion({lyon, {1, 1}});
    map->setShowsUserLocation(true);
    map->setUserTrackingMode(MKUserTrackingMode::FollowWithHeading, false);
    driver.waitUntil([this] { return map->userLocation() != nullptr; });
    driver.settle();
    const QPointF middle = map->bounds().center();
    EXPECT_LT(distanceOnScreen(paris, middle), 1);
    // With a heading of 90 degrees east points up: a place east of Paris must appear straight
    // above the middle, with the same x and a smaller y.
    const CLLocationCoordinate2D east{paris.latitude, paris.longitude + 0.2};
    EXPECT_LT(std::abs(map->pointForCoordinate(east).x() - middle.x()), 1) << "east is up";
    EXPECT_LT(map->pointForCoordinate(east).y(), middle.y() - 50);

    driver.drag(middle, middle + QPointF(0, 100), 1);
    driver.settle();
    EXPECT_EQ(map->userTrackingMode(), MKUserTrackingMode::None);
    EXPECT_LT(std::abs(map->pointForCoordinate(paris).x() - middle.x()), 2) << "moves as the finger does";
    // The threshold of the drag takes up a few points, so slightly less than the full 100 is
    // accepted.
    EXPECT_GT(map->pointForCoordinate(paris).y(), middle.y() + 90);
    // Once tracking has ended, a new position must no longer move the map.
    place(lyon, 0);
    driver.settle();
    EXPECT_GT(distanceOnScreen(lyon, middle), 100);

    map->setUserTrackingMode(MKUserTrackingMode::Follow, false);
    map->scrollBy({0, 100}, false);
    EXPECT_EQ(map->userTrackingMode(), MKUserTrackingMode::None);
}

TEST_F(MapViewTests, DrawsLandAndNames)
{
    UIScreen::main().resize(driver.window()->bounds().size(), 2); // thinner letters have no pixel of their exact colour
    // Counts exact matches over the whole picture, which needs 32-bit pixels and rows without
    // padding. Requiring more than 100 rules out a few chance matches.
    const auto shows = [](const QColor &color) {
        const QImage picture = UIScreen::main().picture();
        const auto *pixels = reinterpret_cast<const QRgb *>(picture.constBits());
        return std::count(pixels, pixels + picture.width() * picture.height(), color.rgb()) > 100;
    };
    const MapPalette &palette = MapPalette::of(MKMapType::Standard);
    const struct
    {
        const char *name;
        MKCoordinateRegion region;
    } places[] = {{"France", {{46.5, 2.5}, {10, 10}}},
                  {"the world", {{20, 0}, {130, 360}}},
                  {"Lisbon", {{38.7, -9.2}, {0.5, 0.5}}},
                  {"Fiji", {{-17.5, 179}, {6, 6}}}};
    for (const auto &[name, region] : places) {
        map->setRegion(region);
        // The picture is complete only when drawing has ended; an earlier one could lack land or
        // names.
        driver.waitUntil([&] { return !map->isDrawing(); });
        driver.saveScreenshot(QString("Map of %1").arg(name));
        EXPECT_TRUE(shows(palette.land)) << name;
        EXPECT_TRUE(shows(palette.cityName)) << name;
    }
}

TEST_F(MapViewTests, AnnotationCanBeRemovedDuringSelection)
{
    struct Clearing : Object, MKMapViewDelegate
    {
        // Removes every annotation in the middle of a change of selection, including the one that
        // is about to be selected.
        void mapViewDidDeselectAnnotationView(MKMapView &map, MKAnnotationView &) override
        {
            map.removeAnnotations(map.annotations());
        }
    };
    const auto clearing = std::make_shared<Clearing>();
    map->setDelegate(clearing);
    map->selectAnnotation(mark(paris, "Paris"), false);
    mark(lyon, "Lyon");
    // Selecting Lyon deselects Paris first, and that call empties the map. The selection must then
    // end up null rather than refer to the removed Lyon.
    map->selectAnnotation(map->annotations().back(), false);
    EXPECT_EQ(map->selectedAnnotation(), nullptr);
    EXPECT_TRUE(map->annotations().empty());
}
