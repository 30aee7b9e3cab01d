#include "Core/Messaging/Threads/MessagingUnderTest.h"

#include "Core/Messaging/Entities/P2GLocalSpecialRequest.h"
#include "Platform/Foundation/Calendar.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "servers/World/WorldRandom.h"

namespace {

// Applies each difference to a list of rows, as a table would, and compares it with the thread.
class Rows
{
public:
    // The members are initialised in the order of their declaration, so thread_ is set before
    // current() reads it, and the rows are copied before the first change can be observed.
    explicit Rows(const std::shared_ptr<P2GMessageThreadViewModel> &thread) : thread_(thread), rows_(current())
    {
        // The callback keeps a pointer to this object, so the object must stay where it is while
        // subscribed. As the last member, the subscription is also the first to be destroyed,
        // before the rows it changes.
        change_ = NotificationCenter::observe(
            P2GMessageThreadViewModelMessagesChangedNotification, thread.get(), [this](const Notification &posted) {
                apply(posted.info[P2GMessageThreadViewModelMessagesChangedNotificationDiffResultKey]
                          .value<P2GEntityCollectionDiffResult>());
            });
    }

private:
    QStringList current() const
    {
        // Rows that are no messages get a placeholder instead of being skipped, because the
        // indexes of a difference count them too.
        QStringList rows;
        for (int index = 0; index < thread_->count(); ++index) {
            const auto message = std::dynamic_pointer_cast<P2GMessage>((*thread_)[index]);
            rows << (message ? message->text : "request");
        }
        return rows;
    }
    void apply(const P2GEntityCollectionDiffResult &difference)
    {
        // Deletions refer to the old list and insertions to the new one. A move is both: with rows
        // a, b, c, the move 0 to 2 removes a, which leaves b, c, and inserts it at 2, which gives
        // b, c, a.
        const QStringList now = current();
        std::vector<int> removed = difference.deletedIndexes, added = difference.insertedIndexes;
        for (const auto &[from, to] : difference.movedIndexPairs) {
            removed.push_back(from);
            added.push_back(to);
        }
        // From the end, so that a removal doesn't shift the rows still to be removed: of 1 and 3,
        // row 3 goes first and 1 still means the same row.
        std::ranges::sort(removed, std::greater());
        // From the start, so that the rows above an insertion are already in place and its index
        // is the final one.
        std::ranges::sort(added);
        for (const int index : removed)
            rows_.removeAt(index);
        for (const int index : added)
            rows_.insert(index, now.value(index));
        // Only texts are compared. A local message that gives way to a server copy with the same
        // text looks unchanged here.
        EXPECT_EQ(rows_, now);
        // Starts again from the real rows, so that one wrong difference doesn't make the following
        // ones fail too.
        rows_ = now;
    }

    std::shared_ptr<P2GMessageThreadViewModel> thread_;
    QStringList rows_;
    Subscription change_;
};

} // namespace

class MessageThreadTests : public MessagingUnderTest
{
protected:
    // Covers sending, refreshing and downloading of pages, but not the loading of stored messages,
    // for which tests wait separately.
    static bool isIdle(const P2GMessageThreadViewModel &thread)
    {
        return !thread.isSendingMessages() && !thread.isRefreshingMessages() && !thread.isDownloadingMoreMessages();
    }
    static void send(P2GMessageThreadViewModel &thread, const QString &text)
    {
        thread.queueMessageForSending(std::make_shared<P2GLocalMessage>(text));
    }
    // Refreshes first, so that the count is the server's and not one from before. The information
    // is read without a check, so faults on this call must be cleared beforehand.
    static size_t requestsOnServer(P2GMessageThreadViewModel &thread)
    {
        const auto requests = thread.requestsViewModel();
        requests->refreshReservationRequestsInfo();
        EXPECT_TRUE(waitFor([&] { return !requests->isRefreshingReservationRequestsInfo(); }));
        return requests->reservationRequestsInfo()->submittedRequestInfos.size();
    }
};

