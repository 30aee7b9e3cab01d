/*
 * Checks mapping and filtering of containers, mapping with a cache of earlier results, and
 * comparisons that are evaluated lazily. Counters in the callbacks show how often the helpers
 * really call them.
 */
#include "FoundationExtensions/RZCompare.h"
#include "FoundationExtensions/Sequences.h"

#include <gtest/gtest.h>

TEST(SequencesTests, MappedSkipsNullResults)
{
    const std::vector<int> numbers{1, 2, 3, 4};
    // The odd numbers give nullopt and are left out, while 2 and 4 are unwrapped to plain ints, 1
    // and 2.
    const auto halves = mapped(numbers, [](int n) { return n % 2 ? std::nullopt : std::optional(n / 2); });
    EXPECT_EQ(halves, (std::vector{1, 2}));
    const auto shared = mapped(numbers, [](int n) { return n > 3 ? std::make_shared<int>(n) : nullptr; });
    ASSERT_EQ(shared.size(), 1u);
    EXPECT_EQ(*shared[0], 4);
    EXPECT_EQ(mapped(QStringList{"a", "b"}, [](const QString &text) { return text.toUpper(); }),
              (QStringList{"A", "B"}));
    EXPECT_EQ(filtered(numbers, [](int n) { return n % 2 == 0; }), (std::vector{2, 4}));
}

TEST(SequencesTests, ReusesAndPrunesCachedResults)
{
    std::unordered_map<int, std::shared_ptr<int>> known;
    int calls = 0;
    const auto make = [&](int n) { return ++calls, std::make_shared<int>(n); };
    const auto first = mapped(std::vector{1, 2, 2}, known, make);
    // The first pass calls make for 1 and 2 and reuses the result for the second 2. This pass
    // calls it for 3 alone, three calls in total, and drops 1 because its input lacks it.
    const auto second = mapped(std::vector{2, 3}, known, make);
    EXPECT_EQ(calls, 3);
    EXPECT_EQ(second[0], first[1]);
    EXPECT_FALSE(known.contains(1));
}

TEST(SequencesTests, ChainedComparisonStopsAtFirstDifference)
{
    int asked = 0;
    const auto step = [&](int a, int b) { return [&asked, a, b] { return ++asked, a <=> b; }; };
    // The first pair is equal and 2 > 1 decides, so the third step, which would say less, isn't
    // evaluated.
    EXPECT_TRUE(RZCompare::compare(step(1, 1), step(2, 1), step(1, 2)) > 0);
    EXPECT_EQ(asked, 2);
    EXPECT_TRUE(RZCompare::compare(step(1, 1)) == 0);

    const std::shared_ptr<int> nothing;
    // Compares the values pointed to, not the addresses. Two null pointers are equal, but null
    // differs from any object.
    EXPECT_TRUE(objectsEqual(nothing, nothing));
    EXPECT_FALSE(objectsEqual(nothing, std::make_shared<int>(1)));
    EXPECT_TRUE(objectsEqual(std::make_shared<int>(1), std::make_shared<int>(1)));
}
