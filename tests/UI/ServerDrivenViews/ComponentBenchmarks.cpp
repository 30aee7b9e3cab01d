/*
 * Measures how long it takes to build a banner cell, with its usual class and from a downloaded
 * layout package, and to bind new values to an existing one. The downloaded cell finds its layout
 * through a registration under its own name. Each benchmark provides the host before its timed
 * loop.
 */
#include "Platform/Storage/AppFolders.h"
#include "Platform/Storage/Bundle.h"
#include "Platform/Storage/FileWriting.h"
#include "ServerDrivenViews/Layouts/SSVDownloadedLayout.h"
#include "ServerDrivenViews/Layouts/SSVShippedLayout.h"
#include "UI/ServerDrivenViews/ServerSideViews.h"
#include "iPhoneUI/ViewControllers/Results/Banners/RZHotelResultsLoginBannerCell.h"

#include <benchmark/benchmark.h>

namespace {

// Shows the stand-in server's first login banner package, without a store.
struct DownloadedBannerCell : SSVTableViewCell
{
    DownloadedBannerCell() : SSVTableViewCell("DownloadedBannerCell", UITableViewCellStyle::Default, {})
    {
        loadServerSideView();
    }

    std::shared_ptr<UIView> makeLayout()
    {
        // The static objects are created on the first call, so only the first cell pays for
        // reading the layout file. Later cells just instantiate the views.
        static const QString folder = AppFolders::resources() + "/servers/components/RZHotelResultsLoginBannerCell/1/";
        static const SSVDownloadedLayout layout(readFile(folder + "layout.dat"),
                                                std::make_shared<Bundle>(folder + "images.bundle"));
        return layout.instantiate({*this}).at(0);
    }
};
// The name has to equal the one the constructor passes on, since it links the cell to makeLayout.
const SSVShippedLayout downloadedBannerLayout("DownloadedBannerCell", &DownloadedBannerCell::makeLayout);

// Target: 1 ms.
template <class Cell>
void buildCell(benchmark::State &state)
{
    provideSSVHost();
    for (auto _ : state)
        benchmark::DoNotOptimize(std::make_shared<Cell>());
}
BENCHMARK(buildCell<RZHotelResultsLoginBannerCell>)->Unit(benchmark::kMillisecond);
BENCHMARK(buildCell<DownloadedBannerCell>)->Unit(benchmark::kMillisecond);

// Target: 0.1 ms.
void rebindCell(benchmark::State &state)
{
    provideSSVHost();
    const auto cell = std::make_shared<DownloadedBannerCell>();
    int deals = 0;
    for (auto _ : state) {
        // The number grows with each pass, so every rebinding has a changed text to apply.
        cell->boundObjects()->set("mainText", QString("Sign in to see %1 deals").arg(++deals));
        cell->rebindProperties();
    }
}
BENCHMARK(rebindCell)->Unit(benchmark::kMillisecond);

} // namespace
