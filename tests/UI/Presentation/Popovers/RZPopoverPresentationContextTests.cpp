/*
 * Follows a popover context from creation to closing: it refuses to exist without content, hands
 * out one popover controller and keeps that one after closing. Dismissing before anything was
 * shown has to be harmless.
 */
#include "UI/Presentation/Popovers/RZPopoverPresentationContext.h"

#include "Platform/Views/UIViewController.h"
#include "Support/Driver.h"

#include <gtest/gtest.h>

TEST(RZPopoverPresentationContextTests, APopoverIsMadeOnceAndClosedByItsButton)
{
    EXPECT_EQ(RZPopoverPresentationContext::make("room", nullptr), nullptr);
    Driver driver({1024, 768});
    const auto screen = std::make_shared<UIView>(QRectF(0, 0, 1024, 768));
    driver.open(screen);
    const auto content = std::make_shared<UIViewController>();
    content->setTitle("Room");
    const auto context = RZPopoverPresentationContext::make("room", content);
    context->dismissPopoverAnimated(true);
    EXPECT_FALSE(context->isPopoverVisible());

    const auto popover = context->popoverController();
    EXPECT_EQ(popover->popoverContentSize(), QSizeF(320, 480));
    // This view is in no window, so there is nothing to point at and the popover must stay hidden.
    popover->presentPopoverAtView(std::make_shared<UIView>());
    EXPECT_FALSE(context->isPopoverVisible());
    popover->presentPopoverAtView(screen);
    driver.settle();
    EXPECT_TRUE(context->isPopoverVisible());
    EXPECT_TRUE(driver.sees(heading("Room")));
    driver.tap("Done");
    driver.settle();
    EXPECT_FALSE(context->isPopoverVisible());
    // The same object comes back, so the popover can be presented again.
    EXPECT_EQ(context->popoverController(), popover);
}
