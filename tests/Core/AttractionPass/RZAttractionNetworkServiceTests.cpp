/*
 * Buys attraction passes for a reservation on the test servers and checks that the pass ends up in
 * the client's stored reservation, also when answers are lost or incomplete. The fixture makes a
 * reservation in a city that sells the pass and adds it to the client's cloud; buy() then runs one
 * purchase to its end. Results are read through stored(), which fetches the reservation anew each
 * time. The last test stands apart and needs no server.
 */
#include "Core/AttractionPass/AttractionPassState.h"
#include "Core/AttractionPass/RZAttractionNetworkService.h"
#include "Core/AttractionPass/RZPassAttractionInfo.h"
#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/Networking/ErrorOf.h"
#include "Core/Networking/ServersUnderTest.h"
#include "Core/Stores/Reservations/AggregateResvanaCloud.h"
#include "Core/Tracking/ExperimentVariant.h"
#include "Platform/Foundation/Calendar.h"
#include "Platform/Foundation/Clock.h"
#include "servers/Methods/Guides/GuideFacts.h"
#include "servers/World/WorldCity.h"

namespace {

class RZAttractionNetworkServiceTests : public ServersUnderTest
{
protected:
    RZAttractionNetworkServiceTests()
    {
        World &world = servers().world();
        // The result is dereferenced without a check, so the world must contain a city whose guide
        // sells the pass.
        const qint64 city = *std::ranges::find_if(
            WorldGuide::cityIds(), [&](qint64 id) { return GuideFacts::of(*world.guide(id)).sellsPass; });
        const qint64 property = world.city(world.guide(city)->city()).byPopularity().front()->id;
        const QVariantMap made = control("addReservation", {{"hotel_id", property}});
        number = made["bn"].toString();
        // The client has to know the reservation before the tests start, or stored() would have
        // nothing to return.
        EXPECT_FALSE(errorOf([&](auto done) { cloud().addResvana(number, made["pincode"].toString(), done); }));
        card->number = "4111111111111111";
        card->expirationDate = Calendar::today().addYears(2);
        card->cvc = "123";
        card->cardholder = "Ada";
        Clock::hold();
    }

    static AggregateResvanaCloud &cloud() { return *AggregateResvanaCloud::instance(); }
    std::shared_ptr<RZCompletedResvana> stored() const { return cloud().storedResvanaWithIdentifier(number); }
    // Returns a false Error on success. It also checks that a second purchase is refused while the
    // first is running, so a repeated tap can't pay twice.
    Error buy() const
    {
        std::optional<Error> result;
        EXPECT_TRUE(RZAttractionNetworkService::instance().activatePassForResvana(
            stored(), card, [&](const auto &pass, const Error &error) {
                // A purchase ends with either a pass or an error, not with both or neither.
                EXPECT_EQ(pass == nullptr, bool(error));
                result = error;
            }));
        EXPECT_FALSE(RZAttractionNetworkService::instance().activatePassForResvana(stored(), card, {}));
        EXPECT_TRUE(waitFor([&] {
            // The fixture holds the clock, so waits between attempts pass just through these steps
            // of 0.1 seconds.
            Clock::advance(0.1);
            return result.has_value();
        }));
        // After a timeout this looks like success, but the check above has already failed the
        // test.
        return result.value_or(Error());
    }

    const ExperimentVariant sold{"attraction_activate_pass_destination_os_entry_point_iphone", 1};
    QString number;
    const std::shared_ptr<CreditCard> card = std::make_shared<CreditCard>();
};

} // namespace

TEST_F(RZAttractionNetworkServiceTests, StoresBoughtPassWithReservation)
{
    EXPECT_EQ(attractionPassState(*stored()), AttractionPassState::CanBeBought);
    EXPECT_FALSE(buy());
    EXPECT_EQ(attractionPassState(*stored()), AttractionPassState::Bought);
    EXPECT_FALSE(attractionPassCodes(*attractionPassInfo(*stored())).empty());
    // The pass must be part of what is saved, or it would be lost with the object in memory.
    EXPECT_TRUE(stored()->savedDictionary()["attractions_info"].toMap().contains("pass_info"));
}

TEST_F(RZAttractionNetworkServiceTests, FindsPassWhenEveryResponseIsLost)
{
    // The server makes the pass but the client can't read any answer, so it has to find the pass
    // in the reservation.
    injectFault({{"fault", "truncate"}, {"calls", "mobile.attractionsGeneratePassWithCC"}});
    EXPECT_FALSE(buy());
    EXPECT_EQ(attractionPassState(*stored()), AttractionPassState::Bought);
    card->number = "1"; // would be refused if it were charged
    EXPECT_FALSE(buy());
}

TEST_F(RZAttractionNetworkServiceTests, BuysNothingWhenRefreshShowsNoOffer)
{
    // The refresh before the purchase returns no reservation, so buying must stop with an error.
    respondWith("resvanas.getMyResvana", "[]");
    EXPECT_TRUE(buy());
    servers().faults().clear();
    // Removes the offer from the client's record too, and the variant below stops the server from
    // offering it again.
    cloud().changeRecord(number, [](QVariantMap &record) { record.remove("attractions_info"); });
    const ExperimentVariant notSold("attraction_activate_pass_destination_os_entry_point_iphone", 0);
    EXPECT_TRUE(buy());
    // Asks the server, since the client's record couldn't show a pass that was charged but not
    // reported.
    EXPECT_FALSE(control("listReservations")[number].toMap().contains("attraction_pass"));
}

TEST_F(RZAttractionNetworkServiceTests, PassesOnReasonOfRefusal)
{
    card->number = "1";
    EXPECT_FALSE(buy().message().isEmpty());
    EXPECT_EQ(attractionPassState(*stored()), AttractionPassState::CanBeBought);
}

TEST_F(RZAttractionNetworkServiceTests, SuccessWithoutDataLoadsPassFromReservation)
{
    // Replaces the answer with a bare success that has no pass in it, so the pass must come from
    // the reservation.
    injectFault({{"fault", "body"},
                 {"body", QVariantMap{{"success", true}}},
                 {"calls", "mobile.attractionsGeneratePassWithCC"}});
    EXPECT_FALSE(buy());
    EXPECT_EQ(attractionPassState(*stored()), AttractionPassState::Bought);
}

TEST(RZPassAttractionInfoTests, ListsVenuesWithTheirTexts)
{
    const auto venues = passAttractions();
    // Stops here on an empty list, because front() would be undefined.
    ASSERT_FALSE(venues.empty());
    EXPECT_EQ(venues.front().name, "City Museum");
    EXPECT_EQ(venues.front().passNote, "Free entry");
}
