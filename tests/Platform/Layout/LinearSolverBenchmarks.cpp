/*
 * Times the solver on a list layout of three sizes: once from nothing, and again after one row
 * height or the container width has changed. Column states the goals and keeps the ids that the
 * benchmarks alter. The two change benchmarks solve once before their loop, so only the repeated
 * solve is timed.
 */
#include "Platform/Layout/LinearSolver.h"

#include <benchmark/benchmark.h>

namespace {

// A column of rows as wide as their container, each as tall as its content, with a label and an icon inside.
struct Column
{
    // The order of these members matters: width is made by solver, and widthGoal refers to width.
    LinearSolver solver;
    LinearSolver::Id width = solver.addUnknown(LinearSolver::nearlyRequired);
    LinearSolver::Id widthGoal = solver.addGoal({{width, 1}}, 320, 1000, 1000);
    std::vector<LinearSolver::Id> heights;
    LinearSolver::Id lastBottom = 0;

    explicit Column(int rows)
    {
        using Terms = std::vector<LinearSolver::Term>;
        const auto equal = [this](Terms terms, double target) {
            return solver.addGoal(std::move(terms), target, 1000, 1000);
        };
        LinearSolver::Id above = 0, aboveHeight = 0;
        for (int row = 0; row < rows; ++row) {
            const auto x = solver.addUnknown(), y = solver.addUnknown();
            const auto w = solver.addUnknown(LinearSolver::nearlyRequired);
            const auto h = solver.addUnknown(LinearSolver::nearlyRequired);
            equal({{x, 1}}, 8);
            // Only exceeding the target has a priority, so this means x + w <= width - 8. With x =
            // 8 and width = 320, w can be at most 304, and rows that want 350 or 400 must give
            // way.
            solver.addGoal({{x, 1}, {w, 1}, {width, -1}}, -8, 1000, 0);
            if (row)
                equal({{y, 1}, {above, -1}, {aboveHeight, -1}}, 4);
            else
                equal({{y, 1}}, 8);
            solver.addGoal({{w, 1}}, 100 + row % 7 * 50, 250, 750);
            heights.push_back(solver.addGoal({{h, 1}}, 20, 250, 750));
            above = y;
            aboveHeight = h;
        }
        lastBottom = above;
    }
};

void solveFromScratch(benchmark::State &state)
{
    for (auto _ : state) {
        // Each row adds five goals, so an argument of 50 makes 10 rows.
        Column column(int(state.range(0)) / 5);
        column.solver.solve();
        benchmark::DoNotOptimize(column.solver.value(column.lastBottom));
    }
}

void changeOneConstant(benchmark::State &state)
{
    Column column(int(state.range(0)) / 5);
    column.solver.solve();
    double height = 20;
    for (auto _ : state) {
        // The height alternates between 40 and 20, so each pass brings a real change, and it
        // shifts all rows below the first.
        column.solver.setTarget(column.heights.front(), height = 60 - height);
        column.solver.solve();
    }
}

void changeTheWidth(benchmark::State &state)
{
    Column column(int(state.range(0)) / 5);
    column.solver.solve();
    double width = 320;
    for (auto _ : state) {
        // The width alternates between 280 and 320.
        column.solver.setTarget(column.widthGoal, width = 600 - width);
        column.solver.solve();
    }
}

} // namespace

BENCHMARK(solveFromScratch)->Arg(50)->Arg(500)->Arg(2000)->Unit(benchmark::kMicrosecond);
BENCHMARK(changeOneConstant)->Arg(50)->Arg(500)->Arg(2000)->Unit(benchmark::kMicrosecond);
BENCHMARK(changeTheWidth)->Arg(50)->Arg(500)->Arg(2000)->Unit(benchmark::kMicrosecond);
