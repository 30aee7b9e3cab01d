/*
 * Pins down how RZJSONWrapper turns JSON into typed objects and back. The small types below
 * describe themselves with fields(), a table that ties a JSON key to a member and may mark it as
 * required. The tests send text through parsedJSON() and fromJSON(), which gives null if a
 * required field is missing and otherwise leaves unreadable members at their defaults.
 * asDictionary() goes the other way, and its result must parse to an equal object.
 */
#include "Core/DataModel/Responses/RZJSONDictionary.h"
#include "Core/DataModel/Responses/ResponseFromText.h"

#include <gtest/gtest.h>

namespace {

// Valid only with a name. Tour nests it as an object, a list and a map, so a guide without a name
// shows what happens to a bad part in these places.
struct Guide : RZJSONWrapper
{
    QString name;
    int years = 0;

    const Fields &fields() const override
    {
        // Being static, the table is built on the first call and then shared by the objects of
        // this type. It may therefore hold pointers to members, but nothing taken from one object.
        static const Fields table = RZJSONWrapper::fields().with({
            field("name", &Guide::name).required(),
            field("years", &Guide::years),
        });
        return table;
    }
};

// Collects members of many kinds, so that one type serves most conversions. Its one required field
// is a map of typed values, which never counts as missing, so even "{}" gives a tour.
struct Tour : RZJSONWrapper
{
    QString title;
    bool isOpen = false;
    int places = 0;
    double price = 0;
    // Optional, because a score of 0 must stay apart from a score that is absent or unreadable.
    std::optional<double> score;
    QDateTime begins;
    QUrl page;
    std::shared_ptr<const Guide> guide;
    RZJSONList<Guide> guides;
    QStringList stops;
    std::vector<QVariantMap> notes;
    QVariantMap extra;
    QMap<QString, std::shared_ptr<const Guide>> byLanguage;

    const Fields &fields() const override
    {
        // Keys need not match the member names: "open" fills isOpen and "by_language" fills
        // byLanguage.
        static const Fields table = RZJSONWrapper::fields().with({
            field("title", &Tour::title),
            field("open", &Tour::isOpen),
            field("places", &Tour::places),
            field("price", &Tour::price),
            field("score", &Tour::score),
            field("begins", &Tour::begins),
            field("page", &Tour::page),
            field("guide", &Tour::guide),
            field("guides", &Tour::guides),
            field("stops", &Tour::stops),
            field("notes", &Tour::notes),
            field("extra", &Tour::extra),
            field("by_language", &Tour::byLanguage).required(),
        });
        return table;
    }
};

// Shows that a derived type can add a required field to those it inherits.
struct WalkingTour : Tour
{
    int kilometres = 0;

    const Fields &fields() const override
    {
        // Starts from Tour's table. With RZJSONWrapper's own table instead, title and the other
        // inherited members would no longer be parsed.
        static const Fields table = Tour::fields().with({field("kilometres", &WalkingTour::kilometres).required()});
        return table;
    }
};

} // namespace

TEST(RZJSONWrapperTests, TrimsStringsAndRejectsNumbersAsStrings)
{
    EXPECT_EQ(parseResponse<Tour>(R"({"title": "  Old town\n"})")->title, "Old town");
    // Blanks alone become a null string, which is why a required name of " " counts as missing
    // further down.
    EXPECT_TRUE(parseResponse<Tour>(R"({"title": "  "})")->title.isNull());
    EXPECT_TRUE(parseResponse<Tour>(R"({"title": 12})")->title.isNull());
}

