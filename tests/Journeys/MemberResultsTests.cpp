/*
 * Follows a search from the start screen to its results and checks what they show to members and
 * business travellers. The fixture's search types part of a city's name, takes the suggestion and
 * the preselected dates, and ends on the list of results. Both tests read the shared results next
 * to the screen, so prices and banners are compared with the same search.
 */
#include "Core/Bonus/RZBonusManager.h"
#include "Core/DataModel/Hotel/HotelPrices.h"
#include "Core/DataModel/Reservation/Resvana.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Stores/Destinations/KnownCities.h"
#include "Core/Stores/Results/HotelResults.h"
#include "Core/Tracking/ExperimentVariant.h"
#include "Journeys/AccountJourney.h"

namespace {

class MemberResultsTests : public AccountJourney
{
protected:
    void searchLisbon()
    {
        driver.tap(button(translatedStringForTag("ios_search_box_enter_dest_hotel_name")));
        // Typing starts once the cities are loaded, so that the suggestion can be found.
        driver.waitUntil([] { return KnownCities::instance().isLoaded(); });
        driver.find(field()).type("Lisb");
        driver.waitFor("Lisbon");
        driver.settle();
        driver.tap("Lisbon");
        driver.tap(button(translatedStringForTag("select_these_days")));
        driver.wait(1.1);
        const HotelResults &results = HotelResults::instance();
        driver.waitUntil([&] { return results.totalHotelsCount() > 0; });
        driver.settle();
        // The button's text contains the number of results, so the count is read only after the
        // screen has settled.
        driver.tap(pluralizedStringForTag("ios_show_number_of_properties", results.totalHotelsCount()));
        driver.waitFor(button("Sort"));
    }
    // Gives null if no result is a member deal, so callers wait for one before they use it.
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
    // The id and the price are copied, as the comparison after signing out needs the values from
    // before.
    const int id = firstMemberDeal()->hotel_id;
    const double memberPrice = minPriceAmount(*firstMemberDeal());
    screenshot("member results");
    EXPECT_TRUE(driver.sees(banner));

    account().logout();
    // The same hotel has to come back at a higher price; a list that is merely empty wouldn't
    // pass.
    driver.waitUntil([&] {
        return std::ranges::any_of(HotelResults::instance().allRelevant(), [&](const auto &hotel) {
            return hotel->hotel_id == id && minPriceAmount(*hotel) > memberPrice;
        });
    });
    EXPECT_FALSE(firstMemberDeal());
    driver.settle();
    EXPECT_FALSE(driver.sees(banner));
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
    // A number is required, as in "Earn 250 miles", so the sentence about the club above doesn't
    // match.
    EXPECT_TRUE(driver.names().join(' ').contains(QRegularExpression(R"(Earn \d+ miles)")));
}
