/*
 * Measures how long the map takes to draw a frame while its region changes over 500 landmarks. The
 * path depends on a step counter and not on the clock, so a slow machine draws the same frames as
 * a fast one. Only the change of region and the drawing are measured.
 */
#include "Platform/Views/UIScreen.h"
#include "Platform/Views/UIWindow.h"
#include "Support/FrameTimes.h"
#include "iPhoneUI/ViewControllers/Guides/Map/RZGuideMapViewController.h"

#include <QCoreApplication>

#include <cmath>

static CityGuide guideWithManyPlaces(int count)
{
    CityGuide guide;
    guide.city = {.cityUFI = 1, .cityName = "Sample City", .location = {50, 10}};
    const auto content = std::make_shared<GuideContent>(guide.city.cityUFI, QVariantMap());
    for (int index = 0; index < count; ++index) {
        const auto landmark = std::make_shared<RZGuideLandmark>();
        landmark->locationRecord = {GuidePlaceKind::Landmark, index};
        landmark->locationName = QString("Place number %1").arg(index);
        // Lays the places out in a grid with 25 to a row of latitude steps, centred near the city:
        // index 0 is at 49.976, 9.98 and index 499 at 50.024, 10.018.
        landmark->location = {50 + (index % 25 - 12) * 0.002, 10 + (index / 25 - 10) * 0.002};
        content->landmarks.push_back(landmark);
    }
    guide.content = content;
    guide.savedPlaces = SavedPlaces::forUFI(guide.city.cityUFI);
    return guide;
}

// The map moves in circles and zooms, with all places in view at times.
static void movingOverPlaces(benchmark::State &state)
{
    UIScreen::main().resize({375, 667}, 2);
    const auto map = std::make_shared<RZGuideMapViewController>(guideWithManyPlaces(500));
    const auto window = std::make_shared<UIWindow>();
    window->setRootViewController(map);
    window->makeKeyAndVisible();
    QImage picture = UIScreen::main().picture();

    FrameTimes frames;
    double step = 0;
    for (auto _ : state) {
        ++step;
        // The span swings between 0.02 and 0.08 degrees. The grid measures 0.048 by 0.038, so it
        // fits the widest view but not the narrowest.
        const double span = 0.05 + 0.03 * std::sin(step / 40);
        const CLLocationCoordinate2D centre{50 + 0.02 * std::sin(step / 70), 10 + 0.02 * std::cos(step / 90)};
        frames.measure([&] {
            map->mapView()->setRegion({centre, {span, span}});
            UIScreen::main().refresh(picture);
        });
        // Lets queued work of the map run between frames, outside the measured part.
        QCoreApplication::processEvents();
    }
    frames.report(state);
}
BENCHMARK(movingOverPlaces)->Iterations(1500)->Unit(benchmark::kMillisecond);
