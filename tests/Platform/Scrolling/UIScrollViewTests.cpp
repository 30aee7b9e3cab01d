/*
 * Checks how a scroll view moves under touches, wheel steps and programmatic scrolling, and where
 * it comes to rest. The tests move a 300 by 400 view through the driver, let time pass and compare
 * the content offset, either at a chosen moment or once everything has settled. Two of the
 * delegates act from inside their callbacks, by scrolling on or by removing the view, because the
 * view must survive that.
 */
#include "Platform/Scrolling/UIScrollView.h"
#include "Platform/Views/Gestures/TouchDispatcher.h"
#include "Platform/Views/UIScreen.h"
#include "Platform/Views/UIWindow.h"
#include "Support/Driver.h"

#include <gtest/gtest.h>

namespace {

class UIScrollViewTests : public testing::Test
{
protected:
    // Members are initialized before this body, so driver and scroll both exist here. Content of
    // 2000 points in a view of 400 allows offsets from 0 to 1600.
    UIScrollViewTests()
    {
        scroll->setContentSize({300, 2000});
        driver.open(scroll);
    }

    // A negative way moves the finger up, which raises the offset. The speed follows from both
    // arguments: -100 in 0.1 seconds is 1000 points per second.
    void flick(double way, double seconds) { driver.drag({150, 200}, {150, 200 + way}, seconds); }

    Driver driver;
    std::shared_ptr<UIScrollView> scroll = std::make_shared<UIScrollView>(QRectF(0, 0, 300, 400));
};

} // namespace

TEST_F(UIScrollViewTests, FlickDeceleratesAndStops)
{
    flick(-100, 0.1);
    const double offsetAtRelease = scroll->contentOffset().y();
    EXPECT_TRUE(scroll->isDecelerating());
    driver.wait(5);
    EXPECT_FALSE(scroll->isDecelerating());
    // 1000 points per second decelerate over about 500 points.
    EXPECT_NEAR(scroll->contentOffset().y(), offsetAtRelease + 500, 60);
}

TEST_F(UIScrollViewTests, OverscrollResistsAndBouncesBack)
{
    driver.touch({150, 200});
    driver.moveTo({150, 400}, 0.5);
    // The finger went down 200 points from the top edge, but the content may follow by only 50 to
    // 150.
    EXPECT_LT(scroll->contentOffset().y(), -50);
    EXPECT_GT(scroll->contentOffset().y(), -150);
    driver.lift();
    driver.wait(2);
    EXPECT_EQ(scroll->contentOffset().y(), 0);
    EXPECT_FALSE(scroll->isDecelerating());
}

TEST_F(UIScrollViewTests, TouchStopsDeceleration)
{
    flick(-100, 0.1);
    driver.wait(0.1);
    driver.touch({150, 200});
    const double held = scroll->contentOffset().y();
    driver.wait(1);
    EXPECT_EQ(scroll->contentOffset().y(), held);
    driver.lift();
}

TEST_F(UIScrollViewTests, BouncesBackAfterATouchHeldItInOverscroll)
{
    for (const bool isCancelled : {false, true}) {
        flick(200, 0.3);
        // Touching down during the bounce must freeze the content where it is, still outside its
        // range.
        driver.touch({150, 200});
        const double held = scroll->contentOffset().y();
        EXPECT_LT(held, -20);
        driver.wait(0.1);
        EXPECT_EQ(scroll->contentOffset().y(), held);
        // The bounce has to resume however the touch ends, since a cancelled touch never gets
        // lifted.
        isCancelled ? TouchDispatcher::shared().cancelAll() : driver.lift();
        driver.wait(2);
        EXPECT_EQ(scroll->contentOffset().y(), 0);
    }
}

TEST_F(UIScrollViewTests, PagingSnapsToPage)
{
    scroll->setPagingEnabled(true);
    // 80 points are less than half a page of 400, so it is the speed that turns the page. The slow
    // drag of 60 points in a second falls back to 400.
    flick(-80, 0.1);
    driver.wait(1);
    EXPECT_FLOAT_EQ(scroll->contentOffset().y(), 400);
    flick(-60, 1);
    driver.wait(1);
    EXPECT_FLOAT_EQ(scroll->contentOffset().y(), 400);
    flick(-80, 0.1);
    // Catching the content between two pages and letting go without moving must still end on a
    // whole page.
    driver.touch({150, 200});
    driver.wait(0.1);
    driver.lift();
    driver.wait(1);
    EXPECT_FLOAT_EQ(scroll->contentOffset().y(), 800);
}

