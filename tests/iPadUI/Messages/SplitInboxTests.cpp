#include "Core/Messaging/Threads/MessagingUnderTest.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Foundation/Device.h"
#include "UI/Navigation/Router.h"
#include "UI/Navigation/Routes/ReservationRoutes.h"
#include "iPadUI/Messages/P2GIpadMessagesViewController.h"
#include "iPhoneUI/ViewControllers/ScreensUnderTest.h"

namespace {

class SplitInboxTests : public MessagingUnderTest, protected ScreensUnderTest
{
protected:
    SplitInboxTests()
    {
        Device::setTablet(true);
        driver.closeWindow();
        driver.openWindow({1024, 768});
    }

    void refreshInbox()
    {
        bool ended = false;
        inbox().refreshThreads([&](auto...) { ended = true; });
        driver.waitUntil([&] { return ended; });
        driver.settle();
    }
    std::vector<Control> rows() { return driver.findAll(QAccessible::ListItem); }

    QStringList made;
    Subscription route =
        provideRoute<MessageThreadScreenRoute>([this](UIViewController &, const MessageThreadScreenRoute &thread) {
            made << thread.resvanaNumber;
            const auto screen = std::make_shared<UIViewController>();
            screen->setTitle("Thread " + thread.resvanaNumber);
            thread.show(screen);
            return true;
        });
};

} // namespace

TEST_F(SplitInboxTests, KeepsTheOpenThreadWhenTheInboxChanges)
{
    refreshInbox();
    driver.open(std::make_shared<P2GIpadMessagesViewController>());
    driver.settle();
    const QString first = inbox()[0].messageThread.identifier, second = inbox()[1].messageThread.identifier;
    EXPECT_EQ(made, QStringList{first});
    EXPECT_TRUE(rows().at(0).isSelected());
    rows().at(1).tap();
    rows().at(1).tap();
    EXPECT_EQ(made, (QStringList{first, second}));
    EXPECT_TRUE(driver.sees(heading("Thread " + second)));
    Driver::saveScreenshot("Split inbox");

    control("writeAsProperty", {{"bn", second}, {"text", "Hello"}});
    refreshInbox();
    EXPECT_EQ(made.size(), 2);
    EXPECT_TRUE(rows().at(0).isSelected());
    EXPECT_FALSE(rows().at(1).isSelected());

    TestAccount::signOut();
    driver.settle();
    EXPECT_FALSE(driver.sees(heading("Thread " + second)));
}
