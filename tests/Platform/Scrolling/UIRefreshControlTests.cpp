/*
 * Drives a scroll view with simulated touches to check when pulling it down triggers its refresh
 * control, how long the 60-point inset lasts, and what remains when either view is removed midway.
 */
#include "Platform/Scrolling/UIRefreshControl.h"
#include "Platform/Scrolling/UIScrollView.h"
#include "Support/Driver.h"

#include <gtest/gtest.h>

TEST(UIRefreshControlTests, PullPastThresholdRefreshesOnce)
{
    Driver driver;
    const auto scroll = std::make_shared<UIScrollView>(QRectF(0, 0, 300, 400));
    scroll->setContentSize({300, 1000});
    driver.open(scroll);
    const auto refresh = std::make_shared<UIRefreshControl>();
    scroll->addSubview(refresh);
    int refreshed = 0;
    refresh->on(ValueChanged, [&] { ++refreshed; });
    const auto draw = [&](double way) {
        driver.drag({100, 50}, {100, 50 + way}, 0.4);
        driver.wait(3);
    };

    draw(100);
    EXPECT_EQ(refreshed, 0);
    EXPECT_EQ(scroll->contentOffset().y(), 0);

    draw(300);
    // This pull comes while the first refresh still runs, so the count must stay at one.
    draw(300);
    EXPECT_EQ(refreshed, 1);
    EXPECT_EQ(scroll->contentOffset().y(), -60); // it stays visible

    refresh->endRefreshing();
    EXPECT_EQ(scroll->contentOffset().y(), 0);
    EXPECT_EQ(scroll->contentInset(), UIEdgeInsets());

    driver.touch({100, 50});
    driver.moveTo({100, 100});
    // The touch goes on after its scroll view has left the window, and must not cause a refresh
    // any more.
    scroll->removeFromSuperview();
    driver.moveTo({100, 390});
    driver.lift();
    driver.wait(3);
    EXPECT_EQ(refreshed, 1);

    refresh->beginRefreshing();
    EXPECT_EQ(scroll->contentInset().top, 60);
    refresh->removeFromSuperview();
    EXPECT_EQ(scroll->contentInset(), UIEdgeInsets());
}
