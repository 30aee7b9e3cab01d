#include "Core/DataModel/Reservation/Resvana.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Stores/Destinations/KnownCities.h"
#include "Core/Stores/Results/HotelResults.h"
#include "Gallery/Cells/RZGPlaceholderView.h"
#include "Platform/Foundation/Singletons.h"
#include "Platform/Views/UIScreen.h"
#include "Shell/RZApplication.h"
#include "Shell/ResvanaApplication.h"
#include "Shell/ServersAtStart.h"
#include "Support/Driver.h"
#include "Support/ResidentMemory.h"
#include "UI/Navigation/RZUIOpener.h"
#include "UI/Navigation/Routes/HotelRoutes.h"
#include "UI/PendingImages.h"

#include <benchmark/benchmark.h>

#include <QJsonDocument>
#include <QProcess>
#include <QTemporaryDir>

namespace {

// The servers run in a process of their own, so that their memory isn't counted.
class StartedServers
{
public:
    StartedServers()
    {
        process_.start(SERVERS, {"--database", folder_.filePath("world.sqlite"), "--certificates", folder_.path()});
        while (!process_.canReadLine() && process_.waitForReadyRead(60'000)) {
        }
        useServers(QJsonDocument::fromJson(process_.readLine()).toVariant().toMap());
    }
    ~StartedServers()
    {
        process_.kill();
        process_.waitForFinished();
    }

private:
    QTemporaryDir folder_;
    QProcess process_;
};

// The whole application on a phone.
class Traveller
{
public:
    Traveller()
    {
        resvana_->didFinishLaunching();
        application_.setState(UIApplicationState::Active);
        driver_.settle();
    }
    ~Traveller() { Singletons::reset(Singletons::Lifetime::Activity); }

    Hotels searchLisbon()
    {
        driver_.tap(button(translatedStringForTag("ios_search_box_enter_dest_hotel_name")));
        driver_.waitUntil([] { return KnownCities::instance().isLoaded(); });
        driver_.find(field()).type("Lisb");
        driver_.waitFor("Lisbon");
        driver_.settle();
        driver_.tap("Lisbon");
        driver_.press(Qt::Key_Escape); // closes the calendar
        driver_.tap(button("Search"));
        const HotelResults &results = HotelResults::instance();
        driver_.waitUntil([&] { return !results.allRelevant().empty() && !results.isLoading(); });
        driver_.settle();
        return results.allRelevant();
    }

    void visit(const std::shared_ptr<Hotel> &hotel)
    {
        RZUIOpener::openFromVisibleScreen(HotelRoute{hotel, "benchmark"});
        driver_.waitUntil([&] { return !hotel->info.isEmpty() && !hotel->policyGroups.empty(); });
        look();
        if (driver_.sees("Photo 1 of"))
            browseGallery();
        driver_.swipeBack();
    }

private:
    void browseGallery()
    {
        driver_.tap("Photo 1 of");
        driver_.waitUntil([this] { return !driver_.sees(button(translatedStringForTag("hotel_view_CTA"))); });
        look();
        driver_.tap("Photo 1 of");
        look();
        driver_.tap(button("Next"));
        look();
        driver_.tap(button("Close"));
        driver_.swipeBack();
    }

    // Paints the screen once its pictures are there.
    void look()
    {
        UIView &window = *resvana_->window();
        driver_.settle();
        driver_.waitUntil(
            [&] { return !hasPendingImages(window) && !subviewOfClass<RZGPlaceholderView>(window, true); });
        benchmark::DoNotOptimize(UIScreen::main().picture());
    }

    RZApplication application_;
    Driver driver_;
    const std::shared_ptr<ResvanaApplication> resvana_ = std::make_shared<ResvanaApplication>();
};

// Each iteration opens and closes another property, its thumbnails and two of its photos.
void memoryAfterVisitingProperties(benchmark::State &state)
{
    constexpr double limit = 200, growthLimit = 10; // MB; the growth is that of the last quarter
    const StartedServers servers;
    Traveller traveller;
    const Hotels hotels = traveller.searchLisbon();

    std::vector<double> megabytes;
    for (auto _ : state) {
        traveller.visit(hotels.at(megabytes.size()));
        megabytes.push_back(residentMegabytesOf(getpid()));
    }
    const double growth = megabytes.back() - megabytes[megabytes.size() * 3 / 4];
    state.counters["MB after the first"] = megabytes.front();
    state.counters["MB at the end"] = megabytes.back();
    state.counters["MB of late growth"] = growth;
    if (megabytes.back() > limit || growth > growthLimit)
        state.SkipWithError(
            qPrintable(QString("%1 MB, of which %2 MB are late growth").arg(megabytes.back()).arg(growth)));
}
BENCHMARK(memoryAfterVisitingProperties)->Iterations(100)->Unit(benchmark::kMillisecond);

} // namespace
