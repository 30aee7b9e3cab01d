/*
 * Times whole frames of a moving map, the rendering of its ground picture and the reading of place
 * names. The first two take tiles from servers inside this process that share its thread, so
 * loading advances only while events are processed. Both therefore process events until the tiles
 * are there, and only then start to measure.
 */
#include "Platform/MapServices/MapService.h"
#include "Platform/MapView/Ground/MapNames.h"
#include "Platform/MapView/Ground/MapTileLoader.h"
#include "Platform/MapView/MKMapView.h"
#include "Platform/MapView/MKPointAnnotation.h"
#include "Platform/URLLoading/TrustedAuthorities.h"
#include "Platform/Views/UIScreen.h"
#include "Platform/Views/UIWindow.h"
#include "Support/FrameTimes.h"
#include "servers/Servers/StandInServers.h"

#include <QCoreApplication>
#include <QTemporaryDir>

#include <cmath>

namespace {

constexpr CLLocationCoordinate2D parisCentre{48.8534, 2.3488};

World &worldWithMapService()
{
    // Both statics are made on the first call and shared by later ones. The directory comes first,
    // so it is destroyed after the servers that use its path.
    static const QTemporaryDir certificates;
    static StandInServers servers({.certificates = certificates.path()});
    TrustedAuthorities::add(servers.description()["certificateAuthority"].toString());
    MapService::setAddress(QUrl(servers.description()["mapsUrl"].toString()));
    return servers.world();
}

MapCamera cameraOverParis(const QSizeF &size, double zoom)
{
    // At zoom 15 the world is 256 * 32768 = 8,388,608 points wide.
    return {size, MKMapPointForCoordinate(parisCentre), 256 * std::exp2(zoom) / MKMapSizeWorld};
}

// Frames at double density while the map moves over the streets of Paris, with a pin for each of 2,000 properties.
// The argument is how many zoom levels it also goes in and out.
void movingOverStreets(benchmark::State &state)
{
    UIScreen::main().resize({375, 667}, 2);
    const auto window = std::make_shared<UIWindow>(QRectF(0, 0, 375, 667));
    window->makeKeyAndVisible();
    const auto map = std::make_shared<MKMapView>(window->bounds());
    window->addSubview(map);
    const auto properties = worldWithMapService().around(parisCentre.latitude, parisCentre.longitude, 10);
    // first needs at least 2000 properties around the centre; with fewer its behaviour is
    // undefined.
    for (const WorldProperty *property : std::span(properties).first(2000))
        map->addAnnotation(std::make_shared<MKPointAnnotation>(
            CLLocationCoordinate2D{property->latitude, property->longitude}, property->name()));

    QImage frame(750, 1334, QImage::Format_ARGB32_Premultiplied);
    frame.setDevicePixelRatio(2);
    const auto showFrame = [&](double step) {
        // An argument of 0 stays at zoom 15, and 2 swings between 13 and 17. The centre moves
        // sideways and up and down in periods of about 1068 and 1445 steps, so the path does not
        // soon repeat.
        MapCamera camera = cameraOverParis(map->bounds().size(), 15 + double(state.range()) * std::sin(step / 40));
        camera.center.x += 9000 * std::sin(step / 170);
        camera.center.y += 9000 * std::sin(step / 230);
        map->setVisibleMapRect(camera.visibleRect());
        UIScreen::main().refresh(frame);
    };
    showFrame(0);
    while (map->isDrawing())
        QCoreApplication::processEvents();

    FrameTimes frames;
    for (int step = 0; auto _ : state) {
        frames.measure([&] { showFrame(++step); });
        state.PauseTiming(); // the servers run on this thread too
        QCoreApplication::processEvents();
        state.ResumeTiming();
    }
    // Finishes outstanding drawing, so that it does not run into the next benchmark.
    while (map->isDrawing())
        QCoreApplication::processEvents();
    frames.report(state);
}
// The path depends on the step number, so a fixed count makes each run cover the same ground.
BENCHMARK(movingOverStreets)->Arg(0)->Arg(2)->Unit(benchmark::kMillisecond)->Iterations(1500);

// The background work for one image of a phone's map with its margins, by zoom level.
void renderingGround(benchmark::State &state)
{
    worldWithMapService();
    // 375 by 667 points with 220 more on each side.
    const MapCamera camera = cameraOverParis({815, 1107}, double(state.range()));
    MapTileLoader loader([] {});
    loader.load(camera);
    while (loader.isLoading())
        QCoreApplication::processEvents();
    const MapScene scene{camera, 2, {.language = "en"}, loader.tiles()};
    for (auto _ : state) {
        QEventLoop loop;
        // A quit before exec has no effect, so this relies on the callback arriving through the
        // event loop; called directly from render, it would leave exec waiting.
        scene.render([&](const QImage &) { loop.quit(); });
        loop.exec();
    }
}
// Real time is reported because this thread mostly sleeps in the event loop while the picture is
// rendered elsewhere.
BENCHMARK(renderingGround)->Arg(5)->DenseRange(10, 17)->Unit(benchmark::kMillisecond)->UseRealTime();

void readingNames(benchmark::State &state)
{
    for (auto _ : state)
        benchmark::DoNotOptimize(MapNames("de"));
}
BENCHMARK(readingNames)->Unit(benchmark::kMillisecond);

} // namespace