TEST(RZJSONWrapperTests, ParsesNumbersFromStrings)
{
    const auto tour = parseResponse<Tour>(R"({"open": "1", "places": "12 left", "price": "9.50"})");
    EXPECT_TRUE(tour->isOpen);
    // For a plain integer the leading digits are enough, and the rest of the text is ignored.
    EXPECT_EQ(tour->places, 12);
    EXPECT_EQ(tour->price, 9.5);
    const auto wrong = parseResponse<Tour>(R"({"open": {}, "places": null, "price": []})");
    EXPECT_FALSE(wrong->isOpen);
    EXPECT_EQ(wrong->places, 0);
    EXPECT_EQ(wrong->price, 0);
    // The number is 2^32 + 5, so cutting it to 32 bits would give 5. Out of range, it has to leave
    // 0.
    EXPECT_EQ(parseResponse<Tour>(R"({"places": 4294967301})")->places, 0)
        << "another number in its place would mislead";

    // An optional number is stricter than a plain one: blanks around it are fine, but "12abc"
    // gives nothing, although "12 left" gave 12 above. True counts as 1, and null or a list gives
    // no score.
    const std::pair<const char *, std::optional<double>> scores[] = {
        {R"({"score": "42"})", 42},   {R"({"score": " -7 "})", -7},  {R"({"score": "1e3"})", 1000},
        {R"({"score": "3.5"})", 3.5}, {R"({"score": "12abc"})", {}}, {R"({"score": true})", 1},
        {R"({"score": 0})", 0},       {R"({"score": null})", {}},    {R"({"score": [1]})", {}},
    };
    for (const auto &[json, score] : scores)
        EXPECT_EQ(parseResponse<Tour>(json)->score, score) << json;
}

