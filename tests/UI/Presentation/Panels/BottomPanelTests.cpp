/*
 * Checks where a controller shown at the bottom edge ends up and how it closes. The fixture opens
 * an empty screen in a 320 by 600 window; a test ties the panel to a presentation or a presenter,
 * presents it, lets the driver settle and reads the panel's frame. The tie comes before
 * presentViewController, because that call starts the transition.
 */
#include "UI/Presentation/Panels/RZModalPresenter.h"

#include "Platform/Views/UIViewController.h"
#include "Support/Driver.h"

#include <gtest/gtest.h>

namespace {

class BottomPanelTests : public testing::Test
{
protected:
    BottomPanelTests()
    {
        panel->view()->setBackgroundColor(Qt::white);
        driver.open(screen);
    }

    QRectF shown() const { return panel->view()->frame(); }

    Driver driver{{320, 600}};
    const std::shared_ptr<UIViewController> screen = std::make_shared<UIViewController>();
    const std::shared_ptr<UIViewController> panel = std::make_shared<UIViewController>();
};

} // namespace

TEST_F(BottomPanelTests, PanelUsesPreferredContentHeight)
{
    const auto presentation =
        RZModalPresentationController::newBottomPresentationWithPresentedViewController(panel, screen);
    panel->setTransitioningDelegate(presentation);
    screen->presentViewController(panel, true);
    driver.settle();
    // Without a preferred height the panel takes 86 percent of the window: 0.86 * 600 = 516, which
    // leaves 84 above it.
    EXPECT_EQ(shown(), QRectF(0, 84, 320, 516));

    panel->setPreferredContentSize({320, 250});
    driver.settle();
    EXPECT_EQ(shown(), QRectF(0, 350, 320, 250));

    // noIntrinsicMetric withdraws the preferred height, so the open panel goes back to 516.
    panel->setPreferredContentSize({320, noIntrinsicMetric});
    driver.settle();
    EXPECT_EQ(shown(), QRectF(0, 84, 320, 516));
}

TEST_F(BottomPanelTests, ASheetHasExactlyThePreferredHeight)
{
    const auto presentation = RZModalPresentationController::newSheetWithPresentedViewController(panel, screen);
    panel->setTransitioningDelegate(presentation);
    // The width of 0 is not taken literally: the sheet still spans 320, and its top is 600 - 180 =
    // 420.
    panel->setPreferredContentSize({0, 180});
    screen->presentViewController(panel, false);
    driver.settle();
    EXPECT_EQ(shown(), QRectF(0, 420, 320, 180));
}

TEST_F(BottomPanelTests, TapOutsideDismissesAndCallsHandlerOnce)
{
    const auto presenter = RZModalPresenter::newActionSheetPresenterFroViewController(panel);
    int dismissals = 0;
    presenter->setDismissHandler([&](const auto &controller) {
        EXPECT_EQ(controller, panel);
        ++dismissals;
    });
    for (const bool animated : {true, false}) {
        screen->presentViewController(panel, animated);
        driver.settle();
        EXPECT_EQ(shown().top(), 84) << animated;
        driver.tap(QPointF(160, 300));
        EXPECT_TRUE(panel->isVisible());
        driver.tap(QPointF(160, 40));
        driver.settle();
        EXPECT_FALSE(panel->isVisible());
        EXPECT_EQ(panel->view()->window(), nullptr);
        // The count is not reset between the rounds, so it stays at 1 only if the first dismissal
        // uses the handler up.
        EXPECT_EQ(dismissals, 1);
    }
}

TEST_F(BottomPanelTests, PanelResizesWithScreen)
{
    const auto presenter = RZModalPresenter::newActionSheetPresenterFroViewController(panel);
    screen->presentViewController(panel, true);
    driver.settle();
    driver.window()->transitionToSize({600, 320}, 0.3);
    driver.settle();
    // The share is taken from the new height: 0.14 * 320 = 44.8 above the panel and 0.86 * 320 =
    // 275.2 for it.
    EXPECT_NEAR(shown().top(), 44.8, 0.5);
    EXPECT_NEAR(shown().height(), 275.2, 0.5);
    EXPECT_EQ(shown().width(), 600);
}
