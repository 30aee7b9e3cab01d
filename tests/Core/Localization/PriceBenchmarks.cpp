/*
 * Measures converting 189 euros at 0.9 euros per dollar and formatting the result; rates are
 * loaded before timing starts.
 */
#include "Core/Localization/Currencies/PriceText.h"
#include "Core/Localization/CurrencyServerDouble.h"

#include <benchmark/benchmark.h>

static void formatConvertedPrice(benchmark::State &state)
{
    const CurrencyCode euro("EUR"), dollar("USD");
    readPricesIn(dollar, {{euro, 0.9}});
    for (auto _ : state)
        benchmark::DoNotOptimize(formatPriceConverted(euro, 189));
}
BENCHMARK(formatConvertedPrice);
