#include "Core/Networking/BenchmarkServers.h"
#include "Core/Networking/HotelCalls/HotelAvailabilityRequests.h"
#include "Core/Networking/RPCManager.h"
#include "Core/Stores/Results/HotelResults.h"
#include "Platform/Foundation/Allocator.h"
#include "Platform/Foundation/Calendar.h"
#include "Platform/Views/UIScreen.h"
#include "Platform/Views/UIWindow.h"
#include "Support/FrameTimes.h"
#include "UI/Presentation/Preloader.h"
#include "UI/Presentation/ResvanaNavigationController.h"
#include "iPhoneUI/ViewControllers/Results/Card/HotelSearchResultCell.h"
#include "iPhoneUI/ViewControllers/Results/List/HotelResultsPresentationController.h"

#include <future>

// `count` properties in Vienna, as the server sends them.
static QVariantList entriesInVienna(int count)
{
    const AtlasPlace &place = *benchmarkServers().world().atlas().matching("vienna", 1).at(0);
    RZSearchOptions search;
    search.setCheckin(Calendar::today().addDays(20));
    search.setDestination(std::make_shared<City>(place.id, place.name, CountryCode(place.countryCode),
                                                 CLLocationCoordinate2D{place.latitude, place.longitude}));
    QVariantList entries;
    while (entries.size() < count) {
        bool hasArrived = false;
        const auto call = RPCManager::sendRequest(requestWithOptions(search, int(entries.size()), {}),
                                                  [&](const QVariant &content, const Error &) {
                                                      entries += content.toMap()["result"].toList();
                                                      hasArrived = true;
                                                  });
        processEventsUntil([&] { return hasArrived; });
    }
    entries.resize(count);
    return entries;
}

// As in the application, where the memory for the properties comes from another thread, too.
static HotelList parsedInBackground(const QVariantList &entries)
{
    return std::async(std::launch::async, [&] { return hotelsFrom_HotelListCall(entries); }).get();
}

// The frame in which the properties appear, with a cold text cache. Only posted events are in it, because some servers
// run on this thread too.
static void showResults(benchmark::State &state)
{
    const QVariantList entries = entriesInVienna(int(state.range(0)));
    HotelResults &results = HotelResults::instance();
    UIScreen::main().resize({375, 667}, 2);
    Preloader().loadAll(); // as after the start
    const auto window = std::make_shared<UIWindow>();
    window->setRootViewController(
        std::make_shared<ResvanaNavigationController>(std::make_shared<HotelResultsPresentationController>()));
    window->makeKeyAndVisible();
    QImage screen = UIScreen::main().picture();

    FrameTimes frames;
    for (auto _ : state) {
        results.clear();
        HotelSearchResultCell::purge();
        QCoreApplication::processEvents();
        const HotelList list = parsedInBackground(entries);
        prepareHeapForNextScreen(); // as the application does a second after each push
        frames.measure([&] {
            static_cast<HotelDownloaderParent &>(results).takeBatch(
                {.hotels = list.hotels, .isFirst = true, .totalHotels = list.count}, "benchmark");
            QCoreApplication::sendPostedEvents();
            UIScreen::main().refresh(screen);
        });
    }
    frames.report(state);
    state.counters["properties"] = double(results.allRelevant().size());
}
BENCHMARK(showResults)->Arg(200)->Iterations(60)->Unit(benchmark::kMillisecond);
