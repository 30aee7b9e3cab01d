/*
 * Compares the list of results with the prices, suggestions and bonus that members and business
 * travellers get. The tests create their ExperimentVariant before launch() and keep it in a local
 * variable until they end, so the application runs with it throughout. Expectations come from the
 * HotelResults store as well as from the screen.
 */
#include "Core/Bonus/RZBonusManager.h"
#include "Core/DataModel/Hotel/HotelPrices.h"
#include "Core/DataModel/Reservation/Resvana.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Stores/Results/HotelResults.h"
#include "Core/Tracking/ExperimentVariant.h"
#include "Journeys/Search/ResultsJourney.h"

namespace {

class MemberResultsTests : public ResultsJourney
{
protected:
    // Asks the store again on every call and returns null if there is no deal, so it can serve as
    // a condition to wait for and as a check that the deals are gone.
    static std::shared_ptr<Hotel> firstMemberDeal()
    {
        const Hotels hotels = HotelResults::instance().allRelevant();
        const auto deal = std::ranges::find_if(hotels, [](const auto &hotel) { return hotel->isLumaroDeal; });
        return deal == hotels.end() ? nullptr : *deal;
    }
};

} // namespace

TEST_F(MemberResultsTests, MemberPricesEndWithSignOut)
{
    const ExperimentVariant variant("lumaro_discount_included_banner_iphone", 1);
    const QString banner = translatedStringForTag("lumaro_discount_included_in_price");
    launch();
    signIn("member@example.com");
    searchLisbon();
    driver.waitUntil([] { return bool(firstMemberDeal()); });
    // Id and price are kept as plain values, because signing out changes the results. The same
    // property is then looked up by its id and must cost more.
    const qint64 id = firstMemberDeal()->hotel_id;
    const double memberPrice = minPriceAmount(*firstMemberDeal());
    screenshot("member results");
    EXPECT_TRUE(driver.sees(banner));

    account().logout();
    driver.waitUntil([&] {
        return std::ranges::any_of(HotelResults::instance().allRelevant(), [&](const auto &hotel) {
            return hotel->hotel_id == id && minPriceAmount(*hotel) > memberPrice;
        });
    });
    EXPECT_FALSE(firstMemberDeal());
    driver.settle();
    EXPECT_FALSE(driver.sees(banner));
}

TEST_F(MemberResultsTests, DecliningSuggestionMovesResultsUp)
{
    const ExperimentVariant variant("sr_show_preference_matches_first_personalized_cell_iphone", 1);
    launch();
    signIn("member@example.com");
    searchLisbon();
    driver.waitFor(button("No, thanks"));
    driver.settle();
    const QString first = HotelResults::instance().primaryRelevant().front()->name;
    // Positions grow downwards, so the same property must end up more than 100 points higher once
    // the suggestion has gone.
    const double top = driver.find(first).frame().top();
    driver.tap(button("No, thanks"));
    driver.settle();
    EXPECT_LT(driver.find(first).frame().top(), top - 100);
}

TEST_F(MemberResultsTests, BusinessSearchShowsPartnerBonus)
{
    const ExperimentVariant variant(QString::fromLatin1(bonusProgramExperiment), 2);
    launch();
    driver.waitUntil([] { return RZBonusManager::sharedInstance().program().has_value(); });
    driver.tap("Business");
    searchLisbon();
    driver.waitFor("Earn Skyvela Club miles on business trips");
    screenshot("partner bonus");
    EXPECT_TRUE(driver.names().join(' ').contains(QRegularExpression(R"(Earn \d+ miles)")));
}
