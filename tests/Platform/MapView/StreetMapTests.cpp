/*
 * Runs the map view and the snapshotter against a test server of map tiles and checks whether
 * streets appear, by counting pixels of the avenues' colour. Tests move the map to a town at a
 * given zoom, wait until drawing ends and then look at the screen or at a snapshot. Injected
 * server faults show how cached tiles, coarser tiles, retries and tile overlays fill in when the
 * service fails.
 */
#include "Core/Networking/ServersUnderTest.h"
#include "Platform/MapServices/MKError.h"
#include "Platform/MapServices/MapService.h"
#include "Platform/MapView/MKMapSnapshotter.h"
#include "Platform/MapView/MKMapView.h"
#include "Platform/MapView/Overlays/MKTileOverlayRenderer.h"
#include "Platform/Views/UIScreen.h"
#include "Support/Driver.h"
#include "servers/World/Streets/StreetTiles.h"

#include <gtest/gtest.h>

#include <cmath>

namespace {

class StreetMapTests : public ServersUnderTest
{
protected:
    static constexpr CLLocationCoordinate2D lisbon{38.7139, -9.1394}, kyoto{35.005, 135.768}, santorini{36.419, 25.433};
    static constexpr QSizeF size{375, 667};

    StreetMapTests()
    {
        MapService::setAddress(QUrl(servers().description()["mapsUrl"].toString()));
        // Responses kept from an earlier test could supply tiles in spite of an injected fault.
        URLResponseCache::shared()->removeAll();
    }

    static MKMapRect rectAround(const CLLocationCoordinate2D &center, double zoom)
    {
        // The scale is in screen points per map point. At zoom 13 the world is 256 * 8192 =
        // 2097152 points wide, of which the rectangle covers 375 by 667.
        return MapCamera{size, MKMapPointForCoordinate(center), 256 * std::exp2(zoom) / MKMapSizeWorld}.visibleRect();
    }
    void show(const CLLocationCoordinate2D &center, double zoom)
    {
        map->setVisibleMapRect(rectAround(center, zoom));
        // The window opens on the first call only, after the rectangle is set, so that the map
        // starts out at the requested place.
        if (!map->window())
            driver.open(map);
        driver.waitUntil([this] { return !map->isDrawing(); });
    }
    // Avenues are the only yellow on the map.
    static bool showsStreets(const QImage &image = UIScreen::main().picture())
    {
        const auto *pixels = reinterpret_cast<const QRgb *>(image.constBits());
        return std::count(pixels, pixels + image.width() * image.height(), 0xfffde7a4) > 100;
    }
    static std::pair<MKMapSnapshot, Error> snapshot(const MKMapSnapshotOptions &options)
    {
        std::optional<std::pair<MKMapSnapshot, Error>> result;
        const RequestHandle request = MKMapSnapshotter::start(options, [&](const auto &snapshot, const Error &error) {
            // The result stays empty until the first completion, so a second one is reported here.
            EXPECT_FALSE(result) << "completed twice";
            result = {snapshot, error};
        });
        EXPECT_TRUE(waitFor([&] { return result.has_value(); }));
        // If nothing arrives in time the test has already failed above, and an empty pair avoids
        // an exception.
        return result.value_or(std::pair<MKMapSnapshot, Error>());
    }

