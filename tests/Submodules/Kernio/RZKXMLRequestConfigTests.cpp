/*
 * Tests how a request's typed members become the arguments sent to a server, and how those are
 * split between query and body and written as text or JSON. FindRooms maps server names to members
 * through a field table; requisites() walks over the members that are set and adds raw arguments
 * that have no member. A member counts as unset while it holds a sentinel for its type, so some
 * values can't be sent by assigning them.
 */
#include "Kernio/RZKURLEncode.h"
#include "Kernio/RZKXMLRequestConfig.h"
#include "Platform/Foundation/Calendar.h"

#include <gtest/gtest.h>

#include <cmath>

namespace {

class FindRooms : public RZKXMLRequestConfig
{
public:
    QString receiver() const override { return "mobile.findRooms"; }
    const Fields &fields() const override
    {
        // Built once and shared by all instances, so it refers to members and not to values. It
        // extends the base table, which keeps the inherited fields.
        static const Fields table = RZKXMLRequestConfig::fields().with({
            field("city_name", &FindRooms::cityName),
            field("checkin", &FindRooms::checkin),
            field("show_test", &FindRooms::showTest),
            field("max_price", &FindRooms::maxPrice),
            field("latitude", &FindRooms::latitude),
            field("save_card", &FindRooms::saveCard),
            field("hotel_ids", &FindRooms::hotelIds),
            field("viewed_ids", &FindRooms::viewedIds),
        });
        return table;
    }

    QString cityName;
    QDate checkin;
    // The sentinel depends on the type: 255 for quint8 and the largest float for float.
    quint8 showTest = unset;
    qint64 maxPrice = unset;
    float latitude = unset;
    // A bool has no value to spare: false means unset, so assigning false sends nothing.
    bool saveCard = unset;
    std::vector<qint64> hotelIds;
    // Being optional, it can tell an empty list, which is sent, from no list. The plain vector
    // above is left out when empty.
    std::optional<std::vector<QString>> viewedIds;
};

} // namespace

TEST(RZKXMLRequestConfigTests, OmitsUnsetArguments)
{
    FindRooms request;
    EXPECT_TRUE(request.requisites().isEmpty());
    // An empty string is a value, unlike the null one that the member starts with. Zeros are sent
    // as well.
    request.cityName = "";
    request.showTest = 0;
    request.maxPrice = 0;
    // Must arrive as 52.37, although widening the float to double directly would give a slightly
    // different number.
    request.latitude = 52.37f;
    request.viewedIds.emplace();
    EXPECT_EQ(request.requisites(),
              (QVariantMap{{"city_name", ""},
                           {"show_test", 0},
                           {"max_price", 0},
                           {"latitude", 52.37},
                           {"viewed_ids", QVariantList()}}));
    // Assigning the sentinels makes both arguments unset again, so they vanish from the result.
    request.latitude = std::numeric_limits<float>::max();
    request.showTest = 255;
    request.hotelIds = {7, 5};
    request.saveCard = true;
    EXPECT_EQ(request.requisites(),
              (QVariantMap{{"city_name", ""},
                           {"max_price", 0},
                           {"save_card", true},
                           {"hotel_ids", QVariantList{7, 5}},
                           {"viewed_ids", QVariantList()}}));
}

TEST(RZKXMLRequestConfigTests, AccessesArgumentsByServerOrMemberName)
{
    FindRooms request;
    // Either name works, and values are converted to the member's type: "120" becomes 120 and true
    // becomes 1. A name without a field is kept and sent unchanged.
    request.setParameters(
        {{"hotelIds", QVariantList{3}}, {"max_price", "120"}, {"showTest", true}, {"unheard_of", 1.5}});
    EXPECT_EQ(request.hotelIds, std::vector<qint64>{3});
    EXPECT_EQ(request.maxPrice, 120);
    EXPECT_EQ(request.objectForKeyedSubscript("show_test"), 1);
    EXPECT_EQ(request.requisites()["unheard_of"], 1.5);

    // An empty variant puts a member back to its sentinel, which is why reading it gives 255, and
    // removes a raw argument altogether.
    request.setObject({}, "showTest");
    request.setObject({}, "unheard_of");
    request.setObject(QVariantList(), "hotel_ids"); // explicitly empty, which the member can't represent
    EXPECT_EQ(request.objectForKeyedSubscript("showTest"), 255);
    EXPECT_EQ(request.requisites(), (QVariantMap{{"max_price", 120}, {"hotel_ids", QVariantList()}}));
    // A value assigned to the member later takes precedence over the explicitly empty list.
    request.hotelIds = {4};
    EXPECT_EQ(request.requisites()["hotel_ids"], QVariantList{4});
}

