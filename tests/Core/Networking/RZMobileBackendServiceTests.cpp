/*
 * Sends calls through the backend service to local test servers and checks what reaches the
 * caller: content, typed responses, errors, token headers, retries and cancellation. Two fixtures
 * are used: one injects faults into a simulated backend through servers(), the other scripts an
 * answer with said, status and headers and then inspects the request that was received. Calls are
 * asynchronous, so a test starts one and waits until a captured variable changes. A RequestHandle
 * cancels its call when it is destroyed, so a test either keeps the handle or detaches it.
 */
#include "Core/DataModel/Responses/Application/RZJSONCurrencies.h"
#include "Core/DataModel/Responses/RZJSONSuccess.h"
#include "Core/Networking/ErrorOf.h"
#include "Core/Networking/ListeningServer.h"
#include "Core/Networking/RPCManager.h"
#include "Core/Networking/RZTokenManager.h"
#include "Core/Networking/ServersUnderTest.h"
#include "Core/Support/Errors/ResvanaError.h"
#include "Core/Support/Storage/KeyValueStorage.h"
#include "Kernio/RZKKeyChain.h"
#include "Platform/Foundation/Clock.h"
#include "Platform/URLLoading/URLError.h"

#include <QRandomGenerator>

namespace {

using RZMobileBackendServiceTests = ServersUnderTest;

class ServiceTests : public ListeningServer
{
protected:
    static RZMobileBackendService &service() { return backend(); }

    // Makes the call synchronous for the test by handing errorOf's callback to the service.
    // Content is dropped, so a test that needs it passes its own completion.
    static Error send(const RZKRequisition &request)
    {
        return errorOf([&](auto done) { return service().send(request, done); });
    }
};

} // namespace

TEST_F(RZMobileBackendServiceTests, RemovesCharactersThatReverseFollowingText)
{
    // The override U+202E and the isolates U+2067 and U+2069 must go, both in a plain string and
    // inside a list. The mark U+200F and the non-ASCII letters must survive, so a filter that
    // drops all invisible or non-ASCII characters would fail here.
    const QVariantMap room{{"name", u"Double room\u202E"_qs},
                           {"beds", QStringList{u"\u2067Twin\u2069"_qs, u"Ä–é\u200F"_qs}}};
    respondWith("mobile.getRoom", QJsonDocument::fromVariant(room).toJson());
    const QVariantMap received = send(RZKRequisition("mobile.getRoom")).content.toMap();
    EXPECT_EQ(received["name"], "Double room");
    EXPECT_EQ(received["beds"].toStringList(), (QStringList{"Twin", u"Ä–é\u200F"_qs}));
}

TEST_F(RZMobileBackendServiceTests, ReportsEachFailureAsError)
{
    const auto isLost = [](const Error &error) { return error.is("NSURLErrorDomain", URLError::ConnectionLost); };
    const RZKRequisition rates("resvanas.getCurrencyExchangeRates", {{"base_currency", "EUR"}});
    const struct
    {
        QVariantMap fault;
        // An empty error stands for success: a delayed answer is still a good one. An HTML page
        // and a 502 status both end as the bad response error, while fault 1009 must arrive as the
        // invalid token code.
        Error expected;
    } cases[] = {
        {{{"fault", "delay"}, {"amount", 100}}, {}},
        {{{"fault", "drop"}}, URLError::make(URLError::ConnectionLost, {})},
        {{{"fault", "truncate"}}, URLError::make(URLError::ConnectionLost, {})},
        {{{"fault", "html"}}, badResponseError()},
        {{{"fault", "status"}, {"amount", 502}}, badResponseError()},
        {{{"fault", "fault"}, {"amount", 1009}}, {RPCErrorDomain, RPCErrorCodeAuthTokenInvalid}},
        {{{"fault", "expiredCertificate"}}, URLError::make(URLError::CertificateHasBadDate, {})},
    };
    for (const auto &each : cases) {
        // Faults would otherwise carry over from the previous case.
        servers().faults().clear();
        ASSERT_EQ(servers().faults().set(each.fault), "");
        // A certificate is examined during the handshake, so a connection kept from an earlier
        // case would let the expired one go unnoticed.
        servers().dropConnections();
        // At most six sends are made per case: this one and five repeats while a lost connection
        // is reported unexpectedly. The drop and truncate cases expect that error and therefore
        // keep the first result.
        Error error = send(rates).error;
        // That an idle connection is gone may only be noticed by the next call on it.
        for (int tries = 0; tries < 5 && isLost(error) && !isLost(each.expected); ++tries)
            error = send(rates).error;
        // Domain and code are compared, not the message or other details.
        EXPECT_TRUE(error.is(each.expected.domain(), each.expected.code()))
            << each.fault["fault"].toString().toStdString() << ": " << error.domain().toStdString() << error.code();
    }
}

