/*
 * Provides a reservation with a conversation and lets a test act on both sides of it: as the guest
 * through the shared inbox and its threads, and as the property through control calls to the
 * servers. The reservation is made before the sign-in, so the inbox can find it from its first
 * refresh on. Its number identifies the thread in all helpers.
 */
#pragma once

#include "Core/Messaging/Threads/P2GMessageThreadRequestsViewModel.h"
#include "Core/Messaging/Threads/P2GMessageThreadsViewModel.h"
#include "Core/Networking/ErrorOf.h"
#include "Core/Networking/ServersUnderTest.h"
#include "Core/Support/Identity/TestAccount.h"

// Fixture with a signed-in user whose reservation has a conversation on the stand-in servers.
class MessagingUnderTest : public ServersUnderTest
{
protected:
    MessagingUnderTest()
    {
        const QVariantMap made = control("addReservation", {{"email", "three@example.com"}});
        number = made["bn"].toString();
        signIn(DemoAccount::ThreeStays);
    }
    // A late request would reach the next test's reservation, which has the same number.
    ~MessagingUnderTest() override { servers().dropConnections(); }

    static void signIn(qint64 account) { TestAccount::signIn(tokenFor(account), account); }
    static P2GMessageThreadsViewModel &inbox() { return P2GMessageThreadsViewModel::sharedModel(); }
    std::shared_ptr<P2GMessageThreadViewModel> openThread() const
    {
        return inbox().messageThreadViewModelForThreadWithIdentifier(number);
    }
    void writeAsProperty(const QString &text, const QVariantMap &values = {}) const
    {
        control("writeAsProperty", {{"bn", number}, {"text", text}, {"values", values}});
    }

    static void refresh(P2GMessageThreadViewModel &thread)
    {
        // Turns the completion into a returned error. A failure is reported, but the test goes on.
        const Error error = errorOf([&](auto done) { thread.refreshMessages(done); });
        EXPECT_FALSE(error) << qPrintable(error.message());
    }
    // Skips rows that aren't messages, such as a request being sent. With such a row, an index
    // here differs from that in the thread.
    static QStringList texts(const P2GMessageThreadViewModel &thread)
    {
        QStringList texts;
        for (int index = 0; index < thread.count(); ++index) {
            if (const auto message = std::dynamic_pointer_cast<P2GMessage>(thread[index]))
                texts << message->text;
        }
        return texts;
    }

    QString number;
};