TEST_F(MessageThreadTests, ReplacesSentMessageByServerCopyInPlace)
{
    const auto thread = openThread();
    refresh(*thread);
    const Rows rows(thread);
    send(*thread, "Is there a lift?");
    EXPECT_EQ(thread->sendingStatusForEntity(*(*thread)[1]), P2GMessageSendingStatus::Sending);
    // Queues the very object that is being sent. A second row would mean a second message to the
    // property.
    thread->queueMessageForSending(std::dynamic_pointer_cast<P2GLocalMessage>((*thread)[1]));
    EXPECT_EQ(thread->count(), 2) << "it is already in the queue";
    ASSERT_TRUE(waitFor([&] { return !thread->isSendingMessages(); }));
    writeAsProperty("Yes, there is.");
    refresh(*thread);
    EXPECT_EQ(texts(*thread).mid(1), QStringList({"Is there a lift?", "Yes, there is."}));
    // The cast succeeds only for a message from the server, so the local one has been replaced
    // although the text at this row is the same.
    EXPECT_TRUE(std::dynamic_pointer_cast<P2GRemoteMessage>((*thread)[1]));
}

TEST_F(MessageThreadTests, DownloadsOlderPagesAboveAndNewerMessagesBelow)
{
    // With the welcome these are 46 messages. The refresh brings 20 of them, so older pages are
    // left to download.
    for (int index = 1; index <= 45; ++index)
        writeAsProperty(QString::number(index));
    const auto thread = openThread();
    refresh(*thread);
    const Rows rows(thread);
    EXPECT_EQ(thread->count(), 20);
    while (thread->hasPreviousPage()) {
        thread->downloadBeforeMessages();
        ASSERT_TRUE(waitFor([&] { return isIdle(*thread); }));
    }
    // Written after the last download, so it has to be appended below while the older pages stay
    // above.
    writeAsProperty("46");
    thread->downloadAfterMessages();
    ASSERT_TRUE(waitFor([&] { return isIdle(*thread); }));
    ASSERT_EQ(thread->count(), 47);
    // The welcome takes row 0, hence message 1 stands at row 1 and message 46 at row 46, without
    // gaps or duplicates.
    for (int index = 1; index <= 46; ++index)
        EXPECT_EQ(texts(*thread)[index], QString::number(index));
    EXPECT_TRUE(thread->isFirstOfItsDay(1));
    EXPECT_FALSE(thread->isFirstOfItsDay(2));
}

TEST_F(MessageThreadTests, DownloadsPagesThatWereRequestedDuringAnotherDownload)
{
    for (int index = 1; index <= 25; ++index)
        writeAsProperty(QString::number(index));
    const auto thread = openThread();
    refresh(*thread);
    // Only one call is delayed. The fault leaves the list when the server takes that call, so an
    // empty list means that the request has arrived while its response is still held back.
    injectFault({{"fault", "delay"}, {"amount", 400}, {"calls", "*get_messages"}, {"times", 1}});
    thread->downloadAfterMessages();
    ASSERT_TRUE(waitFor([] { return servers().faults().list().isEmpty(); }));
    // Too late for the delayed response. Only a further download can bring it.
    writeAsProperty("26");
    // Both are asked for while the first download is still running. They must be remembered and
    // carried out after it, not ignored.
    thread->downloadAfterMessages();
    thread->downloadBeforeMessages();
    ASSERT_TRUE(waitFor([&] { return isIdle(*thread); }));
    EXPECT_EQ(texts(*thread).last(), "26");
    // Of the 26 messages known at the refresh, welcome included, 20 were shown, so one older page
    // brings the remaining 6.
    EXPECT_FALSE(thread->hasPreviousPage());
}

TEST_F(MessageThreadTests, DaysBeginAtMidnightOnTheDevice)
{
    Calendar::setZone(QTimeZone("Asia/Tokyo"));
    // Tokyo is nine hours ahead of UTC: 14:50 is 23:50 there on the 15th, and 15:10 below is 0:10
    // on the 16th. In UTC all three messages would share a day.
    Calendar::setNow(QDateTime({2026, 12, 15}, {14, 50}, Qt::UTC));
    writeAsProperty("Good afternoon");
    writeAsProperty("Good evening");
    Calendar::setNow(QDateTime({2026, 12, 15}, {15, 10}, Qt::UTC));
    writeAsProperty("Good morning");
    const auto thread = openThread();
    refresh(*thread);
    // The last row is the only one written after midnight in Tokyo. The row before it follows
    // another one of the same evening.
    EXPECT_TRUE(thread->isFirstOfItsDay(thread->count() - 1));
    EXPECT_FALSE(thread->isFirstOfItsDay(thread->count() - 2));
}

