#include "Core/DataModel/Profile/RZUserProfile.h"
#include "Core/DataModel/Rooms/OffersInTests.h"
#include "Core/Networking/ListeningServer.h"
#include "Core/Networking/RPCManager.h"
#include "Core/Reserving/ResvanaRequests.h"
#include "Core/Tracking/DeepLinkingAffiliate.h"
#include "Core/Tracking/ExperimentVariant.h"
#include "Platform/Foundation/Calendar.h"
#include "Support/Printing.h"

class ResvanaRequestsTests : public ListeningServer
{
protected:
    ResvanaRequestsTests()
    {
        RoomAddon parking;
        parking.ID = "12";
        parking.priceMode = RoomAddon::PerStay;
        parking.pricePerUnit = 8.5;
        twin.possibleAddons = {parking};
        const auto hotel = std::make_shared<Hotel>();
        hotel->hotel_id = 7;
        hotel->setRooms(offers(twin, suite));
        stay->setHotel(hotel);
        stay->setBookedCount(2, twin);
        stay->setBookedCount(1, suite);
    }

    void send(const RZKXMLRequestConfig &config)
    {
        bool isDone = false;
        const auto call = RPCManager::sendRequest(config, [&](const QVariant &, const Error &) { isDone = true; });
        ASSERT_TRUE(waitFor([&] { return isDone; }));
    }
    void send() { send(processResvanaRequestConfigWithID(*stay, "id-1")); }
    QVariantMap cardInBody() const
    {
        QVariantMap card = body();
        card.removeIf([](QVariantMap::iterator entry) { return !entry.key().startsWith("cc_"); });
        for (const auto &[name, value] : query().queryItems())
            EXPECT_FALSE(name.startsWith("cc_")) << qPrintable(name) << " is in the URL";
        return card;
    }
    static std::shared_ptr<CreditCard> newCard()
    {
        const auto card = std::make_shared<CreditCard>();
        card->number = "4111111111111111";
        card->cvc = "737";
        card->cardholder = "Ada Byron";
        card->type = CreditCardType::creditCardTypeWithId(CreditCardType::Visa);
        card->setExpireMonth(4, 2031);
        return card;
    }

    RZRoomBlock twin = offer("twin", {100.1, 200.2}), suite = offer("suite", {16777217.25}, 4);
    const std::shared_ptr<Resvana> stay = std::make_shared<Resvana>();
};

TEST_F(ResvanaRequestsTests, SendsOneEntryForEachRoomAndEachOffer)
{
    BookedRoomInstance &first = *stay->bookedRoomInstanceForRoom(twin, 0),
                       &second = *stay->bookedRoomInstanceForRoom(twin, 1);
    first.guestName = "Byron, Ada";
    first.numberOfGuests = 3;
    first.preferredBedConfigurationIndex = 0;
    second.numberOfGuests = 1;
    second.smokingPreference = SmokingPreference::Smoking;
    stay->bookedRoomInstanceForRoom(suite, 0)->numberOfGuests = 3;
    stay->activateAddonWithId("12", twin, 1);
    send();

    const std::pair<const char *, const char *> expected[] = {
        {"hotel_id", "7"},       {"request_id", "id-1"},      {"block_id", "twin,suite"},
        {"block_qty", "2,1"},    {"guest_qty", "2,1,3"},      {"guest_name", "Byron; Ada,,"},
        {"smoking", "0,2,0"},    {"bed_preference", "1,0,0"}, {"addon_prices", "NONE,12:8.50,NONE"},
        {"optimized_call", "1"}, {"save_my_card", "0"},       {"incremental_prices", "200.2,16777217.25"},
    };
    for (const auto &[name, value] : expected)
        EXPECT_EQ(argument(name), value) << name;
    for (const char *name :
         {"show_deals", "travel_purpose", "trip_id", "deeplink_sec_since_click", "hour_of_arrival", "update_profile"})
        EXPECT_FALSE(query().hasQueryItem(name)) << name;
    EXPECT_TRUE(argument("affiliate_label").endsWith(";deals=00"));

    const ExperimentVariant variant("bp_send_correct_guests_number", 1);
    send();
    EXPECT_EQ(argument("guest_qty"), "2,2,4");
}

