/*
 * Times single key presses in the first text field of the tablet reservation form, either up to
 * the finished layout or up to the repainted screen. Both benchmarks share one routine, which
 * opens a form with one booked room in a visible window, focuses the field and then sends one key
 * per iteration. The window must be laid out before the field is searched for, and the focus set
 * before timing starts.
 */
#include "Core/Localization/ResvanaI18N.h"
#include "Core/Rooms/PropertyWithOffers.h"
#include "Platform/Accessibility/AccessibilityTree.h"
#include "Platform/Foundation/Device.h"
#include "Platform/TextInput/UITextField.h"
#include "Platform/Views/UIApplication.h"
#include "Platform/Views/UIScreen.h"
#include "Platform/Views/UIWindow.h"
#include "Support/FrameTimes.h"
#include "iPadUI/Reserving/RZResvanaProcessViewController.h"

#include <QKeyEvent>

static std::shared_ptr<UIWindow> windowWithTabletForm()
{
    Device::setTablet(true);
    ResvanaI18N::setCurrentLanguageCode(LanguageCode("en"));
    UIScreen::main().resize({768, 1024}, 2);
    const auto hotel = chooseProperty({std::make_shared<RZRoomBlock>(namedOffer("Double Room", {100}))});
    const auto stay = Resvana::currentResvana();
    stay->setBookedCount(1, *hotel->rooms().front());

    const ResvanaOrder order{ResvanaOrder::Path::TabletForm, stay};
    auto window = std::make_shared<UIWindow>();
    window->setRootViewController(std::make_shared<RZResvanaProcessViewController>(order, [] {}));
    window->makeKeyAndVisible();
    window->layoutIfNeeded();
    return window;
}

// From a key press to the new layout, for which the budget is 2 ms, or to the repainted screen.
static void typeIntoTabletForm(benchmark::State &state, bool paints)
{
    const auto window = windowWithTabletForm();
    const auto views = accessibleDescendants(*window);
    const auto isField = [](const auto &view) { return dynamic_cast<UITextField *>(&*view) != nullptr; };
    const auto firstName = std::ranges::find_if(views, isField);
    if (firstName == views.end())
        return state.SkipWithError("The form shows no text field.");
    // Focusing happens outside the timed loop and without animation, so that its cost doesn't fall
    // into the first measured keys.
    UIView::performWithoutAnimation([&] { (*firstName)->becomeFirstResponder(); });
    QImage screen = UIScreen::main().picture();

    const QKeyEvent letter(QEvent::KeyPress, Qt::Key_A, Qt::NoModifier, "a");
    const QKeyEvent backspace(QEvent::KeyPress, Qt::Key_Backspace, Qt::NoModifier);
    FrameTimes frames;
    int keys = 0;
    for (auto _ : state) {
        frames.measure([&] {
            // The counter runs in cycles of 32: keys 0 to 15 type a letter and keys 16 to 31
            // delete one. The text thus returns to its starting length after each cycle, and later
            // iterations aren't slowed by an ever longer text.
            UIApplication::shared().sendKey(keys++ % 32 < 16 ? letter : backspace);
            // This return leaves the measured lambda, not the benchmark, so the layout variant
            // skips the repaint.
            if (!paints)
                return window->layoutIfNeeded();
            UIScreen::main().refresh(screen);
        });
    }
    frames.report(state);
    window->endEditing(true);
}
BENCHMARK_CAPTURE(typeIntoTabletForm, layout, false)->Iterations(500)->Unit(benchmark::kMillisecond);
BENCHMARK_CAPTURE(typeIntoTabletForm, painted, true)->Iterations(500)->Unit(benchmark::kMillisecond);