TEST_F(MessageThreadTests, DropsPageThatWasRequestedBeforeRefreshReplacedTheList)
{
    for (int index = 1; index <= 45; ++index)
        writeAsProperty(QString::number(index));
    const auto thread = openThread();
    refresh(*thread);
    const Rows rows(thread);
    // The list now shows 26 to 45. After these 25 messages, a refresh shows 51 to 70 instead.
    for (int index = 46; index <= 70; ++index)
        writeAsProperty(QString::number(index));
    injectFault({{"fault", "delay"}, {"amount", 300}, {"calls", "*get_messages"}, {"times", 1}});
    // Asks for the messages before 26. Put above 51 when it arrives late, that page would hide the
    // gap from 26 to 50.
    thread->downloadBeforeMessages();
    ASSERT_TRUE(waitFor([] { return servers().faults().list().isEmpty(); }));
    refresh(*thread);
    // Waits before it asks, since the delayed page may still be on its way. The condition is read
    // while a page is being downloaded, so the loop ends only after a wait that left no older
    // page.
    do {
        ASSERT_TRUE(waitFor([&] { return isIdle(*thread); }));
        thread->downloadBeforeMessages();
    } while (thread->hasPreviousPage());
    // 70 messages and the welcome.
    ASSERT_EQ(thread->count(), 71);
    for (int index = 1; index <= 70; ++index)
        EXPECT_EQ(texts(*thread)[index], QString::number(index));
}

TEST_F(MessageThreadTests, StopsAtFailedMessageAndSendsItFirstWhenResent)
{
    const auto thread = openThread();
    refresh(*thread);
    const Rows rows(thread);
    // Without a number of times the fault lasts until it is cleared, so retries fail as well.
    injectFault({{"fault", "status"}, {"amount", 500}, {"calls", "mobile.concierge"}});
    send(*thread, "first");
    send(*thread, "second");
    ASSERT_TRUE(waitFor([&] { return !thread->isSendingMessages(); }));
    // Both can be deleted, the second too, although it only waited behind the one that failed.
    EXPECT_TRUE(thread->canDeleteMessage(*(*thread)[1]));
    EXPECT_TRUE(thread->canDeleteMessage(*(*thread)[2]));

    servers().faults().clear();
    // The queue must keep its order: the second message may not overtake the first one when both
    // are sent again.
    thread->resendAllUnsentMessages();
    ASSERT_TRUE(waitFor([&] { return !thread->isSendingMessages(); }));
    refresh(*thread);
    EXPECT_EQ(texts(*thread).mid(1), QStringList({"first", "second"}));
}

TEST_F(MessageThreadTests, KeepsMessageWhosePageWasRequestedBeforeItWasSent)
{
    const auto thread = openThread();
    refresh(*thread);
    // The response is written at once and delivered late, so it lacks the message.
    injectFault({{"fault", "delay"}, {"amount", 400}, {"calls", "*get_messages"}, {"times", 1}});
    thread->downloadAfterMessages();
    ASSERT_TRUE(waitFor([] { return servers().faults().list().isEmpty(); }));
    send(*thread, "still here");
    // Idle means here that the message has been sent and the delayed page has arrived, in
    // whichever order.
    ASSERT_TRUE(waitFor([&] { return isIdle(*thread); }));
    EXPECT_EQ(texts(*thread).last(), "still here");
    refresh(*thread);
    // The refresh brings the server's copy, which must replace the local message rather than join
    // it.
    EXPECT_EQ(texts(*thread).mid(1), QStringList("still here"));
}

TEST_F(MessageThreadTests, ShowsSentMessageOnceIfServerCopyArrivesBeforeStoredMessages)
{
    auto thread = openThread();
    refresh(*thread);
    send(*thread, "Is there a lift?");
    ASSERT_TRUE(waitFor([&] { return !thread->isSendingMessages(); }));
    // Gives up the only strong reference of the test and keeps a weak one to see when the thread
    // is really gone. Otherwise openThread() could return the same object, with its messages still
    // in memory.
    const std::weak_ptr closed = std::exchange(thread, nullptr);
    ASSERT_TRUE(waitFor([&] { return closed.expired(); }));

    thread = openThread();
    refresh(*thread); // as a push does before the user opens the thread
    // The stored rows arrive last here. The sent message among them has to be recognised as the
    // one that the server has already delivered.
    thread->loadPersistedMessagesIfNeeded();
    ASSERT_TRUE(waitFor([&] { return !thread->isLoadingPersistedMessages(); }));
    EXPECT_EQ(texts(*thread).mid(1), QStringList("Is there a lift?"));
}