TEST_F(ResvanaRequestsTests, SendsChildrenBesideTheAdultsOfEachRoom)
{
    send();
    EXPECT_FALSE(query().hasQueryItem("children_qty"));
    stay->setGuestInfo(RZGuestInfo(3, 2, {9, 4}));
    stay->setBookedCount(1, twin);
    stay->setBookedCount(1, suite);
    send();
    EXPECT_EQ(argument("guest_qty"), "2,1");
    EXPECT_EQ(argument("children_qty"), "2");
    EXPECT_EQ(argument("children_age"), "9,4");
}

TEST_F(ResvanaRequestsTests, SendsContactDetailsAndComments)
{
    stay->guestDetails = {"Ada",    "Byron",           "ada@example.com", "1 Main Street", "1000",
                          "London", CountryCode("gb"), "+442079460000",   "A quiet room"};
    send();
    const std::pair<const char *, const char *> expected[] = {
        {"booker_firstname", "Ada"},       {"booker_lastname", "Byron"}, {"guest_email", "ada@example.com"},
        {"guest_street", "1 Main Street"}, {"guest_zip", "1000"},        {"guest_city", "London"},
        {"guest_country", "gb"},           {"comments", "A quiet room"}, {"guest_telephone", "+442079460000"},
    };
    for (const auto &[name, value] : expected)
        EXPECT_EQ(argument(name), value) << name;
}

TEST_F(ResvanaRequestsTests, OfferMissingFromTheBreakdownKeepsItsOwnPrice)
{
    RZBookPriceBreakdown breakdown;
    breakdown.blocks["twin"].incrementalPrices = {99};
    breakdown.blocks["suite"].incrementalPrices = {240};
    stay->updatePriceBreakdownResults(breakdown, {});
    EXPECT_EQ(blockPrices(*stay), (std::vector{200.2, 240.0}));
}

TEST_F(ResvanaRequestsTests, PostsTheCardInTheBodyToTheSecureHost)
{
    send();
    EXPECT_EQ(request().method, "POST");
    EXPECT_TRUE(request().path.startsWith("/secure/json/resvanas.processResvana?"));
    EXPECT_EQ(cardInBody(), (QVariantMap{{"cc_type", "0"}, {"cc_is_business", "0"}}));

    stay->creditCard = newCard();
    send();
    EXPECT_EQ(cardInBody(),
              (QVariantMap{{"cc_cardholder", "Ada Byron"},
                           {"cc_cvc", "737"},
                           {"cc_expiration_date", "2031-04-01"},
                           {"cc_is_business", "0"},
                           {"cc_number", "4111111111111111"},
                           {"cc_type", "2"}}));

    stay->creditCard->storedCardId = "77";
    send();
    EXPECT_EQ(cardInBody(), (QVariantMap{{"cc_id", "77"}, {"cc_cvc", "737"}}));
}

TEST_F(ResvanaRequestsTests, InstantReservationSendsNothingOfTheFormsCard)
{
    stay->creditCard = newCard();
    RZUserProfile profile;
    profile.firstName = "Mary";
    profile.lastName = "Somerville";
    profile.allEmails = {"mary@example.com"};
    const auto stored = CreditCard::decodeFromDictionary({{"cc_id", 78}, {"cc_type_id", 3}, {"last_digits", "4444"}});
    send(processResvanaRequestConfigWithID(*stay, "id-2", *stored, profile));

    EXPECT_EQ(cardInBody(), (QVariantMap{{"cc_id", "78"}, {"cc_type", "3"}, {"cc_is_business", "0"}}));
    EXPECT_EQ(argument("guest_name"), "Mary Somerville,Mary Somerville,Mary Somerville");
    EXPECT_EQ(argument("guest_email"), "mary@example.com");
}

TEST_F(ResvanaRequestsTests, AttributesTheReservationToTheLinksAffiliate)
{
    const QDateTime now({2026, 3, 1}, {12, 0}, Qt::UTC);
    Calendar::setNow(now);
    DeepLinkingAffiliate{"304", "mail", "trip-9", "https://partner.test/a", now.addSecs(-90)}.store();
    stay->searchTerm = "vien";
    send();

    EXPECT_EQ(argument("deeplink_affiliate_id"), "304");
    EXPECT_EQ(argument("trip_id"), "trip-9");
    EXPECT_EQ(argument("deeplink_sec_since_click"), "90");
    EXPECT_EQ(argument("affiliate_label"), "mail;https://partner.test/a");
    EXPECT_TRUE(
        affiliateLabelHandleUniversalLinks(*stay, false).endsWith(";search_source=mail;search_term=vien;deals=00"));
}