TEST_F(RZMobileBackendServiceTests, ToleratesWrongFieldTypes)
{
    ASSERT_EQ(servers().faults().set({{"fault", "wrongTypes"}}), "");
    const RZKRequisition rates("resvanas.getCurrencyExchangeRates", {{"base_currency", "EUR"}});
    std::shared_ptr<const RZJSONCurrencies> response;
    // The handle is a temporary, so without detach the call would be cancelled at the end of this
    // statement.
    backend()
        .sendRequestWithConfiguration<RZJSONCurrencies>(
            rates, DispatchQueue::main(), [&](const auto &currencies, const Error &) { response = currencies; })
        .detach();
    // An error leaves the response null, so this wait also proves that wrong types didn't fail the
    // whole call. The badly typed field just ends up empty.
    ASSERT_TRUE(waitFor([&] { return response != nullptr; }));
    EXPECT_TRUE(response->exchange_rates.empty());
}

TEST_F(ServiceTests, ParsesTypedResponseOrFails)
{
    const struct
    {
        const char *said;
        // Each body is requested once as an object and once as a list. A single object counts as a
        // list of one, and a list drops entries that can't be parsed: [{"success": 1}, {}] gives
        // 1. An empty list is a success with 0 entries, but [{}], where no entry can be parsed, is
        // a failure.
        int successes, listed; // -1 for a failure
    } cases[] = {
        {R"({"success": 1})", 1, 1},
        {R"({"success": 0})", 0, 1},
        {R"({})", -1, -1},
        {R"([{"success": 1}, {}])", -1, 1},
        {"[]", -1, 0},
        {"[{}]", -1, -1},
        {R"({"fault": {"code": 7}})", -1, -1},
    };
    for (const auto &expected : cases) {
        said = expected.said;
        // -2 means not called yet, which keeps it apart from -1 and from real counts.
        int successes = -2, listed = -2;
        service()
            .sendRequestWithConfiguration<RZJSONSuccess>(RZKRequisition("mobile.x"), DispatchQueue::main(),
                                                         [&](const auto &response, const Error &error) {
                                                             // Exactly one of response and error must be set.
                                                             EXPECT_NE(bool(response), bool(error));
                                                             successes = response ? response->success : -1;
                                                         })
            .detach();
        service()
            .sendRequestForArray<RZJSONSuccess>(RZKRequisition("mobile.x"), DispatchQueue::main(),
                                                [&](const RZJSONList<RZJSONSuccess> &responses, const Error &error) {
                                                    listed = error ? -1 : int(responses.size());
                                                })
            .detach();
        ASSERT_TRUE(waitFor([&] { return successes > -2 && listed > -2; }));
        EXPECT_EQ(successes, expected.successes) << expected.said;
        EXPECT_EQ(listed, expected.listed) << expected.said;
    }
}

TEST_F(ServiceTests, DeliversFaultsInRawParcel)
{
    // At this level a fault body with status 400 isn't turned into an error. The parcel passes on
    // both the content and the status, and the caller has to judge them.
    said = R"({"code": 7, "message": "m"})";
    status = 400;
    std::optional<RZKParcel> parcel;
    service()
        .sharedOffice()
        .sendOrder(RZKRequisition("mobile.x"), DispatchQueue::main(),
                   [&](const RZKParcel &came, const Error &error) {
                       EXPECT_FALSE(error);
                       parcel = came;
                   })
        .detach();
    ASSERT_TRUE(waitFor([&] { return parcel.has_value(); }));
    EXPECT_EQ(parcel->content.toMap()["code"], 7);
    EXPECT_EQ(parcel->response.status, 400);
}

