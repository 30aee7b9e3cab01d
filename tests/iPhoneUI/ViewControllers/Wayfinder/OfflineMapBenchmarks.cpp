/*
 * Measures frames of a map that moves and zooms over an offline tile file. The benchmark writes
 * the tiles to a temporary folder, builds a window with a map, tile overlay, route and pin, and
 * lets the first frame finish drawing. Then each iteration shifts the visible part a little and
 * times one refresh.
 */
#include "Core/GuideTiles/MBTilesOverlay.h"
#include "Platform/MapView/MKMapView.h"
#include "Platform/MapView/MKPointAnnotation.h"
#include "Platform/MapView/MapCamera.h"
#include "Platform/MapView/Overlays/MKTileOverlayRenderer.h"
#include "Platform/Maps/MKPolyline.h"
#include "Platform/Storage/FileWriting.h"
#include "Platform/Views/UIScreen.h"
#include "Platform/Views/UIWindow.h"
#include "Support/FrameTimes.h"
#include "iPhoneUI/ViewControllers/Wayfinder/OfflineMap/WalkingDirections.h"
#include "servers/World/Streets/OfflineMaps.h"
#include "servers/World/World.h"

#include <QCoreApplication>
#include <QTemporaryDir>

#include <cmath>

namespace {

// Chooses the renderer by the overlay's type: tile overlays get the tile renderer, and the rest,
// here the route, is drawn as in the walking directions.
struct Drawing : Object, MKMapViewDelegate
{
    std::shared_ptr<MKOverlayRenderer> mapViewRendererForOverlay(MKMapView &,
                                                                 const std::shared_ptr<MKOverlay> &overlay) override
    {
        if (const auto tiles = std::dynamic_pointer_cast<MKTileOverlay>(overlay))
            return std::make_shared<MKTileOverlayRenderer>(tiles);
        return WalkingDirections::rendererFor(overlay);
    }
};

// Frames at double density while a phone's map moves and zooms over downloaded streets, with a route of 100 points.
void movingOfflineMap(benchmark::State &state)
{
    constexpr CLLocationCoordinate2D paris{48.8534, 2.3488};
    const MKMapPoint middle = MKMapPointForCoordinate(paris);
    constexpr double radius = 20000; // in map points
    const QRectF area(middle.x - radius, middle.y - radius, 2 * radius, 2 * radius);
    const QTemporaryDir folder;
    World world(1);
    // A returned error ends the benchmark here, because there would be no tile file to open below.
    if (replaceFile(folder.filePath("1.mbtiles"), offlineTiles(world.streets(), area, "Paris")))
        return state.SkipWithError("The tiles can't be written.");

    UIScreen::main().resize({375, 667}, 2);
    const auto window = std::make_shared<UIWindow>(QRectF(0, 0, 375, 667));
    window->makeKeyAndVisible();
    const auto map = std::make_shared<MKMapView>(window->bounds());
    Drawing drawing;
    // Set before the overlays are added, so that the map can already ask for their renderers.
    map->setDelegate(&drawing);
    const auto tiles = MBTilesOverlay::open(folder.filePath("1.mbtiles"));
    tiles->setCanReplaceMapContent(true);
    map->addOverlay(tiles);
    map->setLimits({.area = tiles->area(), .closestZoom = 17});
    std::vector<MKMapPoint> route;
    // The route runs 99 * 50 = 4950 map points eastwards and swings 500 to either side, with one
    // full wave about every 31 points.
    for (int i = 0; i < 100; ++i)
        route.push_back({middle.x + i * 50, middle.y + 500 * std::sin(i / 5.0)});
    map->addOverlay(std::make_shared<MKPolyline>(route));
    map->addAnnotation(std::make_shared<MKPointAnnotation>(paris, "Hotel"));
    window->addSubview(map);

    // 375 x 667 points at a scale of 2, the same as the screen set above.
    QImage frame(750, 1334, QImage::Format_ARGB32_Premultiplied);
    frame.setDevicePixelRatio(2);
    const auto showFrame = [&](double step) {
        // The width swings between 3000 and 13000 map points and the centre moves up to 6000 from
        // the middle. The requested square thus reaches at most 6000 + 6500 = 12500 from it, well
        // within the 20000 covered by tiles. The different divisors keep the path from soon
        // repeating itself.
        const double width = 8000 + 5000 * std::sin(step / 40);
        map->setVisibleMapRect({middle.x - width / 2 + 6000 * std::sin(step / 170),
                                middle.y - width / 2 + 6000 * std::sin(step / 230), width, width});
        UIScreen::main().refresh(frame);
    };
    // Draws the start and waits until the map has finished, so that the first loading of tiles
    // isn't measured.
    showFrame(0);
    while (map->isDrawing())
        QCoreApplication::processEvents();
    FrameTimes times;
    for (int step = 0; auto _ : state) {
        times.measure([&] { showFrame(++step); });
        // Lets work finished in the background reach the map between frames, outside the time that
        // FrameTimes measures.
        QCoreApplication::processEvents();
    }
    // Drawing still under way has to end before the map, its overlay and the temporary folder are
    // destroyed.
    while (map->isDrawing())
        QCoreApplication::processEvents();
    times.report(state);
}
BENCHMARK(movingOfflineMap)->Unit(benchmark::kMillisecond)->Iterations(1500);

} // namespace
