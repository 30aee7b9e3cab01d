/*
 * Sends a rating through the service and reads tips back through the manager, both against the
 * test servers. Two helpers turn the callbacks into plain return values by waiting for them. The
 * first test follows a rating from the reservation that permits it, through a lost request, to its
 * place at the head of the tips. The second reads single pages of a longer list.
 */
#include "Core/Guides/Ratings/RZRGuideTipsManager.h"
#include "Core/Guides/Ratings/RZRRatePOIService.h"
#include "Core/Guides/Store/GuidesUnderTest.h"
#include "Core/Stores/Reservations/AggregateResvanaCloud.h"
#include "Core/Support/Identity/TestAccount.h"

namespace {

class GuideRatingsTests : public GuidesUnderTest
{
protected:
    std::vector<RZPOITip> tips(const RZLocationRecord &place, int offset = 0, int count = 100) const
    {
        RZRGuideTipsManager manager(city, place);
        std::optional<std::vector<RZPOITip>> loaded;
        manager.loadTips(offset, count, [&](const std::vector<RZPOITip> &tips, const Error &error) {
            EXPECT_FALSE(error);
            loaded = tips;
        });
        EXPECT_TRUE(waitFor([&] { return loaded.has_value(); }));
        return loaded.value_or(std::vector<RZPOITip>());
    }
    // An answer that doesn't come fails the test and then counts as not rated.
    static bool isRated(const RZPlainPOIRating &rating)
    {
        std::optional<bool> isRated;
        RZRRatePOIService::service()->checkPOIRated(rating, [&](bool rated) { isRated = rated; });
        EXPECT_TRUE(waitFor([&] { return isRated.has_value(); }));
        return isRated.value_or(false);
    }
};

} // namespace

TEST_F(GuideRatingsTests, SendsRatingOnceReservationIsKnown)
{
    TestAccount::signIn(tokenFor(DemoAccount::Member), DemoAccount::Member);
    const RZLocationRecord place{GuidePlaceKind::Restaurant, 1204, "Grill"};
    // The place may have tips already, so the test later compares with this number instead of a
    // fixed one.
    const size_t before = tips(place).size();
    RZPlainPOIRating rating{.place = place, .userId = DemoAccount::Member, .rating = 5, .tip = "Come early."};

    const auto cloud = AggregateResvanaCloud::instance();
    ASSERT_FALSE(errorOf([&](auto done) { cloud->refreshResvanas(done); }));
    for (const auto &resvana : cloud->resvanas()) {
        if (!resvana->reviewInvitationID.isEmpty())
            rating.resvanaId = resvana->resvana_id;
    }
    ASSERT_FALSE(rating.resvanaId.isEmpty());

    EXPECT_FALSE(isRated(rating));
    injectFault({{"fault", "drop"}, {"calls", "mobile.submitDestinationReview"}, {"times", 1}});
    RZRRatePOIService::service()->ratePOI(rating);
    // The fault allows one use, so an empty list shows that the first attempt has been made and
    // lost.
    EXPECT_TRUE(waitFor([] { return servers().faults().list().isEmpty(); }));
    // The rating counts as given although the server hasn't got it.
    EXPECT_TRUE(isRated(rating));
    // This sends the kept rating again. Without it the number of tips would stay the same.
    RZRRatePOIService::service()->start();
    EXPECT_TRUE(waitFor([&] { return tips(place).size() == before + 1; }));
    EXPECT_EQ(tips(place).front().reviewText, "Come early.");
}

TEST_F(GuideRatingsTests, LoadsTipsPageByPage)
{
    ASSERT_FALSE(download(city, GuideComponent::Content).error());
    const RZLocationRecord landmark = store().getCityGuideForUFI(city)->content->landmarks.front()->locationRecord;
    EXPECT_EQ(tips(landmark, 0, 4).size(), 4u);
    // The landmark has 60 tips, so a page of 50 that starts at 50 holds only the last 10.
    EXPECT_EQ(tips(landmark, 50, 50).size(), 10u);
    EXPECT_FALSE(tips(landmark, 0, 1).front().countryAndDate().isEmpty());
}
