/*
 * Tests how a change is sent when responses get lost, the server refuses, the user is interrupted
 * or the application restarts. The server method counts its calls and the changes it makes, and
 * returns the number of the change, which tells a repeated change from a new one. make() sends one
 * change and moves a held clock forward until the completion arrives, so waiting for a repeat
 * takes no real time.
 */
#include "Core/Networking/Changes/KeptIDs.h"
#include "Core/Networking/Changes/SendChange.h"
#include "Core/Networking/ServersUnderTest.h"
#include "Core/Support/Identity/AccountSession.h"
#include "Platform/Foundation/Calendar.h"
#include "Platform/Foundation/Clock.h"
#include "Platform/Foundation/Singletons.h"
#include "Platform/Storage/AppFolders.h"
#include "Platform/Storage/FileWriting.h"
#include "Platform/Storage/PropertyList.h"
#include "Support/FullDisk.h"
#include "servers/Methods/ServerMethods.h"

namespace {

// A refused call raises only calls. A repeat with the same ID must not raise made, or made would
// be 3 after two lost responses.
struct CountedChanges
{
    int calls = 0, made = 0;
};

QVariant makeChange(const ServerCall &call, World &world)
{
    auto &changes = world.state<CountedChanges>();
    ++changes.calls;
    if (call.flag("refused"))
        return serverFault(ServerFaultCode::NotFound, call, "refused");
    return QVariantMap{{"made", ++changes.made}};
}
SERVER_METHOD("mobile.makeChange", makeChange);

class MakeChange : public RZKXMLRequestConfig
{
public:
    QString receiver() const override { return "mobile.makeChange"; }
};

} // namespace

class SendChangeTests : public ServersUnderTest
{
protected:
    SendChangeTests() { Clock::hold(); }

    // Without a name, its ID is only for this call.
    Response make(const QString &name = {}, const std::function<void()> &meanwhile = [] {})
    {
        const int earlier = calls();
        std::optional<Response> came;
        const auto finished = [&](const QVariant &content, const Error &error) {
            EXPECT_FALSE(came) << "completed twice";
            came = {content, error};
        };
        // A named change can report through either callback, so both lead to finished, which fails
        // the test if it runs twice.
        const auto handle = name.isEmpty() ? sendChange(request, finished)
                                           : sendChange({.name = name}, changeAttempt(request, finished),
                                                        [&](const Error &error) { finished({}, error); });
        EXPECT_TRUE(waitFor([&] {
            // The clock moves only here, by 0.01 a poll. Once the server has received this call,
            // meanwhile runs at each further poll.
            Clock::advance(0.01);
            if (calls() > earlier)
                meanwhile();
            return came.has_value();
        }));
        // After a timeout this gives an empty response, so the test fails without reading an empty
        // optional.
        return came.value_or(Response());
    }
    int made(const QString &name = {}) { return make(name).content.toMap()["made"].toInt(); }

    static int calls() { return servers().world().state<CountedChanges>().calls; }
    // Acts as a new launch: what is still known afterwards must come from storage. The server
    // configuration and the held clock have to be set up again after the reset.
    static void restart()
    {
        Singletons::reset(Singletons::Lifetime::Application);
        RZServerConfigurationManager::instance().setProduction(servers().description());
        Clock::hold();
    }
    static void loseResponses(int times)
    {
        // The server handles the call, but its response arrives cut off, so the client can't know
        // whether the change was made.
        injectFault({{"fault", "truncate"}, {"calls", "mobile.makeChange"}, {"times", times}});
    }
    static QList<KeptChange> orders()
    {
        std::optional<QList<KeptChange>> found;
        KeptIDs::instance().findOrders([&](const QList<KeptChange> &orders) { found = orders; });
        EXPECT_TRUE(waitFor([&] { return found.has_value(); }));
        return *found;
    }

    MakeChange request;
};

TEST_F(SendChangeTests, RepeatsUntilResponseArrives)
{
    // The third try gets through, and the result 1 shows that the server took all three for one
    // change.
    loseResponses(2);
    EXPECT_EQ(made(), 1);
}

TEST_F(SendChangeTests, MakesSameChangeAgainOnNextTap)
{
    // Three losses use up the tries. The server has made the change all the same, so the next tap,
    // which gets a new ID, makes number 2.
    loseResponses(3);
    EXPECT_TRUE(isUnanswered(make().error));
    EXPECT_EQ(made(), 2);
}

