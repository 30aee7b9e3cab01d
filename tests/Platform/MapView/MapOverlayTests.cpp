/*
 * Checks how the map draws overlays, ignores disabled gestures and orders annotation views. The
 * drawing tests use a bare MapOverlayView and read the alpha of its picture, while the others open
 * a whole MKMapView through the driver. Where a test sets the fixture as delegate, it records the
 * size of each batch of views and supplies its own view for annotations titled "Circle".
 */
#include "Platform/MapView/MKAnnotationView.h"
#include "Platform/MapView/MKMapView.h"
#include "Platform/MapView/MKPointAnnotation.h"
#include "Platform/MapView/Overlays/MKPolygonRenderer.h"
#include "Platform/MapView/Overlays/MapOverlayView.h"
#include "Support/Driver.h"

#include <gtest/gtest.h>

namespace {

std::vector<MKMapPoint> cornersOf(const MKMapRect &rect)
{
    const double right = rect.x + rect.width, bottom = rect.y + rect.height;
    return {{rect.x, rect.y}, {right, rect.y}, {right, bottom}, {rect.x, bottom}};
}

class MapOverlayTests : public testing::Test, public Object, public MKMapViewDelegate
{
protected:
    // Inserts the polygon in red and returns its renderer, so that a test can alter or remove the
    // overlay later.
    std::shared_ptr<MKPolygonRenderer> fill(const std::shared_ptr<MKPolygon> &polygon)
    {
        const auto renderer = std::make_shared<MKPolygonRenderer>(polygon);
        renderer->setFillColor(Qt::red);
        layer->insertOverlay(polygon, renderer, 0);
        return renderer;
    }
    int alphaAt(int x, int y) const { return layer->picture(1).pixelColor(x, y).alpha(); }
    void mapViewDidAddAnnotationViews(MKMapView &, const std::vector<std::shared_ptr<MKAnnotationView>> &views) override
    {
        batches.push_back(views.size());
    }
    std::shared_ptr<MKAnnotationView> mapViewViewForAnnotation(MKMapView &,
                                                               const std::shared_ptr<MKAnnotation> &annotation) override
    {
        // Without a view from the delegate, the map makes its own for the pins.
        if (annotation->title() != "Circle")
            return nullptr;
        const auto view = std::make_shared<MKAnnotationView>(annotation, QString());
        view->setZPriority(1);
        return view;
    }

    Driver driver;
    const std::shared_ptr<MapOverlayView> layer = std::make_shared<MapOverlayView>(QRectF(0, 0, 100, 100));
    const std::shared_ptr<MKMapView> map = std::make_shared<MKMapView>(QRectF(0, 0, 375, 667));
    std::vector<size_t> batches;
};

TEST_F(MapOverlayTests, CutsHolesOutOfWorldPolygonAtStreetZoom)
{
    // 400 map points on 100 pixels make 4 to a pixel, so the hole from 100 to 300 covers pixels 25
    // to 75: (50, 50) is inside it and (10, 10) is not.
    layer->setMapRect({1e8, 1e8, 400, 400});
    const auto hole = std::make_shared<MKPolygon>(cornersOf({1e8 + 100, 1e8 + 100, 200, 200}));
    const auto renderer = fill(std::make_shared<MKPolygon>(cornersOf(MKMapRectWorld), MKPolygon::Polygons{hole}));
    EXPECT_EQ(alphaAt(10, 10), 255);
    EXPECT_EQ(alphaAt(50, 50), 0);

    renderer->setAlpha(0.2);
    // 0.2 * 255 = 51. The picture must follow a change made on the renderer alone.
    EXPECT_NEAR(alphaAt(10, 10), 51, 1);
    layer->removeOverlay(renderer->overlay().get());
    EXPECT_EQ(alphaAt(10, 10), 0);
}

TEST_F(MapOverlayTests, DrawsOverlayBeyondThe180thMeridian)
{
    // The view starts 500 map points before the world's edge and shows 10 to a pixel, so the edge
    // is at x = 50. The polygon from 100 to 300 continues beyond it at pixels 60 to 80.
    layer->setMapRect({MKMapSizeWorld - 500, 1e8, 1000, 1000});
    fill(std::make_shared<MKPolygon>(cornersOf({100, 1e8, 200, 1000})));
    EXPECT_EQ(alphaAt(70, 50), 255);
    EXPECT_EQ(alphaAt(30, 50), 0);
}

TEST_F(MapOverlayTests, IgnoresDragsAndWheelWhileDisabled)
{
    map->setRegion({{46.5, 2.5}, {10, 10}});
    driver.open(map);
    map->setScrollEnabled(false);
    map->setZoomEnabled(false);
    // Taken after opening the window, so that the first layout cannot count as a movement.
    const MKMapRect before = map->visibleMapRect();
    driver.drag({100, 300}, {250, 300});
    EXPECT_FALSE(map->scrollBy({0, 100}, true));
    // Lets a movement set off by the input play out; comparing earlier could miss it.
    driver.settle();
    EXPECT_EQ(map->visibleMapRect(), before);
}

TEST_F(MapOverlayTests, AnnouncesVisibleAnnotationViewsInOneBatch)
{
    map->setDelegate(this);
    map->setRegion({{46.5, 2.5}, {10, 10}});
    driver.open(map);
    // The region reaches about 5 degrees either side of longitude 2.5, so the pin at 100 is out of
    // view and two remain.
    for (const double longitude : {2.0, 3.0, 100.0})
        map->addAnnotation(std::make_shared<MKPointAnnotation>(CLLocationCoordinate2D{46.5, longitude}, "Pin"));
    // One layout after all pins are added must announce them in a single call. The expected vector
    // holds one element, the number 2.
    driver.window()->layoutIfNeeded();
    EXPECT_EQ(batches, std::vector<size_t>{2});
}

TEST_F(MapOverlayTests, NorthernPinsAreBehindSouthernOnesAndAllPinsBehindCircles)
{
    map->setDelegate(this);
    map->setRegion({{47, 2.5}, {10, 10}});
    driver.open(map);
    // The circle is added first and lies between the pins, so neither insertion order nor latitude
    // would put it last; only its z priority does.
    const auto circle = std::make_shared<MKPointAnnotation>(CLLocationCoordinate2D{47, 2.5}, "Circle");
    map->addAnnotation(circle);
    for (const double latitude : {46.0, 48.0})
        map->addAnnotation(std::make_shared<MKPointAnnotation>(CLLocationCoordinate2D{latitude, 2.5}, "Pin"));
    std::vector<double> latitudes;
    // Subviews run from back to front. The unchecked cast relies on the superview holding nothing
    // but annotation views.
    for (const auto &view : map->viewForAnnotation(circle.get())->superview()->subviews())
        latitudes.push_back(static_cast<MKAnnotationView &>(*view).annotation()->coordinate().latitude);
    EXPECT_EQ(latitudes, (std::vector<double>{48, 46, 47}));
}

} // namespace
