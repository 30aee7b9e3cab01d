/*
 * Measures scrolling through a long list of result cards and computing the cards' heights. Both
 * benchmarks take their hotels from one list, which is built by real searches on the benchmark
 * servers at first use and then kept. They fetch it before their timed loops, so neither searching
 * nor downloading photos is counted. Scrolling reports frame times and memory growth, and
 * measuring is run with and without cleared text sizes.
 */
#include "Core/DataModel/Hotel/HotelPhotos.h"
#include "Core/Images/URLImage.h"
#include "Core/Networking/BenchmarkServers.h"
#include "Core/Stores/Results/HotelResults.h"
#include "Platform/Foundation/Calendar.h"
#include "Platform/Views/UIScreen.h"
#include "Platform/Views/UIWindow.h"
#include "Support/FrameTimes.h"
#include "Support/ResidentMemory.h"
#include "iPhoneUI/ViewControllers/Results/Card/HotelSearchResultCardView.h"
#include "iPhoneUI/ViewControllers/Results/Card/ResultRows.h"

// A thousand search results, with their photos in the disk cache.
static const std::vector<std::shared_ptr<Hotel>> &foundHotels()
{
    // Built once by the first caller. The searches run one city after another, each pumping events
    // until it has finished.
    static const std::vector<std::shared_ptr<Hotel>> hotels = [] {
        World &world = benchmarkServers().world();
        std::vector<std::shared_ptr<Hotel>> found;
        for (const char *city : {"paris", "london", "rome", "madrid", "vienna", "berlin", "tokyo", "istanbul"}) {
            const AtlasPlace &place = *world.atlas().matching(city, 1).at(0);
            const auto options = std::make_shared<RZSearchOptions>();
            options->setCheckin(Calendar::today().addDays(20));
            options->setDestination(std::make_shared<City>(place.id, place.name, CountryCode(place.countryCode),
                                                           CLLocationCoordinate2D{place.latitude, place.longitude}));
            HotelResults results;
            const auto call = results.search(options, city);
            processEventsUntil([&] { return !results.isLoading(); });
            for (const auto &hotel : results.allRelevant())
                found.push_back(hotel);
        }
        // The minimum matters: resizing to 1000 when fewer were found would append null pointers,
        // which the loop below dereferences.
        found.resize(std::min<size_t>(found.size(), 1000));
        for (const auto &hotel : found) {
            const auto photo = std::make_shared<URLImage>(mainPicture90URL(*hotel).URL);
            photo->load();
            processEventsUntil([&] { return !photo->isLoading(); });
        }
        return found;
    }();
    return hotels;
}

// A quick flick past a thousand cards: photos come from the disk while the list moves.
static void scrollResults(benchmark::State &state)
{
    const auto rows = std::make_shared<ResultRows>();
    rows->hotels = foundHotels();
    UIScreen::main().resize({375, 667}, 2);
    const auto window = std::make_shared<UIWindow>();
    const auto table = std::make_shared<UITableView>(window->bounds());
    table->setSeparatorStyle(UITableViewCellSeparatorStyle::None);
    table->setDataSource(rows);
    table->setDelegate(rows);
    window->makeKeyAndVisible();
    window->addSubview(table);
    QImage screen = UIScreen::main().picture();

    // Taken after the window and table are set up, so "MB more" covers only what scrolling adds.
    const double memoryBefore = residentMegabytesOf(getpid());
    FrameTimes frames;
    double offset = 0;
    for (auto _ : state) {
        frames.measure([&] {
            // Moves 45 points a frame and jumps to the top before passing the end. With a content
            // height of 2000 the limit is 1333: the offset reaches 29 * 45 = 1305, and as 1350 is
            // too far, the next one is 0.
            offset = offset + 45 < table->contentSize().height() - 667 ? offset + 45 : 0;
            table->setContentOffset({0, offset});
            QCoreApplication::processEvents();
            UIScreen::main().refresh(screen);
        });
    }
    frames.report(state);
    state.counters["cards"] = double(rows->hotels.size());
    state.counters["MB more"] = residentMegabytesOf(getpid()) - memoryBefore;
}
// Ten frames travel 450 points at most, so this run shows the cost of the start. The long run
// travels up to 360,000 points, jumps to the top included.
BENCHMARK(scrollResults)->Iterations(10);
BENCHMARK(scrollResults)->Iterations(8000)->Unit(benchmark::kMillisecond);

// The second pass uses only cached text sizes.
static void measureRows(benchmark::State &state)
{
    const bool isFirstTime = state.range(0);
    const auto &hotels = foundHotels();
    for (auto _ : state) {
        // Purging inside the loop makes each iteration of this variant start without cached sizes.
        // Arg(true) is registered first, so it leaves the cache filled for Arg(false).
        if (isFirstTime)
            HotelSearchResultCardView::purge();
        double sum = 0;
        for (const auto &hotel : hotels)
            sum += HotelSearchResultCardView::cardHeightForWidth(365, *hotel, 3, false);
        // Keeps the compiler from dropping the loop, whose sum is not used otherwise.
        benchmark::DoNotOptimize(sum);
    }
}
BENCHMARK(measureRows)->ArgName("first time")->Arg(true)->Arg(false)->Unit(benchmark::kMillisecond);
