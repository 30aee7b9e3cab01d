/*
 * Measures two costs of the hotel page against benchmark servers: the first painted frame after a
 * push, and the frames while it scrolls. Hotels are first downloaded for real ids of the server's
 * world, then a phone-sized screen with a navigation stack shows them and is repainted into one
 * reused picture. Server work is kept out of the measured parts by letting events run between
 * them.
 */
#include "Core/Networking/BenchmarkServers.h"
#include "Platform/Foundation/Allocator.h"
#include "Platform/Foundation/Calendar.h"
#include "Platform/Foundation/Clock.h"
#include "Platform/Views/UIScreen.h"
#include "Platform/Views/UIWindow.h"
#include "Support/ScrollBenchmark.h"
#include "UI/Presentation/Preloader.h"
#include "UI/Presentation/ResvanaNavigationController.h"
#include "iPhoneUI/ViewControllers/Property/HotelViewController.h"

namespace {

// Blocks the caller but keeps the event loop turning. WaitForMoreEvents sleeps until something
// happens, and the timer's own event ends the last wait.
void runEventsFor(double seconds)
{
    bool isOver = false;
    const Subscription timer = Clock::after(seconds, [&] { isOver = true; });
    while (!isOver)
        QCoreApplication::processEvents(QEventLoop::WaitForMoreEvents);
}

// Search results from the middle of Vienna.
HotelsByID downloadHotels(size_t count)
{
    World &world = benchmarkServers().world();
    const AtlasPlace &place = *world.atlas().matching("vienna", 1).at(0);
    std::vector<qint64> ids;
    for (const WorldProperty *property : world.around(place.latitude, place.longitude, 5))
        ids.push_back(property->id);
    // Needs at least count properties in the neighbourhood, because resize would pad a shorter
    // list with zero ids.
    ids.resize(count);

    Resvana &stay = *Resvana::currentResvana();
    stay.setCheckin(Calendar::today().addDays(20));
    HotelsByID hotels;
    AvailabilityHotelDownloader downloader;
    downloader.getHotels(ids, stay.checkin(), stay.checkout(), stay.searchOptions()->guestInfo(),
                         [&](const HotelsByID &found, const Error &) { hotels = found; });
    // The callback writes to the local hotels, so the function must not return before the download
    // has ended.
    while (downloader.inProgress())
        runEventsFor(0.01);
    return hotels;
}

struct Phone
{
    Phone()
    {
        UIScreen::main().resize({375, 667}, 2);
        Preloader().loadAll(); // as after the start
        window = std::make_shared<UIWindow>();
        window->setRootViewController(navigation);
        window->makeKeyAndVisible();
        screen = UIScreen::main().picture();
    }

    std::shared_ptr<HotelViewController> openPage(const std::shared_ptr<Hotel> &hotel) const
    {
        auto page = std::make_shared<HotelViewController>(Resvana::currentResvana());
        page->setHotel(hotel, "benchmark");
        navigation->pushViewController(page, false);
        return page;
    }

    // Events stay out of the frame, because some servers run on this thread too.
    void paintFrame() { UIScreen::main().refresh(screen); }

    // Initialised before the constructor's body runs, which already hands it to the window.
    const std::shared_ptr<ResvanaNavigationController> navigation =
        std::make_shared<ResvanaNavigationController>(std::make_shared<UIViewController>());
    std::shared_ptr<UIWindow> window;
    QImage screen;
};

// From the tap to the painted page, for another property each time.
void firstFrame(benchmark::State &state)
{
    // With 200 iterations this asks for 200 hotels, so a page does not profit from an earlier
    // visit to the same one.
    const HotelsByID hotels = downloadHotels(size_t(state.max_iterations));
    Phone phone;
    FrameTimes frames;
    auto next = hotels.begin();
    for (auto _ : state) {
        prepareHeapForNextScreen(); // as the application does a second after each push
        frames.measure([&] {
            phone.openPage(next->second);
            phone.paintFrame();
        });
        // Popping and the events that follow stay outside the measured part, and leave the stack
        // at its root for the next push.
        phone.navigation->popViewController(false);
        runEventsFor(0.05);
        next = std::next(next) == hotels.end() ? hotels.begin() : std::next(next);
    }
    frames.report(state);
}
BENCHMARK(firstFrame)->Iterations(200)->Unit(benchmark::kMillisecond);

void scrollPage(benchmark::State &state)
{
    Phone phone;
    const auto page = phone.openPage(downloadHotels(1).begin()->second);
    runEventsFor(8); // until everything has loaded and the visitor count has gone
    // The cast to a reference throws if the first subview is not the table, so a changed page
    // layout stops the benchmark here.
    auto &table = dynamic_cast<UITableView &>(*page->view()->subviews().front());
    measureScrolling(state, table, 15, [&] { phone.paintFrame(); });
}
BENCHMARK(scrollPage)->Iterations(1000)->Unit(benchmark::kMillisecond);

} // namespace
