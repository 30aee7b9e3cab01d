/*
 * Checks the older call interface, RPCManager, and the newer backend service against one
 * configured server. Helpers turn either kind of call into a Response with content and error,
 * after making sure that it completed once. The tests then look at the recorded request, to see
 * which parameters were added, replaced or dropped, or at how a response was read. The last test
 * uses a server of its own that holds back its answer.
 */
#include "Core/Localization/ResvanaI18N.h"
#include "Core/Networking/ListeningServer.h"
#include "Core/Networking/RPCManager.h"
#include "Core/Networking/RZMobileBackendService.h"
#include "Core/Support/Identity/RequestIdentity.h"
#include "Core/Support/Identity/TestHotels.h"

namespace {

class RPCManagerTests : public ListeningServer
{
protected:
    struct Response
    {
        QVariant content;
        Error error;
    };
    // For calls of either client, which must complete exactly once.
    template <class Call>
    static Response responseOf(Call call)
    {
        std::vector<Response> came;
        const auto note = [&](const QVariant &content, const Error &error) { came.push_back({content, error}); };
        const auto handle = call(note);
        EXPECT_TRUE(waitFor([&] { return !came.empty(); }));
        EXPECT_FALSE(handle);
        EXPECT_EQ(came.size(), 1u);
        return came.empty() ? Response() : came.front();
    }
    // Joins the separate success and failure callbacks into one: a success carries an empty error,
    // and a failure invalid content.
    static Response call(const QString &method, const QVariantMap &params = {}, const QVariantMap &postParams = {})
    {
        return responseOf([&](auto done) {
            return RPCManager::call(
                method, params, postParams, [=](const QVariant &content) { done(content, {}); },
                [=](const Error &error) { done({}, error); });
        });
    }
    static Response callNewer(const QString &method)
    {
        return responseOf(
            [&](auto done) { return backend().send(RZKRequisition(method), DispatchQueue::main(), done); });
    }
};

} // namespace

TEST_F(RPCManagerTests, SendsIdentityParameters)
{
    RequestIdentity::change([](RequestIdentity &identity) {
        identity.authToken = "signed-in";
        identity.deviceID = "a-device";
    });
    // The identity's token replaces the one passed in, a list is joined with commas, and an empty
    // value is left out of the query.
    call("mobile.find", {{"ids", QVariantList{3, "b"}}, {"nothing", ""}, {"auth_token", "stale"}});
    EXPECT_EQ(QUrl(request().path).path(), "/json/mobile.find");
    EXPECT_EQ(request().headers.value(u"Authorization"), "Basic " + QByteArray("traveller:secret").toBase64());
    EXPECT_TRUE(request().headers.value(u"User-Agent").startsWith("Resvana.App/"));
    EXPECT_EQ(argument("ids"), "3,b");
    EXPECT_EQ(argument("device_id"), "a-device");
    EXPECT_EQ(argument("auth_token"), "signed-in");
    EXPECT_EQ(argument("languagecode"), ResvanaI18N::currentLanguageCode().code());
    EXPECT_EQ(argument("bt"), "1");
    EXPECT_FALSE(query().hasQueryItem("nothing"));
    EXPECT_FALSE(query().hasQueryItem("show_test"));

    // Logging out is different: the token given is kept, so that a session other than the current
    // one can be ended. One test hotel among the ids is enough to add show_test.
    call("mobile.logout", {{"auth_token", "another"}, {"hotel_ids", QVariantList{7, testHotels().front().id}}});
    EXPECT_EQ(argument("auth_token"), "another");
    EXPECT_EQ(argument("show_test"), "1");
    // A show_test passed by the caller is kept, even as 0. Asking for the hotel's language leaves
    // out the user's.
    call("resvanas.getMyResvana", {{"use_hotel_language", 1}, {"show_test", 0}});
    EXPECT_FALSE(query().hasQueryItem("languagecode"));
    EXPECT_EQ(argument("show_test"), "0");
}

TEST_F(RPCManagerTests, FormEncodesBodiesAndCompressesLongOnes)
{
    const QVariantMap goals{{"a_goal", 3}};
    // Post parameters go to the secure address as JSON. Empty values are dropped and true becomes
    // the text 1, while the nested map keeps its structure and its number.
    call("mobile.login", {}, {{"email", "ann@example.test"}, {"empty", ""}, {"flag", true}, {"track_goals", goals}});
    EXPECT_EQ(request().method, "POST");
    EXPECT_TRUE(request().path.startsWith("/secure/json/mobile.login?"));
    EXPECT_EQ(request().headers.value(u"Content-Type"), "application/json");
    EXPECT_EQ(body(), (QVariantMap{{"email", "ann@example.test"}, {"flag", "1"}, {"track_goals", goals}}));

    // The braces, the key and the quotes take 11 bytes, so 389 letters make a body of exactly 400
    // bytes and 390 make 401. Only the longer one is compressed.
    const qsizetype frame = QByteArray(R"({"text":""})").size();
    for (const int length : {400, 401}) {
        const QString text(length - frame, 'x');
        call("mobile.say", {}, {{"text", text}});
        EXPECT_EQ(request().headers.value(u"Content-Type").contains("x-gzip; contains=application/json"), length > 400);
        EXPECT_EQ(body()["text"], text);
    }
}

