#include "Core/Messaging/Threads/MessagingUnderTest.h"

using DemoConversationsTests = MessagingUnderTest;

TEST_F(DemoConversationsTests, ShowConversationOfEachKind)
{
    // Replaces the account that the fixture's constructor signed in.
    signIn(DemoAccount::Plain);
    // The counts below hold only once the list of threads has arrived.
    ASSERT_TRUE(waitFor([] { return !inbox().isRefreshingThreads(); }));
    EXPECT_EQ(inbox().count(), 5) << "neither the old one nor that of the property that doesn't respond";
    EXPECT_EQ(inbox().unreadMessagesCount(), 2);

    QSet<SubmittedRequestStatus> statuses;
    QSet<QString> types, senders;
    std::optional<SubmittedRequestStatus> extraBed;
    int longest = 0, readonly = 0;
    for (int index = 0; index < inbox().count(); ++index) {
        const auto thread =
            inbox().messageThreadViewModelForThreadWithIdentifier(inbox()[index].messageThread.identifier);
        refresh(*thread);
        longest = std::max(longest, thread->thread()->numberOfMessages);
        // Adds 0 or 1, so this counts the read-only threads.
        readonly += thread->isReadonly();
        const auto requests = thread->requestsViewModel();
        EXPECT_FALSE(errorOf([&](auto done) { requests->refreshReservationRequestsInfo(done); }));
        // Threads without such a request leave the value alone, so it doesn't matter at which
        // index the one with the extra bed stands.
        if (const auto *latest =
                requests->reservationRequestsInfo()->infoForMostRecentSubmittedRequestOfType("extra_bed", {}))
            extraBed = latest->status;
        for (int row = 0; row < thread->count(); ++row) {
            const auto message = std::dynamic_pointer_cast<P2GRemoteMessage>((*thread)[row]);
            EXPECT_FALSE(message->text.isEmpty());
            EXPECT_FALSE(message->text.contains('{')) << qPrintable(message->text);
            types.insert(message->type);
            senders.insert(message->senderType);
            if (message->submittedRequestStatus)
                statuses.insert(*message->submittedRequestStatus);
        }
    }
    EXPECT_GT(longest, 40);
    EXPECT_EQ(readonly, 2);
    // The sets drop duplicates: these are different values across all threads, however often each
    // occurs.
    EXPECT_EQ(statuses.size(), 9);
    EXPECT_EQ(extraBed, SubmittedRequestStatus::SubjectOfAvailabilityCharge) << "an earlier request was declined";
    EXPECT_EQ(types.size(), 3);
    EXPECT_EQ(senders.size(), 3);
}

TEST_F(DemoConversationsTests, CountWelcomeToFormerStayAsRead)
{
    ASSERT_TRUE(waitFor([] { return !inbox().isRefreshingThreads(); }));
    EXPECT_EQ(inbox().count(), 2);
    EXPECT_EQ(inbox().unreadMessagesCount(), 1) << "the welcome to the coming stay";
}

TEST_F(DemoConversationsTests, OmitWelcomeAfterCancellation)
{
    control("cancelReservation", {{"bn", number}});
    const auto thread = openThread();
    // The thread is opened after the cancellation, so even the welcome, which other tests find at
    // row 0, must be missing.
    refresh(*thread);
    EXPECT_EQ(texts(*thread), QStringList());
}
