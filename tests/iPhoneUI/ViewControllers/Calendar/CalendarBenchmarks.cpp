/*
 * Measures how long a frame takes while the month calendar scrolls. Each iteration moves the
 * content and redraws the screen within the measured call. The clock, the zone and the selected
 * stay are fixed so that runs draw the same days.
 */
#include "Platform/Foundation/Calendar.h"
#include "Platform/Views/UIScreen.h"
#include "Platform/Views/UIWindow.h"
#include "Support/FrameTimes.h"
#include "iPhoneUI/ViewControllers/Calendar/Month/RZCalendarMonthCollectionView.h"

// A quick flick through a year: nearly every frame brings another week.
static void scrollMonths(benchmark::State &state)
{
    Calendar::setZone(QTimeZone("Europe/Berlin"));
    Calendar::setNow(QDateTime({2026, 12, 15}, {9, 0}, Qt::UTC));
    UIScreen::main().resize({375, 667}, 2);
    const auto window = std::make_shared<UIWindow>();
    window->makeKeyAndVisible();
    const auto months =
        std::make_shared<RZCalendarMonthCollectionView>(window->bounds(), QDate(2026, 12, 15), QDate(2027, 12, 30));
    months->setStartDate({2027, 3, 20});
    months->setEndDate({2027, 4, 10});
    window->addSubview(months);
    QImage screen = UIScreen::main().picture();
    FrameTimes frames;
    double offset = 0;
    for (auto _ : state) {
        frames.measure([&] {
            // Jumps back to the top before passing the end. With content 3000 high the limit is
            // 3000 - 667 = 2333, so 2295 is followed by 0, not by 2340.
            offset = offset + 45 < months->contentSize().height() - 667 ? offset + 45 : 0;
            months->setContentOffset({-20, offset});
            UIScreen::main().refresh(screen);
        });
    }
    frames.report(state);
}
BENCHMARK(scrollMonths)->Iterations(2000)->Unit(benchmark::kMillisecond);
