/*
 * Checks what a guest with a stay can ask about a destination: attraction passes, cards about the
 * surroundings, the property name in local script and the directions page. The tests store a
 * reservation for the demo member, then send its number and pincode with the session token to a
 * server method. Pass state is read back through the reservation response, so a purchase is
 * checked both in its own reply and in what was stored.
 */
#include "Platform/Foundation/Calendar.h"
#include "servers/Methods/Accounts/Accounts.h"
#include "servers/Methods/Reservations/Reservations.h"
#include "servers/World/Guides/WorldGuide.h"
#include "servers/World/WorldCity.h"
#include "tools/servers/Servers/MethodsUnderTest.h"

namespace {

constexpr qint64 cityWithPass = -1456928, cityWithoutPass = 20088325;

class DestinationMethodsTests : public MethodsUnderTest
{
protected:
    // Books the first property of the city. The atlas result is dereferenced unchecked, so the id
    // has to exist there and the city needs at least one property.
    StoredRecord stayIn(qint64 city, const QVariantMap &values = {})
    {
        const WorldProperty &property = world().city(*world().atlas().find(PlaceKind::City, city)).properties().front();
        return Reservations(world()).add(DemoAccount::Member, property, values);
    }
    // Hides the inherited call, which is why the tests qualify that one when they need no
    // reservation. Inserting a map replaces equal keys, so the number, pincode and token set here
    // win over the caller's arguments. The pincode comes from the record passed in, so a changed
    // copy sends a wrong one.
    QVariantMap call(const QString &method, const StoredRecord &stay, QVariantMap arguments = {})
    {
        arguments.insert({{"bn", stay.key}, {"pincode", stay.values["pincode"]}, {"auth_token", token_}});
        return MethodsUnderTest::call(method, arguments).toMap();
    }
    // Looks the stay up again by its key instead of using the given record, so it reflects what a
    // purchase has saved since.
    QVariantMap passOf(const StoredRecord &stay)
    {
        const ServerCall call("", {{"attractions_info", 1}}, "https://web");
        return reservationResponse(*Reservations(world()).find(stay.key), call, world())["attractions_info"].toMap();
    }

    const QString token_ = Accounts(world()).openSession(DemoAccount::Member);
};

} // namespace

TEST_F(DestinationMethodsTests, SellsOnePassForStay)
{
    const StoredRecord stay = stayIn(cityWithPass, {{"rooms", 2}});
    EXPECT_TRUE(passOf(stay)["allow_pass_creation"].toBool());
    const QString method = "mobile.attractionsGeneratePassWithStoredCC";
    const qint64 card =
        Accounts(world()).find(DemoAccount::Member)->profile["cc_details"].toList()[0].toMap()["cc_id"].toLongLong();
    const QVariantMap bought = call(method, stay, {{"cc_id", card}});
    EXPECT_TRUE(bought["success"].toBool());
    EXPECT_GT(bought["data"].toMap()["pass_info"].toMap()["pass_codes"].toList().size(), 1);
    // Buying again for the same stay has to return the first purchase unchanged, not a second set
    // of codes.
    EXPECT_EQ(call(method, stay, {{"cc_id", card}}), bought);
    EXPECT_EQ(passOf(stay), bought["data"]);
}

TEST_F(DestinationMethodsTests, RefusesPass)
{
    const StoredRecord stay = stayIn(cityWithPass);
    const QString stored = "mobile.attractionsGeneratePassWithStoredCC", other = "mobile.attractionsGeneratePassWithCC";
    const auto cardNumbered = [](const char *number, const char *expiry) {
        return QVariantMap{{"cc_number", number}, {"cc_expiry", expiry}, {"cc_cvc", "123"}, {"cc_cardholder", "A"}};
    };
    // A refused purchase is still an ordinary reply, with success false and a message to display.
    // A wrong pincode, further down, is answered with an error code instead.
    const auto expectRefusal = [&](const StoredRecord &of, const QString &method, const QVariantMap &arguments) {
        const QVariantMap response = call(method, of, arguments);
        EXPECT_FALSE(response["success"].toBool());
        EXPECT_FALSE(response["display_message"].toString().isEmpty())
            << qPrintable(response["system_message"].toString());
    };
    expectRefusal(stay, stored, {{"cc_id", 5}}); // of another account
    expectRefusal(stay, stored, {{"cc_id", 6}}); // expired
    // Fails the card checksum. Doubling every second digit from the first gives 8 + 7 × 2 + 8 = 30
    // for the number ending in 1, but 31 for this one, which is no multiple of 10.
    expectRefusal(stay, other, cardNumbered("4111111111111112", "2034-08"));
    expectRefusal(stay, other, cardNumbered("4111111111111111", "2019-08"));
    expectRefusal(stayIn(cityWithoutPass), other, cardNumbered("4111111111111111", "2034-08"));
    // The same stay and card succeed at the end of the test, so this refusal must be used up by
    // then.
    MethodsUnderTest::call("control/refuseReservation", {{"reason", "fraud"}});
    expectRefusal(stay, other, cardNumbered("4111111111111111", "2034-08"));
    // Changes a copy, so the stored reservation keeps its real pincode.
    StoredRecord wrongPin = stay;
    wrongPin.values["pincode"] = "0";
    EXPECT_TRUE(call(other, wrongPin, cardNumbered("4111111111111111", "2034-08")).contains("code"));
    // None of the refusals may have used up the stay's right to a pass. The successful purchase
    // has to come last, since a bought pass would change the later answers.
    EXPECT_TRUE(passOf(stay)["allow_pass_creation"].toBool());
    EXPECT_TRUE(call(other, stay, cardNumbered("4111111111111111", "2034-08"))["success"].toBool());
}

