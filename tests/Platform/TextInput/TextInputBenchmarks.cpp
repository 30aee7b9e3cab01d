#include "Platform/TextInput/UITextField.h"
#include "Platform/TextInput/UITextView.h"
#include "Platform/Views/UIApplication.h"
#include "Platform/Views/UIScreen.h"

#include <QKeyEvent>

#include <benchmark/benchmark.h>

static void type(const QString &text)
{
    UIApplication::shared().sendKey(QKeyEvent(QEvent::KeyPress, 0, Qt::NoModifier, text));
}

// From a key press to the frame that shows its letter, including the keyboard.
static void typeAndPaintLetter(benchmark::State &state)
{
    const auto window = std::make_shared<UIWindow>();
    window->makeKeyAndVisible();
    const auto view = std::make_shared<UITextView>(QRectF(20, 40, 335, 300));
    window->addSubview(view);
    view->setText(QString("All work and no rest makes a dull stay. ").repeated(int(state.range(0)) / 40));
    view->becomeFirstResponder();
    UIScreen::main().picture();
    for (auto _ : state) {
        type("a");
        UIScreen::main().picture();
    }
    view->removeFromSuperview();
}
BENCHMARK(typeAndPaintLetter)->Arg(0)->Arg(2000)->Unit(benchmark::kMillisecond);

static void paintUnchangedScreen(benchmark::State &state)
{
    const auto window = std::make_shared<UIWindow>();
    window->makeKeyAndVisible();
    const auto field = std::make_shared<UITextField>(QRectF(20, 40, 335, 30));
    window->addSubview(field);
    field->becomeFirstResponder();
    for (auto _ : state)
        UIScreen::main().picture();
    field->removeFromSuperview();
}
BENCHMARK(paintUnchangedScreen)->Unit(benchmark::kMillisecond);
