#include "UI/Presentation/Popovers/RZPopoverMessageView.h"

#include "Platform/Controls/UILabel.h"
#include "Support/Driver.h"

#include <gtest/gtest.h>

TEST(RZPopoverMessageViewTests, TipSitsAboveSourceAndGrowsUpwards)
{
    Driver driver({320, 600});
    const auto screen = std::make_shared<UIView>(QRectF(0, 0, 320, 600));
    driver.open(screen);
    const auto tip = std::make_shared<RZPopoverMessageView>();
    const QRectF button(220, 500, 90, 44);
    tip->presentFromRect(button, *screen, true);
    driver.settle();
    EXPECT_EQ(tip->frame(), QRectF(0, 470, 320, 30));

    tip->setText("Only two rooms are left at this price, and eleven people are looking at them at this moment.");
    driver.settle();
    EXPECT_EQ(tip->frame().bottom(), 500);
    EXPECT_GT(tip->frame().height(), 40);
    EXPECT_GE(driver.find("Only two rooms").frame().left(), 10);

    tip->setText("Reserve now");
    driver.settle();
    EXPECT_EQ(tip->frame().top(), 470);
    EXPECT_NEAR(driver.find("Reserve now").frame().center().x(), 265, 1);

    tip->dismissAnimated(true);
    driver.wait(0.1);
    tip->presentFromRect(button, *screen, true);
    driver.settle();
    EXPECT_EQ(tip->superview(), screen.get());
    tip->dismissAnimated(true);
    driver.settle();
    EXPECT_EQ(tip->superview(), nullptr);
}