    Driver driver;
    const std::shared_ptr<MKMapView> map = std::make_shared<MKMapView>(QRectF({}, size));
};

TEST_F(StreetMapTests, DrawsTownsAtEveryZoomLevel)
{
    for (const auto &[name, center] : {std::pair("Lisbon", lisbon), {"Kyoto", kyoto}, {"Santorini", santorini}}) {
        for (const double zoom : {11.3, 13.3, 15.2, 16.8}) {
            show(center, zoom);
            // The colour is required only up to zoom 14; closer views are just saved as
            // screenshots.
            EXPECT_TRUE(zoom > 14 || showsStreets()) << name << zoom;
            Driver::saveScreenshot(QString("Streets of %1, zoom %2").arg(name).arg(int(zoom)));
        }
    }
}

TEST_F(StreetMapTests, RedrawsWhenMapTypeChanges)
{
    map->setMapType(MKMapType::Hybrid);
    for (const double zoom : {3, 12, 15, 17}) {
        show(lisbon, zoom);
        Driver::saveScreenshot(QString("Hybrid map, zoom %1").arg(zoom));
    }
    show(lisbon, 13);
    EXPECT_FALSE(showsStreets());
    map->setMapType(MKMapType::Standard);
    // The region stays the same here, so the streets can only return if the change of type itself
    // causes a redraw.
    driver.waitUntil([this] { return !map->isDrawing(); });
    EXPECT_TRUE(showsStreets());
}

TEST_F(StreetMapTests, LoadsStreetsAfterServiceRecovers)
{
    injectFault({{"fault", "html"}});
    show(lisbon, 13);
    EXPECT_FALSE(showsStreets());

    servers().faults().clear();
    // The map tries again by itself after a pause. Drawing has to be seen to start before its end
    // is awaited, since the map is idle at this point and the second wait alone would return at
    // once.
    driver.wait(11);
    driver.waitUntil([this] { return map->isDrawing(); });
    driver.waitUntil([this] { return !map->isDrawing(); });
    EXPECT_TRUE(showsStreets());
}

TEST_F(StreetMapTests, ShowsCachedTilesWithoutConnection)
{
    show(lisbon, 13);
    // Moving to Kyoto takes Lisbon off the screen, so that returning after the fault needs its
    // stored tiles.
    show(kyoto, 13);
    injectFault({{"fault", "drop"}});
    show(lisbon, 13);
    EXPECT_TRUE(showsStreets());
    // No tiles were loaded for this closer zoom, so those of zoom 13 have to stand in.
    show(lisbon, 14.2);
    EXPECT_TRUE(showsStreets()) << "from the coarser tiles";
}

namespace {

// Cuts tiles straight from the server's world without a request. It keeps a reference, so that
// world must outlive the overlay.
struct OfflineTiles : MKTileOverlay
{
    explicit OfflineTiles(World &streetWorld) : world(streetWorld) { setGeometryFlipped(true); }
    void loadTileAtPath(const MKTileOverlayPath &path, Result result) override
    {
        // Flipped paths count rows from the south, while the cutter counts from the north: at zoom
        // 3 there are 8 rows, and row 2 becomes 8 - 1 - 2 = 5.
        const int rowFromNorth = (1 << path.z) - 1 - path.y;
        result(cutTile(world.streets(), {path.z, path.x, rowFromNorth}).encoded(), {});
    }
    World &world;
};

} // namespace

TEST_F(StreetMapTests, TileOverlayCanReplaceTheService)
{
    struct Delegate : Object, MKMapViewDelegate
    {
        std::shared_ptr<MKOverlayRenderer> mapViewRendererForOverlay(MKMapView &,
                                                                     const std::shared_ptr<MKOverlay> &overlay) override
        {
            return std::make_shared<MKTileOverlayRenderer>(std::static_pointer_cast<MKTileOverlay>(overlay));
        }
    };
    Delegate delegate;
    const auto overlay = std::make_shared<OfflineTiles>(servers().world());
    overlay->setCanReplaceMapContent(true);
    map->setDelegate(&delegate);
    map->addOverlay(overlay);
    // The address changes before the map is first shown, so the streets must come from the
    // overlay.
    MapService::setAddress({});
    show(lisbon, 13);
    EXPECT_TRUE(showsStreets());
}

TEST_F(StreetMapTests, TileOverlayReplacesStreetsUntilTheServiceRecovers)
{
    struct Delegate : Object, MKMapViewDelegate
    {
        void mapViewDidFailLoadingMap(MKMapView &map, const Error &error) override
        {
            ++failures;
            EXPECT_TRUE(error.is(MKErrorDomain, MKErrorServerFailure));
            // Loading can fail more than once, and each failure adds the same overlay again; the
            // test expects the map to hold it once.
            map.addOverlay(overlay);
        }
        void mapViewDidFinishLoadingMap(MKMapView &map) override { map.removeOverlay(overlay); }
        std::shared_ptr<MKOverlayRenderer> mapViewRendererForOverlay(MKMapView &,
                                                                     const std::shared_ptr<MKOverlay> &) override
        {
            return std::make_shared<MKTileOverlayRenderer>(overlay);
        }
        std::shared_ptr<MKTileOverlay> overlay;
        int failures = 0;
    };
    Delegate delegate;
    delegate.overlay = std::make_shared<OfflineTiles>(servers().world());
    map->setDelegate(&delegate);
    injectFault({{"fault", "drop"}});
    show(lisbon, 13);
    EXPECT_GT(delegate.failures, 0);
    EXPECT_EQ(map->overlays().size(), 1u);
    EXPECT_TRUE(showsStreets());

    servers().faults().clear();
    driver.wait(11);
    // The overlay goes away only when loading has finished, so the streets seen afterwards come
    // from the service again.
    driver.waitUntil([&] { return map->overlays().empty(); });
    driver.waitUntil([this] { return !map->isDrawing(); });
    EXPECT_TRUE(showsStreets());
}

TEST_F(StreetMapTests, SnapshotShowsStreetsAndConvertsCoordinates)
{
    const auto [taken, error] = snapshot({rectAround(lisbon, 13), size});
    ASSERT_FALSE(error);
    EXPECT_EQ(taken.image.deviceIndependentSize().toSize(), size.toSize());
    EXPECT_TRUE(showsStreets(taken.image));
    // The rectangle is centred on Lisbon, so its coordinate must convert to the middle of the
    // image.
    EXPECT_LT(QLineF(taken.pointForCoordinate(lisbon), QRectF({}, size).center()).length(), 0.01);
}

TEST_F(StreetMapTests, SnapshotFailsWithoutTilesOrSize)
{
    injectFault({{"fault", "status"}, {"amount", 500}});
    EXPECT_TRUE(snapshot({rectAround(lisbon, 13), size}).second.is(MKErrorDomain, MKErrorServerFailure));
    EXPECT_TRUE(snapshot({rectAround(lisbon, 13), {}}).second);
    // The fault is still active, which proves that this far zoom succeeds without the server.
    EXPECT_FALSE(snapshot({rectAround(lisbon, 5), size}).second) << "the built-in land needs no tiles";
}

TEST_F(StreetMapTests, CancelledSnapshotDoesNotComplete)
{
    MKMapSnapshotter::start({rectAround(lisbon, 5), size}, [](const auto &, const Error &) { FAIL(); }).cancel();
    // A second snapshot runs to its end, which gives the cancelled one time to call its failing
    // handler if it still could.
    EXPECT_FALSE(snapshot({rectAround(lisbon, 5), size}).second);
}

} // namespace
