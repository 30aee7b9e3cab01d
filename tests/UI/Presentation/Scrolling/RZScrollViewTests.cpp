/*
 * Checks that a scroll view keeps its distance from the leading edge when its direction, content
 * or frame changes, and that dragging gives mirrored but equal results both ways. The fixture is
 * the view's delegate: it records the velocity and target it is told at the end of a drag, and can
 * replace the target through wanted.
 */
#include "Platform/Controls/ControlsFixture.h"
#include "UI/Presentation/Scrolling/RZScrollView.h"

namespace {

class RZScrollViewTests : public ControlsFixture, public Object, public UIScrollViewDelegate
{
protected:
    RZScrollViewTests()
    {
        view->setContentSize({1000, 100});
        view->setDelegate(this);
    }
    void scrollViewWillEndDragging(UIScrollView &, const QPointF &velocity, QPointF &target) override
    {
        told = velocity;
        reportedTarget = target;
        if (wanted)
            target = *wanted;
    }

    const std::shared_ptr<RZScrollView> view = add<RZScrollView>({0, 0, 300, 100});
    QPointF told, reportedTarget;
    std::optional<QPointF> wanted;
};

} // namespace

TEST_F(RZScrollViewTests, PreservesLeadingOffset)
{
    view->setContentSize({900, 100});
    view->setContentOffset({100, 0}, true);
    view->setLayoutDirection(RZLayoutDirection::LeftToRight);
    view->setContentSize({1000, 100});
    driver.wait(1);
    EXPECT_EQ(view->contentOffset().x(), 100) << "the animation was stopped";
    view->setContentInset({0, 10, 0, 0});
    view->setLayoutDirection(RZLayoutDirection::RightToLeft);
    // From right to left the offset is content width - view width - leading offset: 1000 - 300 -
    // 100 = 600. The later widths follow the same sum, 1400 - 300 - 100 = 1000 and 1400 - 500 -
    // 100 = 800.
    EXPECT_EQ(view->contentOffset().x(), 600);
    EXPECT_EQ(view->contentInset().left, 10);
    EXPECT_EQ(view->clamped({2000, 0}).x(), 710); // the inset is at the right
    view->setContentSize({1400, 100});
    EXPECT_EQ(view->contentOffset().x(), 1000);
    view->setFrame({0, 0, 500, 100});
    EXPECT_EQ(view->contentOffsetRespectingLayoutDirection().x(), 100);
    EXPECT_EQ(view->contentOffset().x(), 800);

    view->scrollRectToVisible({0, 0, 50, 50}, false);
    // The leading end is now at the right: 1400 - 500, plus the inset of 10.
    EXPECT_EQ(view->contentOffset().x(), 910);
    EXPECT_EQ(view->frameForView(UIView({0, 7, 40, 20}), 10), QRectF(1350, 7, 40, 20));
}

TEST_F(RZScrollViewTests, DelegateReceivesLeadingOffsets)
{
    view->setContentOffsetRespectingLayoutDirection({200, 0});
    drag({{200, 50}, {180, 50}, {150, 50}});
    driver.wait(3);
    // Saved because the mirrored drag below overwrites both values.
    const QPointF velocity = told, target = reportedTarget;
    const double rest = view->contentOffset().x();

    view->setLayoutDirection(RZLayoutDirection::RightToLeft);
    view->setContentOffsetRespectingLayoutDirection({200, 0});
    drag({{100, 50}, {120, 50}, {150, 50}});
    driver.wait(3);
    EXPECT_EQ(told, velocity);
    EXPECT_EQ(reportedTarget, target);
    EXPECT_NEAR(view->contentOffsetRespectingLayoutDirection().x(), rest, 0.01);

    wanted = QPointF(50, 0);
    drag({{100, 50}, {120, 50}, {150, 50}});
    driver.wait(3);
    // The delegate's target of 50 is a leading offset too, so the view rests at 1000 - 300 - 50.
    EXPECT_EQ(view->contentOffset().x(), 650);
}
