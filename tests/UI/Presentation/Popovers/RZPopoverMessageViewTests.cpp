/*
 * Checks a tip with a text that stands above a rectangle or a view and points at it. Both tests
 * open a plain view, present the tip in it and read its frame after settling. The lower edge is
 * the fixed one: changes of text move the top, while changes of the layout move the whole tip with
 * its source.
 */
#include "UI/Presentation/Popovers/RZPopoverMessageView.h"

#include "Platform/Controls/UILabel.h"
#include "Platform/Views/Arrangement.h"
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
    // The tip spans the screen's width and ends where the button begins: 500 - 30 = 470.
    EXPECT_EQ(tip->frame(), QRectF(0, 470, 320, 30));

    tip->setText("Only two rooms are left at this price, and eleven people are looking at them at this moment.");
    driver.settle();
    EXPECT_DOUBLE_EQ(tip->frame().bottom(), 500);
    EXPECT_GT(tip->frame().height(), 40);
    // Long text is centred on the button only as far as the screen allows, and keeps at least 10
    // from the left edge.
    EXPECT_GE(driver.find("Only two rooms").frame().left(), 10);

    tip->setText("Reserve now");
    driver.settle();
    EXPECT_DOUBLE_EQ(tip->frame().top(), 470);
    // Short text fits around the middle of the button: 220 + 90 / 2 = 265.
    EXPECT_NEAR(driver.find("Reserve now").frame().center().x(), 265, 1.5);

    tip->dismissAnimated(true);
    driver.wait(0.1);
    // Presented again during its own fade-out. The end of the old dismissal must not remove it.
    tip->presentFromRect(button, *screen, true);
    driver.settle();
    EXPECT_EQ(tip->superview(), screen.get());
    tip->dismissAnimated(true);
    driver.settle();
    EXPECT_EQ(tip->superview(), nullptr);
}

TEST(RZPopoverMessageViewTests, TipFollowsItsButton)
{
    Driver driver({320, 600});
    const auto screen = std::make_shared<UIView>(QRectF(0, 0, 320, 600));
    driver.open(screen);
    const auto bar = std::make_shared<UIView>(), button = std::make_shared<UIView>();
    addConstrainedSubviews(*screen, {bar});
    addConstrainedSubviews(*bar, {button});
    activate({bar->leading() == screen->leading(), bar->trailing() == screen->trailing(),
              bar->bottom() == screen->bottom(), bar->height() == 60, button->trailing() == bar->trailing() - 20,
              button->width() == 100, button->height() == 40, button->centerY() == bar->centerY()});
    const auto tip = std::make_shared<RZPopoverMessageView>();
    tip->setText("Soon");
    // The constraints have not been resolved at this point, so the tip has to find its place once
    // the button gets a frame.
    tip->presentAbove(*button, *screen, true); // before the first layout
    driver.settle();
    EXPECT_NEAR(tip->frame().bottom(), 544, 0.5);
    for (const QSizeF size : {QSizeF(500, 300), QSizeF(320, 600)}) {
        screen->setFrame({QPointF(), size});
        driver.settle();
        // The button is centred in a bar of 60, so its top is 10 + 40 = 50 above the lower edge,
        // and the tip keeps a gap of 6: 600 - 56 = 544. Its middle is 20 + 50 = 70 from the right
        // edge.
        EXPECT_NEAR(tip->frame().bottom(), size.height() - 56, 0.5);
        EXPECT_NEAR(driver.find("Soon").frame().center().x(), size.width() - 70, 1);
    }
}
