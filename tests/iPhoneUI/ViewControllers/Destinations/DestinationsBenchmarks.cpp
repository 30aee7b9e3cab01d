/*
 * Times the work behind one typed letter: finding up to five known cities by prefix, handing them
 * to the list and redrawing the screen.
 */
#include "Core/Stores/Destinations/KnownCities.h"
#include "Platform/Views/UIScreen.h"
#include "Platform/Views/UIWindow.h"
#include "iPhoneUI/ViewControllers/Destinations/Rows/DestinationList.h"

#include <benchmark/benchmark.h>

#include <QCoreApplication>

// Measures from a key press to the painted local suggestions.
static void typeLetter(benchmark::State &state)
{
    KnownCities &cities = KnownCities::instance();
    cities.load();
    // Loading finishes through the event loop, which has to be run here, outside the timed part.
    while (!cities.isLoaded())
        QCoreApplication::processEvents();
    UIScreen::main().resize({375, 667}, 2);
    const auto window = std::make_shared<UIWindow>();
    window->makeKeyAndVisible();
    const auto list = std::make_shared<DestinationList>(nullptr);
    list->setFrame(window->bounds());
    window->addSubview(list);
    QImage screen = UIScreen::main().picture();
    const QString text = "san francisco";
    qsizetype length = 2;
    for (auto _ : state) {
        const auto found = cities.beginningWith(text.first(length), 5);
        // The prefix grows from 2 letters to all 13 and starts over, so the result averages 12
        // lengths, from "sa" to the full name.
        length = length < text.size() ? length + 1 : 2;
        list->setContent({.destinations = {found.begin(), found.end()}, .showLoading = true});
        UIScreen::main().refresh(screen);
    }
}
BENCHMARK(typeLetter)->Unit(benchmark::kMillisecond);
