#include "Core/Networking/Changes/SendChange.h"
#include "Core/Networking/ServersUnderTest.h"
#include "Core/Support/Identity/AccountSession.h"
#include "Core/Support/Identity/RequestIdentity.h"
#include "Platform/Foundation/Clock.h"
#include "Platform/Foundation/Singletons.h"
#include "Platform/Storage/AppFolders.h"
#include "Platform/Storage/PropertyList.h"
#include "servers/Methods/ServerMethods.h"

namespace {

struct CountedChanges
{
    int calls = 0, made = 0;
};

QVariant countChange(const ServerCall &call, World &world)
{
    auto &changes = world.state<CountedChanges>();
    ++changes.calls;
    if (call.flag("refused"))
        return serverFault(ServerFaultCode::NotFound, call, "refused");
    return QVariantMap{{"made", ++changes.made}};
}
SERVER_METHOD("mobile.countChange", countChange);

class CountChange : public RZKXMLRequestConfig
{
public:
    QString receiver() const override { return "mobile.countChange"; }
};

} // namespace

class SendChangeTests : public ServersUnderTest
{
protected:
    SendChangeTests() { Clock::hold(); }

    Response make(const ServerChange &change, bool isRefused = false)
    {
        CountChange request;
        request.setObject(int(isRefused), "refused");
        std::optional<Response> came;
        const auto handle = sendChange(change, request, [&](const QVariant &content, const Error &error) {
            EXPECT_FALSE(came) << "completed twice";
            came = {content, error};
        });
        EXPECT_TRUE(waitFor([&] {
            Clock::advance(0.01);
            return came.has_value();
        }));
        return came.value_or(Response());
    }
    int made(const ServerChange &change) { return make(change).content.toMap()["made"].toInt(); }

    static void restart()
    {
        Singletons::reset(Singletons::Lifetime::Application);
        RZServerConfigurationManager::instance().setProduction(servers().description());
        Clock::hold();
    }
    static void loseResponses(int times)
    {
        injectFault({{"fault", "truncate"}, {"calls", "mobile.countChange"}, {"times", times}});
    }
    static void setUser(qint64 user)
    {
        RequestIdentity::change([=](RequestIdentity &identity) { identity.userID = user; });
    }

    const ServerChange cancel{"stay 1", "cancelled"};
};

TEST_F(SendChangeTests, RepeatsUntilResponseArrives)
{
    loseResponses(2);
    EXPECT_EQ(made(cancel), 1);
}

TEST_F(SendChangeTests, KeepsIDOfUnansweredChangeAfterRestart)
{
    loseResponses(3);
    EXPECT_TRUE(isUnanswered(make(cancel).error));
    restart();
    EXPECT_EQ(made({"stay 2", "cancelled"}), 2);
    EXPECT_EQ(made(cancel), 1);
    EXPECT_EQ(made(cancel), 3) << "after an answer, it is a new change";
}

TEST_F(SendChangeTests, DropsHashesOfFormerVersionThatMayBeOfCardNumbers)
{
    const ServerChange order{"new stay", "double room", false, "ada@example.com"};
    loseResponses(6);
    make({"new card 4111111111111111", "added"});
    make(order);
    const QString path = AppFolders::applicationSupport() + "/Changes.plist";
    QVariantMap stored = PropertyList::readFile(path).toMap();
    ASSERT_EQ(stored["changes"].toList().size(), 2);
    stored.remove("version");
    ASSERT_FALSE(PropertyList::writeFile(path, stored));

    restart();
    EXPECT_EQ(made(order), 2) << "isn't made again";
    EXPECT_TRUE(waitFor([&] { return PropertyList::readFile(path).toMap()["changes"].toList().isEmpty(); }));
}

TEST_F(SendChangeTests, UsesNewIDOnceStateHasChanged)
{
    loseResponses(3);
    make({"stay 1", "May"});
    EXPECT_EQ(made({"stay 1", "June"}), 2);
    EXPECT_EQ(made({"stay 1", "May"}), 3);
}

TEST_F(SendChangeTests, ReportsRefusalWithoutRepeating)
{
    const Error error = make(cancel, true).error;
    EXPECT_TRUE(error);
    EXPECT_FALSE(isUnanswered(error));
    EXPECT_EQ(servers().world().state<CountedChanges>().calls, 1);
    EXPECT_EQ(made(cancel), 1);
}

TEST_F(SendChangeTests, KeepsIDForSameUserOnly)
{
    setUser(1);
    loseResponses(3);
    make(cancel);
    AccountSession::end(AccountSession::End::TokenExpired);
    setUser(2);
    EXPECT_EQ(made(cancel), 2);
    AccountSession::end(AccountSession::End::SignedOut);
    EXPECT_EQ(made(cancel), 3);
    setUser(1);
    EXPECT_EQ(made(cancel), 1);
}

TEST_F(SendChangeTests, KeepsIDWhenSessionExpiresAfterLostResponse)
{
    setUser(1);
    loseResponses(3);
    make(cancel);
    AccountSession::end(AccountSession::End::TokenExpired);
    setUser(0);
    EXPECT_EQ(made(cancel), 1);
}

TEST_F(SendChangeTests, KeepsIDOfSignedOutUserForSameEmailOnly)
{
    const ServerChange adas{"new stay", "double room", false, "ada@example.com"};
    ServerChange graces = adas;
    graces.sender = "grace@example.com";
    loseResponses(3);
    make(adas);
    EXPECT_EQ(made(graces), 2);
    setUser(1);
    EXPECT_EQ(made(graces), 3);
    EXPECT_EQ(made(adas), 1);
}
