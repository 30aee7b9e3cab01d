/*
 * Pins down how loosely typed values become numbers and text, how nulls are removed from nested
 * containers, and how values are hashed. numberValue() reads as much of a string as is numeric and
 * clamps what doesn't fit, but gives nullopt for a value that is no number at all, such as a list
 * or null. stringValue() must produce text that numberValue() reads back to the same number.
 */
#include "FoundationExtensions/DynamicValue.h"

#include <QDateTime>

#include <gtest/gtest.h>

#include <cmath>
#include <limits>

namespace {

// A valid QVariant that holds nullptr, unlike a default-constructed one, which is invalid.
const QVariant null = QVariant::fromValue(nullptr);

} // namespace

TEST(DynamicValueTests, ParsesNumericPrefixOfStrings)
{
    struct Case
    {
        const char *text;
        int integer;
        double number;
        bool flag;
    };
    // The target type decides how far a string is read: "3.5e2x" is 3 as an int, which stops at
    // the point, but 350 as a double. Booleans have rules of their own: "YES" is true although its
    // number is 0, and ".5" is false although its number isn't.
    const Case cases[] = {
        {"12abc", 12, 12, true}, {"abc", 0, 0, false},    {" \t-7.9", -7, -7.9, true}, {"+5", 5, 5, true},
        {"", 0, 0, false},       {"-", 0, 0, false},      {"3.5e2x", 3, 350, true},    {"1e", 1, 1, true},
        {".5", 0, 0.5, false},   {"007", 7, 7, true},     {"000", 0, 0, false},        {"true", 0, 0, true},
        {"YES", 0, 0, true},     {"no", 0, 0, false},     {"false", 0, 0, false},      {"nan", 0, 0, false},
        {"1,5", 1, 1, true},     {"-0001", -1, -1, true},
    };
    for (const Case &one : cases) {
        const QVariant text = QString(one.text);
        EXPECT_EQ(numberValue<int>(text), one.integer) << one.text;
        EXPECT_EQ(numberValue<double>(text), one.number) << one.text;
        EXPECT_EQ(numberValue<bool>(text), one.flag) << one.text;
    }
}

TEST(DynamicValueTests, ClampsOutOfRangeValues)
{
    constexpr int most = std::numeric_limits<int>::max();
    constexpr qint64 most64 = std::numeric_limits<qint64>::max();
    constexpr qint64 least64 = std::numeric_limits<qint64>::min();
    // All three exceed the largest qint64, about 9.2e18, as text, floating point and unsigned
    // integer.
    for (const QVariant &large : {QVariant("99999999999999999999"), QVariant(1e20), QVariant(~quint64(0))}) {
        EXPECT_EQ(numberValue<int>(large), most);
        EXPECT_EQ(numberValue<qint64>(large), most64);
    }
    // One above the maximum, which a plain cast would wrap to the minimum.
    EXPECT_EQ(numberValue<int>(qlonglong(most) + 1), most);
    EXPECT_EQ(numberValue<int>(-2147483648.9), std::numeric_limits<int>::min());
    EXPECT_EQ(numberValue<qint64>("-99999999999999999999"), least64);
    EXPECT_EQ(numberValue<qint64>(most64), most64);
    // NaN is neither above nor below a limit, so clamping alone wouldn't settle it; it becomes 0.
    EXPECT_EQ(numberValue<qint64>(std::nan("")), 0);
    EXPECT_EQ(numberValue<double>("1e999"), std::numeric_limits<double>::infinity());
    EXPECT_EQ(numberValue<double>(QVariantList{1}), std::nullopt);
    EXPECT_EQ(numberValue<int>(null), std::nullopt);
}

TEST(DynamicValueTests, NumbersRoundTripThroughStrings)
{
    EXPECT_EQ(stringValue(42), "42");
    // This is -(2^53 + 1), which a double can't hold, so integers must not be converted by way of
    // one.
    EXPECT_EQ(stringValue(qint64(-9007199254740993)), "-9007199254740993");
    EXPECT_EQ(stringValue(true), "1");
    EXPECT_EQ(stringValue(1000000.0), "1000000");
    EXPECT_EQ(stringValue(0.1), "0.1");
    EXPECT_TRUE(stringValue(QVariantMap()).isNull());
    // Compared exactly, so the text needs enough digits to restore the very same double.
    for (const double number : {1e-9, 1.0 / 3, 6.02e23, 123456789.125})
        EXPECT_EQ(numberValue<double>(stringValue(number)), number);
}

TEST(DynamicValueTests, RemovesOrReplacesNullsRecursively)
{
    const QVariantMap values{{"a", null}, {"b", QVariantMap{{"c", null}, {"d", 1}}}, {"e", QVariantList{null, 2}}};
    // Removing a null shortens a list and moves later elements up: [null, 2] becomes [2].
    // Replacing it keeps the positions.
    EXPECT_EQ(withoutNulls(values), (QVariantMap{{"b", QVariantMap{{"d", 1}}}, {"e", QVariantList{2}}}));
    EXPECT_EQ(withEmptyTextsForNulls(values),
              (QVariantMap{{"a", ""}, {"b", QVariantMap{{"c", ""}, {"d", 1}}}, {"e", QVariantList{"", 2}}}));
}

TEST(DynamicValueTests, AggregatedHashIsOrderIndependentAndStable)
{
    EXPECT_EQ(aggregatedHash(QVariantList{"a", 2, "c"}), aggregatedHash(QVariantList{"c", "a", 2}));
    // Equal elements cancel each other out, as with XOR, so a pair of duplicates hashes like
    // nothing.
    EXPECT_EQ(aggregatedHash(QVariantList{"a", "a"}), 0u);
    // The hash depends on the number, not on the integer type that holds it.
    EXPECT_EQ(aggregatedHash(QVariantMap{{"id", 5}}), aggregatedHash(QVariantMap{{"id", qlonglong(5)}}));
    EXPECT_NE(aggregatedHash(QVariantMap{{"id", 5}}), aggregatedHash(QVariantMap{{"id", 6}}));
    // The literal catches a hash that is seeded per process or computed differently, which
    // comparing two results of one run can't.
    EXPECT_EQ(aggregatedHash("Amsterdam"), 2729684598196282102u); // files in the request cache are named by it
}
