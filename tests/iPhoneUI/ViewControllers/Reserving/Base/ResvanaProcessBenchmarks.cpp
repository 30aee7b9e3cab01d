/*
 * Times typing into a field of the reservation form, once for a plain text field and once for the
 * card number, by sending key events directly and repainting the screen after each.
 */
#include "Platform/Views/UIApplication.h"
#include "Platform/Views/UIScreen.h"
#include "SampleForm.h"

#include <QKeyEvent>

#include <benchmark/benchmark.h>

// From a key press to the frame that shows it. The budget is 2 ms.
static void typeIntoReservationForm(benchmark::State &state, const QString &fieldName)
{
    const auto form = std::make_shared<SampleForm>(std::make_shared<Resvana>());
    const auto window = std::make_shared<UIWindow>();
    window->setRootViewController(form);
    window->makeKeyAndVisible();
    // Keeps the animations of focusing out of the first frames.
    UIView::performWithoutAnimation([&] { form->selectDetail(form->detail(fieldName)); });
    QImage screen = UIScreen::main().picture();
    const QKeyEvent digit(QEvent::KeyPress, Qt::Key_4, Qt::NoModifier, "4");
    const QKeyEvent backspace(QEvent::KeyPress, Qt::Key_Backspace, Qt::NoModifier);
    int keys = 0;
    for (auto _ : state) {
        // Sixteen digits and then sixteen backspaces, so the text stays short however many
        // iterations run.
        UIApplication::shared().sendKey(keys++ % 32 < 16 ? digit : backspace);
        UIScreen::main().refresh(screen);
    }
    window->endEditing(true);
}
BENCHMARK_CAPTURE(typeIntoReservationForm, name, FieldName::firstName)->Unit(benchmark::kMillisecond);
BENCHMARK_CAPTURE(typeIntoReservationForm, cardNumber, FieldName::cardNumber)->Unit(benchmark::kMillisecond);