TEST_F(UIScrollViewTests, AWheelMovesByStepsAndStopsAtTheEnds)
{
    // The result tells whether there was room to move: at the top, a step further up has none.
    EXPECT_FALSE(scroll->scrollBy({0, -60}, true));
    EXPECT_TRUE(scroll->scrollBy({0, 60}, true));
    driver.wait(0.1);
    // This step comes 0.1 seconds after the first and must add to its target: 60 + 60 = 120, not
    // 60 plus wherever the animation has got to.
    EXPECT_TRUE(scroll->scrollBy({0, 60}, true));
    driver.wait(1);
    EXPECT_EQ(scroll->contentOffset().y(), 120);
    EXPECT_TRUE(scroll->scrollBy({0, 5000}, false));
    EXPECT_EQ(scroll->contentOffset().y(), 1600);
    scroll->setPagingEnabled(true);
    // With paging, a step of 60 turns a whole page, from 1600 back to 1200.
    EXPECT_TRUE(scroll->scrollBy({0, -60}, true));
    driver.wait(1);
    EXPECT_EQ(scroll->contentOffset().y(), 1200);
}

TEST_F(UIScrollViewTests, WheelEndsLikeSwipeForDelegate)
{
    struct Ends : Object, UIScrollViewDelegate
    {
        void scrollViewDidEndDecelerating(UIScrollView &scroll) override { offsets += scroll.contentOffset().y(); }
        QList<double> offsets;
    };
    const auto ends = std::make_shared<Ends>();
    scroll->setDelegate(ends);
    // The two steps are 0.05 seconds apart, so the delegate should hear of one end for both.
    const auto turnTwice = [this](bool animated) {
        for (int turn = 0; turn < 2; ++turn) {
            scroll->scrollBy({0, 60}, animated);
            driver.wait(0.05);
        }
        driver.wait(1);
    };
    turnTwice(true);
    turnTwice(false);
    // Scrolling by code is no swipe, so this adds no entry to the recorded offsets.
    scroll->setContentOffset({0, 400}, true);
    driver.wait(1);
    EXPECT_EQ(ends->offsets, QList<double>({120, 240}));

    scroll->setPagingEnabled(true);
    turnTwice(false);
    // A rect that can't fit is shown from its top, here at 800.
    scroll->scrollIntoView({0, 800, 300, 1600}); // larger than its page
    EXPECT_EQ(scroll->contentOffset().y(), 800);
    // The rect lies in the page from 1200 to 1600, so the offset goes to the start of that page.
    scroll->scrollIntoView({0, 1300, 300, 10});
    driver.wait(1);
    EXPECT_EQ(ends->offsets, QList<double>({120, 240, 800, 1200}));
}

TEST_F(UIScrollViewTests, NestedScrollViewLeavesOtherAxisToOuter)
{
    const auto inner = std::make_shared<UIScrollView>(QRectF(0, 100, 300, 200));
    inner->setContentSize({2000, 200});
    scroll->addSubview(inner);
    flick(-100, 0.3);
    EXPECT_GT(scroll->contentOffset().y(), 50);
    EXPECT_EQ(inner->contentOffset(), QPointF());
}

TEST_F(UIScrollViewTests, ConstraintsSetContentSizeAndCanPinToOuterView)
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
        header->top() == driver.window()->top(),
    });
    driver.settle();
    // Pinning content to the edges of the scroll view defines the content size: 10 + 900 + 10 =
    // 920.
    EXPECT_EQ(scroll->contentSize(), QSizeF(300, 920));
    EXPECT_EQ(content->frame().toRect(), QRect(0, 10, 300, 900));
    scroll->setContentOffset({0, 200});
    driver.settle();
    EXPECT_EQ(content->frame().toRect(), QRect(0, 10, 300, 900));
    // The header hangs from the window, so its frame within the content moves along with the
    // offset.
    EXPECT_EQ(header->frame().toRect(), QRect(0, 200, 100, 30));
}

