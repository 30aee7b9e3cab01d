/*
 * Checks the readers that take a field from a loosely typed map and return it as the requested
 * type, or a default if that can't be done. The tests share one map that mixes good, null and
 * mismatched values. They run their reads inside eventsOf(), which collects the log afterwards, so
 * both the results and the logged mismatches are compared.
 */
#include "Core/Support/TypedValues.h"
#include "Core/Tracking/EventsSoFar.h"

#include <gtest/gtest.h>

namespace {

const QVariantMap response{
    {"name", "Hotel Astoria"},
    {"stars", 4},
    {"score", "8.7 of 10"},
    {"null", QVariant::fromValue(nullptr)},
    {"rooms", QVariantList{QVariantMap{{"id", 1}}, 5, "suite", QVariantMap{{"id", 2}}}},
    {"policy", QVariantMap{{"free", true}}},
    {"photos", ""},
    {"arrivals", QVariantList{"2027-02-28", "2027-02-30", 7, "2027-03-01"}},
    {"seen", QVariantList{"2027-03-28 02:30:00"}},
};

// The events logged while `read` runs: "expected" for a type mismatch, otherwise the message.
QStringList eventsOf(const std::function<void()> &read)
{
    read();
    const QVariantMap logged = eventsSoFar();
    // The two lists are parallel: the same index in both belongs to one event.
    const QVariantList messages = logged["message"].toList(), details = logged["data"].toList();
    QStringList events;
    for (qsizetype index = 0; index < messages.size(); ++index) {
        const QVariantMap data = details[index].toMap();
        for (const QString &name : data.keys()) // no value is logged
            EXPECT_TRUE(QStringList({"field_name", "expected", "found"}).contains(name)) << name.toStdString();
        events << data.value("expected", messages[index]).toString() + " " + data["field_name"].toString();
    }
    return events;
}

} // namespace

TEST(TypedValuesTests, LogsTypeMismatchesAndReturnsDefaults)
{
    const QStringList events = eventsOf([] {
        EXPECT_EQ(stringForKey(response, "name"), "Hotel Astoria");
        EXPECT_TRUE(stringForKey(response, "stars").isNull());
        EXPECT_TRUE(stringForKey(response, "null").isNull());
        EXPECT_TRUE(dictionaryForKey(response, "missing").isEmpty());
        // Text is read up to the first character that doesn't fit a whole number, so "8.7 of 10"
        // gives 8. Empty text gives 0, and neither is logged.
        EXPECT_EQ(intForKey(response, "score"), 8);
        EXPECT_EQ(intForKey(response, "photos"), 0);
        EXPECT_EQ(intForKey(response, "null"), 0);
        EXPECT_EQ(doubleNumberForKey(response, "missing"), std::nullopt);
        EXPECT_EQ(longLongForKey(response, "policy"), 0);
        EXPECT_TRUE(boolForKey(response, "stars"));
    });
    // Missing and null fields are normal and stay out of the log; a number read as text or a map
    // read as a number is reported.
    EXPECT_EQ(events, (QStringList{"NSString stars", "longLongValue policy"}));
}

TEST(TypedValuesTests, FiltersListsByElementType)
{
    const QList<QVariantMap> rooms{{{"id", 1}}, {{"id", 2}}};
    const QList<QVariantMap> policy{{{"free", true}}};
    const QStringList events = eventsOf([&] {
        EXPECT_EQ(arrayOfDictsForKey(response, "rooms"), rooms);
        // Elements of another type are skipped without an event, because the field itself is a
        // list.
        EXPECT_EQ(arrayOfStringsForKey(response, "rooms"), QStringList{"suite"});
        EXPECT_TRUE(arrayOfDictsForKey(response, "policy").isEmpty());
        EXPECT_EQ(arrayOfDictsOrSingleDictForKey(response, "rooms"), rooms);
        EXPECT_EQ(arrayOfDictsOrSingleDictForKey(response, "policy"), policy);
        // Empty text counts as an empty list, while a number gives no list at all, so callers can
        // tell them apart.
        EXPECT_EQ(arrayOfDictsOrSingleDictForKey(response, "photos"), QList<QVariantMap>());
        EXPECT_EQ(arrayOfDictsOrSingleDictForKey(response, "stars"), std::nullopt);
    });
    EXPECT_EQ(events, QStringList{"NSArray policy"});
}

TEST(TypedValuesTests, ReadsSingleValueOrList)
{
    const QVariant null = QVariant::fromValue(nullptr);
    const QVariantMap values{
        {"one", QVariantList{null, 5}}, {"two", QVariantList{5, 6}}, {"none", QVariantList()}, {"null", null}};
    // Nulls are dropped first and a single remaining value is unwrapped, so {null, 5} becomes 5.
    EXPECT_EQ(valueOrArrayForKey(values, "one"), QVariant(5));
    EXPECT_EQ(valueOrArrayForKey(values, "two"), QVariant(QVariantList{5, 6}));
    EXPECT_EQ(valueOrArrayForKey(values, "none"), QVariant(QVariantList()));
    EXPECT_FALSE(valueOrArrayForKey(values, "null").isValid());
    // Here a null element becomes 0 instead of being dropped, so the list keeps its length.
    EXPECT_EQ(numberOrArrayForKey({{"n", QVariantList{"2.5", null}}}, "n"), QVariant(QVariantList{2.5, 0}));
    EXPECT_EQ(resultsForKeys(values, {"one", "null"}, numberOrArrayForKey).keys(), QStringList{"one"});

    const QStringList events = eventsOf([] {
        // 30 February and the number 7 are both left out, yet the field is logged once.
        EXPECT_EQ(dateOrArrayForKey(response, "arrivals"),
                  QVariant(QVariantList{QDate(2027, 2, 28), QDate(2027, 3, 1)}));
        // Clocks in much of Europe skip 02:30 on this day, so the time survives only if it is read
        // as UTC.
        EXPECT_EQ(dateTimeOrArrayForKey(response, "seen"), QVariant(QDateTime({2027, 3, 28}, {2, 30}, Qt::UTC)));
        EXPECT_FALSE(dateOrArrayForKey(response, "stars").isValid());
    });
    EXPECT_EQ(events, QStringList{"field_not_date_in_node arrivals"});
}
