/*
 * Measures how smoothly the tablet's search results and property page scroll. Each benchmark
 * starts the servers, brings a traveller to its screen, and then flicks through the table there.
 */
#include "Platform/Scrolling/Tables/UITableView.h"
#include "Platform/Views/UIViewController.h"
#include "Shell/Program/StartedServers.h"
#include "Shell/Program/Traveller.h"
#include "Support/ScrollBenchmark.h"
#include "UI/ViewUtilities/ViewTree.h"

// Flicks through the table of the visible screen.
static void scroll(benchmark::State &state, Traveller &traveller)
{
    // The result is dereferenced unchecked, so the visible screen must already contain a table.
    auto &table = *subviewOfClass<UITableView>(*RZUI::shared().visibleScreen()->view(), true);
    // One image is reused for all steps, so a step costs event handling and redrawing, not a new
    // picture.
    QImage screen = UIScreen::main().picture();
    measureScrolling(state, table, 45, [&] {
        QCoreApplication::processEvents();
        UIScreen::main().refresh(screen);
    });
    traveller.driver().settle();
}

static void scrollTabletResults(benchmark::State &state)
{
    const StartedServers servers;
    Traveller traveller(true);
    traveller.searchLisbon();
    scroll(state, traveller);
}
BENCHMARK(scrollTabletResults)->Iterations(2000)->Unit(benchmark::kMillisecond);

static void scrollTabletPropertyPage(benchmark::State &state)
{
    const StartedServers servers;
    Traveller traveller(true);
    traveller.openPage(traveller.searchLisbon().front());
    scroll(state, traveller);
}
BENCHMARK(scrollTabletPropertyPage)->Iterations(2000)->Unit(benchmark::kMillisecond);
