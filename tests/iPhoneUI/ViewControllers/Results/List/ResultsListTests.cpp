#include "Core/Support/ApplicationServices.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "UI/Navigation/FeatureScreens.h"
#include "iPhoneUI/ViewControllers/Results/List/HotelResultsListViewController.h"
#include "iPhoneUI/ViewControllers/Results/List/ResultsListUnderTest.h"

namespace {

class ResultsListTests : public ResultsListUnderTest
{
protected:
    // On the screen
    double placeOf(const Hotel &hotel) { return driver.find(hotel.name).frame().top(); }
    void waitForEnd()
    {
        driver.waitUntil([] { return !results().isLoading(); });
        driver.settle();
    }
    void filterByName(const QString &name)
    {
        if (driver.sees(button("Clear text")))
            driver.tap(button("Clear text"));
        driver.find(field()).type(name);
        driver.settle();
    }
};

} // namespace

TEST_F(ResultsListTests, BeginsWithTheFirstPropertyAndTheFilterAboveIt)
{
    openList();
    EXPECT_TRUE(driver.sees(heading("Salzburg")));
    const Hotel &first = *results().primaryRelevant().front();
    const double top = placeOf(first);
    EXPECT_LT(top, 85);
    Driver::savePicture("list-begins");

    driver.drag({180, 200}, {180, 400});
    driver.settle();
    EXPECT_GT(placeOf(first), top + 30);
    Driver::savePicture("list-top");
}

TEST_F(ResultsListTests, NeverJumpsWhenMoreArrives)
{
    results().setSortType(HotelSortType::PriceLowToHigh);
    searchAnew("paris");
    openList();
    driver.waitUntil([] { return results().hasAnyResults(); });
    driver.settle();
    const auto before = results().primaryRelevant();
    table().setContentOffset({0, 700});
    driver.settle();
    const QString name = table().visibleCells().at(1)->accessibilityLabel();
    const double place = driver.find(name).frame().top();
    waitForEnd();
    ASSERT_GT(results().primaryRelevant().size(), before.size());
    EXPECT_EQ(driver.find(name).frame().top(), place);
    Driver::savePicture("list-more-arrived");
}

TEST_F(ResultsListTests, IsNarrowedByName)
{
    openList();
    const QString name = results().primaryRelevant().at(7)->name;
    filterByName(name.toLower());
    EXPECT_TRUE(driver.sees(name));
    Driver::savePicture("list-filter-typing");
    filterByName("xxx");
    EXPECT_TRUE(driver.sees("No properties match"));
    Driver::savePicture("list-filter-nothing");
    driver.tap(button("Cancel"));
    driver.settle();
    Driver::savePicture("list-filter-cancelled");
    EXPECT_FALSE(results().isFiltered());
}

TEST_F(ResultsListTests, IsSorted)
{
    openList();
    driver.tap(button("Sort"));
    driver.settle();
    Driver::savePicture("list-sorting");
    driver.tap("Price (low to high)");
    driver.settle();
    Driver::savePicture("list-sorted");
    EXPECT_EQ(results().sortType(), HotelSortType::PriceLowToHigh);
}

TEST_F(ResultsListTests, ShowsWhatIsComing)
{
    meet({{"fault", "delay"}, {"amount", 1000}});
    searchAnew();
    openList();
    Driver::savePicture("list-loading");
    servers().faults().clear();
    waitForEnd();
    Driver::savePicture("list-loaded");
}

TEST_F(ResultsListTests, SaysWhatWentWrongAndTriesAgain)
{
    meet({{"fault", "status"}, {"amount", 500}});
    searchAnew();
    openList();
    waitForEnd();
    Driver::savePicture("list-failed");
    servers().faults().clear();
    driver.tap(button("Try again"));
    waitForEnd();
    EXPECT_TRUE(driver.sees(results().primaryRelevant().front()->name));
}

TEST_F(ResultsListTests, KeepsWhatCameBeforeAFailure)
{
    searchAnew("paris");
    openList();
    driver.waitUntil([] { return results().hasAnyResults(); });
    meet({{"fault", "status"}, {"amount", 500}});
    waitForEnd();
    servers().faults().clear();
    table().setContentOffset({0, table().contentSize().height() - table().bounds().height()});
    driver.settle();
    Driver::savePicture("list-incomplete");
    const size_t before = results().allRelevant().size();
    driver.tap(button("Try again"));
    waitForEnd();
    EXPECT_GT(results().allRelevant().size(), before);
}
