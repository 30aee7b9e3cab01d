#include "Platform/Foundation/Clock.h"
#include "Platform/Scrolling/UIScrollView.h"
#include "Platform/Views/TouchDispatcher.h"
#include "Platform/Views/UIWindow.h"

#include <gtest/gtest.h>

namespace {

class UIScrollViewTests : public testing::Test
{
protected:
    UIScrollViewTests()
    {
        Clock::hold();
        window->makeKeyAndVisible();
        window->addSubview(scroll);
        scroll->setContentSize({300, 2000});
    }
    ~UIScrollViewTests() override { Clock::resume(); }

    void flick(double way, double seconds, bool lifts = true)
    {
        constexpr int steps = 10;
        const QPointF from(150, 200);
        TouchDispatcher::shared().touch(1, UITouchPhase::Began, from);
        for (int step = 1; step <= steps; ++step) {
            Clock::advance(seconds / steps);
            TouchDispatcher::shared().touch(1, UITouchPhase::Moved, from + QPointF(0, way * step / steps));
        }
        if (lifts)
            TouchDispatcher::shared().touch(1, UITouchPhase::Ended, from + QPointF(0, way));
    }

    std::shared_ptr<UIWindow> window = std::make_shared<UIWindow>();
    std::shared_ptr<UIScrollView> scroll = std::make_shared<UIScrollView>(QRectF(0, 0, 300, 400));
};

} // namespace

TEST_F(UIScrollViewTests, AFlickGlidesOnAndComesToRest)
{
    flick(-100, 0.1);
    const double atLetGo = scroll->contentOffset().y();
    EXPECT_TRUE(scroll->isDecelerating());
    Clock::advance(5);
    EXPECT_FALSE(scroll->isDecelerating());
    EXPECT_NEAR(scroll->contentOffset().y(), atLetGo + 500, 60); // a thousand points a second carry half as far
}

TEST_F(UIScrollViewTests, BeyondAnEndItResistsAndComesBack)
{
    flick(200, 0.5, false);
    EXPECT_LT(scroll->contentOffset().y(), -50);
    EXPECT_GT(scroll->contentOffset().y(), -150);
    TouchDispatcher::shared().touch(1, UITouchPhase::Ended, {150, 400});
    Clock::advance(2);
    EXPECT_EQ(scroll->contentOffset().y(), 0);
    EXPECT_FALSE(scroll->isDecelerating());
}

TEST_F(UIScrollViewTests, AFingerHoldsGlidingContent)
{
    flick(-100, 0.1);
    Clock::advance(0.1);
    TouchDispatcher::shared().touch(1, UITouchPhase::Began, {150, 200});
    const double held = scroll->contentOffset().y();
    Clock::advance(1);
    EXPECT_EQ(scroll->contentOffset().y(), held);
    TouchDispatcher::shared().touch(1, UITouchPhase::Ended, {150, 200});
}

TEST_F(UIScrollViewTests, PagesEndOnAPage)
{
    scroll->setPagingEnabled(true);
    flick(-80, 0.1);
    Clock::advance(1);
    EXPECT_FLOAT_EQ(scroll->contentOffset().y(), 400);
    flick(-60, 1);
    Clock::advance(1);
    EXPECT_FLOAT_EQ(scroll->contentOffset().y(), 400);
}

TEST_F(UIScrollViewTests, AnInnerListLeavesTheOtherDirectionToTheOuter)
{
    const auto inner = std::make_shared<UIScrollView>(QRectF(0, 100, 300, 200));
    inner->setContentSize({2000, 200});
    scroll->addSubview(inner);
    flick(-100, 0.3);
    EXPECT_GT(scroll->contentOffset().y(), 50);
    EXPECT_EQ(inner->contentOffset(), QPointF());
}

TEST_F(UIScrollViewTests, ConstraintsInsideGiveTheContentItsSizeAndAViewOutsideCanHoldSomethingStill)
{
    const auto content = std::make_shared<UIView>(), header = std::make_shared<UIView>();
    for (const auto &view : {content, header}) {
        view->setTranslatesAutoresizingMaskIntoConstraints(false);
        scroll->addSubview(view);
    }
    activate({
        content->leading() == scroll->leading(),
        content->trailing() == scroll->trailing(),
        content->top() == scroll->top() + 10,
        content->bottom() == scroll->bottom() - 10,
        content->width() == scroll->width(),
        content->height() == 900,
        header->leading() == content->leading(),
        header->width() == 100,
        header->height() == 30,
        header->top() == window->top(),
    });
    window->layoutIfNeeded();
    EXPECT_EQ(scroll->contentSize(), QSizeF(300, 920));
    EXPECT_EQ(content->frame(), QRectF(0, 10, 300, 900));
    scroll->setContentOffset({0, 200});
    window->layoutIfNeeded();
    EXPECT_EQ(content->frame(), QRectF(0, 10, 300, 900));
    EXPECT_EQ(header->frame(), QRectF(0, 200, 100, 30));
}