TEST_F(MessageThreadTests, RefreshesRequestOptionsAgainAfterFailure)
{
    const auto thread = openThread();
    const auto requests = thread->requestsViewModel();
    const auto refreshIfNeeded = [&] {
        requests->refreshReservationRequestsInfoIfNeeded();
        return waitFor([&] { return !requests->isRefreshingReservationRequestsInfo(); });
    };
    // The first call needs a refresh because nothing has been loaded yet.
    ASSERT_TRUE(refreshIfNeeded());
    EXPECT_TRUE(requests->reservationRequestsInfo());
    injectFault({{"fault", "drop"}, {"calls", "mobile.getRequestOptions"}});
    requests->refreshReservationRequestsInfo();
    ASSERT_TRUE(waitFor([&] { return !requests->isRefreshingReservationRequestsInfo(); }));
    // A failed refresh discards the earlier information, too.
    EXPECT_FALSE(requests->reservationRequestsInfo());
    servers().faults().clear();
    // Having succeeded once isn't enough to skip the refresh: after the failure it is needed
    // again.
    ASSERT_TRUE(refreshIfNeeded());
    EXPECT_TRUE(requests->reservationRequestsInfo());
}

TEST_F(MessageThreadTests, RefreshDuringAnotherOneBringsLaterChangesOfRequests)
{
    const auto requests = openThread()->requestsViewModel();
    // Returns while a refresh is in progress whose response was written before anything that the
    // test does next. The assertion inside leaves only this lambda, not the test.
    const auto startDelayedRefresh = [&] {
        injectFault({{"fault", "delay"}, {"amount", 400}, {"calls", "mobile.getRequestOptions"}, {"times", 1}});
        requests->refreshReservationRequestsInfo();
        ASSERT_TRUE(waitFor([] { return servers().faults().list().isEmpty(); }));
    };
    const QVariantMap question{{"bn", number}, {"status", "waiting_for_guest_response"}, {"text", "A cot is €9"}};
    startDelayedRefresh();
    control("answerRequest", question);
    // Asked for during the delayed refresh, whose response lacks the question. The completion must
    // therefore wait for a newer response, or no request would be found below.
    EXPECT_FALSE(errorOf([&](auto done) { requests->refreshReservationRequestsInfo(done); }));
    ASSERT_EQ(requests->requestsRequiringUserReply().size(), 1u);

    const qint64 cot = requests->requestsRequiringUserReply().front().identifier;
    startDelayedRefresh();
    // Changes the price of the same request and keeps the text, so the text alone can't reveal
    // that the question is a different one.
    QVariantMap higherPrice = question;
    higherPrice.insert({{"request_id", cot}, {"price", 45}});
    control("answerRequest", higherPrice);
    // The guest answers what was on the screen while the delayed refresh still carries the old
    // price. The reply must fail instead of accepting a price that the guest hasn't seen.
    const Error error =
        errorOf([&](auto done) { requests->sendUserReplyToRequestWithIdentifier(cot, true, "A cot is €9", done); });
    EXPECT_EQ(error.domain(), P2GQuestionChangedDomain);
}

TEST_F(MessageThreadTests, RemovesRequestThatPropertyRefused)
{
    const auto thread = openThread();
    refresh(*thread);
    const Rows rows(thread);
    injectFault({{"fault", "body"}, {"body", QVariantMap{{"status", "error"}}}, {"calls", "mobile.sendRequest"}});
    std::optional<Error> sent;
    thread->queueSpecialRequestForSending(
        std::make_shared<P2GLocalSpecialRequest>(CheckinTimeRequestType, QVariantMap{{"hour", "10"}}), {},
        [&](const Error &error) { sent = error; });
    // The request is shown as a row while it is being sent, next to the welcome. This has to be
    // observed before the refusal removes it.
    ASSERT_TRUE(waitFor([&] { return thread->count() == 2; }));
    ASSERT_TRUE(waitFor([&] { return sent.has_value(); }));
    // An error converts to true, so this expects the refusal to be reported.
    EXPECT_TRUE(*sent);
    EXPECT_EQ(thread->count(), 1);
}

