#include "iPhoneUI/ViewControllers/Messaging/Thread/ThreadUnderTest.h"

class MessageThreadScreenTests : public ThreadUnderTest
{
};

TEST_F(MessageThreadScreenTests, SendsMessageAndShowsTheReply)
{
    openScreen();
    Driver::saveScreenshot("thread-requests");
    driver.tap(button("Write a message"));
    driver.settle();
    Driver::saveScreenshot("thread-keyboard");
    driver.type("Is there a lift?");
    driver.tap(button("Send"));
    driver.waitUntil([this] { return !thread().isSendingMessages(); });
    driver.settle();
    EXPECT_TRUE(driver.sees("Is there a lift?"));
    Driver::saveScreenshot("thread-sent");
    writeAsProperty("Yes, and it is a large one.");
    refresh(thread());
    driver.settle();
    EXPECT_TRUE(driver.sees("Yes, and it is a large one."));
    Driver::saveScreenshot("thread-reply");
}
