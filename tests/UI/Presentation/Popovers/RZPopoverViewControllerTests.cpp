/*
 * Checks where a popover's bubble opens, how large it gets and how it stays attached to its source
 * view. The fixture adds a source to an open screen; show() places it, hands it to the popover and
 * presents. The bubble's frame includes an arrow of 6, so its height is the content's plus 6. The
 * content records its appearance callbacks in events, to which the dismiss handler adds its own
 * entry.
 */
#include "UI/Presentation/Popovers/RZPopoverViewController.h"

#include "Support/Driver.h"
#include "Support/RecordingScreen.h"
#include "UI/Presentation/Popovers/RZPopoverView.h"

#include <gtest/gtest.h>

namespace {

class RZPopoverViewControllerTests : public testing::Test
{
protected:
    RZPopoverViewControllerTests()
    {
        driver.open(screen);
        // The right margin and the size stay fixed, so the source moves when the screen is
        // resized. At a width of 600, a source 40 wide with 20 to its right starts at 540.
        source->setAutoresizingMask(FlexibleLeftMargin | FlexibleTopMargin | FlexibleBottomMargin);
        screen->view()->addSubview(source);
    }

    void show(const QRectF &at, bool animated = true)
    {
        source->setFrame(at);
        popover->setSourceView(source);
        // The rectangle is in the source's own coordinates, hence bounds and not frame.
        popover->setSourceRect(source->bounds());
        screen->presentViewController(popover, animated);
        driver.settle();
    }
    const RZPopoverBubbleView &bubble() { return *popover->popoverView().bubbleView(); }
    // arrowTipX() counts from the bubble's left edge, so the edge is added to compare it with the
    // source.
    double arrowTip() { return bubble().frame().left() + bubble().arrowTipX(); }

    // Declared first and so destroyed last, because content writes to it.
    QStringList events;
    Driver driver{{320, 600}};
    const std::shared_ptr<UIViewController> screen = std::make_shared<UIViewController>();
    const std::shared_ptr<UIView> source = std::make_shared<UIView>();
    const std::shared_ptr<RecordingScreen> content = std::make_shared<RecordingScreen>("Inbox", events);
    const std::shared_ptr<RZPopoverViewController> popover = std::make_shared<RZPopoverViewController>(content);
};

} // namespace

TEST_F(RZPopoverViewControllerTests, BubbleOpensOnSideWithSpaceAndStaysOnScreen)
{
    // The source's middle decides the side: at y = 300 of 600 the bubble opens below, at 320
    // above. It keeps 5 from the edges, so a source centred at x = 20 gets a left edge of 5
    // instead of 20 - 100 = -80. The limits are 320 - 10 = 310 for the width and 0.75 * 600 = 450
    // for the height. With no wanted size, the space above a source at 400 gives 400 - 5 = 395.
    const struct
    {
        QRectF source;
        std::optional<QSizeF> wanted;
        QRect bubble;
    } cases[] = {
        {{140, 280, 40, 40}, QSizeF(200, 100), {60, 320, 200, 106}}, // half-way it opens below
        {{140, 300, 40, 40}, QSizeF(200, 100), {60, 194, 200, 106}}, // above
        {{10, 20, 20, 20}, QSizeF(200, 100), {5, 40, 200, 106}},     // pushed aside
        {{140, 20, 40, 40}, QSizeF(900, 900), {5, 60, 310, 450}},    // at most three quarters of the height
        {{140, 400, 40, 40}, std::nullopt, {5, 5, 310, 395}},        // all available space
    };
    for (const auto &[at, wanted, place] : cases) {
        const auto shown = std::make_shared<RZPopoverViewController>(std::make_shared<UIViewController>());
        source->setFrame(at);
        shown->setSourceView(source);
        shown->setSourceRect(source->bounds());
        if (wanted)
            shown->setDesiredContentSize(*wanted, false);
        screen->presentViewController(shown, false);
        driver.settle();
        const RZPopoverBubbleView &bubble = *shown->popoverView().bubbleView();
        EXPECT_EQ(bubble.frame().toRect(), place);
        // The arrow has to meet the middle of the source even when the bubble was pushed aside.
        EXPECT_EQ(bubble.frame().left() + bubble.arrowTipX(), at.center().x());
        EXPECT_EQ(shown->currentContentSize().value_or(QSizeF()).toSize(), place.size() - QSize(0, 6));
        screen->dismissViewController(false);
        driver.settle();
    }
}