TEST(RZKXMLRequestConfigTests, SerializesDaysIndependentOfTimeZone)
{
    // The zones lie on both sides of UTC, and London changes its clocks on the chosen day, so a
    // detour through local midnight could shift the date.
    for (const char *zone : {"America/Los_Angeles", "Pacific/Kiritimati", "Europe/London"}) {
        Calendar::setZone(QTimeZone(zone));
        FindRooms request;
        request.checkin = QDate(2027, 3, 28);
        EXPECT_EQ(request.requisites()["checkin"], "2027-03-28") << zone;
        // In Los Angeles this moment still falls on the 27th, so the day has to be read in UTC.
        request.setObject(QDateTime(QDate(2027, 3, 28), QTime(), QTimeZone::utc()), "from"); // as it is saved
        EXPECT_EQ(request.requisites()["from"], "2027-03-28") << zone;
    }
}

TEST(RZKXMLRequestConfigTests, SendsSecretArgumentsInBody)
{
    FindRooms request;
    request.cityName = "Graz";
    request.maxPrice = 80;
    EXPECT_TRUE(request.requisitesForPost().isEmpty());
    EXPECT_EQ(request.requisitesForGet(), request.requisites());
    // Member names, server names and raw arguments can be mixed. hotel_ids is listed but unset, so
    // it appears in neither part.
    request.parametersForPost = {"maxPrice", "hotel_ids", "cc_cvc"};
    request.setObject("123", "cc_cvc");
    EXPECT_EQ(request.requisitesForGet(), (QVariantMap{{"city_name", "Graz"}}));
    EXPECT_EQ(request.requisitesForPost(), (QVariantMap{{"max_price", 80}, {"cc_cvc", "123"}}));
    // With POST everything moves to the body, whatever the list says.
    request.setHTTPMethod(RZKHTTPMethod::POST);
    EXPECT_TRUE(request.requisitesForGet().isEmpty());
    EXPECT_EQ(request.requisitesForPost(), request.requisites());
}

TEST(RZKXMLRequestConfigTests, CopiesAreIndependent)
{
    FindRooms request;
    request.cityName = "Graz";
    request.setObject(1, "raw");
    FindRooms copy = request;
    EXPECT_EQ(copy.requisites(), request.requisites());
    EXPECT_EQ(copy.aggregatedHash(), request.aggregatedHash());
    // Raw arguments live outside the declared members, so this checks that the copy doesn't share
    // them.
    copy.setObject(2, "raw");
    EXPECT_EQ(request.requisites()["raw"], 1);
}

TEST(RZKXMLRequestConfigTests, SerializesValuesAsStringsAndJSON)
{
    // Text and JSON differ in what they keep: true and 1 are both "1" as text, and nested lists
    // are flattened to one comma-separated line, while JSON preserves types and nesting. A null
    // json skips that check.
    const struct
    {
        QVariant value;
        const char *text, *json;
    } cases[] = {
        {true, "1", "true"},
        {QVariant::fromValue(quint8(1)), "1", "1"},
        {QVariant::fromValue(4.89f), "4.89", "4.89"},
        {qulonglong(-2), "18446744073709551614", nullptr},
        {QDate(2027, 1, 2), "2027-01-02", "\"2027-01-02\""},
        {QVariantList{1, "b", QVariantList{2.5, QDate(2027, 1, 2)}}, "1,b,2.5,2027-01-02",
         R"([1,"b",[2.5,"2027-01-02"]])"},
        {QVariantMap{{"a", QStringList{"x", "y"}}}, R"({"a":["x","y"]})", R"({"a":["x","y"]})"},
    };
    for (const auto &expected : cases) {
        EXPECT_EQ(stringRepresentation(expected.value), expected.text);
        if (expected.json)
            EXPECT_EQ(jsonData({{"v", expected.value}}), QByteArray("{\"v\":") + expected.json + '}');
    }
    // Lists are joined before escaping, so their comma becomes %2C.
    EXPECT_EQ(queryData({{"a b", "é&="}, {"l", QVariantList{1, 2}}}), "a%20b=%C3%A9%26%3D&l=1%2C2");
    // NaN has no JSON form, and neither has an arbitrary object. One such value, even inside a
    // list, fails the whole conversion.
    EXPECT_FALSE(jsonData({{"v", QVariantList{std::nan("")}}}));
    EXPECT_FALSE(jsonData({{"v", QVariant::fromValue(std::make_shared<Object>())}}));
}
