/*
 * Times how long four kinds of modal presentation take to put their first frame into an image. A
 * show function builds and presents one kind on the stage's screen and returns the object that has
 * to stay alive; open() calls it in the timed part, paints once, and then cleans up with the timer
 * paused. Time is moved by hand through Clock, so animations advance only where open() says so.
 */
#include "UI/Presentation/Panels/RZCardContainerViewController.h"
#include "UI/Presentation/Panels/RZModalActionViewPresenter.h"
#include "UI/Presentation/Panels/RZModalPresentationViewController.h"
#include "UI/Presentation/Panels/RZModalPresenter.h"

#include "Platform/Controls/UILabel.h"
#include "Platform/Foundation/Clock.h"
#include "Platform/Views/UIScreen.h"
#include "Platform/Views/UIWindow.h"

#include <benchmark/benchmark.h>

#include <QPainter>

namespace {

// Serves both as the screen behind and as the presented content, so a frame has twenty labels to
// lay out and draw for each of them.
class Content : public UIViewController
{
public:
    void viewDidLoad() override
    {
        view()->setBackgroundColor(Qt::white);
        for (int row = 0; row < 20; ++row) {
            const auto label = std::make_shared<UILabel>(QRectF(16, 16 + row * 20, 260, 20));
            label->setText(QStringLiteral("Row %1").arg(row));
            view()->addSubview(label);
        }
    }
};

struct Stage
{
    Stage()
    {
        // The clock is held before the window appears, so nothing on the stage can start moving by
        // itself.
        Clock::hold();
        window->setRootViewController(screen);
        window->makeKeyAndVisible();
    }

    std::shared_ptr<UIWindow> window = std::make_shared<UIWindow>();
    std::shared_ptr<UIViewController> screen = std::make_shared<Content>();
    // Member initialisers run before the constructor body, so the picture is taken before this
    // window has its root controller. The same image is painted on in all iterations.
    QImage image = UIScreen::main().picture();
};

} // namespace

// Measures from the tap to the first frame, with warm caches. The frame budget is 16.7 ms.
static void open(benchmark::State &state, const std::function<std::shared_ptr<Object>(UIViewController &screen)> &show)
{
    Stage stage;
    for (auto _ : state) {
        // Kept until the end of the iteration, because two of the show functions return a
        // presenter that they would otherwise drop on return.
        const std::shared_ptr<Object> shown = show(*stage.screen);
        QPainter painter(&stage.image);
        UIScreen::main().paint(painter);
        state.PauseTiming();
        // Lets the opening animation run out before the dismissal; the second advance lets what
        // the dismissal started finish before the timer resumes.
        Clock::advance(1);
        stage.screen->dismissViewController(false);
        Clock::advance(1);
        state.ResumeTiming();
    }
}

static std::shared_ptr<Object> presented(UIViewController &screen, const std::shared_ptr<UIViewController> &controller)
{
    screen.presentViewController(controller, true);
    return controller;
}

static std::shared_ptr<Object> showActionSheet(UIViewController &screen)
{
    auto presenter = std::make_shared<RZModalActionViewPresenter>();
    presenter->setActionView(std::make_shared<UIView>(QRectF(0, 0, 320, 216)));
    presenter->showModalToView(*screen.view());
    return presenter;
}

static std::shared_ptr<Object> showPanel(UIViewController &screen)
{
    const auto content = std::make_shared<Content>();
    // The presenter is made before the content is presented, since nothing else connects the two.
    auto presenter = RZModalPresenter::newActionSheetPresenterFroViewController(content);
    screen.presentViewController(content, true);
    return presenter;
}

static std::shared_ptr<Object> showCard(UIViewController &screen)
{
    return presented(screen, std::make_shared<RZCardContainerViewController>(std::make_shared<Content>()));
}

static std::shared_ptr<Object> showModalScreen(UIViewController &screen)
{
    return presented(screen, std::make_shared<RZModalPresentationViewController>(std::make_shared<Content>()));
}

BENCHMARK_CAPTURE(open, actionSheet, showActionSheet)->Unit(benchmark::kMillisecond)->MinWarmUpTime(0.5);
BENCHMARK_CAPTURE(open, panel, showPanel)->Unit(benchmark::kMillisecond)->MinWarmUpTime(0.5);
BENCHMARK_CAPTURE(open, card, showCard)->Unit(benchmark::kMillisecond)->MinWarmUpTime(0.5);
BENCHMARK_CAPTURE(open, modalScreen, showModalScreen)->Unit(benchmark::kMillisecond)->MinWarmUpTime(0.5);