TEST_F(DestinationMethodsTests, DescribesSurroundingsWithSightsOfTheGuide)
{
    const StoredRecord stay = stayIn(cityWithPass);
    const QVariantMap extras =
        call("mobile.destinationOS", stay, {{"location_extra_info", 1}, {"nearest_landmark", 1}, {"galleries", 1}});
    EXPECT_GT(extras["location_extra_info"].toList().size(), 0);
    // value(0) of an empty list gives an empty value, so a missing card ends as id 0 and a failed
    // expectation, not a crash.
    const QVariantMap card = extras["extra_cards"].toList().value(0).toMap();
    const QVariantMap sight = card["sections"].toList().value(0).toMap()["items"].toList().value(0).toMap();
    const qint64 id = sight["action"].toMap()["args"].toMap()["attraction_id"].toLongLong();
    EXPECT_TRUE(world().guide(cityWithPass)->place(id));
    EXPECT_GT(extras["galleries"].toMap()["footer"].toList().size(), 2);
    EXPECT_EQ(call("mobile.destinationOS", stay).size(), 0) << "each part is only sent on request";
}

TEST_F(DestinationMethodsTests, CallsNoFarSightNear)
{
    const WorldCity &city = world().city(*world().atlas().find(PlaceKind::City, cityWithPass));
    // The property with the greatest distance to the centre is the one where a sight could most
    // easily be called near by mistake.
    const WorldProperty &farthest =
        *std::ranges::max_element(city.properties(), {}, &WorldProperty::kilometresToCentre);
    const StoredRecord stay = Reservations(world()).add(DemoAccount::Member, farthest, {});
    const QVariantMap extras = call("mobile.destinationOS", stay, {{"nearest_landmark", 1}});
    const QVariantList sections = extras["extra_cards"].toList().value(0).toMap()["sections"].toList();
    ASSERT_EQ(sections.size(), 1);
    EXPECT_EQ(sections[0].toMap()["title"], "Worth the trip");
}

TEST_F(DestinationMethodsTests, WritesPropertyNameInLocalScript)
{
    const ServerCall request("", {{"localized_info", 1}}, "https://web");
    // Takes the script of the first character, so the localized name must not be empty.
    const auto firstLetter = [&](const char *city) {
        const StoredRecord stay = stayIn(world().atlas().matching(city, 1).at(0)->id);
        return reservationResponse(stay, request, world())["localized_hotel_info"]
            .toMap()["hotel_name"]
            .toString()[0]
            .script();
    };
    EXPECT_EQ(firstLetter("tokyo"), QChar::Script_Katakana);
    EXPECT_EQ(firstLetter("dubai"), QChar::Script_Arabic);
    EXPECT_EQ(firstLetter("paris"), QChar::Script_Latin);
}

TEST_F(DestinationMethodsTests, DirectionsPageShowsTheWay)
{
    const AtlasPlace &city = *world().atlas().find(PlaceKind::City, cityWithPass);
    const WorldProperty &property = world().city(city).properties().front();
    // arg() writes six significant digits by default, so 48.85341 becomes 48.8534.
    const auto position = [](double latitude, double longitude) {
        return QStringLiteral("%1,%2").arg(latitude).arg(longitude);
    };
    const auto page = [&](const QVariantMap &arguments) {
        return serverPath("directions")({}, ServerCall("", arguments, ""), world());
    };
    const QString place = position(property.latitude, property.longitude);
    // The name holds markup to prove that the page escapes it.
    const QVariantMap way{{"ll", place}, {"saddr", position(city.latitude, city.longitude)}, {"q", "<b>Inn</b>"}};
    const QByteArray shown = page(way).body;
    EXPECT_TRUE(shown.contains("min on foot") && shown.contains("&lt;b&gt;")) << shown.first(300).toStdString();
    // Without a start address there is no route, hence no walking time.
    EXPECT_FALSE(page({{"ll", place}}).body.contains("min on foot"));
    EXPECT_TRUE(page({{"q", "Inn"}, {"addr", "Market Street 1"}}).body.contains("Market Street 1"));
    EXPECT_EQ(page({}).status, 400);
}
