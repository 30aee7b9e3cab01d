/*
 * Checks the texts of destination rows: subtitles freed of repeated parts, commas that suit the
 * language, and the dates and guests of a recent search. Expected strings are exact, including
 * their spaces. Language and clock are shared settings, so each test that depends on one sets it
 * before building its row or model.
 */
#include "Core/Localization/ResvanaI18N.h"
#include "Core/Tracking/ExperimentVariant.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Foundation/Calendar.h"
#include "iPhoneUI/ViewControllers/Destinations/Rows/CityCell.h"
#include "iPhoneUI/ViewControllers/Destinations/Rows/RZCityCellConfigurator.h"
#include "iPhoneUI/ViewControllers/Destinations/Rows/RZDisambiguationRecentSearch.h"
#include "iPhoneUI/ViewControllers/Destinations/Rows/RZDisambiguationRecentSearchViewModel.h"

#include <gtest/gtest.h>

TEST(DestinationRowTests, SubtitleHasNoDuplicates)
{
    // Only a leading part equal to the name goes, and its following space stays, as in " Ile de
    // France, France". "York" survives behind "New York", and "Parish" isn't taken for "Paris".
    // Equal neighbours such as "Kent,Kent" become one.
    const struct
    {
        const char *name, *subtitle, *shown;
    } cases[] = {
        {"Paris", "Paris, Ile de France, France", " Ile de France, France"},
        {"Dover", "Kent,Kent, United Kingdom", "Kent, United Kingdom"},
        {"York", "New York, York, United States", "New York, York, United States"},
        {"Rome", "Lazio,  Italy", "Lazio,  Italy"},
        {"Paris", "Parish, France", "Parish, France"},
        {"Oslo", "", ""},
    };
    for (const auto &[name, subtitle, shown] : cases)
        EXPECT_EQ(stringByStrippingSubstring(name, subtitle), shown);
}

TEST(DestinationRowTests, SubtitleHasCommasOfTheLanguage)
{
    ResvanaI18N::setCurrentLanguageCode(LanguageCode("ar"));
    const auto cell = RZCityCellConfigurator::createCell();
    RZCityCellConfigurator().configureCell(*cell, Location(1, "Orly", "باريس, فرنسا", CountryCode("fr")));
    EXPECT_EQ(cell->subtitleLabel()->text(), "باريس، فرنسا");
    // The language is global, so it is set back for the tests that follow.
    ResvanaI18N::setCurrentLanguageCode(LanguageCode("en"));
}

TEST(DestinationRowTests, RecentSearchShowsDatesUntilTheyHavePassed)
{
    // Today is now 4 March, so 0 days ahead with two nights gives "4 Mar - 6 Mar".
    Calendar::setNow(QDateTime({2027, 3, 4}, {9, 0}, Qt::UTC));
    const auto paris = std::make_shared<Location>(1, "Paris", "France", CountryCode("fr"));
    const auto subtitle = [&](int daysAhead, const std::vector<int> &children) {
        RZSearchOptions search;
        search.setCheckin(Calendar::today().addDays(daysAhead));
        search.setNumberOfNights(2);
        search.setGuestInfo(RZGuestInfo(2, 1, children));
        const RZDisambiguationRecentSearchViewModel model(RZDisambiguationRecentSearch(paris, &search));
        EXPECT_EQ(model.formattedTitle(), "Paris");
        return model.formattedSubtitle();
    };
    EXPECT_EQ(subtitle(0, {}), "4 Mar - 6 Mar, 2 adults");
    EXPECT_EQ(subtitle(1, {3, 5}), "5 Mar - 7 Mar, 2 adults and 2 children");
    // A single space stands for no details, both for a check-in that has passed and for a recent
    // without a search.
    EXPECT_EQ(subtitle(-1, {}), " ");
    EXPECT_EQ(RZDisambiguationRecentSearchViewModel({paris, nullptr}).formattedSubtitle(), " ");

    const ExperimentVariant variant("book_after_midnight_for_the_same_night_iphone", 1);
    // Half an hour past midnight, the experiment still accepts yesterday's check-in, so -1 now
    // gives 3 March instead of a blank.
    Calendar::setNow(QDateTime({2027, 3, 4}, {0, 30}, Calendar::zone()));
    EXPECT_EQ(subtitle(-1, {}), "3 Mar - 5 Mar, 2 adults") << "the night in progress can still be reserved";
}
