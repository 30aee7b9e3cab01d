/*
 * Times how HotelResults takes in a first batch while sorted by price, with the response parsed
 * once before the loop.
 */
#include "Core/Stores/Results/HotelResults.h"

#include "Core/Networking/HotelCalls/LargeResponse.h"

#include <benchmark/benchmark.h>

// The main thread's share of handling a response; parsing happens in the background.
static void merge500Hotels(benchmark::State &state)
{
    const auto results = std::make_shared<HotelResults>();
    HotelDownloaderParent &parent = *results;
    results->setSortType(HotelSortType::PriceLowToHigh);
    const HotelBatch batch{.hotels = hotelsIn(largeResponse()).hotels, .isFirst = true, .totalHotels = 500};
    for (auto _ : state) {
        parent.takeBatch(batch, "search");
        // Each pass reuses the same hotels, so the list and their search tags are emptied off the
        // clock.
        state.PauseTiming();
        results->clear();
        for (const auto &[id, hotel] : batch.hotels)
            hotel->searchTags.clear();
        state.ResumeTiming();
    }
}
BENCHMARK(merge500Hotels)->Unit(benchmark::kMillisecond);
