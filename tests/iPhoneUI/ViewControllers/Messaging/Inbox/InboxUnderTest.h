#pragma once

#include "Core/Messaging/Threads/MessagingUnderTest.h"
#include "UI/ScreensUnderTest.h"

// The inbox of a user with three demonstration stays and one more.
class InboxUnderTest : public MessagingUnderTest, protected ScreensUnderTest
{
protected:
    void refreshInbox()
    {
        bool ended = false;
        inbox().refreshThreads([&](auto...) { ended = true; });
        driver.waitUntil([&] { return ended; });
        driver.settle();
    }
    std::vector<Control> rows() { return driver.findAll(QAccessible::ListItem); }
};
