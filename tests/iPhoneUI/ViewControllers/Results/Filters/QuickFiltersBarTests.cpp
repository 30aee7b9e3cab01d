/*
 * Checks the bar of quick filters against the shared results: a tap has to change the filters, and
 * a change of the filters has to change the buttons. Some tests open the bar directly, others put
 * it into a screen with a fixed frame. After most changes they let the driver settle before
 * looking, since the bar has to catch up first.
 */
#include "iPhoneUI/ViewControllers/Results/Filters/QuickFiltersBar.h"

#include "Core/Localization/CurrencyServerDouble.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/Views/UIAccessibility.h"
#include "Platform/Views/UIViewController.h"
#include "iPhoneUI/ViewControllers/Results/Adjustments/ResultsUnderTest.h"

class QuickFiltersBarTests : public ResultsUnderTest
{
protected:
    // Gives the bar a frame of 375 by 60 within a screen, for tests that depend on where its
    // buttons are or on what it announces.
    void openScreenWithBar()
    {
        const auto screen = std::make_shared<UIViewController>();
        driver.open(screen);
        const auto bar = std::make_shared<QuickFiltersBar>();
        bar->setFrame({0, 0, 375, 60});
        screen->view()->addSubview(bar);
        driver.settle();
    }
};

TEST_F(QuickFiltersBarTests, RemovesTagsOfChoicesWithTheSameTitle)
{
    std::vector<const AtlasPlace *> centres = servers().world().atlas().matching("centro", 20);
    // The search also finds places of other kinds or with longer names. Districts called exactly
    // "Centro" share a title and differ by id, which is the case to test.
    std::erase_if(centres,
                  [](const auto *place) { return place->kind != PlaceKind::District || place->name != "Centro"; });
    // Stops here if the world has fewer than two, because both are accessed by index below.
    ASSERT_GE(centres.size(), 2u);
    driver.open(std::make_shared<QuickFiltersBar>());
    for (const AtlasPlace *centre : {centres[0], centres[1]})
        results().filters().district.toggleObject(centre->id);
    driver.settle();
    EXPECT_TRUE(driver.sees(button("Remove filter: Centro")));
    results().filters().reset();
    driver.settle();
    EXPECT_FALSE(driver.sees(button("Remove filter: Centro")));
}

TEST_F(QuickFiltersBarTests, LastFiltersNameLimitOnlyWithExchangeRate)
{
    results().filters().price.setRange({.maximum = 100}, CurrencyCode("GBP"));
    static_cast<HotelGroupFilter &>(results().filterForType(HotelFilterType::Stars)).toggleObject(4);
    // Saving has to come before the reset, which empties the very filters that "Last filters" is
    // to bring back.
    results().saveFilters();
    results().resetFilters();
    driver.open(std::make_shared<QuickFiltersBar>());
    const auto namesLimit = [this] { return driver.find(button("Last filters")).name().contains("100"); };
    // The limit was set in pounds and no rate for them has been read yet, so the title must leave
    // out the 100.
    EXPECT_FALSE(namesLimit());
    driver.tap(button("Last filters"));
    results().resetFilters();
    driver.settle();
    readPricesIn(CurrencyCode("EUR"), {{CurrencyCode("GBP"), 0.9}});
    EXPECT_TRUE(namesLimit());
}

TEST_F(QuickFiltersBarTests, DoubleClickPressesNoOtherFilter)
{
    openScreenWithBar();
    // Kept as a point and not as a button: the first tap can rearrange the bar, and the second has
    // to land on the same spot, whatever is there by then.
    const QPointF place = driver.find(button("Score: 8+, 4 stars")).frame().center();
    driver.tap(place);
    driver.settle();
    const QVariantMap chosen = results().filters().serialized();
    EXPECT_FALSE(chosen.isEmpty());
    driver.tap(place);
    driver.settle();
    EXPECT_EQ(results().filters().serialized(), chosen);
}

TEST_F(QuickFiltersBarTests, AnnouncesHowManyPropertiesAreLeft)
{
    QStringList announced;
    const Subscription announcements =
        NotificationCenter::observe(UIAccessibilityAnnouncementNotification,
                                    [&](const Notification &posted) { announced << posted.info["text"].toString(); });
    openScreenWithBar();
    driver.tap(button("Breakfast included"));
    driver.settle();
    const int left = results().relevantHotelsCount(), all = results().totalHotelsCount();
    EXPECT_EQ(announced, QStringList(QString("%1 of %2 properties").arg(left).arg(all)));
    results().filters().reset();
    driver.settle();
    // Still one, so the reset added no announcement of its own.
    EXPECT_EQ(announced.size(), 1);
}
