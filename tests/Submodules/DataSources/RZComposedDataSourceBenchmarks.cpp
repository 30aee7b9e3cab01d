/*
 * Measures how fast a composed data source answers a table and passes on changes. Screen connects
 * a table to a root with 50 children of one section each, which makes 10,000 rows. Each benchmark
 * builds its Screen before the timed loop, so only the calls inside count.
 */
#include "DataSources/RZComposedDataSource.h"
#include "DataSources/RZDefaultDataSourceDelegate.h"
#include "Platform/Views/UIWindow.h"

#include "Texts.h"

#include <benchmark/benchmark.h>

namespace {

constexpr int children = 50, rows = 200;

struct Screen
{
    Screen()
    {
        window->addSubview(table);
        for (int i = 0; i < children; ++i) {
            sources.push_back(std::make_shared<Texts>(std::vector<QStringList>{QStringList(rows, "row")}));
            root->addDataSource(sources.back());
        }
        // The children are already added when the root registers their views.
        root->registerReusableViewsWithTableView(*table);
        root->setDelegate(delegate);
        table->setDataSource(root);
        table->setDelegate(root);
        window->layoutIfNeeded();
    }

    const std::shared_ptr<UIWindow> window = std::make_shared<UIWindow>(QRectF(0, 0, 375, 667));
    const std::shared_ptr<UITableView> table = std::make_shared<UITableView>(QRectF(0, 0, 375, 667));
    // Refers to the table, which must therefore be declared before it.
    const std::shared_ptr<RZDefaultDataSourceDelegate> delegate = std::make_shared<RZDefaultDataSourceDelegate>(*table);
    const std::shared_ptr<RZComposedDataSource> root = std::make_shared<RZComposedDataSource>();
    std::vector<std::shared_ptr<Texts>> sources;
};

} // namespace

// At most 2 microseconds each
static void tableCall(benchmark::State &state)
{
    Screen screen;
    int section = 0;
    for (auto _ : state) {
        // As 7 and 50 share no factor, the steps 7, 14, ... 49, 6, 13 reach all sections before
        // repeating, so no single child is favoured.
        section = (section + 7) % children;
        benchmark::DoNotOptimize(screen.root->tableViewHeightForRowAtIndexPath(*screen.table, {section, 100}));
    }
}
BENCHMARK(tableCall);

static void numberOfSections(benchmark::State &state)
{
    Screen screen;
    for (auto _ : state)
        benchmark::DoNotOptimize(screen.root->numberOfSectionsInTableView(*screen.table));
}
BENCHMARK(numberOfSections);

// At most 5 milliseconds for 100 changes, those of the table included
static void batchOfChanges(benchmark::State &state)
{
    Screen screen;
    for (auto _ : state) {
        screen.root->notifyBatchUpdate([&] {
            for (const auto &source : screen.sources) {
                // One removal and one insertion per child make 100 changes. Each child is back at
                // 200 rows afterwards, so index rows - 1 stays valid in the next iteration.
                source->sections[0].removeLast();
                source->notifyItemsRemovedAtIndexPaths({{0, rows - 1}});
                source->sections[0].prepend("new");
                source->notifyItemsInsertedAtIndexPaths({{0, 0}});
            }
        });
        // Inside the loop, so that the table's own work is timed too.
        screen.window->layoutIfNeeded();
    }
}
BENCHMARK(batchOfChanges)->Unit(benchmark::kMillisecond);
