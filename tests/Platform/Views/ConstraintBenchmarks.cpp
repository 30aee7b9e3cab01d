/*
 * Times the constraint layout at four points: building a screen, laying it out for the first time,
 * updating it after a change, and measuring a fitting size. Cards builds the view tree, activates
 * its constraints and keeps one constraint and one text of the first card for the benchmarks to
 * change. The change benchmarks lay the screen out before their timed loop, so each pass times an
 * update and not the first solution. Each card hangs from the one above it, so a change to the
 * first gap moves every card.
 */
#include "Platform/Views/UIView.h"

#include <benchmark/benchmark.h>

namespace {

struct Text : UIView
{
    QSizeF intrinsicContentSize() const override { return {width, 20}; }
    // Writing this tells the layout nothing, so the writer has to invalidate the intrinsic size
    // afterwards, as changeAText does.
    double width = 100;
};

// A screen of cards one below the other, each with an icon, a title and a price: twelve constraints a card.
struct Cards
{
    explicit Cards(int constraints)
    {
        UIView *above = nullptr;
        // The division drops a remainder: 48 gives 4 cards and 504 gives 42.
        for (int i = 0; i < constraints / 12; ++i) {
            const auto card = add<UIView>(*screen), icon = add<UIView>(*card);
            const auto title = add<Text>(*card), price = add<Text>(*card);
            const auto gap = activate({
                above ? card->top() == above->bottom() + 8 : card->top() == screen->top() + 8,
                card->leading() == screen->leading() + 8,
                card->trailing() == screen->trailing() - 8,
                icon->leading() == card->leading() + 8,
                icon->width() == 24,
                icon->height() == icon->width(),
                icon->centerY() == title->centerY(),
                title->leading() == icon->trailing() + 8,
                title->top() == card->top() + 8,
                title->bottom() == card->bottom() - 8,
                price->leading() >= title->trailing() + 8,
                price->trailing() == card->trailing() - 8,
            });
            if (!above) {
                firstGap = gap.front();
                firstTitle = title;
            }
            above = card.get();
        }
    }

    template <class View>
    static std::shared_ptr<View> add(UIView &to)
    {
        auto view = std::make_shared<View>();
        view->setTranslatesAutoresizingMaskIntoConstraints(false);
        to.addSubview(view);
        return view;
    }

    std::shared_ptr<UIView> screen = std::make_shared<UIView>(QRectF(0, 0, 320, 480));
    std::shared_ptr<NSLayoutConstraint> firstGap;
    std::shared_ptr<Text> firstTitle;
};

void makeAScreen(benchmark::State &state)
{
    for (auto _ : state)
        Cards(int(state.range(0)));
}

void layOutAScreen(benchmark::State &state)
{
    for (auto _ : state) {
        state.PauseTiming();
        auto cards = std::make_unique<Cards>(int(state.range(0)));
        state.ResumeTiming();
        cards->screen->layoutIfNeeded();
        state.PauseTiming();
        // Destroying the cards is kept off the clock like building them, hence the second pause.
        cards.reset();
        state.ResumeTiming();
    }
}

void changeAConstant(benchmark::State &state)
{
    Cards cards(int(state.range(0)));
    cards.screen->layoutIfNeeded();
    for (auto _ : state) {
        // Alternates between 16 and 8, since 24 - 8 = 16 and 24 - 16 = 8, so every pass makes a
        // real change.
        cards.firstGap->setConstant(24 - cards.firstGap->constant());
        cards.screen->layoutIfNeeded();
    }
}

void changeAText(benchmark::State &state)
{
    Cards cards(int(state.range(0)));
    cards.screen->layoutIfNeeded();
    for (auto _ : state) {
        // Alternates between 150 and 100 for the same reason.
        cards.firstTitle->width = 250 - cards.firstTitle->width;
        cards.firstTitle->invalidateIntrinsicContentSize();
        cards.screen->layoutIfNeeded();
    }
}

void measureARow(benchmark::State &state)
{
    // Two cards, measured at a required width of 320 and with a height of 0 asked for at the low
    // priority 50.
    const Cards cards(24);
    for (auto _ : state)
        benchmark::DoNotOptimize(cards.screen->systemLayoutSizeFitting({320, 0}, 1000, 50));
}

} // namespace

BENCHMARK(makeAScreen)->Arg(48)->Arg(504)->Unit(benchmark::kMicrosecond);
BENCHMARK(layOutAScreen)->Arg(48)->Arg(504)->Unit(benchmark::kMicrosecond);
BENCHMARK(changeAConstant)->Arg(48)->Arg(504)->Unit(benchmark::kMicrosecond);
BENCHMARK(changeAText)->Arg(48)->Arg(504)->Unit(benchmark::kMicrosecond);
BENCHMARK(measureARow)->Unit(benchmark::kMicrosecond);
