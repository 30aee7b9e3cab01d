#include "Core/Networking/HotelCalls/HotelLists.h"

#include "Platform/Foundation/Calendar.h"
#include "Platform/Foundation/DispatchQueue.h"
#include "servers/Methods/ServerMethods.h"
#include "servers/World/World.h"

#include <benchmark/benchmark.h>

#include <QCoreApplication>
#include <QJsonDocument>

#include <ctime>

// What a search of a large city answers, with 500 properties at once.
static const QByteArray &answerText()
{
    static const QByteArray text = [] {
        World world(1);
        const AtlasPlace &london = *world.atlas().matching("london", 1).at(0);
        const QVariantMap arguments{{"city_ids", london.id},
                                    {"rows", 500},
                                    {"arrival_date", Calendar::today().addDays(20).toString(Qt::ISODate)},
                                    {"departure_date", Calendar::today().addDays(23).toString(Qt::ISODate)},
                                    {"show_reinforcement_text", 1},
                                    {"include_rack_rate_savings", 1},
                                    {"add_rh_info", 1}};
        const ServerCall call("resvanas.getHotelAvailabilityMobile", arguments, "https://servers.test");
        return QJsonDocument::fromVariant(callServerMethod(call, world)).toJson(QJsonDocument::Compact);
    }();
    return text;
}

static HotelList hotelsIn(const QByteArray &text)
{
    const QVariantMap answer = QJsonDocument::fromJson(text).toVariant().toMap();
    return hotelsFrom_HotelListCall(answer["result"].toList(), {.serverCopy = answer["copyright"].toList()});
}

static void fiveHundredHotelsAreRead(benchmark::State &state)
{
    const QVariantList entries = QJsonDocument::fromJson(answerText()).toVariant().toMap()["result"].toList();
    for (auto _ : state) {
        const HotelList list = hotelsFrom_HotelListCall(entries);
        if (list.count != 500)
            state.SkipWithError("some are missing");
    }
}
BENCHMARK(fiveHundredHotelsAreRead)->Unit(benchmark::kMillisecond);

static void fiveHundredHotelsAreReadFromText(benchmark::State &state)
{
    for (auto _ : state)
        benchmark::DoNotOptimize(hotelsIn(answerText()));
}
BENCHMARK(fiveHundredHotelsAreReadFromText)->Unit(benchmark::kMillisecond);

static double secondsOfThisThread()
{
    timespec time;
    clock_gettime(CLOCK_THREAD_CPUTIME_ID, &time);
    return double(time.tv_sec) + double(time.tv_nsec) * 1e-9;
}

// Meanwhile the main thread only takes them over and hears their notices.
static void fiveHundredHotelsHoldUpTheMainThread(benchmark::State &state)
{
    for (auto _ : state) {
        bool isDone = false;
        const double before = secondsOfThisThread();
        DispatchQueue::background().async([&] {
            const HotelList list = hotelsIn(answerText());
            DispatchQueue::main().async([&isDone, list] { isDone = true; });
        });
        while (!isDone)
            QCoreApplication::processEvents(QEventLoop::WaitForMoreEvents);
        state.SetIterationTime(secondsOfThisThread() - before);
    }
}
BENCHMARK(fiveHundredHotelsHoldUpTheMainThread)->Unit(benchmark::kMillisecond)->UseManualTime();
