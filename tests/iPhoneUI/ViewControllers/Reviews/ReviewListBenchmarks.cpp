/*
 * Measures how smoothly the review table scrolls for the most reviewed property of the test world,
 * once per value of the benchmark argument that switches cached heights. All pages are loaded
 * before the window is built, so the time measured goes to cards and not to paging.
 */
#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/Networking/BenchmarkServers.h"
#include "Platform/Views/UIScreen.h"
#include "Platform/Views/UIViewController.h"
#include "Platform/Views/UIWindow.h"
#include "Support/ScrollBenchmark.h"
#include "iPhoneUI/ViewControllers/Reviews/List/ReviewCardCells.h"
#include "iPhoneUI/ViewControllers/Reviews/List/ReviewsTable.h"
#include "servers/World/World.h"

static Hotel mostReviewedHotel()
{
    World &world = benchmarkServers().world();
    const auto properties = world.city(world.atlas().cities().front()).byPopularity();
    Hotel hotel;
    hotel.hotel_id = std::ranges::max(properties, {}, &WorldProperty::reviews)->id;
    // Fixed at 1000 whatever the world holds, so the hotel announces the same count in every run.
    hotel.reviewCount = 1000;
    return hotel;
}

// A quick flick past a thousand cards with all their details. Each is measured when it first appears.
static void scrollReviews(benchmark::State &state)
{
    const ReviewListFeatures features{true, true, false, true, true, state.range(0) != 0, true, true, true, true};
    ReviewPager pager(mostReviewedHotel(), features.pageOptions(), [](const Error &) {});
    // Replies can only come in while the event loop runs, so without processEvents the condition
    // might never change.
    while (!pager.finishedLoading()) {
        pager.loadNextPage();
        QCoreApplication::processEvents();
    }

    UIScreen::main().resize({375, 667}, 2);
    const auto screen = std::make_shared<UIViewController>();
    const auto reviews =
        std::make_shared<ReviewsTable>(pager, features, std::make_unique<ReviewCardCells>(*screen, features, "Aurora"));
    const auto window = std::make_shared<UIWindow>();
    UITableView &table = *reviews->tableView();
    table.setFrame(window->bounds());
    window->makeKeyAndVisible();
    window->addSubview(reviews->tableView());
    // Taken once and drawn into again for each frame.
    QImage picture = UIScreen::main().picture();
    measureScrolling(state, table, 45, [&] { UIScreen::main().refresh(picture); });
}
BENCHMARK(scrollReviews)->ArgName("cached heights")->Arg(0)->Arg(1)->Iterations(7000)->Unit(benchmark::kMillisecond);
