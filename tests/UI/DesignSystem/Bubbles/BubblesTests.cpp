/*
 * Tests where a bubble's pointer goes, when a speech bubble comes and leaves, and how a tooltip
 * keeps to its thumb. GraphicBubble is pure geometry and needs no window. The speech bubble and
 * the tooltip are shown in views and followed through time with the driver, while delegate calls
 * or a completion counter record the order of events.
 */
#include "Platform/Controls/ControlsFixture.h"
#include "Platform/Controls/UILabel.h"
#include "UI/DesignSystem/Bubbles/GraphicBubble.h"
#include "UI/DesignSystem/Bubbles/RZTooltipView.h"
#include "UI/DesignSystem/Bubbles/SpeechBubble.h"

namespace {

// The fixture is itself the delegate and joins the calls into one string, so a single comparison
// checks both their number and their order.
class BubblesTests : public ControlsFixture, public Object, public SpeechBubbleDelegate
{
protected:
    void speechBubbleDidAppear(SpeechBubble &) override { events += "appeared "; }
    void speechBubbleWillDisappear(SpeechBubble &) override { events += "leaves "; }
    void speechBubbleDidDisappear(SpeechBubble &) override { events += "gone "; }

    QString events;
};

} // namespace

TEST_F(BubblesTests, PointerPositionFollowsAngle)
{
    using enum BubbleArrowDirection;
    // The angle selects the side: 90 is up, 180 right, 270 down and 360 left. Full turns do not
    // matter, so 405 equals 45 and -270 equals 90. Near a corner the tip stops at radius 5 plus
    // half the pointer's width of 20, which is 15 from the edge.
    const struct
    {
        double location;
        BubbleArrowDirection direction;
        QPointF tip;
    } cases[] = {
        {90, Up, {100, -10}},   {45, Up, {15, -10}}, // right after the round corner
        {405, Up, {15, -10}},   {180, Right, {220, 25}}, {270, Down, {100, 60}},
        {225, Down, {185, 60}}, {360, Left, {-20, 25}},  {-270, Up, {100, -10}},
    };
    for (const auto &[location, direction, tip] : cases) {
        const GraphicBubble bubble(5, location, {20, 10});
        EXPECT_EQ(bubble.arrowDirection(), direction) << location;
        EXPECT_EQ(bubble.arrowTipForContentSize({200, 50}), tip) << location;
    }
    // The tip touches the given point. It sits at the middle of the top side, so the frame starts
    // at 100 - 200 / 2 = 0, and the pointer's 10 points push the content down.
    const auto [frame, content] = GraphicBubble(5, 90, {20, 10}).placeForPoint({100, 60}, {200, 50});
    EXPECT_EQ(frame, QRectF(0, 60, 200, 60));
    EXPECT_EQ(content, QRectF(0, 10, 200, 50));
}

TEST_F(BubblesTests, HintAppearsAndFadesAfterDelay)
{
    SpeechBubble bubble(250, "Filters are on", true);
    bubble.setDelegate(this);
    bubble.showInView(*window, nullptr, {180, 300});
    EXPECT_TRUE(bubble.isVisible());
    driver.wait(0.8);
    EXPECT_EQ(driver.find("Filters are on").frame().top(), 320);
    bubble.showInView(*window, nullptr, {100, 100}); // already shown
    EXPECT_EQ(events, "appeared ");
    driver.wait(2.3);
    // The bubble counts as not visible after 3.1 seconds in total. The view itself is checked only
    // after a further wait, once the delegate has heard that it is gone.
    EXPECT_FALSE(bubble.isVisible());
    driver.wait(0.8);
    EXPECT_EQ(events, "appeared leaves gone ");
    EXPECT_FALSE(driver.sees("Filters are on"));

    // Shown without animation, the bubble sends no "appeared". The tap on it then dismisses it.
    bubble.showInView(*window, nullptr, {180, 300}, false);
    tap({180, 330});
    EXPECT_EQ(events, "appeared leaves gone leaves gone ");
}

TEST_F(BubblesTests, ShowingAgainSurvivesPendingFadeOut)
{
    auto bubble = std::make_unique<SpeechBubble>(250, "Tap to see more", false);
    bubble->setDelegate(this);
    bubble->showInView(*window, nullptr, {180, 300}, false);
    bubble->hide();
    driver.wait(0.3);
    bubble->showInView(*window, nullptr, {180, 300}, false);
    // Showing the bubble during its fade-out still completes the pair of events, so a delegate is
    // not left waiting for the end.
    EXPECT_EQ(events, "leaves gone ");
    // Long enough for the old fade-out to finish, had it still been pending. It must not take the
    // bubble that was shown again with it.
    driver.wait(2.9);
    EXPECT_TRUE(bubble->isVisible());
    EXPECT_TRUE(driver.sees("Tap to see more"));
    // Destroying the bubble also removes its view from the window.
    bubble.reset();
    EXPECT_FALSE(driver.sees("Tap to see more"));
}

TEST_F(BubblesTests, TooltipStaysOnScreenAndPointsAtThumb)
{
    const auto slider = add<UIView>({24, 300, 327, 40});
    const auto thumb = std::make_shared<UIView>(QRectF(0, 5, 30, 30));
    slider->addSubview(thumb);
    const auto tooltip = std::make_shared<RZTooltipView>(QRectF(0, 0, 45, RZTooltipView::preferredHeight()));
    tooltip->setCenterView(thumb);
    tooltip->setTextValue("From\n€ 1,250");
    EXPECT_GE(tooltip->bounds().width(), 65);
    int removals = 0;
    tooltip->setRemovalCompletion([&] { ++removals; });

    tooltip->showTooltipInView(*slider);
    tooltip->removeTooltip(); // once it has grown
    driver.wait(0.19);
    // Removal was requested during growth and has to wait for it, so the completion has not run
    // yet.
    EXPECT_EQ(removals, 0);
    driver.wait(0.3);
    EXPECT_EQ(removals, 1);

    tooltip->showTooltipInView(*slider);
    driver.wait(0.3);
    const auto place = [&] { return tooltip->convertRectTo(tooltip->bounds(), nullptr); };
    // The thumb's centre is at 24 + 15 = 39. Centred there, a tooltip at least 65 wide would start
    // at 6.5 or less, so it is moved to keep 10 points from the edge. Its bottom meets the thumb's
    // top at 300 + 5.
    EXPECT_NEAR(place().left(), 10, 0.01);
    EXPECT_NEAR(place().bottom(), 305, 0.01);
    thumb->setFrame({297, 5, 30, 30});
    tooltip->repositionTooltipAnimated(true);
    // The final place can be read at once, although the move is animated.
    EXPECT_NEAR(place().right(), 370, 0.01);
    EXPECT_EQ(removals, 1);
}
