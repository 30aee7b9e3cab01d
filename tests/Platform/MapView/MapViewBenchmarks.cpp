#include "Platform/MapView/MKMapView.h"
#include "Platform/MapView/MKPointAnnotation.h"
#include "Platform/MapView/MapAtlas.h"
#include "Platform/MapView/MapNames.h"
#include "Platform/Views/UIScreen.h"
#include "Platform/Views/UIWindow.h"

#include <benchmark/benchmark.h>

#include <QCoreApplication>
#include <QPainter>

#include <ctime>

// A frame while the map is dragged, with its names and twenty pins, at double density.
static void dragging(benchmark::State &state)
{
    UIScreen::main().resize({375, 667}, 2);
    const auto window = std::make_shared<UIWindow>(QRectF(0, 0, 375, 667));
    window->makeKeyAndVisible();
    const auto map = std::make_shared<MKMapView>(window->bounds());
    window->addSubview(map);
    map->setRegion({{48, 8}, {12, 12}});
    for (int index = 0; index < 20; ++index)
        map->addAnnotation(std::make_shared<MKPointAnnotation>(
            CLLocationCoordinate2D{44.0 + index % 5 * 2, 4.0 + index / 5 * 2}, "Pin"));
    while (map->isDrawing())
        QCoreApplication::processEvents();
    QImage frame(750, 1334, QImage::Format_ARGB32_Premultiplied);
    frame.setDevicePixelRatio(2);
    const auto paint = [&] {
        QPainter painter(&frame);
        UIScreen::main().paint(painter);
    };
    paint(); // warms up the font cache

    const auto now = [] {
        timespec time{};
        clock_gettime(CLOCK_THREAD_CPUTIME_ID, &time);
        return double(time.tv_sec) * 1000 + double(time.tv_nsec) / 1e6;
    };
    std::vector<double> times;
    for (int step = 0; auto _ : state) {
        const double start = now();
        map->scrollBy({++step % 400 < 200 ? 7.0 : -7.0, step % 600 < 300 ? 5.0 : -5.0}, false);
        paint();
        times.push_back(now() - start);
        state.PauseTiming();
        QCoreApplication::processEvents();
        state.ResumeTiming();
    }
    std::ranges::sort(times);
    state.counters["ms, 99 of 100"] = times[times.size() * 99 / 100];
    state.counters["ms, longest"] = times.back();
}
BENCHMARK(dragging)->Unit(benchmark::kMillisecond)->Iterations(2000);

// The time until land appears, and then until its labels do.
static void drawingLand(benchmark::State &state)
{
    const MapCamera camera = MapCamera{.size = {675, 1200}}.fitting(mapRectForRegion({{47, 5}, {15, 15}}));
    for (auto _ : state)
        benchmark::DoNotOptimize(MapAtlas().picture(camera, 2));
}
BENCHMARK(drawingLand)->Unit(benchmark::kMillisecond);

static void readingNames(benchmark::State &state)
{
    for (auto _ : state)
        benchmark::DoNotOptimize(MapNames("de"));
}
BENCHMARK(readingNames)->Unit(benchmark::kMillisecond);
