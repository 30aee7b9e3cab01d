/*
 * Compares the solver with a brute-force search on random problems with two unknowns, while goals
 * are added, removed and given new targets. The test keeps a plain copy of the goals beside their
 * solver ids. best finds the smallest possible misses from that copy, missesOf measures the
 * solver's values in the same way, and compare ranks the two. Misses are compared rather than
 * values because several points can be equally good.
 */
#include "Platform/Layout/LinearSolver.h"

#include <gtest/gtest.h>

#include <map>
#include <numeric>
#include <random>

namespace {

// Asks that the sum of factors times unknowns equal target. above is the priority of not exceeding
// it and below of not falling short; 0 makes that side free.
struct Goal
{
    std::vector<double> factors;
    double target;
    float above, below;
};

using Misses = std::map<float, double, std::greater<>>;

// Adds up the misses for each priority. Factors {1, 2}, target 3 and values {2, 2} give 6 - 3 = 3,
// which counts under above. The other side gets an entry of 0, so the keys depend on the goals
// alone, as compare needs.
Misses missesOf(const std::vector<Goal> &goals, const std::vector<double> &values)
{
    Misses misses;
    for (const Goal &goal : goals) {
        const double miss = std::inner_product(goal.factors.begin(), goal.factors.end(), values.begin(), -goal.target);
        misses[goal.above] += std::max(0.0, miss);
        misses[goal.below] += std::max(0.0, -miss);
    }
    misses.erase(0);
    return misses;
}

// The map runs from the highest priority down, so the first real difference decides: {1000: 0,
// 250: 9} beats {1000: 1, 250: 0}. Both maps must have the same keys, or at throws.
int compare(const Misses &a, const Misses &b)
{
    for (const auto &[priority, miss] : a) {
        const double difference = miss - b.at(priority);
        if (std::abs(difference) > 1e-6)
            return difference < 0 ? -1 : 1;
    }
    return 0;
}

// Brute force: the optimum for two unknowns is at an intersection of two lines.
Misses best(const std::vector<Goal> &goals)
{
    std::vector<Goal> lines = goals;
    // The two axes give a lone goal or a set of parallel goals something to intersect: x = 3 alone
    // meets y = 0 at (3, 0). They are not among the goals, so they add no miss.
    lines.push_back({{1, 0}, 0, 0, 0});
    lines.push_back({{0, 1}, 0, 0, 0});
    Misses best = missesOf(goals, {0, 0});
    for (const Goal &a : lines) {
        for (const Goal &b : lines) {
            const double determinant = a.factors[0] * b.factors[1] - a.factors[1] * b.factors[0];
            if (std::abs(determinant) < 1e-9)
                continue;
            // Cramer's rule: x + y = 3 and x - y = 1 have determinant -2 and meet at (2, 1).
            const Misses here = missesOf(goals,
                                         {(a.target * b.factors[1] - b.target * a.factors[1]) / determinant,
                                          (a.factors[0] * b.target - b.factors[0] * a.target) / determinant});
            if (compare(here, best) < 0)
                best = here;
        }
    }
    return best;
}

} // namespace

TEST(LinearSolverTests, FindsOptimumAfterAnySequenceOfChanges)
{
    std::mt19937 random(7);
    const auto pick = [&](int from, int to) { return std::uniform_int_distribution(from, to)(random); };
    int conflicting = 0;
    for (int round = 0; round < 20000; ++round) {
        LinearSolver solver;
        const std::vector<LinearSolver::Id> unknowns{solver.addUnknown(), solver.addUnknown()};
        std::vector<Goal> goals;
        std::vector<LinearSolver::Id> ids;
        for (int step = 0; step < 12; ++step) {
            // Once there are goals, a quarter of the steps remove one, a quarter change a target
            // and half add one. ids and goals must stay parallel, so both are erased at the same
            // index.
            if (!goals.empty() && pick(0, 3) == 0) {
                const size_t gone = size_t(pick(0, int(goals.size()) - 1));
                solver.remove(ids[gone]);
                ids.erase(ids.begin() + long(gone));
                goals.erase(goals.begin() + long(gone));
            } else if (!goals.empty() && pick(0, 2) == 0) {
                const size_t changed = size_t(pick(0, int(goals.size()) - 1));
                goals[changed].target = pick(-5, 5);
                solver.setTarget(ids[changed], goals[changed].target);
            } else {
                const float priorities[] = {0, 1, 250, 750, 1000};
                const Goal goal{{double(pick(-2, 2)), double(pick(-2, 2))},
                                double(pick(-5, 5)),
                                priorities[pick(0, 4)],
                                priorities[pick(0, 4)]};
                goals.push_back(goal);
                ids.push_back(solver.addGoal({{unknowns[0], goal.factors[0]}, {unknowns[1], goal.factors[1]}},
                                             goal.target, goal.above, goal.below));
            }
            // About half the steps go unsolved, so the solver also meets several changes at once.
            if (pick(0, 1))
                continue;
            solver.solve();
            const Misses expected = best(goals);
            // Values are not compared while goals of priority 1000 contradict each other, but the
            // round goes on, so later steps check that the solver recovers. The count at the end
            // proves that such conflicts did occur.
            if (expected.contains(1000) && expected.at(1000) > 1e-6) {
                ++conflicting;
                continue;
            }
            const Misses found = missesOf(goals, {solver.value(unknowns[0]), solver.value(unknowns[1])});
            ASSERT_EQ(compare(found, expected), 0) << "round " << round << ", step " << step;
        }
    }
    EXPECT_GT(conflicting, 1000);
}
