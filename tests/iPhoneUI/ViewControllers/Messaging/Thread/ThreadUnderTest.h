#pragma once

#include "Core/Messaging/Threads/MessagingUnderTest.h"
#include "Core/Support/Storage/KeyValueStorage.h"
#include "Platform/Foundation/Device.h"
#include "UI/Presentation/ResvanaNavigationController.h"
#include "iPhoneUI/ViewControllers/Messaging/Thread/P2GMessageThreadViewController.h"
#include "iPhoneUI/ViewControllers/ScreensUnderTest.h"

// The screen of a conversation with the stand-in property.
class ThreadUnderTest : public MessagingUnderTest, public ScreensUnderTest
{
protected:
    ThreadUnderTest()
    {
        // The question about notifications has a test of its own.
        KeyValueStorage::defaultStorage().storeObject(true, "user_shown_push_modal");
    }

    void openScreen()
    {
        const auto thread = std::make_shared<P2GMessageThreadViewController>(openThread());
        screen = thread;
        driver.open(std::make_shared<ResvanaNavigationController>(thread));
        waitForMessages();
    }
    void waitForMessages()
    {
        driver.waitUntil([this] {
            const auto &thread = *screen.lock()->messageThreadViewModel();
            return thread.count() > 0 && !thread.isRefreshingMessages() && !thread.isReadonly();
        });
        driver.settle();
    }
    P2GMessageThreadViewModel &thread() const { return *screen.lock()->messageThreadViewModel(); }

    std::weak_ptr<P2GMessageThreadViewController> screen;
};