TEST_F(MessageThreadTests, MakesRequestOnceAlthoughItsResponsesAreLost)
{
    const auto thread = openThread();
    refresh(*thread);
    const auto send = [&](int times) {
        // The server carries out the request, but its response is cut off, so the application
        // can't tell from it whether the request has arrived.
        injectFault({{"fault", "truncate"}, {"calls", "mobile.sendRequest"}, {"times", times}});
        std::optional<Error> sent;
        thread->queueSpecialRequestForSending(
            std::make_shared<P2GLocalSpecialRequest>(ParkingPlaceRequestType, QVariantMap{{"quantity", 1}}), {},
            [&](const Error &error) { sent = error; });
        // The completion writes to a local variable, so the lambda has to wait for it. It can't
        // use ASSERT_TRUE, which needs a function that returns nothing.
        EXPECT_TRUE(waitFor([&] { return sent.has_value(); }));
        servers().faults().clear();
        return *sent;
    };
    // Also prevents looking the request up on the server. The first send() clears this fault
    // together with its own, so the later ones can look it up.
    injectFault({{"fault", "drop"}, {"calls", "mobile.getRequestOptions"}});
    EXPECT_TRUE(send(3)) << "nobody knows whether it has arrived";
    // Several tries with lost responses still count as one request.
    EXPECT_EQ(requestsOnServer(*thread), 1u);
    // The same request after an unknown outcome is taken for the earlier one, so the server still
    // has one afterwards.
    EXPECT_FALSE(send(1)) << "the guest tries again";
    EXPECT_EQ(requestsOnServer(*thread), 1u);
    // The previous request has been confirmed, so this is a new one. Its responses are lost again,
    // but now it can be found among the requests on the server, hence no error.
    EXPECT_FALSE(send(3)) << "another one, which is found on the server";
    EXPECT_EQ(requestsOnServer(*thread), 2u);
}

TEST_F(MessageThreadTests, ReportsOnceWhatBecameOfFailedRequest)
{
    const auto thread = openThread();
    refresh(*thread);
    std::vector<bool> outcomes;
    // Records true for success and false for an error, in the order in which the completions are
    // called.
    const auto request = [&] {
        thread->queueSpecialRequestForSending(
            std::make_shared<P2GLocalSpecialRequest>(ParkingPlaceRequestType, QVariantMap{{"quantity", 1}}), {},
            [&](const Error &error) { outcomes.push_back(!error); });
    };
    const auto requestAndRefresh = [&] {
        request();
        EXPECT_TRUE(waitFor([&] { return !outcomes.empty(); }));
        refresh(*thread);
    };
    // Nothing may be reported while the user is signed out. The outcome has to wait until the same
    // account returns.
    const auto expireSession = [&] {
        TestAccount::signOut(AccountSession::End::TokenExpired);
        EXPECT_FALSE(waitFor([&] { return !outcomes.empty(); }, 1500));
        signIn(DemoAccount::ThreeStays);
    };
    const struct
    {
        // What happens between the failure of the request and the late answer to the question
        // whether it has arrived, and then the outcomes and the total of requests expected from
        // it.
        std::function<void()> meanwhile;
        std::vector<bool> outcomes;
        size_t requestsOnServer;
        // Can be longer, so that a second request is finished and the thread refreshed before the
        // late answer arrives.
        int delay = 1000;
    } cases[] = {{[&] { send(*thread, "Is there a lift?"); }, {false}, 0},
                 {request, {true}, 1},
                 {requestAndRefresh, {true, true}, 2, 5000},
                 {expireSession, {true}, 3}};
    // The cases share a reservation, so the totals 0, 1, 2, 3 add up: nothing arrives in the first
    // case and exactly one request in each later one, even where the guest asks twice.
    for (const auto &each : cases) {
        SCOPED_TRACE(&each - cases);
        // Three dropped calls use up the tries of the first request, so that the application has
        // to look on the server.
        injectFault({{"fault", "drop"}, {"calls", "mobile.sendRequest"}, {"times", 3}});
        injectFault({{"fault", "delay"}, {"amount", each.delay}, {"calls", "mobile.getRequestOptions"}, {"times", 1}});
        request();
        // Empty once all three tries were dropped and the delayed look-up has reached the server.
        ASSERT_TRUE(waitFor([] { return servers().faults().list().isEmpty(); }));
        each.meanwhile();
        EXPECT_TRUE(waitFor([&] { return outcomes.size() >= each.outcomes.size(); }));
        // Waits on purpose for something that must not happen: a further outcome.
        EXPECT_FALSE(waitFor([&] { return outcomes.size() > each.outcomes.size(); }, 1500));
        // Also empties the list for the next case.
        EXPECT_EQ(std::exchange(outcomes, {}), each.outcomes);
        EXPECT_EQ(requestsOnServer(*thread), each.requestsOnServer);
    }
}