TEST(RZJSONWrapperTests, ParsesDatesAndURLs)
{
    // A number is seconds since 1970, a date alone means midnight UTC, and 11:00 at +0200 becomes
    // 09:00 UTC. An empty expected text stands for an invalid date, which is also the result for 0
    // and for a number too large for a date.
    const std::pair<const char *, const char *> moments[] = {
        {R"({"begins": 1806138000.5})", "2027-03-27T09:00:00.500Z"},
        {R"({"begins": "2027-03-27"})", "2027-03-27T00:00:00.000Z"},
        {R"({"begins": "2027-03-27 11:00:00 +0200"})", "2027-03-27T09:00:00.000Z"},
        {R"({"begins": 0})", ""},
        {R"({"begins": "soon"})", ""},
        {R"({"begins": 1e300})", ""},
    };
    for (const auto &[json, moment] : moments)
        EXPECT_EQ(parseResponse<Tour>(json)->begins.toString(Qt::ISODateWithMs), moment) << json;

    EXPECT_EQ(parseResponse<Tour>(R"({"page": "https://resvana.test/?a=%20"})")->page,
              QUrl("https://resvana.test/?a=%20"));
    // The first address has a blank in its host. The second is well formed, but a file address
    // must not be taken from a response.
    for (const char *json : {R"({"page": "https://resvana test"})", R"({"page": "file:///dev/zero"})"})
        EXPECT_TRUE(parseResponse<Tour>(json)->page.isEmpty()) << json;
}

TEST(RZJSONWrapperTests, KeepsValidNestedObjectsAndListEntries)
{
    const auto tour = parseResponse<Tour>(R"({
        "guide": {"years": 3},
        "guides": [5, {"name": "Ada"}, {"years": 1}],
        "stops": [" harbour ", "", 7],
        "notes": {"text": "wear shoes"},
        "extra": {"a": [1]},
        "by_language": {"de": {"name": "Eva"}, "fr": {}, "es": 4}})");
    // The guide has no name, so it becomes null, while the tour around it survives.
    EXPECT_EQ(tour->guide, nullptr);
    ASSERT_EQ(tour->guides.size(), 1);
    EXPECT_EQ(tour->guides[0]->name, "Ada");
    // Text is trimmed and an empty entry keeps its place, but the number 7 is not a string and is
    // dropped.
    EXPECT_EQ(tour->stops, (QStringList{"harbour", ""}));
    // A single object where a list is expected becomes a list of one.
    EXPECT_EQ(tour->notes, (std::vector<QVariantMap>{{{"text", "wear shoes"}}}));
    EXPECT_EQ(tour->extra, (QVariantMap{{"a", QVariantList{1}}}));
    // "fr" has no name and "es" is not an object, so their keys disappear with them.
    EXPECT_EQ(tour->byLanguage.keys(), QStringList{"de"});

    const auto single = parseResponse<Tour>(R"({"guides": {"name": "Ada"}, "stops": "harbour"})");
    EXPECT_EQ(single->guides.size(), 1);
    EXPECT_EQ(single->stops, QStringList{"harbour"});
}

TEST(RZJSONWrapperTests, OnlyAMissingRequiredFieldFails)
{
    EXPECT_EQ(parseResponse<Guide>(R"({"years": 3})"), nullptr);
    EXPECT_EQ(parseResponse<Guide>(R"({"name": " "})"), nullptr);
    // A list is not unwrapped when one object is wanted, even if it holds exactly one.
    EXPECT_EQ(parseResponse<Guide>(R"([{"name": "Ada"}])"), nullptr);
    EXPECT_NE(parseResponse<Tour>("{}"), nullptr) << "a map of typed values is never missing";
    EXPECT_EQ(parseResponse<WalkingTour>(R"({"title": "Hills"})"), nullptr);
    // Zero is a given value. Required means that the field is present and readable, not that it
    // differs from the default.
    EXPECT_EQ(parseResponse<WalkingTour>(R"({"title": "Hills", "kilometres": 0})")->title, "Hills");
    EXPECT_NE(parseResponse<RZJSONWrapper>(R"({"anything": 1})"), nullptr);
}

TEST(RZJSONWrapperTests, ParsesListsOfResponses)
{
    // Here -1 stands for no list. An empty array is a valid list of 0, but "[1, 2]" has entries
    // and none is usable, so it gives no list. A lone object gives a list of one.
    const std::pair<const char *, int> cases[] = {
        {"[]", 0}, {"[1, 2]", -1}, {R"({"name": "Ada"})", 1}, {R"([{"name": "Ada"}, {}, {"name": "Eva"}])", 2}};
    for (const auto &[json, count] : cases) {
        const auto guides = RZJSONWrapper::fromJSONArray<Guide>(parsedJSON(json));
        EXPECT_EQ(guides ? int(guides->size()) : -1, count) << json;
    }
    EXPECT_FALSE(RZJSONWrapper::fromJSONArray<Guide>("text"));
}

TEST(RZJSONWrapperTests, RoundTripsThroughDictionary)
{
    const auto tour = parseResponse<WalkingTour>(R"({
        "title": "Hills", "open": true, "places": 4, "price": 9.5, "begins": 1806138000, "kilometres": 7,
        "page": "https://resvana.test/hills", "guide": {"name": "Ada"}, "guides": [{"name": "Eva", "years": 2}],
        "stops": ["harbour", ""], "by_language": {"de": {"name": "Eva"}}})");
    const QVariantMap dictionary = tour->asDictionary();
    // A score that was never given is left out, so parsing the dictionary again doesn't make one
    // up.
    EXPECT_FALSE(dictionary.contains("score"));
    EXPECT_EQ(dictionary["guides"].toList()[0], (QVariantMap{{"name", "Eva"}, {"years", 2}}));
    const auto again = RZJSONWrapper::fromJSON<WalkingTour>(dictionary);
    ASSERT_NE(again, nullptr);
    // Comparing dictionaries covers all written fields at once, including those without a check of
    // their own.
    EXPECT_EQ(again->asDictionary(), dictionary);
    EXPECT_EQ(again->begins, tour->begins);
    EXPECT_EQ(again->page, tour->page);
    EXPECT_EQ(again->byLanguage["de"]->name, "Eva");
}

TEST(RZJSONWrapperTests, KeepsUntypedDictionaryUnchanged)
{
    // This type passes its content through, so " c " keeps the blanks that a typed string would
    // lose.
    EXPECT_EQ(parseResponse<RZJSONDictionary>(R"({"a": {"b": " c "}})")->dictionary,
              (QVariantMap{{"a", QVariantMap{{"b", " c "}}}}));
    EXPECT_EQ(parseResponse<RZJSONDictionary>("[]"), nullptr);
}
