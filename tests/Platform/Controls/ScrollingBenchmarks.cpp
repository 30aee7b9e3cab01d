/*
 * Measures how long it takes to move a list by one point and refresh the screen, once with the
 * labels alone and once with a blurred bar in front of them. Both benchmarks share one function
 * and differ only in the view they hand it.
 */
#include "Platform/Controls/UILabel.h"
#include "Platform/Controls/UIVisualEffectView.h"
#include "Platform/Views/UIScreen.h"
#include "Platform/Views/UIWindow.h"

#include <benchmark/benchmark.h>

// A list of six cards with a dozen labels each, scrolled by one point a frame.
static void scroll(benchmark::State &state, const std::shared_ptr<UIView> &inFront)
{
    const auto window = std::make_shared<UIWindow>();
    const auto list = std::make_shared<UIView>(window->bounds());
    window->makeKeyAndVisible();
    window->addSubview(list);
    for (int i = 0; i < 72; ++i) {
        // Two columns with 18 points a row: label 5 is at x = 190, y = 36.
        const auto label = std::make_shared<UILabel>(QRectF(10 + i % 2 * 180, i / 2 * 18, 170, 18));
        label->setText(QString("Hotel number %1, near the station").arg(i));
        label->setFont(UIFont::systemFont(13 + i % 3));
        list->addSubview(label);
    }
    if (inFront)
        window->addSubview(inFront);
    // Painted before the loop, so that only refreshes are timed.
    QImage frame = UIScreen::main().picture();
    double offset = 0;
    for (auto _ : state) {
        // Counts up to 50, then jumps back to 0, so one round in 51 moves further.
        offset = offset < 50 ? offset + 1 : 0;
        list->setBounds({0, offset, list->bounds().width(), list->bounds().height()});
        UIScreen::main().refresh(frame);
    }
}

static void scrolledLabels(benchmark::State &state)
{
    scroll(state, nullptr);
}
BENCHMARK(scrolledLabels)->Unit(benchmark::kMicrosecond);

static void scrolledLabelsBehindGlass(benchmark::State &state)
{
    const auto glass = std::make_shared<UIVisualEffectView>(UIBlurEffectStyle::ExtraLight);
    glass->setFrame({0, 0, 375, 64});
    scroll(state, glass);
}
BENCHMARK(scrolledLabelsBehindGlass)->Unit(benchmark::kMicrosecond);