TEST_F(MessageThreadTests, ReplacesAnsweredOfferAndMarksItsMessage)
{
    control("answerRequest", {{"bn", number}, {"status", "waiting_for_guest_response"}, {"text", "Breakfast for 12?"}});
    const auto thread = openThread();
    refresh(*thread);
    const Rows rows(thread);
    const auto requests = thread->requestsViewModel();
    // Refreshing the messages doesn't stand in for this: the requests that need a reply are loaded
    // by their own call.
    requests->refreshReservationRequestsInfo();
    ASSERT_TRUE(waitFor([&] { return !requests->requestsRequiringUserReply().empty(); }));
    const qint64 offer = requests->requestsRequiringUserReply().front().identifier;
    const int index = thread->indexForSubmittedRequestIdentifier(offer);
    ASSERT_EQ(index, 1);

    std::optional<Error> replied;
    requests->sendUserReplyToRequestWithIdentifier(offer, true, "Breakfast for 12?", [&](const Error &error) {
        replied = error;
        // The offer must already be gone when the completion runs, so that whoever reacts to it
        // can't show the offer again.
        EXPECT_TRUE(requests->requestsRequiringUserReply().empty());
    });
    ASSERT_TRUE(waitFor([&] { return replied.has_value(); }));
    EXPECT_FALSE(*replied);
    // The result of the reply is a newer message on the server. The row of the offer stays, and
    // the newer message is found through it.
    thread->downloadAfterMessages();
    ASSERT_TRUE(waitFor([&] { return isIdle(*thread); }));
    const auto final = thread->finalMessageSuperseding(*std::dynamic_pointer_cast<P2GRemoteMessage>((*thread)[index]));
    ASSERT_TRUE(final);
    EXPECT_EQ(final->submittedRequestStatus, SubmittedRequestStatus::ApprovedCharge);
}

TEST_F(MessageThreadTests, CountsEachReadMessageOnce)
{
    for (const char *text : {"one", "two", "three"})
        writeAsProperty(text);
    const auto thread = openThread();
    refresh(*thread);
    ASSERT_TRUE(waitFor([&] { return !inbox().isRefreshingThreads(); }));
    const auto unread = [&] { return inbox().numberOfUnreadMessagesInThread(*thread->thread()); };
    // The welcome and the three messages written above are unread, and the rest belongs to other
    // threads of the account.
    const int unreadElsewhere = inbox().unreadMessagesCount() - 4;
    EXPECT_EQ(unread(), 4);
    // Holds back the responses, so the counts below must fall at once and not when the server
    // confirms.
    injectFault({{"fault", "delay"}, {"amount", 100}, {"calls", "*set_read"}});
    for (const int index : {1, 2, 3}) {
        thread->markMessageAsRead(*std::dynamic_pointer_cast<P2GRemoteMessage>((*thread)[index]));
        // Reading a message includes those above it: row 1 takes the welcome along, so 4 becomes
        // 2, then 1, then 0. Counting the welcome again for a later row would give too little.
        EXPECT_EQ(unread(), 3 - index);
    }
    EXPECT_EQ(inbox().unreadMessagesCount(), unreadElsewhere);

    std::optional<Error> marked;
    thread->markAsReadMessageWithIdentifier("99", [&](const Error &error) { marked = error; });
    ASSERT_TRUE(waitFor([&] { return marked.has_value(); }));
    // The server's own view must agree, and the refresh must not bring back unread messages.
    refresh(*thread);
    EXPECT_EQ(unread(), 0);
}

TEST_F(MessageThreadTests, PageRequestedBeforeReadMarkDoesNotMakeMessagesUnread)
{
    const auto thread = openThread();
    refresh(*thread);
    ASSERT_TRUE(waitFor([&] { return !inbox().isRefreshingThreads(); }));
    EXPECT_EQ(inbox().numberOfUnreadMessagesInThread(*thread->thread()), 1);
    injectFault({{"fault", "delay"}, {"amount", 200}, {"calls", "*get_messages"}, {"times", 1}});
    std::optional<Error> refreshed, marked;
    thread->refreshMessages([&](bool, const Error &error) { refreshed = error; });
    // From here on the page has been written, with the welcome still unread, but not delivered.
    ASSERT_TRUE(waitFor([&] { return servers().faults().list().isEmpty(); }));
    thread->markAsReadMessageWithIdentifier(thread->lastRemoteMessage()->identifier,
                                            [&](const Error &error) { marked = error; });
    // Either may finish first. The older page must not undo the mark in any order.
    ASSERT_TRUE(waitFor([&] { return refreshed && marked; }));
    EXPECT_EQ(inbox().numberOfUnreadMessagesInThread(*thread->thread()), 0);
}