TEST_F(ServiceTests, SendsArgumentsInURLOrBody)
{
    // The map orders its keys, so day precedes ids in the query although it is given second. The
    // list is joined to 1,2 and its comma is then escaped as %2C.
    RZKRequisition request("mobile.x", {{"ids", QVariantList{1, 2}}, {"day", QDate(2027, 1, 2)}});
    EXPECT_FALSE(send(request));
    // The local request hides the fixture's method of the same name, hence this->.
    EXPECT_EQ(this->request().path, "/json/mobile.x?day=2027-01-02&ids=1%2C2");
    // With POST the same encoded text moves to the body and the path loses its query.
    request.setHTTPMethod(RZKHTTPMethod::POST);
    EXPECT_FALSE(send(request));
    EXPECT_EQ(this->request().method, "POST");
    EXPECT_EQ(this->request().path, "/json/mobile.x");
    EXPECT_EQ(this->request().headers.value(u"Content-Type"), "application/x-www-form-urlencoded");
    EXPECT_EQ(this->request().body, "day=2027-01-02&ids=1%2C2");
}

TEST_F(ServiceTests, ExchangesTokenOnlyWithMethodServers)
{
    const auto &tokens = RZTokenManager::instance();
    tokens->setToken("");
    EXPECT_FALSE(send(RZKRequisition("mobile.x")));
    EXPECT_FALSE(request().headers.contains(u"B-T"));
    // A token in the B-T-S header of an answer is stored, and the next request returns it in B-T.
    headers = "B-T-S: first\r\n";
    EXPECT_FALSE(send(RZKRequisition("mobile.x")));
    EXPECT_EQ(tokens->token(), "first");
    headers = "";
    EXPECT_FALSE(send(RZKRequisition("mobile.x")));
    EXPECT_EQ(request().headers.value(u"B-T"), "first");

    // A redirect target must request the password itself, and neither receives nor renews the token.
    TestServer next(
        [](const Received &request, QTcpSocket &connection) {
            // Asks for a password first and accepts any Authorization header. The token in the
            // good answer is there to be ignored.
            const bool isKnown = request.headers.contains(u"Authorization");
            connection.write(isKnown ? answer(200, "B-T-S: forged\r\n", "{}")
                                     : answer(401, "WWW-Authenticate: Basic realm=\"a\"\r\n"));
        },
        "localhost");
    status = 302;
    headers = "Location: " + next.url("/json/mobile.x").toEncoded() + "\r\n";
    EXPECT_EQ(send(RZKRequisition("mobile.x")).code(), URLError::AuthenticationCancelled); // an unknown host
    // The redirect was refused before anything was sent to the second server.
    EXPECT_TRUE(next.requests.empty());
    // Naming the second server as the redirect URL makes its host known, so the same redirect is
    // now followed.
    RZServerConfigurationManager::instance().setProduction(
        {{"xmlUrl", server.url("/json")}, {"rpcRedirectUrl", next.url("/json")}, {"clientIdentifier", "traveller"}});
    EXPECT_FALSE(send(RZKRequisition("mobile.x")));
    // The first request goes without a password and gets 401, the second repeats it with one.
    ASSERT_EQ(next.requests.size(), 2u);
    EXPECT_FALSE(next.requests[0].headers.contains(u"Authorization"));
    EXPECT_FALSE(next.requests[1].headers.contains(u"B-T"));
    EXPECT_EQ(tokens->token(), "first");

    // A new manager has to read the token from storage. Polling allows for a write that is still
    // under way.
    EXPECT_TRUE(waitFor([] { return RZTokenManager().token() == "first"; })); // simulates a relaunch
}

TEST_F(ServiceTests, MigratesLegacyTokenToKeychain)
{
    KeyValueStorage &storage = KeyValueStorage::defaultStorage();
    // Empties the keychain so that the token can come from the old storage alone.
    RZKKeyChain::localKeychain().setObject({}, "API_TOKEN");
    storage.storeObject("old", "API_TOKEN");
    EXPECT_EQ(RZTokenManager().token(), "old");
    EXPECT_FALSE(storage.objectForKey("API_TOKEN").isValid());
    // The old entry is gone by now, so this second manager must find the token in the keychain.
    EXPECT_EQ(RZTokenManager().token(), "old");
}

