/*
 * Collapses and expands a message card on a phone-sized screen and compares its heights. The
 * fixture pins the card at the top and sides only, so its height follows from its content and from
 * the controller. Tests measure the whole card first, then change its state, and let the driver
 * settle before measuring again.
 */
#include "iPhoneUI/ViewControllers/Results/Banners/RZCollapseController.h"

#include "Platform/Controls/UIButton.h"
#include "Platform/Controls/UILabel.h"
#include "Support/Driver.h"
#include "UI/ScreensUnderTest.h"
#include "iPhoneUI/ViewControllers/Results/Banners/RZSearchResultsHeaderMessageView.h"

#include <gtest/gtest.h>

namespace {

class RZCollapseControllerTests : public ScreensUnderTest
{
protected:
    RZCollapseControllerTests()
    {
        card->titleLabel()->setText("Tonight?");
        card->textLabel()->setText("It is after midnight.");
        card->actionButton()->setTitle("Tomorrow");
        card->confirmButton()->setTitle("Yes");
        const auto screen = std::make_shared<UIView>(QRectF(0, 0, 375, 667));
        screen->addSubview(card);
        activate({
            card->top() == screen->top(),
            card->leading() == screen->leading(),
            card->trailing() == screen->trailing(),
        });
        driver.open(screen);
        driver.settle();
    }
    double height() const { return card->frame().height(); }

    const std::shared_ptr<RZSearchResultsHeaderMessageView> card = std::make_shared<RZSearchResultsHeaderMessageView>();
    // Has to be declared after the card, because members are initialised in order and the
    // controller is built from it.
    const std::shared_ptr<RZCollapseController> controller = std::make_shared<RZCollapseController>(card);
};

} // namespace

TEST_F(RZCollapseControllerTests, ACollapsedCardKeepsItsTitleAndOpensAtATap)
{
    const double whole = height();
    // The expanded card ends exactly at its lowest button, with nothing cut off.
    EXPECT_EQ(whole, driver.find(button("Yes")).frame().bottom());
    controller->setCollapsed(true, true);
    driver.settle();
    // Collapsed, the card keeps 30 points below its title.
    EXPECT_NEAR(height(), card->titleLabel()->frame().bottom() + 30, 0.5);

    driver.tap(button("More"));
    EXPECT_FALSE(controller->isCollapsed());
    EXPECT_EQ(height(), whole);
    EXPECT_FALSE(driver.sees(button("More")));
}

TEST_F(RZCollapseControllerTests, LongerTextAppliesAfterExpanding)
{
    const double whole = height();
    controller->setCollapsed(true);
    driver.settle();
    const double collapsed = height();
    // Changing the text of a collapsed card must not move anything. The new text counts only once
    // the card expands, and then makes it taller than it was at first.
    card->textLabel()->setText(QString("You can still reserve for the night that has begun. ").repeated(4));
    driver.settle();
    EXPECT_EQ(height(), collapsed);
    controller->setCollapsed(false);
    driver.settle();
    EXPECT_GT(height(), whole);
}