TEST_F(MessageThreadTests, InboxCountsNewMessageAfterEarlierOnesWereRead)
{
    const auto thread = openThread();
    refresh(*thread);
    ASSERT_TRUE(waitFor([&] { return !inbox().isRefreshingThreads(); }));
    std::optional<Error> marked;
    thread->markAsReadMessageWithIdentifier(thread->lastRemoteMessage()->identifier,
                                            [&](const Error &error) { marked = error; });
    ASSERT_TRUE(waitFor([&] { return marked.has_value(); }));
    // The thread has just been read, so only other threads count here.
    const int unreadElsewhere = inbox().unreadMessagesCount();

    writeAsProperty("Your room is ready");
    inbox().refreshThreads();
    ASSERT_TRUE(waitFor([&] { return !inbox().isRefreshingThreads(); }));
    EXPECT_EQ(inbox().unreadMessagesCount(), unreadElsewhere + 1);
}

TEST_F(MessageThreadTests, InboxKeepsMessageThatArrivesDuringRefresh)
{
    const auto thread = openThread();
    ASSERT_TRUE(waitFor([&] { return !inbox().isRefreshingThreads(); }));
    injectFault({{"fault", "delay"}, {"amount", 200}, {"calls", "*overview"}, {"times", 1}});
    inbox().refreshThreads();
    ASSERT_TRUE(waitFor([&] { return servers().faults().list().isEmpty(); }));
    // The delayed overview was written before this message, so only the refresh of the thread can
    // bring it.
    writeAsProperty("Your room is ready");
    refresh(*thread);
    // The overview arrives last and is older than what the thread already knows. It must not
    // replace the newer message.
    ASSERT_TRUE(waitFor([&] { return !inbox().isRefreshingThreads(); }));
    const int index = inbox().indexOfThreadWithIdentifier(number);
    // The index is used below, so a missing thread has to end the test here.
    ASSERT_GE(index, 0);
    EXPECT_EQ(inbox()[index].recentMessages.back()->text, "Your room is ready");
}

TEST_F(MessageThreadTests, InboxShowsStoredThreadsWithoutConnection)
{
    writeAsProperty("Welcome");
    bool isRefreshed = false;
    inbox().refreshThreads([&](bool, const Error &) { isRefreshed = true; });
    ASSERT_TRUE(waitFor([&] { return isRefreshed; }));
    const auto thread = openThread(); // its messages are loaded after everything has been stored
    thread->loadPersistedMessagesIfNeeded();
    ASSERT_TRUE(waitFor([&] { return !thread->isLoadingPersistedMessages(); }));

    // Every call fails from now on, so whatever appears afterwards comes from storage.
    injectFault({{"fault", "drop"}, {"calls", "*"}});
    // A second model instead of the shared one, which still has its threads in memory.
    const auto afterRestart = std::make_shared<P2GMessageThreadsViewModel>();
    EXPECT_TRUE(waitFor([&] { return afterRestart->indexOfThreadWithIdentifier(number) >= 0; }));
    EXPECT_EQ(afterRestart->count(), inbox().count());
    EXPECT_EQ(afterRestart->unreadThreadsCount(), inbox().unreadThreadsCount());
}

TEST_F(MessageThreadTests, ContinuesWhenTheSameUserReturnsAfterExpiredSession)
{
    const auto thread = openThread();
    refresh(*thread);
    const int count = thread->count();
    std::optional<Error> refreshed;
    // Still under way when the session expires. Its completion has to be called after the return,
    // not with an error before it.
    thread->refreshMessages([&](bool, const Error &error) { refreshed = error; });
    TestAccount::signOut(AccountSession::End::TokenExpired);
    const auto message = std::make_shared<P2GLocalMessage>("written meanwhile");
    thread->queueMessageForSending(message);
    // Without a session the message fails at once instead of waiting in the queue.
    EXPECT_EQ(thread->sendingStatusForEntity(*message), P2GMessageSendingStatus::Failed);
    std::optional<Error> requested;
    thread->queueSpecialRequestForSending(
        std::make_shared<P2GLocalSpecialRequest>(ParkingPlaceRequestType, QVariantMap{{"quantity", 1}}), {},
        [&](const Error &error) { requested = error; });
    // Message and request are both shown, although neither can be sent yet.
    ASSERT_TRUE(waitFor([&] { return thread->count() == count + 2; }));

    signIn(DemoAccount::ThreeStays);
    // The thread outlives the expired session, so its rows and pending completions continue.
    EXPECT_EQ(openThread(), thread);
    ASSERT_TRUE(waitFor([&] { return refreshed && requested; }));
    EXPECT_FALSE(*refreshed);
    EXPECT_FALSE(*requested);
    refresh(*thread);
    EXPECT_TRUE(texts(*thread).contains("written meanwhile"));
    // Nobody resent the message: the return of the user was enough.
    EXPECT_NE(thread->sendingStatusForEntity(*message), P2GMessageSendingStatus::Failed);
}

