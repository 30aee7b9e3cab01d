/*
 * Checks how a notice view handles calls that overlap its own animations, and what it announces to
 * a screen reader. The fixture puts the notice into a host view and opens that in the driver. The
 * tests call the notice directly and move time on with driver.wait. Each step starts from the
 * state the last one left, so the order and the lengths of the waits matter.
 */
#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/Views/UIAccessibility.h"
#include "UI/ScreensUnderTest.h"
#include "iPhoneUI/ViewControllers/Messaging/Thread/Notices/P2GMessageToastView.h"

class MessageNoticesTests : public ScreensUnderTest
{
protected:
    MessageNoticesTests()
    {
        const auto host = std::make_shared<UIView>();
        driver.open(host);
        host->addSubview(notice);
    }

    const std::shared_ptr<P2GMessageToastView> notice = std::make_shared<P2GMessageToastView>();
};

TEST_F(MessageNoticesTests, CallsWaitForTheRunningSlideAndTheLastOneWins)
{
    notice->animateInWithMessage("Loading", Qt::gray);
    notice->animateInAndOutWithMessage("Dropped", Qt::red);
    notice->animateOut();
    driver.wait(0.6);
    EXPECT_TRUE(driver.sees("Loading"));
    // An error during the slide out is still shown.
    notice->animateInAndOutWithMessage("Error", Qt::red);
    driver.wait(1.1);
    EXPECT_TRUE(driver.sees("Error"));
    EXPECT_EQ(notice->frame().top(), 0);

    // A newer notice isn't hidden when the older one's time is over.
    driver.wait(1);
    notice->animateInAndOutWithMessage("Newer", Qt::red);
    // Error was asked for 3.6 seconds ago by now (1.1 + 1 + 1.5), but Newer only 1.5 seconds ago.
    driver.wait(1.5);
    EXPECT_TRUE(driver.sees("Newer"));
    driver.wait(2);
    EXPECT_FALSE(driver.sees("Newer"));

    // Nor if it came while the older one was sliding in.
    notice->animateInAndOutWithMessage("Older", Qt::red);
    notice->animateInWithMessage("Until further notice", Qt::gray);
    driver.wait(4);
    EXPECT_TRUE(driver.sees("Until further notice"));
}

TEST_F(MessageNoticesTests, ScreenReaderAnnouncesError)
{
    QString announced;
    const Subscription announcements =
        NotificationCenter::observe(UIAccessibilityAnnouncementNotification,
                                    [&](const Notification &posted) { announced = posted.info["text"].toString(); });
    notice->animateInAndOutWithMessage("Not sent", Qt::red);
    // Nothing waits here, so the announcement has to be posted within the call itself.
    EXPECT_EQ(announced, "Not sent");
}
