#include "Core/Networking/BenchmarkServers.h"
#include "Core/Networking/HotelCalls/HotelAvailabilityRequests.h"
#include "Core/Networking/RPCManager.h"
#include "Core/Stores/Results/HotelResults.h"
#include "Platform/Foundation/Calendar.h"
#include "Platform/Views/UIScreen.h"
#include "Platform/Views/UIWindow.h"
#include "UI/Presentation/ResvanaNavigationController.h"
#include "iPhoneUI/ViewControllers/Results/Card/HotelSearchResultCell.h"
#include "iPhoneUI/ViewControllers/Results/List/HotelResultsPresentationController.h"

#include <QJsonDocument>

#include <benchmark/benchmark.h>

#include <ctime>

static double seconds()
{
    timespec time; // thread CPU time, to ignore other load
    clock_gettime(CLOCK_THREAD_CPUTIME_ID, &time);
    return double(time.tv_sec) + double(time.tv_nsec) / 1e9;
}

// A search response for Vienna with `count` properties.
static QByteArray responseWith(int count)
{
    const AtlasPlace &place = *benchmarkServers().world().atlas().matching("vienna", 1).at(0);
    RZSearchOptions search;
    search.setCheckin(Calendar::today().addDays(20));
    search.setDestination(std::make_shared<City>(place.id, place.name, CountryCode(place.countryCode),
                                                 CLLocationCoordinate2D{place.latitude, place.longitude}));
    QVariantMap answer;
    QVariantList entries;
    while (entries.size() < count) {
        bool hasArrived = false;
        const auto call = RPCManager::sendRequest(requestWithOptions(search, int(entries.size()), {}),
                                                  [&](const QVariant &content, const Error &) {
                                                      answer = content.toMap();
                                                      hasArrived = true;
                                                  });
        processEventsUntil([&] { return hasArrived; });
        entries += answer["result"].toList();
    }
    entries.resize(count);
    answer["result"] = entries;
    return QJsonDocument::fromVariant(answer).toJson(QJsonDocument::Compact);
}

// Measures from the last byte of the response to the painted list, with a cold text cache.
static void showResponse(benchmark::State &state)
{
    const QByteArray bytes = responseWith(int(state.range(0)));
    HotelResults &results = HotelResults::instance();
    UIScreen::main().resize({375, 667}, 2);
    const auto window = std::make_shared<UIWindow>();
    window->setRootViewController(
        std::make_shared<ResvanaNavigationController>(std::make_shared<HotelResultsPresentationController>()));
    window->makeKeyAndVisible();
    QImage screen = UIScreen::main().picture();

    for (auto _ : state) {
        results.clear();
        HotelSearchResultCell::purge();
        QCoreApplication::processEvents();

        const double start = seconds();
        const QVariantMap answer = QJsonDocument::fromJson(bytes).toVariant().toMap();
        const HotelList list = hotelsFrom_HotelListCall(answer["result"].toList());
        static_cast<HotelDownloaderParent &>(results).takeBatch(
            {.hotels = list.hotels, .isFirst = true, .totalHotels = list.count}, "benchmark");
        QCoreApplication::processEvents();
        UIScreen::main().refresh(screen);
        state.SetIterationTime(seconds() - start);
    }
    state.counters["properties"] = double(results.allRelevant().size());
}
BENCHMARK(showResponse)->Arg(200)->UseManualTime()->Unit(benchmark::kMillisecond);