TEST_F(SendChangeTests, ReportsRefusalWithoutRepeating)
{
    request.setObject(1, "refused");
    const Error error = make().error;
    EXPECT_TRUE(error);
    EXPECT_FALSE(isUnanswered(error));
    EXPECT_EQ(calls(), 1);
}

TEST_F(SendChangeTests, IsNotRepeatedAfterSleepOfflineOrForNextUser)
{
    const std::pair<const char *, std::function<void()>> interruptions[] = {
        {"sleep", [] { Calendar::startAt(Calendar::now().addSecs(8 * 3600)); }},
        {"loss of the network", [] { NetworkMonitor::simulate(NetworkState{.kind = NetworkKind::None}); }},
        {"sign-out", [] { AccountSession::end(AccountSession::End::SignedOut); }}};
    for (const auto &[name, interrupt] : interruptions) {
        for (const int moment : {1, 50}) { // while the response is being lost, and in the second before the repeat
            loseResponses(1);
            int moments = 0;
            const auto interruptOnce = [&] {
                // Equality makes the interruption happen once, although this runs at each poll.
                // Moment 50 comes 49 steps of 0.01 after the first, about half a second.
                if (++moments == moment)
                    interrupt();
            };
            const Error error = make({}, interruptOnce).error;
            EXPECT_TRUE(isUnanswered(error)) << name << " at " << moment;
            // Even offline, the error must say that the outcome is unknown, since the server may
            // have made the change already.
            EXPECT_FALSE(isNotConnectedToNetworkError(error)) << name << " at " << moment;
            // Restores the network for the next round.
            NetworkMonitor::simulate({});
        }
    }
}

TEST_F(SendChangeTests, KeepsIDOfPurchaseUntilResponseArrives)
{
    loseResponses(3);
    EXPECT_TRUE(isUnanswered(make("pass 1").error));
    restart();
    const QVariantMap isBusy{{"code", 1007}, {"message", "too many requests"}};
    injectFault({{"fault", "body"}, {"body", isBusy}, {"calls", "mobile.makeChange"}, {"times", 1}});
    // Change 1 was made before the restart, but its response was lost. Error 1007 doesn't settle
    // it, so the ID stays. "pass 2" has its own ID and makes number 2, then "pass 1" gets its old
    // number 1, which ends the use of that ID, and the next "pass 1" makes number 3.
    EXPECT_EQ(make("pass 1").error.code(), 1007);
    EXPECT_EQ(made("pass 2"), 2);
    EXPECT_EQ(made("pass 1"), 1);
    EXPECT_EQ(made("pass 1"), 3) << "after a response, it is a new one";
}

TEST_F(SendChangeTests, ForgetsIDOfPurchaseButNotOfOrderAfterDay)
{
    KeptIDs::instance().keep({.name = "order", .isOrder = true}, [](const auto &...) {});
    loseResponses(3);
    make("pass 1");
    // One second past the day, the ID of "pass 1" has expired and the change is made anew as
    // number 2, while the order is still found.
    Calendar::startAt(Calendar::now().addDays(1).addSecs(1));
    EXPECT_EQ(made("pass 1"), 2);
    EXPECT_EQ(orders().size(), 1);
}

TEST_F(SendChangeTests, SendsNothingWhenIDOfPurchaseCannotBeWritten)
{
    // The ID has to be on disk before anything is sent, because after a restart an unsaved ID
    // could not be used to repeat the change.
    const FullDisk full;
    EXPECT_TRUE(make("pass 1").error.is(fileErrorDomain, int(FileError::CannotWrite)));
    EXPECT_EQ(calls(), 0);
}

TEST_F(SendChangeTests, KeepsOnlyOrdersOfEarlierVersion)
{
    const auto change = [](const char *subject, const char *id) {
        return QVariantMap{{"user", 7},
                           {"subject", KeptIDs::hashed(subject)},
                           {"wanted", KeptIDs::hashed("double room")},
                           {"sender", KeptIDs::hashed("ada@example.com")},
                           {"id", id}};
    };
    // Both entries differ only in subject and ID. Subjects are stored as hashes, so the
    // reservation can be recognised as an order only by comparing hashes.
    const QVariantList changes{change("new reservation", "1"), change("new card", "2")};
    ASSERT_FALSE(PropertyList::writeFile(AppFolders::applicationSupport() + "/Changes.plist",
                                         QVariantMap{{"version", 1}, {"changes", changes}}));
    const QList<KeptChange> kept = orders();
    ASSERT_EQ(kept.size(), 1);
    EXPECT_EQ(kept.first().id, "1");
    EXPECT_EQ(kept.first().user, 7);
}