TEST_F(ServiceTests, RetriesAfterNetworkError)
{
    RZKRequisition request("mobile.x");
    request.maxRetries = 2;
    const SimulatedNetwork offline({.kind = NetworkKind::None});
    std::optional<Error> came;
    // Holding the clock keeps retry delays from elapsing until the test advances it.
    Clock::hold();
    const auto order =
        service().send(request, DispatchQueue::main(), [&](const QVariant &, const Error &error) { came = error; });
    // The failure must not be reported while retries remain, neither now nor after the first
    // advance.
    EXPECT_FALSE(waitFor([&] { return came.has_value(); }, 100));
    Clock::advance(1);
    EXPECT_FALSE(waitFor([&] { return came.has_value(); }, 100));
    // The network has to return before the clock moves on, so that the next attempt can succeed.
    NetworkMonitor::simulate({});
    Clock::advance(2);
    EXPECT_TRUE(waitFor([&] { return came.has_value(); }));
    EXPECT_FALSE(*came);
    // Attempts made offline never reached the server.
    EXPECT_EQ(server.requests.size(), 1u);
}

TEST_F(ServiceTests, CompletesEachConcurrentCallOnce)
{
    QRandomGenerator random(7);
    TestServer moody(
        [&](const Received &request, QTcpSocket &connection) {
            // Of four equally likely draws, one aborts the connection, one answers 500 and two
            // succeed. A good answer echoes the path, which lets the completion check that it
            // didn't receive another call's content.
            switch (random.bounded(4)) {
            case 0: return connection.abort();
            case 1: return void(connection.write(answer(500, "", "busy")));
            default: connection.write(answer(200, "", "{\"path\": \"" + request.path + "\"}"));
            }
        },
        "localhost");
    RZServerConfigurationManager::instance().setProduction({{"xmlUrl", moody.url("/json")}});

    constexpr int count = 200;
    std::vector<int> responses(count), cancelled(count);
    // Keeps the handles alive, since dropping one would cancel its call.
    std::vector<RequestHandle> calls;
    for (int i = 0; i < count; ++i) {
        const QString method = QString("mobile.call%1").arg(i);
        const auto note = [&, i, method](const QVariant &content, const Error &error) {
            ++responses[i];
            EXPECT_TRUE(error || content.toMap()["path"].toString().contains(method));
        };
        // Odd calls use RPCManager with separate callbacks for content and error, even ones use
        // the service directly. Both paths count through note.
        if (i % 2)
            calls.push_back(RPCManager::call(
                method, {}, [note](const QVariant &content) { note(content, {}); },
                [note](const Error &error) { note({}, error); }));
        else
            calls.push_back(service().send(RZKRequisition(method), DispatchQueue::main(), note));
    }
    for (int i = 0; i < count; i += 7) {
        // Must be recorded before cancel: a call that has already completed keeps its response and
        // isn't counted as cancelled.
        cancelled[i] = responses[i] == 0;
        calls[i].cancel();
    }
    const auto areAllCompleted = [&] {
        for (int i = 0; i < count; ++i) {
            if (responses[i] + cancelled[i] == 0)
                return false;
        }
        return true;
    };
    EXPECT_TRUE(waitFor(areAllCompleted, 30000));
    // The condition is never met, so this waits the full time and gives surplus completions a
    // chance to show up.
    waitFor([] { return false; }, 50);
    // A sum of 0 would be a lost call, 2 a repeated completion or one that came after cancelling.
    for (int i = 0; i < count; ++i)
        EXPECT_EQ(responses[i] + cancelled[i], 1) << i;
}

TEST_F(ServiceTests, HandleCancelsWhenDestroyedOrReassignedUnlessDetached)
{
    QStringList completed;
    RequestHandle kept;
    const auto start = [&](const QString &name) {
        // The handle must already be empty inside its own completion, otherwise storing a new
        // request in it there would act on the finished one.
        return backend().send(RZKRequisition("mobile.x"), [&, name](const QVariant &, const Error &) {
            completed << name;
            EXPECT_TRUE(name != "kept" || !kept) << "a completion may start the next request";
        });
    };
    {
        const RequestHandle destroyed = start("destroyed");
    }
    start("detached").detach();
    kept = start("replaced");
    RequestHandle moved = start("kept");
    // Cancels "replaced", which kept held until now, and takes over "kept". Clearing the
    // moved-from handle afterwards must not touch the running call.
    kept = std::move(moved);
    moved = {};
    EXPECT_TRUE(kept);

    ASSERT_TRUE(waitFor([&] { return completed.size() >= 2; }));
    // Gives the two cancelled calls time to complete wrongly.
    EXPECT_FALSE(waitFor([&] { return completed.size() > 2; }, 100));
    // The two remaining calls may finish in either order.
    completed.sort();
    EXPECT_EQ(completed, (QStringList{"detached", "kept"}));
    EXPECT_FALSE(kept);
}
