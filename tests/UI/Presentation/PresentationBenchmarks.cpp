/*
 * Times how long various overlays take from the call that shows them to the first drawn frame. A
 * benchmark passes its presenting code to open() as a callback, and open() runs it on a fresh
 * window, then draws one frame. Results are in milliseconds over a fixed 100 iterations.
 */
#include "Platform/Foundation/Clock.h"
#include "Platform/Views/UIScreen.h"
#include "Platform/Views/UIViewController.h"
#include "Platform/Views/UIWindow.h"
#include "UI/Presentation/Alerts/ActionSheetButtons.h"
#include "UI/Presentation/Alerts/QuickAlerts.h"
#include "UI/Presentation/Alerts/RZCustomAlertViewController.h"
#include "UI/Presentation/Alerts/ToastMessage.h"
#include "UI/Presentation/Loading/RZLoadingSheet.h"
#include "UI/Presentation/Loading/RZLoadingSheetQueue.h"
#include "UI/Presentation/Popups/RZPopupAlertController.h"
#include "UI/Presentation/Popups/RZPopupController.h"

#include <benchmark/benchmark.h>

static const QString question = QStringLiteral("May we tell you when the property answers? You can change your mind.");

// Measures presenting up to and including the first frame. The frame budget is 16.7 ms.
static void open(benchmark::State &state, const std::function<void(UIViewController &screen)> &show)
{
    Clock::hold();
    // Made once before the loop and reused by the refreshes, so getting the image is not part of
    // the measured time.
    QImage image = UIScreen::main().picture();
    for (auto _ : state) {
        // Building the window and its root screen is setup, so the timer stays off until the
        // callback is about to run.
        state.PauseTiming();
        const auto window = std::make_shared<UIWindow>();
        const auto screen = std::make_shared<UIViewController>();
        window->setRootViewController(screen);
        window->makeKeyAndVisible();
        // The queue is tied to a window, and the window is new in this iteration, so the default
        // queue has to be replaced as well.
        RZLoadingSheet::setDefaultQueue(std::make_shared<RZLoadingSheetQueue>(window));
        state.ResumeTiming();
        show(*screen);
        // Drawing belongs to the measured part; without it, work put off until the first frame
        // would go uncounted.
        UIScreen::main().refresh(image);
    }
}

static void openPopup(benchmark::State &state)
{
    open(state, [](UIViewController &screen) {
        const auto content = std::make_shared<RZPopupAlertController>(UIImage::named("push_alert"), question);
        content->setPopupActions({std::make_shared<RZPopupAction>("Yes", nullptr, true)});
        screen.presentViewController(std::make_shared<RZPopupController>(content), true);
    });
}
BENCHMARK(openPopup)->Unit(benchmark::kMillisecond)->Iterations(100);

static void openCustomAlert(benchmark::State &state)
{
    open(state, [](UIViewController &) {
        const auto alert = std::make_shared<RZCustomAlertViewController>(question);
        alert->addAction(std::make_shared<RZCustomAlertAction>("Yes"));
        alert->show();
    });
}
BENCHMARK(openCustomAlert)->Unit(benchmark::kMillisecond)->Iterations(100);

static void openMessage(benchmark::State &state)
{
    open(state, [](UIViewController &) { showMessage(question, "Notifications"); });
}
BENCHMARK(openMessage)->Unit(benchmark::kMillisecond)->Iterations(100);

static void openActionSheet(benchmark::State &state)
{
    open(state, [](UIViewController &screen) {
        const auto sheet = std::make_shared<UIActionSheet>(question);
        addButtons(*sheet, {{"Yes", nullptr}, {"No", nullptr, ActionSheetButtonKind::Cancel}});
        sheet->showInView(*screen.view());
    });
}
BENCHMARK(openActionSheet)->Unit(benchmark::kMillisecond)->Iterations(100);

static void openToast(benchmark::State &state)
{
    open(state, [](UIViewController &screen) { showToastMessage(*screen.view(), {question}); });
}
BENCHMARK(openToast)->Unit(benchmark::kMillisecond)->Iterations(100);

static void openLoadingSheet(benchmark::State &state)
{
    // Kept outside the callback because a local sheet would be destroyed when the callback
    // returns, before open() draws the frame. Assigning the next sheet destroys the previous one,
    // after the new one has been built.
    std::unique_ptr<RZLoadingSheet> sheet;
    open(state, [&](UIViewController &) {
        sheet = std::make_unique<RZLoadingSheet>("Please wait");
        sheet->show();
    });
}
BENCHMARK(openLoadingSheet)->Unit(benchmark::kMillisecond)->Iterations(100);
