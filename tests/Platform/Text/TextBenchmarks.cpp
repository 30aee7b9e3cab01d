/*
 * Times how long text takes to lay out and to paint. The layout benchmarks go through layOut(),
 * which changes the first four characters in each round so that the layout cache can't answer;
 * layOutAgain() repeats one text to time just that answer. The paint benchmarks share paint(),
 * which either reuses one layout or makes a new one while the clock stands still.
 */
#include "Platform/Text/TextLayout.h"

#include <benchmark/benchmark.h>

#include <QPainter>

namespace {

const QString label = "Free cancellation until 12 July";
const QString description =
    "The apartment is located in the centre of the old town, a short walk from the main station "
    "and the river, and has a terrace with a view of the harbour. Breakfast is served daily.";

// A string of the same length that isn't in the layout cache.
QString unseen(QString text)
{
    // The benchmarks share this counter. It yields the 9000 numbers from 1000 to 9999 before one
    // repeats, and they have four digits so that the length stays the same.
    static int number = 0;
    return text.replace(0, 4, QString::number(++number % 9000 + 1000));
}

AttributedString price()
{
    AttributedString text("€ 240", {.color = QColor(Qt::gray), .strikethrough = true});
    text.append({" € 199", {.font = UIFont::boldSystemFont(17), .color = QColor(0, 53, 128)}});
    return text;
}

void layOut(benchmark::State &state, const AttributedString &text, const TextBox &box)
{
    const UIFont font = UIFont::systemFont(13);
    for (auto _ : state) {
        AttributedString next = text;
        // The new characters take the attributes of the first one, so the runs keep their bounds:
        // in the price, "€ 24" becomes four struck digits before the old "0".
        next.replace(0, 4, {unseen(text.string().left(4)), text.attributesAt(0)});
        benchmark::DoNotOptimize(TextLayout(next, font, box).size());
    }
}

void layOutLabel(benchmark::State &state)
{
    layOut(state, label, {.width = 300, .numberOfLines = 1, .lineBreakMode = LineBreakMode::TruncatingTail});
}

void layOutTruncatedLabel(benchmark::State &state)
{
    layOut(state, label, {.width = 120, .numberOfLines = 1, .lineBreakMode = LineBreakMode::TruncatingTail});
}

void layOutDescription(benchmark::State &state)
{
    layOut(state, description, {.width = 300});
}

void layOutLongWord(benchmark::State &state)
{
    // A single word without a place to break, far wider than the box.
    layOut(state, QString(20'000, 'a'), {.width = 300});
}

void layOutPrice(benchmark::State &state)
{
    layOut(state, price(), {.width = 300});
}

void layOutAgain(benchmark::State &state)
{
    const UIFont font = UIFont::systemFont(13);
    for (auto _ : state)
        benchmark::DoNotOptimize(TextLayout(label, font, {.width = 300}).size());
}

void paint(benchmark::State &state, bool isUnseen)
{
    QImage screen(750, 1334, QImage::Format_ARGB32_Premultiplied);
    // With two pixels to a point, the screen measures 375 by 667 points.
    screen.setDevicePixelRatio(2);
    screen.fill(Qt::white);
    QPainter painter(&screen);
    const UIFont font = UIFont::systemFont(13);
    TextLayout layout(label, font);
    for (auto _ : state) {
        if (isUnseen) {
            // The new layout is made off the clock, so that the time is that of the first painting
            // alone.
            state.PauseTiming();
            layout = TextLayout(unseen(label), font);
            state.ResumeTiming();
        }
        layout.paint(painter, {10, 10}, Qt::black);
    }
}

void paintLine(benchmark::State &state)
{
    paint(state, false);
}

void paintLineFirst(benchmark::State &state)
{
    paint(state, true);
}

BENCHMARK(layOutLabel);
BENCHMARK(layOutTruncatedLabel);
BENCHMARK(layOutDescription);
BENCHMARK(layOutLongWord);
BENCHMARK(layOutPrice);
BENCHMARK(layOutAgain);
BENCHMARK(paintLineFirst);
BENCHMARK(paintLine);

} // namespace