TEST_F(RPCManagerTests, DoesNotSendUnserializableArguments)
{
    // JSON has no way to write NaN. The whole call has to fail before anything is sent, and not go
    // out with the valid value alone.
    const Response response = call("mobile.say", {}, {{"a_good_value", 1}, {"track_goals", QVariantList{qQNaN()}}});
    EXPECT_TRUE(response.error);
    EXPECT_TRUE(server.requests.empty());
}

TEST_F(RPCManagerTests, FailsOnInvalidResponses)
{
    // An empty code means that the response is a success. newerCode is set only where the clients
    // disagree, which is the case for an empty answer: -1 from the older one and -666 from the
    // newer.
    const struct
    {
        int status;
        const char *said;
        std::optional<int> code; // of the error, if there is one
        const char *message = "";
        int newerCode = 0; // where it differs
    } cases[] = {
        {200, R"({"a": 1})", {}},
        {200, "[]", {}},
        {200, R"({"fault": null})", {}},
        {200, R"({"message": "m", "code": 5, "result": []})", {}},
        {200, "", -1, "The server sent no answer. Please try again.", -666},
        {200, "<html>Welcome</html>", -666},
        {200, R"({"a": )", -666},
        {200, R"({"fault": "broken"})", -666},
        {500, R"({"a": 1})", -666},
        {503, "busy", -666},
        {400, R"({"code": 12, "message": "mobile.x: No such thing"})", 12, " No such thing"},
        {200, R"({"code": "1009x", "message": "m", "show_message": "Please sign in"})", 1009, "Please sign in"},
        {200, R"({"fault": {"code": [], "string": "s", "user_messge": "u"}})", -666, "u"},
        {200, R"({"fault": {"code": "none", "show_message": 3}})", 0},
    };
    // Some cases show how a fault is read. A code and message together are no fault if there is
    // also a result. The text 1009x gives 1009, show_message is preferred to message, and the
    // method's name is cut from the front of a message, leaving the space after the colon.
    for (const auto &expected : cases) {
        status = expected.status;
        said = expected.said;
        const Response older = call("mobile.x"), newer = callNewer("mobile.x");
        const bool isFailure = expected.code.has_value();
        const int code = expected.code.value_or(0);
        // Tested apart from the code, because an error can have code 0, as with the text none in
        // the last case.
        EXPECT_EQ(bool(older.error), isFailure) << said.constData();
        EXPECT_EQ(older.error.code(), code) << said.constData();
        EXPECT_EQ(newer.error.code(), expected.newerCode ? expected.newerCode : code) << said.constData();
        EXPECT_EQ(bool(newer.error), isFailure) << said.constData();
        EXPECT_EQ(older.content.isValid(), !isFailure) << said.constData();
        // Checked for the older client only, and only where the case gives a message.
        if (*expected.message)
            EXPECT_EQ(older.error.message(), expected.message);
    }
}

TEST_F(RPCManagerTests, IncludesErrorListInFault)
{
    // The errors list keeps objects only, so the 3 is dropped. The list and the address are found
    // in the error's details under other names.
    said = R"({"fault": {"code": 1, "message": "m", "errors": [{"field": "zip"}, 3], "fb_email": "a@b.test"}})";
    const Error error = call("mobile.x").error;
    EXPECT_EQ(error.details()["RPCErrorsList"], (QVariantList{QVariantMap{{"field", "zip"}}}));
    EXPECT_EQ(error.details()["RPCErrorFacebookEmail"], "a@b.test");
}

TEST_F(RPCManagerTests, CancelledCallNeverCompletes)
{
    QTcpSocket *connection = nullptr;
    // Keeps the connection instead of answering, so the test decides when the response is sent.
    TestServer slow([&](const Received &, QTcpSocket &open) { connection = &open; }, "localhost");
    RZServerConfigurationManager::instance().setProduction({{"xmlUrl", slow.url("/json")}});
    bool hasResponded = false;
    auto call = RPCManager::call("mobile.x", {}, [&](const QVariant &) { hasResponded = true; });
    // The request has to have arrived first, so that a call already under way is cancelled.
    ASSERT_TRUE(waitFor([&] { return connection != nullptr; }));
    EXPECT_TRUE(call);
    call.cancel();
    EXPECT_FALSE(call);
    // The answer comes after cancelling and must not reach the callback, which would refer to a
    // local of this test.
    connection->write(answer(200, "", "{}"));
    EXPECT_FALSE(waitFor([&] { return hasResponded; }, 60));
}
