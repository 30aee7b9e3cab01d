/*
 * Measures the first search, tile or route in a world. Each case hands its function to inNewWorld,
 * which builds the world before the timed loop and runs the function inside it.
 */
#include "servers/World/Streets/StreetRoutes.h"
#include "servers/World/Streets/StreetTiles.h"
#include "servers/World/World.h"

#include <benchmark/benchmark.h>

// Each runs on a new world, so it includes laying out the streets.
static void inNewWorld(benchmark::State &state, void (*work)(World &))
{
    World world(1);
    for (auto _ : state)
        work(world);
}

static void searchParis(World &world)
{
    world.around(48.853, 2.349, 10);
}

static void searchEurope(World &world)
{
    world.inside(36, 60, -10, 30);
}

static void cutCoarsestTileOfParis(World &world)
{
    cutTile(world.streets(), {10, 518, 352});
}

static void walkAcrossParis(World &world)
{
    findRoute(world.streets(), {48.80, 2.25}, {48.92, 2.45}, MKDirectionsTransportType::Walking);
}

// A second iteration would use the same world, whose streets may then already be laid out, so each
// case runs just once.
BENCHMARK_CAPTURE(inNewWorld, searchParis, searchParis)->Unit(benchmark::kMillisecond)->Iterations(1);
BENCHMARK_CAPTURE(inNewWorld, searchEurope, searchEurope)->Unit(benchmark::kMillisecond)->Iterations(1);
BENCHMARK_CAPTURE(inNewWorld, cutTile, cutCoarsestTileOfParis)->Unit(benchmark::kMillisecond)->Iterations(1);
BENCHMARK_CAPTURE(inNewWorld, walkAcrossParis, walkAcrossParis)->Unit(benchmark::kMillisecond)->Iterations(1);
