/*
 * Measures how long it takes to draw screens while they are pushed, presented or moved. Each
 * benchmark sets up a Stage, which holds the clock, shows a navigation controller in a window and
 * paints into an image. Time passes only where a benchmark advances the clock, so animations stand
 * still while a frame is painted. Cleaning up between rounds happens while the timer is paused.
 */
#include "Platform/Containers/Alerts/UIAlertController.h"
#include "Platform/Containers/Navigation/UINavigationController.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Foundation/Clock.h"
#include "Platform/Views/UIScreen.h"
#include "Platform/Views/UIWindow.h"

#include <benchmark/benchmark.h>

namespace {

class Page : public UIViewController
{
public:
    void viewDidLoad() override
    {
        view()->setBackgroundColor(Qt::white);
        for (int row = 0; row < 40; ++row) {
            const auto label = std::make_shared<UILabel>(QRectF(16, 70 + row * 15, 300, 15));
            label->setText(QStringLiteral("Row %1").arg(row));
            view()->addSubview(label);
        }
    }
};

struct Stage
{
    Stage()
    {
        Clock::hold();
        window->setRootViewController(navigation);
        window->makeKeyAndVisible();
        // The first frame of the initial page is painted here, so that it isn't measured.
        paint();
    }
    void paint() { UIScreen::main().refresh(image); }

    std::shared_ptr<UIWindow> window = std::make_shared<UIWindow>();
    std::shared_ptr<UINavigationController> navigation =
        std::make_shared<UINavigationController>(std::make_shared<Page>());
    QImage image = UIScreen::main().picture();
};

} // namespace

// Everything up to and including the first frame of a pushed screen.
static void pushScreen(benchmark::State &state)
{
    Stage stage;
    for (auto _ : state) {
        stage.navigation->pushViewController(std::make_shared<Page>(), true);
        stage.paint();
        state.PauseTiming();
        // Lets the push finish before the page is popped, so that each round starts from the same
        // stack.
        Clock::advance(1);
        stage.navigation->popViewController(false);
        state.ResumeTiming();
    }
}
BENCHMARK(pushScreen)->Unit(benchmark::kMillisecond);

static void openAlert(benchmark::State &state)
{
    Stage stage;
    for (auto _ : state) {
        const auto alert = std::make_shared<UIAlertController>("Cancel your stay?", "There is no way back.",
                                                               UIAlertControllerStyle::Alert);
        alert->addAction(std::make_shared<UIAlertAction>("Yes"));
        alert->addAction(std::make_shared<UIAlertAction>("No", UIAlertActionStyle::Cancel));
        stage.navigation->presentViewController(alert, true);
        stage.paint();
        state.PauseTiming();
        Clock::advance(1);
        alert->dismissViewController(false);
        // Gives the dismissal time to end as well, before the next alert is presented.
        Clock::advance(1);
        state.ResumeTiming();
    }
}
BENCHMARK(openAlert)->Unit(benchmark::kMillisecond);

// One frame of a push transition.
static void moveScreens(benchmark::State &state)
{
    Stage stage;
    stage.navigation->pushViewController(std::make_shared<Page>(), true);
    for (auto _ : state) {
        state.PauseTiming();
        // A hundredth of a frame for each of the 500 rounds adds up to five frames, so the
        // transition is still under way in the last one. This is why the number of iterations is
        // fixed; with many more, a screen at rest would be measured.
        Clock::advance(Clock::frameTime / 100);
        state.ResumeTiming();
        stage.paint();
    }
}
BENCHMARK(moveScreens)->Unit(benchmark::kMillisecond)->Iterations(500);
