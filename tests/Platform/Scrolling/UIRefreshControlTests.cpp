#include "Platform/Foundation/Clock.h"
#include "Platform/Scrolling/UIRefreshControl.h"
#include "Platform/Scrolling/UIScrollView.h"
#include "Platform/Views/TouchDispatcher.h"
#include "Platform/Views/UIWindow.h"

#include <gtest/gtest.h>

TEST(UIRefreshControlTests, ContentDrawnDownFarEnoughIsRefreshedOnce)
{
    Clock::hold();
    const auto window = std::make_shared<UIWindow>();
    window->makeKeyAndVisible();
    const auto scroll = std::make_shared<UIScrollView>(QRectF(0, 0, 300, 400));
    scroll->setContentSize({300, 1000});
    window->addSubview(scroll);
    const auto refresh = std::make_shared<UIRefreshControl>();
    scroll->addSubview(refresh);
    int refreshed = 0;
    refresh->on(ValueChanged, [&] { ++refreshed; });
    const auto draw = [](double way) {
        TouchDispatcher::shared().touch(1, UITouchPhase::Began, {100, 50});
        for (int step = 1; step <= 20; ++step) {
            Clock::advance(0.02);
            TouchDispatcher::shared().touch(1, UITouchPhase::Moved, {100, 50 + way * step / 20});
        }
        TouchDispatcher::shared().touch(1, UITouchPhase::Ended, {100, 50 + way});
        Clock::advance(3);
    };

    draw(100);
    EXPECT_EQ(refreshed, 0);
    EXPECT_EQ(scroll->contentOffset().y(), 0);

    draw(300);
    draw(300);
    EXPECT_EQ(refreshed, 1);
    EXPECT_EQ(scroll->contentOffset().y(), -60); // it stays in sight

    refresh->endRefreshing();
    EXPECT_EQ(scroll->contentOffset().y(), 0);
    EXPECT_EQ(scroll->contentInset(), UIEdgeInsets());
    Clock::resume();
}