TEST_F(UIScrollViewTests, DelegateCanScrollAgainWhenAnimationEnds)
{
    struct Onwards : Object, UIScrollViewDelegate
    {
        void scrollViewDidScroll(UIScrollView &scroll) override
        {
            // Starts the second animation from within the last step of the first. The first must
            // then not report an end, which leaves one end in total.
            if (scroll.contentOffset().y() == 300)
                scroll.setContentOffset({0, 700}, true);
        }
        void scrollViewDidEndScrollingAnimation(UIScrollView &) override { ++ends; }
        void scrollViewDidEndDecelerating(UIScrollView &) override { ++ends; }
        int ends = 0;
    };
    const auto onwards = std::make_shared<Onwards>();
    scroll->setDelegate(onwards);
    scroll->setContentOffset({0, 300}, true);
    driver.wait(0.4);
    scroll->flashScrollIndicators(); // doesn't stop the scrolling
    driver.wait(1);
    EXPECT_EQ(scroll->contentOffset().y(), 700);
    EXPECT_EQ(onwards->ends, 1);
}

TEST_F(UIScrollViewTests, StopsAtTheNewEndWhenContentShrinksWhileScrolling)
{
    const double end = scroll->contentSize().height() - scroll->bounds().height();
    scroll->setContentOffset({0, end}, true);
    driver.wait(0.1);
    // The running animation still aims at 1600, but the content now ends at 1550.
    scroll->setContentSize({scroll->contentSize().width(), scroll->contentSize().height() - 50});
    driver.wait(1);
    EXPECT_EQ(scroll->contentOffset().y(), end - 50);
}

TEST_F(UIScrollViewTests, StaysAtTheEndWhenItGrows)
{
    scroll->setFrame({0, 0, 300, 150}); // above a keyboard
    driver.settle();
    // 2000 - 150 = 1850 is the end for the small frame. At a height of 400 the end is 1600, so the
    // offset must come back.
    scroll->setContentOffset({0, 1850});
    scroll->setFrame({0, 0, 300, 400});
    driver.settle();
    EXPECT_EQ(scroll->contentOffset().y(), 1600);
}

TEST_F(UIScrollViewTests, DelegateCanCloseScreenWhenDraggingEnds)
{
    struct Closing : Object, UIScrollViewDelegate
    {
        void scrollViewDidEndDragging(UIScrollView &scroll, bool) override { scroll.removeFromSuperview(); }
    };
    const auto closing = std::make_shared<Closing>();
    scroll->setDelegate(closing);
    scroll->addSubview(std::make_shared<UIView>(QRectF(0, 0, 300, 2000)));
    const Weak<UIScrollView> remains = scroll;
    // The view hierarchy now keeps the scroll view alive, so removing it in the callback destroys
    // it unless the code that runs the callback holds on to it. Afterwards nothing may.
    scroll.reset();
    flick(-100, 0.1);
    driver.wait(0.1);
    EXPECT_FALSE(remains);
}

TEST_F(UIScrollViewTests, DoesNotScrollByLessThanAPixel)
{
    // 375 points at this scale are 656.25 pixels. A view laid out in whole pixels is therefore a
    // little narrower than content of 375 points, by less than a pixel, and that must not make it
    // scroll sideways.
    UIScreen::main().resize({375, 667}, 1.75);
    UIView &window = *driver.window();
    scroll->setTranslatesAutoresizingMaskIntoConstraints(false);
    activate({
        scroll->leading() == window.leading(),
        scroll->trailing() == window.trailing(),
        scroll->top() == window.top(),
        scroll->bottom() == window.bottom(),
    });
    driver.settle();
    EXPECT_LT(scroll->bounds().width(), 375);
    scroll->setContentSize({375, 2000});
    EXPECT_FALSE(scroll->scrollBy({50, 0}, false));
    EXPECT_TRUE(scroll->scrollBy({0, 50}, false));

    const double pixel = 1 / 1.75;
    // One whole pixel of excess is enough to scroll, and also the limit: the step of 50 ends after
    // that pixel.
    scroll->setContentSize({scroll->bounds().width() + pixel, 2000});
    EXPECT_TRUE(scroll->scrollBy({50, 0}, false));
    EXPECT_NEAR(scroll->contentOffset().x(), pixel, 1e-9);
}
