/*
 * Measures how long three discovery screens take to open and how smoothly they scroll. The
 * benchmark argument chooses the screen; showLoaded() then shows it until its rows and images have
 * arrived, so that the timings are about stored content and not about loading. Opening makes a new
 * screen in each iteration, while scrolling moves the one that was loaded.
 */
#include "Core/DataModel/Locations/City.h"
#include "Core/Networking/BenchmarkServers.h"
#include "Platform/Foundation/Allocator.h"
#include "Platform/Views/UIScreen.h"
#include "Platform/Views/UIWindow.h"
#include "Support/ScrollBenchmark.h"
#include "UI/PendingImages.h"
#include "UI/Presentation/Preloader.h"
#include "UI/Presentation/ResvanaNavigationController.h"
#include "iPhoneUI/ViewControllers/Discovery/City/RZCityViewController.h"
#include "iPhoneUI/ViewControllers/Discovery/Explore/ExploreViewController.h"
#include "iPhoneUI/ViewControllers/Discovery/Theme/ThemeViewController.h"

static std::shared_ptr<UIViewController> makeDiscoveryScreen(int64_t kind)
{
    // Static, so that each city screen shares one Lisbon and making it is not timed again and
    // again.
    static const auto lisbon =
        std::make_shared<City>(-1898541, "Lisbon", CountryCode("pt"), CLLocationCoordinate2D{38.72, -9.14});
    switch (kind) {
    case 0: return std::make_shared<ExploreViewController>();
    case 1: return std::make_shared<ThemeViewController>(ThemeRoute{"beach", "Beaches"});
    default: return std::make_shared<RZCityViewController>(CityPageRoute{.city = lisbon});
    }
}

static UITableView &tableIn(UIViewController &screen)
{
    // A cast to a reference throws if the first subview is not a table, so these screens must keep
    // their table in front.
    return dynamic_cast<UITableView &>(*screen.view()->subviews().front());
}

// Loads everything that the screen shows, so that it is stored.
static std::shared_ptr<UIWindow> showLoaded(const std::shared_ptr<UIViewController> &screen)
{
    benchmarkServers();
    UIScreen::main().resize({375, 667}, 2);
    Preloader().loadAll(); // as after the start
    auto window = std::make_shared<UIWindow>();
    window->setRootViewController(std::make_shared<ResvanaNavigationController>(screen));
    window->makeKeyAndVisible();
    UITableView &table = tableIn(*screen);
    // Both conditions are needed: rows can be there while their images are still on the way.
    processEventsUntil([&] { return table.numberOfRowsInSection(0) > 2 && !hasPendingImages(*window); });
    return window;
}

// Content that was seen before is there in the first frame.
static void openDiscoveryScreen(benchmark::State &state)
{
    // The returned window is dropped at once; only the content that it caused to be stored is
    // wanted.
    showLoaded(makeDiscoveryScreen(state.range(0)));
    QImage picture = UIScreen::main().picture();
    const auto window = std::make_shared<UIWindow>();
    window->makeKeyAndVisible();
    FrameTimes frames;
    for (auto _ : state) {
        prepareHeapForNextScreen(); // as the application does a second after each push
        frames.measure([&] {
            window->setRootViewController(
                std::make_shared<ResvanaNavigationController>(makeDiscoveryScreen(state.range(0))));
            UIScreen::main().refresh(picture);
        });
        // Outside the measured block, so that work which the screen puts off is not added to its
        // first frame.
        QCoreApplication::processEvents();
    }
    frames.report(state);
}
BENCHMARK(openDiscoveryScreen)->DenseRange(0, 2)->Iterations(60)->Unit(benchmark::kMillisecond);

static void scrollDiscoveryScreen(benchmark::State &state)
{
    const auto screen = makeDiscoveryScreen(state.range(0));
    // Held until the end, since the table has to stay in a visible window while it scrolls.
    const auto window = showLoaded(screen);
    QImage picture = UIScreen::main().picture();
    measureScrolling(state, tableIn(*screen), 40, [&] { UIScreen::main().refresh(picture); });
}
BENCHMARK(scrollDiscoveryScreen)->DenseRange(0, 2)->Iterations(600)->Unit(benchmark::kMillisecond);
