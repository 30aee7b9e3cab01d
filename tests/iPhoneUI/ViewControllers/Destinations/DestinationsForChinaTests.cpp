/*
 * Runs the destination picker in Chinese, with the clickable-search variant switched on, and
 * checks its tabs, the clearing of recent destinations and the suggestions. The fixture adds
 * language and variant to the shared picker fixture, and visits are saved before open() so that
 * the picker starts with a history.
 */
#include "Core/Tracking/ExperimentVariant.h"
#include "DestinationsUnderTest.h"

namespace {

class DestinationsForChinaTests : public DestinationsUnderTest
{
protected:
    DestinationsForChinaTests() { speak("zh"); }

    void visit(const QString &city)
    {
        // front() needs a match, so the city has to be among the loaded known cities.
        RZLocationHistory::instance()->saveLocation(*KnownCities::instance().beginningWith(city, 1).front());
    }

    static ViewQuery tab(const QString &name) { return {QAccessible::PageTab, name}; }

    const ExperimentVariant variant{"china_clickable_search_iphone", 1};
};

} // namespace

TEST_F(DestinationsForChinaTests, ListsPopularCitiesByCountry)
{
    open();
    EXPECT_TRUE(driver.find(tab("热门城市")).isSelected());
    driver.saveScreenshot("Destinations for China");
    // Kept for comparison: the country tab has to replace these rows, not just become selected.
    const QStringList popular = rows();
    driver.tap(tab("中国"));
    driver.settle();
    EXPECT_FALSE(driver.find(tab("热门城市")).isSelected());
    EXPECT_NE(rows(), popular);
    driver.tap("上海");
    EXPECT_EQ(orEmpty(chosen).string(), "上海");
    EXPECT_EQ(chosen->locationType(), LocationType::City);
}

TEST_F(DestinationsForChinaTests, ClearsRecentDestinations)
{
    visit("巴黎");
    visit("柏林");
    open();
    driver.saveScreenshot("Destinations for China, recent");
    EXPECT_TRUE(driver.sees("最近搜索"));
    driver.tap("清除");
    driver.tap("是");
    driver.settle();
    driver.waitUntil([this] { return !driver.sees("最近搜索"); });
    EXPECT_TRUE(RZLocationHistory::instance()->recents().empty());
    EXPECT_TRUE(driver.sees("热门城市"));
}

TEST_F(DestinationsForChinaTests, ShowsSuggestionsWhileTyping)
{
    open();
    driver.find(field()).type("柏林"); // the keyboard would cover the popular cities
    waitForResponse();
    EXPECT_FALSE(driver.sees("热门城市"));
    EXPECT_TRUE(rows().value(0).startsWith("柏林"));
}
