/*
 * Times one boolean change as it passes through a separate mapped expression and subscription for
 * each label, with 1 label and with 300.
 */
#include "ReactiveValues/RVVariable.h"

#include <benchmark/benchmark.h>

// Toggles the layout direction with many labels bound to it.
static void oneSettingAndManyLabels(benchmark::State &state)
{
    const RVVariable isRTL(false);
    int turned = 0;
    std::vector<Subscription> labels;
    for (int label = 0; label < state.range(0); ++label) {
        const auto alignment = isRTL.map([](bool isRTL) { return isRTL ? 2 : 0; });
        labels.push_back(alignment.doChange([&](int) { ++turned; }));
    }
    bool value = false;
    // The value flips on each pass, so no write repeats the previous one.
    for (auto _ : state)
        isRTL.setValue(value = !value);
    benchmark::DoNotOptimize(turned);
}
BENCHMARK(oneSettingAndManyLabels)->Arg(1)->Arg(300);
