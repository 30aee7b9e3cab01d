#pragma once

#include "Core/Messaging/Threads/MessagingUnderTest.h"
#include "Core/Support/Storage/KeyValueStorage.h"
#include "Platform/Foundation/Calendar.h"
#include "Platform/Views/UIApplication.h"
#include "UI/Presentation/ResvanaNavigationController.h"
#include "UI/ScreensUnderTest.h"
#include "iPhoneUI/ViewControllers/Messaging/Thread/P2GMessageThreadViewController.h"

// The screen of a conversation with the stand-in property.
class ThreadUnderTest : public MessagingUnderTest, public ScreensUnderTest
{
protected:
    ThreadUnderTest()
    {
        // The question about notifications has a test of its own.
        KeyValueStorage::defaultStorage().storeObject(true, "user_shown_push_modal");
        UIApplication::shared().setState(UIApplicationState::Active); // or no message counts as read
    }

    void openScreen()
    {
        const auto opened = std::make_shared<P2GMessageThreadViewController>(openThread());
        screen = opened;
        driver.open(std::make_shared<ResvanaNavigationController>(opened));
        driver.waitUntil([this] { return thread().thread() && !thread().isRefreshingMessages(); });
        driver.settle();
    }
    P2GMessageThreadViewModel &thread() const { return *screen.lock()->messageThreadViewModel(); }

    // Replaces the conversation. Each message has "sender" and "text", and "minute", counted from noon yesterday.
    void setMessages(const QVariantList &messages)
    {
        const double noon = double(QDateTime(Calendar::today().addDays(-1), {12, 0}, Qt::UTC).toSecsSinceEpoch());
        QVariantList complete;
        for (const QVariant &each : messages) {
            QVariantMap message = each.toMap();
            message.insert(
                {{"id", QString::number(complete.size() + 1)}, {"time", noon + 60 * message["minute"].toDouble()}});
            complete << message;
        }
        control("writeAsProperty", {{"bn", number}, {"values", QVariantMap{{"messages", complete}}}});
    }

    std::weak_ptr<P2GMessageThreadViewController> screen;
};