TEST_F(RZPopoverViewControllerTests, TapOutsideDismissesWithOrWithoutAnimation)
{
    popover->setDesiredContentSize({200, 100}, false);
    // Set once for both rounds, so unlike a handler that is used up it has to run after the second
    // dismissal too.
    popover->setDidDismissHandler([this] { events << "dismissed"; });
    for (const bool animated : {true, false}) {
        events.clear();
        show({140, 20, 40, 40}, animated);
        EXPECT_EQ(rzPopoverViewController(*content), popover.get());
        // Inside the bubble, which reaches from 60 to 166, so the popover has to stay open.
        driver.tap(QPointF(160, 100));
        EXPECT_TRUE(popover->isVisible());
        if (animated)
            driver.tap(QPointF(160, 500));
        else
            screen->dismissViewController(false);
        driver.settle();
        EXPECT_EQ(popover->popoverView().bubbleView(), nullptr);
        EXPECT_EQ(popover->currentContentSize(), std::nullopt);
        // The handler comes last, after the content has been told that it is gone.
        EXPECT_EQ(events, QStringList({"Inbox comes", "Inbox is there", "Inbox goes", "Inbox is gone", "dismissed"}));
        EXPECT_EQ(rzPopoverViewController(*content), nullptr);
    }
}

TEST_F(RZPopoverViewControllerTests, BubbleFollowsSourceOnRotation)
{
    popover->setDesiredContentSize({200, 100}, false);
    show({260, 250, 40, 20});
    // The source's middle is at 260, above half of 600, so the bubble hangs from its lower edge:
    // 250 + 20 = 270.
    EXPECT_NEAR(bubble().frame().top(), 270, 0.5);
    const auto expectAtSource = [this] {
        const QRectF anchor = source->frame();
        EXPECT_EQ(arrowTip(), anchor.center().x());
        // The side is worked out anew from the current screen, since a rotation can bring the
        // source into the other half.
        const bool isAbove = anchor.center().y() > screen->view()->bounds().height() / 2;
        EXPECT_NEAR(isAbove ? bubble().frame().bottom() : bubble().frame().top(),
                    isAbove ? anchor.top() : anchor.bottom(), 0.5);
    };
    driver.window()->transitionToSize({600, 320}, 0.3);
    driver.settle();
    expectAtSource();

    // Covers the popover during the second rotation. It must have the new size and place once it
    // is uncovered.
    popover->presentViewController(std::make_shared<UIViewController>(), false);
    driver.settle();
    driver.window()->transitionToSize({320, 600}, 0.3);
    driver.settle();
    popover->dismissViewController(true);
    driver.settle();
    EXPECT_EQ(popover->view()->frame(), screen->view()->bounds());
    expectAtSource();
}

TEST_F(RZPopoverViewControllerTests, ResizesWithContent)
{
    show({140, 20, 40, 40});
    // The width is 320 - 10 = 310. Below the source there are 600 - 60 - 5 = 535, less 6 for the
    // arrow: 529. The limit of three quarters is not part of this value.
    EXPECT_EQ(popover->maxAvailableContentSize(), QSizeF(310, 529));
    popover->setDesiredContentSize({150, 80}, true);
    driver.settle();
    // Centred on the source at x = 160: the left edge is 160 - 75 = 85 and the height 80 + 6 = 86.
    EXPECT_EQ(bubble().frame().toRect(), QRect(85, 60, 150, 86));
    // An empty rectangle stands for the whole source view, here 40 by 40.
    popover->setSourceRect({});
    EXPECT_EQ(popover->sourceRect(), QRectF(0, 0, 40, 40));
}