TEST_F(MessageThreadTests, ShowsNothingOfAnotherAccount)
{
    const auto thread = openThread();
    refresh(*thread);
    // Leaves a message behind that may be stored or still on its way when the user signs out.
    send(*thread, "written by the first account");
    TestAccount::signOut();
    EXPECT_EQ(inbox().count(), 0);
    EXPECT_FALSE(openThread());

    signIn(DemoAccount::FourStays);
    const auto foreign = openThread();
    // Loads what is stored under the same reservation number before asking the server, so that
    // leftovers of the first account would show up.
    foreign->loadPersistedMessagesIfNeeded();
    ASSERT_TRUE(waitFor([&] { return !foreign->isLoadingPersistedMessages(); }));
    std::optional<Error> refreshed;
    foreign->refreshMessages([&](bool, const Error &error) { refreshed = error; });
    ASSERT_TRUE(waitFor([&] { return refreshed.has_value(); }));
    // The reservation isn't one of this account, so the server refuses and the thread stays empty.
    EXPECT_TRUE(*refreshed);
    EXPECT_EQ(foreign->count(), 0);
}

// Connections drop, responses are lost or late, and the application restarts. Each message must arrive once and in
// order, or be shown as failed until it is sent again.
TEST_F(MessageThreadTests, DeliversEachMessageOnceDespiteFaults)
{
    // A fixed seed makes each run draw the same faults in the same order, so a failure can be
    // repeated.
    WorldRandom random(WorldRandom::seed(2027, 8));
    auto thread = openThread();
    QStringList written;
    for (int round = 0; round < 40; ++round) {
        const char *faults[] = {"drop", "truncate", "delay", "status"};
        const char *calls[] = {"mobile.concierge", "*get_messages"};
        // A fault takes from the amount what it needs: a delay is short in rounds 2, 6, 10 and so
        // on and long in the others.
        injectFault({{"fault", random.of(faults)},
                     {"amount", round % 4 == 2 ? 30 : 500},
                     {"calls", random.of(calls)},
                     {"times", 1 + random.below(3)}});
        written << "Message " + QString::number(round);
        send(*thread, written.last());
        if (random.chance(0.5))
            thread->refreshMessages();
        if (random.chance(0.4))
            ASSERT_TRUE(waitFor([&] { return isIdle(*thread); }));
        // Cleared before the resend, so that what failed in this round has a chance before the
        // next message is written.
        servers().faults().clear();
        if (random.chance(0.2)) { // a restart
            ASSERT_TRUE(waitFor([&] { return isIdle(*thread); }));
            // The old thread must be released first. In a single assignment openThread() would run
            // while it still exists and could return it.
            thread = nullptr;
            thread = openThread();
            thread->loadPersistedMessagesIfNeeded();
            ASSERT_TRUE(waitFor([&] { return !thread->isLoadingPersistedMessages(); }));
        }
        thread->resendAllUnsentMessages();
    }
    ASSERT_TRUE(waitFor([&] { return isIdle(*thread); }));
    // Faults no longer occur, so this delivers whatever failed last.
    thread->resendAllUnsentMessages();
    ASSERT_TRUE(waitFor([&] { return isIdle(*thread); }));
    refresh(*thread);
    while (thread->hasPreviousPage()) {
        thread->downloadBeforeMessages();
        ASSERT_TRUE(waitFor([&] { return isIdle(*thread); }));
    }
    // All 40 texts, each once and in the order of writing. A message delivered twice or overtaken
    // by a later one would show up here.
    EXPECT_EQ(texts(*thread).mid(1), written);
}
