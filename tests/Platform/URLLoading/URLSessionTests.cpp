/*
 * Sends real requests through URL sessions to local servers and checks delivery, order, limits,
 * errors, redirects, authentication and cancellation. A test starts a task with resume(), either
 * with a queue and completion or without them, so that the session's delegate gets the callbacks,
 * and then waits in waitFor(). Server handlers and main-queue completions run during that wait, so
 * plain locals are enough for counting; tests that read results from another queue use atomics.
 * Several tests count the requests that reached the server, as a second sending would not show in
 * the outcome.
 */
#include "Platform/Foundation/Gzip.h"
#include "Platform/Foundation/Singletons.h"
#include "Platform/URLLoading/TrustedAuthorities.h"
#include "Platform/URLLoading/URLError.h"
#include "TestServer.h"

#include <QNetworkProxy>
#include <QTimer>

#include <thread>

namespace {

// Records the delegate callbacks.
class Listener : public Object, public URLSessionDelegate
{
public:
    void taskDidReceiveResponse(URLSessionTask &, const URLResponse &response) override
    {
        events << QString("response %1").arg(response.status);
    }
    void taskDidReceiveData(URLSessionTask &, const QByteArray &data) override { body += data; }
    void taskDidComplete(URLSessionTask &, const Error &error) override
    {
        events << QString("completed %1").arg(error.code());
    }
    std::optional<URLRequest> taskWillRedirect(URLSessionTask &, const URLResponse &response,
                                               const URLRequest &next) override
    {
        events << QString("redirect %1").arg(response.status);
        // An empty answer makes the task finish with the redirect response itself.
        return followsRedirects ? std::optional(next) : std::nullopt;
    }

    QStringList events;
    QByteArray body;
    bool followsRedirects = true;
};

} // namespace

TEST(URLSessionTests, DeliversResponseOfAnyStatusOnGivenQueue)
{
    TestServer server([](const Received &request, QTcpSocket &connection) {
        connection.write(answer(500, "X-Method: " + request.method + "\r\nX-Many: a\r\nX-Many: b\r\n", request.body));
    });
    const DispatchQueue queue("test.delivery");
    std::atomic<bool> isDone = false, wasOnQueue = false;
    Outcome outcome;
    const auto task = URLSession().dataTask({.url = server.url("/a?b=c%20d"), .method = "POST", .body = "hello"});
    task->resume(queue, [&](const Outcome &came) {
        wasOnQueue = queue.isCurrent();
        outcome = came;
        // Set last, so that the waiting test thread sees outcome fully written. An atomic store
        // makes the writes before it visible to whoever reads true.
        isDone = true;
    });
    ASSERT_TRUE(waitFor([&] { return isDone.load(); }));
    EXPECT_TRUE(wasOnQueue);
    // A status of 500 is a response like others, not an error.
    EXPECT_FALSE(outcome.error);
    EXPECT_EQ(outcome.response.status, 500);
    EXPECT_EQ(outcome.response.headers.value(u"x-method"), "POST");
    // Repeated headers are joined in the order they came, and names match in other case too.
    EXPECT_EQ(outcome.response.headers.value(u"x-many"), "a, b");
    EXPECT_EQ(outcome.body, "hello");
    EXPECT_EQ(server.requests.at(0).path, "/a?b=c%20d");
}

TEST(URLSessionTests, ConcurrentRequestsEachCompleteOnce)
{
    int open = 0, mostOpen = 0;
    TestServer server([&](const Received &request, QTcpSocket &connection) {
        // Answers wait a millisecond, so that requests overlap and open shows how many the session
        // runs at a time. With the connection as context, the timer ends with it.
        mostOpen = std::max(mostOpen, ++open);
        QTimer::singleShot(1, &connection, [&open, &connection, body = request.path] {
            --open;
            connection.write(answer(200, "", body));
        });
    });
    URLSessionConfiguration configuration = URLSessionConfiguration::ephemeral();
    configuration.simultaneousTransfers = 4;
    const URLSession session(configuration);
    std::map<QString, int> answers;
    int count = 0;
    for (int i = 0; i < 200; ++i) {
        const QString path = QString("/%1").arg(i);
        const URLRequest request{.url = server.url(path), .method = i % 2 ? "POST" : "GET"};
        session.dataTask(request)->resume(DispatchQueue::main(), [&, path](const Outcome &outcome) {
            ++count;
            // A right body adds 1. A request completed twice with it would give 2, and one with a
            // foreign body 0.
            answers[path] += outcome.body == path.toUtf8();
        });
    }
    ASSERT_TRUE(waitFor([&] { return count >= 200; }));
    EXPECT_EQ(answers.size(), 200u);
    EXPECT_TRUE(std::ranges::all_of(answers, [](const auto &entry) { return entry.second == 1; }));
    EXPECT_EQ(server.requests.size(), 200u);
    EXPECT_LE(mostOpen, 4);
}

TEST(URLSessionTests, StartsHigherPriorityTasksFirst)
{
    TestServer server([](const Received &, QTcpSocket &connection) { connection.write(answer(200, "")); });
    URLSessionConfiguration configuration = URLSessionConfiguration::ephemeral();
    configuration.simultaneousTransfers = 1;
    const URLSession session(configuration);
    int done = 0;
    // One transfer at a time makes the tasks queue up. The first may start before the others
    // exist, so just the last place is checked: 0.1 was added second and has to go out last.
    for (double priority : {0.5, 0.1, 0.5, 0.9}) {
        const auto task = session.dataTask({.url = server.url(QString("/%1").arg(priority))});
        task->setPriority(priority);
        task->resume(DispatchQueue::main(), [&](const Outcome &) { ++done; });
    }
    ASSERT_TRUE(waitFor([&] { return done == 4; }));
    EXPECT_EQ(server.requests.back().path, "/0.1");
}

TEST(URLSessionTests, NeverResendsNonIdempotentRequest)
{
    // / answers and leaves the connection open, /begins breaks off after 2 of 9 bytes, and /lost
    // closes without an answer.
    TestServer server([](const Received &request, QTcpSocket &connection) {
        if (request.path == "/")
            return void(connection.write(answer(200, "", "ok")));
        if (request.path == "/begins")
            connection.write("HTTP/1.1 200 OK\r\nContent-Length: 9\r\n\r\nha");
        connection.disconnectFromHost();
    });
    const URLSession session(URLSessionConfiguration::ephemeral());
    const struct
    {
        QString method;
        QString path;
        QByteArray body;
    } cases[] = {
        {"POST", "/lost", "card=1"},   {"POST", "/lost", ""},   {"POST", "/lost", QByteArray(1'000'000, 'x')},
        {"POST", "/begins", "card=1"}, {"POST", "/begins", ""}, {"GET", "/lost", ""},
    };
    for (const auto &[method, path, body] : cases) {
        std::vector<Outcome> outcomes;
        const auto note = [&](const Outcome &outcome) { outcomes.push_back(outcome); };
        // Leaves an open connection that the next request can reuse. Losing a reused connection is
        // the case in which HTTP clients tend to send again by themselves.
        session.dataTask({.url = server.url()})->resume(DispatchQueue::main(), note);
        ASSERT_TRUE(waitFor([&] { return outcomes.size() == 1; }));
        // hasSideEffects covers the GET too, which by its method alone could be repeated.
        const URLRequest reservation{.url = server.url(path), .method = method, .body = body, .hasSideEffects = true};
        session.dataTask(reservation)->resume(DispatchQueue::main(), note);
        ASSERT_TRUE(waitFor([&] { return outcomes.size() == 2; }));
        EXPECT_EQ(outcomes[1].error.code(), URLError::ConnectionLost);
    }
    const auto isReservation = [](const Received &request) { return request.path != "/"; };
    // Six cases have to give six arrivals; a resend would add one.
    EXPECT_EQ(std::ranges::count_if(server.requests, isReservation), std::ssize(cases));
}

TEST(URLSessionTests, SendsEachChangeOnceWhileConnectionsClose)
{
    int answered = 0;
    TestServer server([&](const Received &, QTcpSocket &connection) {
        connection.write(answer(200, ""));
        // The delay in milliseconds goes 0, 0, 1, 1, 0, 0 and so on, so connections close both
        // right after the answer and a little later, when the next request may already be on its
        // way.
        QTimer::singleShot(answered++ / 2 % 2, &connection, [&connection] { connection.disconnectFromHost(); });
    });
    URLSessionConfiguration configuration = URLSessionConfiguration::ephemeral();
    configuration.simultaneousTransfers = 2;
    const URLSession session(configuration);
    constexpr int changes = 1000;
    int done = 0;
    for (int i = 0; i < changes; ++i) {
        URLRequest change{.url = server.url(QString("/%1").arg(i)), .hasSideEffects = true};
        if (i % 2)
            change.method = "POST", change.body = "card=1";
        // Failures count as done too, since a connection may close under a request. What must not
        // happen is a second arrival.
        session.dataTask(change)->resume(DispatchQueue::main(), [&](const Outcome &) { ++done; });
    }
    ASSERT_TRUE(waitFor([&] { return done == changes; }));
    std::map<QByteArray, int> arrived;
    for (const Received &request : server.requests)
        EXPECT_EQ(++arrived[request.path], 1) << request.method.toStdString() << request.path.toStdString();
}

TEST(URLSessionTests, SendsWaitingRequestWhenOtherConnectionDrops)
{
    const auto handler = [](const Received &request, QTcpSocket &connection) {
        // Answers and keeps the connection, which a request of the next round can use.
        if (request.path == "/sent")
            return void(connection.write(answer(200, "")));
        connection.write("HTTP/1.1 200 OK\r\nContent-Length: 9\r\n\r\nha");
        connection.disconnectFromHost();
    };
    TestServer server(handler, "localhost");
    TrustedAuthorities::add(TestCertificates::shared().authority());
    // From the second round on, one request uses the open connection, and the other one waits for its own.
    constexpr int rounds = 30;
    const URLSession session(URLSessionConfiguration::ephemeral());
    for (int round = 0; round < rounds; ++round) {
        std::map<QString, Error> errors;
        for (const QString path : {"/lost", "/sent"}) {
            session.dataTask({.url = server.url(path), .method = "POST", .body = "card=1"})
                ->resume(DispatchQueue::main(), [&, path](const Outcome &outcome) { errors[path] = outcome.error; });
        }
        ASSERT_TRUE(waitFor([&] { return errors.size() == 2; }));
        // The drop concerns one request; the other has to succeed and, by the count at the end,
        // arrive once per round.
        EXPECT_EQ(errors["/lost"].code(), URLError::ConnectionLost);
        EXPECT_FALSE(errors["/sent"]) << errors["/sent"].code();
    }
    EXPECT_EQ(std::ranges::count(server.requests, "/sent", &Received::path), rounds);
}

TEST(URLSessionTests, ConnectsAgainAfterChangeOfNetwork)
{
    // slow is the connection whose request stays unanswered until the test writes to it; idle is
    // the last one that served something else.
    QTcpSocket *slow = nullptr, *idle = nullptr;
    // A second request on the connection in idle gets no answer, so reusing the one from before
    // the change would run into the 2 seconds of /after.
    TestServer server([&](const Received &request, QTcpSocket &connection) {
        if (request.path == "/slow")
            slow = &connection;
        else if (std::exchange(idle, &connection) != &connection) // a connection is answered only once
            connection.write(answer(200, ""));
    });
    const URLSession session(URLSessionConfiguration::ephemeral());
    std::map<QString, Outcome> outcomes;
    const auto send = [&](const QString &path, double timeout) {
        session.dataTask({.url = server.url(path), .timeout = timeout})
            ->resume(DispatchQueue::main(), [&, path](const Outcome &outcome) { outcomes[path] = outcome; });
    };
    send("/slow", 60);
    ASSERT_TRUE(waitFor([&] { return slow; }));
    send("/before", 60);
    ASSERT_TRUE(waitFor([&] { return outcomes.contains("/before"); }));

    // From here on the open connections belong to the former network.
    const SimulatedNetwork network({.kind = NetworkKind::WiFi, .changes = 1});
    send("/after", 2);
    ASSERT_TRUE(waitFor([&] { return outcomes.contains("/after"); }));
    EXPECT_EQ(outcomes["/after"].response.status, 200);
    // One each for /slow, /before and /after.
    EXPECT_EQ(server.connections, 3);
    processEventsFor(1100); // unused connections are closed after a second
    // The request in progress keeps its connection through the change and the closing of idle
    // ones, and still gets its answer.
    slow->write(answer(200, ""));
    ASSERT_TRUE(waitFor([&] { return outcomes.contains("/slow"); }));
    EXPECT_EQ(outcomes["/slow"].response.status, 200);
}

TEST(URLSessionTests, RequestsOfFormerNetworkDelayNoOthers)
{
    QTcpSocket *slow = nullptr;
    TestServer server([&](const Received &request, QTcpSocket &connection) {
        request.path == "/slow" ? void(slow = &connection) : void(connection.write(answer(200, "")));
    });
    URLSessionConfiguration configuration = URLSessionConfiguration::ephemeral();
    // /slow holds the single transfer. After the change /after must not wait for it, so its answer
    // comes first, though /slow is still open and gets its own later.
    configuration.simultaneousTransfers = 1;
    const URLSession session(configuration);
    int answers = 0;
    const auto send = [&](const QString &path) {
        session.dataTask({.url = server.url(path)})->resume(DispatchQueue::main(), [&](const Outcome &) { ++answers; });
    };
    send("/slow");
    ASSERT_TRUE(waitFor([&] { return slow; }));
    const SimulatedNetwork network({.kind = NetworkKind::WiFi, .changes = 1});
    send("/after");
    EXPECT_TRUE(waitFor([&] { return answers == 1; }));
    slow->write(answer(200, ""));
    EXPECT_TRUE(waitFor([&] { return answers == 2; }));
}

TEST(URLSessionTests, MapsFailuresToErrorCodes)
{
    const QByteArray packed = gzipped(QByteArray(100000, 'x') + "end");
    // A gzip stream ends with 8 bytes of checksum and length, so cutting 9 also takes a byte of
    // the compressed data. /silent has no branch and so gets no answer.
    TestServer server([&](const Received &request, QTcpSocket &connection) {
        if (request.path == "/dropped")
            connection.write("HTTP/1.1 200 OK\r\nContent-Length: 100\r\n\r\nhalf"), connection.disconnectFromHost();
        else if (request.path.startsWith("/cut"))
            connection.write(answer(200, "Content-Encoding: gzip\r\n", packed.chopped(9)));
        else if (request.path == "/damaged")
            connection.write(answer(200, "Content-Encoding: gzip\r\n", "no gzip at all"));
        else if (request.path == "/packed")
            connection.write(answer(200, "Content-Encoding: gzip\r\n", packed));
        else if (request.path == "/endless")
            connection.write("HTTP/1.1 200 OK\r\n\r\n" + QByteArray(300'000, 'x'));
        else if (request.path == "/moved") // with an endless body
            connection.write("HTTP/1.1 302 Found\r\nLocation: /packed\r\n\r\n" + QByteArray(300'000, 'x'));
    });
    EXPECT_EQ(load({.url = server.url("/packed")}).body.size(), 100003);

    // /endless and /moved send 300000 bytes without a length, so the limit of 200000 has to act
    // while data arrives, even for the body of a redirect. Names under .invalid are reserved and
    // do not resolve.
    const struct
    {
        QUrl url;
        URLError::Code code;
    } cases[] = {
        {server.url("/dropped"), URLError::ConnectionLost},
        {server.url("/cut"), URLError::CannotDecodeRawData},
        {server.url("/damaged"), URLError::CannotDecodeRawData},
        {server.url("/endless"), URLError::DataLengthExceedsMaximum},
        {server.url("/moved"), URLError::DataLengthExceedsMaximum},
        {server.url("/silent"), URLError::TimedOut},
        {QUrl("http://localhost:1/"), URLError::CannotConnectToHost},
        {QUrl("http://nowhere.invalid/"), URLError::CannotFindHost},
        {QUrl("bundle://placeholder.png"), URLError::UnsupportedURL},
        {QUrl(), URLError::BadURL},
    };
    for (const auto &[url, code] : cases) {
        // Just the silent URL waits for its timeout, so it gets a short one.
        const Outcome outcome =
            load({.url = url, .timeout = url.path() == "/silent" ? 0.3 : 30, .maxResponseSize = 200'000});
        EXPECT_TRUE(outcome.error.is("NSURLErrorDomain", code)) << url.toString().toStdString() << outcome.error.code();
    }
    // The query may hold secrets, so the URL in the error details comes without it:
    // /cut?token=secret turns into /cut.
    const Error logged = load({.url = server.url("/cut?token=secret")}).error;
    EXPECT_EQ(logged.details().value("url").toUrl(), server.url("/cut"));
}

TEST(URLSessionTests, FailsWhenTLSBreaksWithinResponse)
{
    TestServer server(
        [](const Received &request, QTcpSocket &connection) {
            // The path gives the status: /200 becomes 200. 4 of the 9 announced bytes follow.
            connection.write("HTTP/1.1 " + request.path.mid(1) + " X\r\nContent-Length: 9\r\n\r\nhalf");
            // Sends the encrypted part first, so that the break comes within the body.
            connection.flush();
            // The TLS socket keeps the plain socket under it as a child. Writing there skips the
            // encryption, and the client receives bytes that are no valid TLS record.
            connection.findChild<QTcpSocket *>()->write("not encrypted");
        },
        "localhost");
    TrustedAuthorities::add(TestCertificates::shared().authority());
    for (const QString path : {"/200", "/404", "/500"})
        EXPECT_EQ(load({.url = server.url(path)}).error.code(), URLError::ConnectionLost) << path.toStdString();
}

TEST(URLSessionTests, ReportsUnreachableProxyLikeUnreachableServer)
{
    const struct
    {
        QString proxy;
        QUrl url;
        URLError::Code code;
    } cases[] = {
        {"localhost", QUrl("http://server.test/"), URLError::CannotConnectToHost},
        {"localhost", QUrl("https://server.test/"), URLError::CannotConnectToHost},
        {"nowhere.invalid", QUrl("http://server.test/"), URLError::CannotFindHost},
    };
    for (const auto &[proxy, url, code] : cases) {
        // Port 1 has no proxy listening. The setting applies to the whole process.
        QNetworkProxy::setApplicationProxy({QNetworkProxy::HttpProxy, proxy, 1});
        EXPECT_EQ(load({.url = url}).error.code(), code) << proxy.toStdString() << " " << url.toString().toStdString();
    }
    // Replaces the proxy set above, which would otherwise stay in force for later tests.
    QNetworkProxyFactory::setUseSystemConfiguration(true);
}

TEST(URLSessionTests, FailsWithoutSendingWhenNoNetworkIsAllowed)
{
    TestServer server([](const Received &, QTcpSocket &connection) { connection.write(answer(200, "")); });
    URLSessionConfiguration onlyWiFi = URLSessionConfiguration::ephemeral();
    onlyWiFi.allowsCellularAccess = false;
    const SimulatedNetwork network({.kind = NetworkKind::None});
    EXPECT_EQ(load({.url = server.url()}).error.code(), URLError::NotConnectedToInternet);
    // Replaces the state set by network, whose destructor still ends the simulation.
    NetworkMonitor::simulate(NetworkState{.kind = NetworkKind::Cellular3G});
    EXPECT_EQ(load({.url = server.url()}, onlyWiFi).error.code(), URLError::DataNotAllowed);
    EXPECT_FALSE(load({.url = server.url()}).error);
    // The two refused requests did not reach the server.
    EXPECT_EQ(server.requests.size(), 1u);
}

TEST(URLSessionTests, CancelSkipsCompletionAndNotifiesDelegate)
{
    TestServer server([](const Received &, QTcpSocket &connection) { connection.write(answer(200, "", "body")); });
    const auto listener = std::make_shared<Listener>();
    const URLSession session(URLSessionConfiguration::ephemeral(), listener);
    // The response has arrived, but its delivery is waiting for a busy queue.
    const DispatchQueue queue("test.busy");
    std::atomic<bool> isBusy = true, ran = false;
    // Holds the queue until isBusy turns false, so the completion of silent has to wait behind it.
    queue.async([&] {
        while (isBusy)
            std::this_thread::yield();
    });
    const auto silent = session.dataTask({.url = server.url("/silent")});
    silent->resume(queue, [&](const Outcome &) { ran = true; });
    ASSERT_TRUE(waitFor([&] { return silent->response().status == 200; }));
    // Gives the rest of the response time to arrive and the completion time to be queued.
    processEventsFor(50);
    silent->cancel();
    isBusy = false;

    const auto delegated = session.dataTask({.url = server.url("/delegated")});
    // Started without a completion, so the delegate hears of it. The second cancel adds no event.
    delegated->resume();
    delegated->cancel();
    delegated->cancel();
    session.dataTask({.url = server.url("/never begun")})->cancel();
    ASSERT_TRUE(waitFor([&] { return listener->events.size() >= 2; }));
    // Runs after what was queued before it, so a completion that slipped through would have set
    // ran by now.
    ASSERT_TRUE(queue.sync([] {}));
    EXPECT_FALSE(ran);
    // One for the task cancelled twice and one for the task cancelled before its start. The task
    // with a completion reports nothing here.
    EXPECT_EQ(listener->events, (QStringList{"completed -999", "completed -999"}));
    EXPECT_EQ(delegated->state(), URLSessionTask::State::Completed);

    // Resuming a completed task does not start it again, and asking for resume data still calls
    // back, with empty data.
    delegated->resume();
    bool hasResponse = false;
    delegated->cancel([&](const QByteArray &resumeData) { hasResponse = resumeData.isEmpty(); });
    EXPECT_TRUE(waitFor([&] { return hasResponse; }));
    // A request sent before the cancellation may still arrive, but is never resent.
    EXPECT_LE(std::ranges::count(server.requests, "/delegated", &Received::path), 1);
    EXPECT_EQ(listener->events.size(), 2);
}

TEST(URLSessionTests, CallsDelegateInOrderAndCompletesOnce)
{
    TestServer server([](const Received &request, QTcpSocket &connection) {
        if (request.path == "/moved")
            connection.write(answer(302, "Location: /there\r\n", "it moved"));
        else
            connection.write(answer(200, "", QByteArray(300000, 'x')));
    });
    const auto listener = std::make_shared<Listener>();
    const URLSession session(URLSessionConfiguration::ephemeral(), listener);
    session.dataTask({.url = server.url("/moved")})->resume();
    ASSERT_TRUE(waitFor([&] { return listener->events.size() == 3; }));
    EXPECT_EQ(listener->events, (QStringList{"redirect 302", "response 200", "completed 0"}));
    // The body of the followed redirect is not delivered, as the size of exactly 300000 shows.
    EXPECT_EQ(listener->body.size(), 300000);

    // Now the redirect response becomes the final one, with its own body.
    listener->followsRedirects = false;
    listener->events.clear();
    listener->body.clear();
    session.dataTask({.url = server.url("/moved")})->resume();
    ASSERT_TRUE(waitFor([&] { return listener->events.size() == 3; }));
    EXPECT_EQ(listener->events, (QStringList{"redirect 302", "response 302", "completed 0"}));
    EXPECT_EQ(listener->body, "it moved");
}

TEST(URLSessionTests, SuspendPausesDelivery)
{
    QTcpSocket *open = nullptr;
    TestServer server([&](const Received &, QTcpSocket &connection) {
        // 4 bytes of "half" and 2000000 later ones make the 2000004 announced.
        connection.write("HTTP/1.1 200 OK\r\nContent-Length: 2000004\r\n\r\nhalf");
        open = &connection;
    });
    const auto listener = std::make_shared<Listener>();
    const URLSession session(URLSessionConfiguration::ephemeral(), listener);
    const auto task = session.dataTask({.url = server.url(), .timeout = 0.5});
    task->resume();
    ASSERT_TRUE(waitFor([&] { return listener->body == "half"; }));
    task->suspend();
    processEventsFor(100);
    open->write(QByteArray(2000000, 'x'));
    processEventsFor(700); // longer than the timeout
    // Neither data nor a timeout may reach the delegate while suspended.
    EXPECT_EQ(listener->body, "half");
    task->resume();
    ASSERT_TRUE(waitFor([&] { return listener->events.contains("completed 0"); }));
    EXPECT_EQ(listener->body.size(), 2000004);
}

TEST(URLSessionTests, RedirectKeepsMethodAndBodyWherePossible)
{
    // 301 and 302 turn a POST into a GET without body, 303 does so with a PUT, 307 and 308 keep
    // method and body, and so does 302 for a PUT.
    const struct
    {
        int status;
        QString method;
        QByteArray newMethod;
        QByteArray newBody;
    } cases[] = {
        {301, "POST", "GET", ""},       {302, "POST", "GET", ""},     {303, "PUT", "GET", ""},
        {307, "POST", "POST", "hello"}, {308, "PUT", "PUT", "hello"}, {302, "PUT", "PUT", "hello"},
    };
    for (const auto &[status, method, newMethod, newBody] : cases) {
        TestServer server([&, status = status](const Received &request, QTcpSocket &connection) {
            connection.write(request.path == "/" ? answer(status, "Location: /there\r\n") : answer(200, ""));
        });
        const Outcome outcome = load({.url = server.url(), .method = method, .body = "hello"});
        ASSERT_EQ(server.requests.size(), 2u) << status << outcome.error.message().toStdString();
        EXPECT_EQ(server.requests[1].method, newMethod) << status;
        EXPECT_EQ(server.requests[1].body, newBody) << status;
    }
}

TEST(URLSessionTests, RedirectToAnotherHostDropsHostBoundHeaders)
{
    // The two servers differ just in their port, which is enough to count as another host.
    TestServer there([](const Received &, QTcpSocket &connection) { connection.write(answer(200, "")); });
    TestServer here([&](const Received &request, QTcpSocket &connection) {
        // The first redirect stays on this server and the second leaves it, so requests[1] shows
        // the headers kept and there shows them dropped.
        const QByteArray next = request.path == "/" ? "/again" : there.url().toEncoded();
        connection.write(answer(307, "Location: " + next + "\r\n"));
    });
    load({.url = here.url(),
          .headers = {{"Authorization", "Basic abc"}, {"B-T", "token"}, {"User-Agent", "test"}},
          .hostBoundHeaders = {"b-t"}});
    ASSERT_EQ(there.requests.size(), 1u);
    EXPECT_EQ(here.requests[1].headers.value(u"B-T"), "token");
    EXPECT_EQ(here.requests[1].headers.value(u"Authorization"), "Basic abc");
    // Authorization is dropped without being listed; B-T is dropped because hostBoundHeaders names
    // it, in whatever case.
    EXPECT_FALSE(there.requests[0].headers.contains(u"B-T"));
    EXPECT_FALSE(there.requests[0].headers.contains(u"Authorization"));
    EXPECT_EQ(there.requests[0].headers.value(u"User-Agent"), "test");
}

TEST(URLSessionTests, RejectsEndlessAndInsecureRedirects)
{
    TrustedAuthorities::add(TestCertificates::shared().authority());
    TestServer plain(
        [](const Received &, QTcpSocket &connection) { connection.write(answer(302, "Location: /\r\n")); });
    TestServer secure(
        [&](const Received &, QTcpSocket &connection) {
            connection.write(answer(302, "Location: " + plain.url().toEncoded() + "\r\n"));
        },
        "localhost");
    EXPECT_EQ(load({.url = secure.url()}).error.code(), URLError::RequiresSecureConnection);
    // Checked before the next load, which does reach this server. The refusal comes before a
    // request is sent over the plain connection.
    EXPECT_EQ(plain.requests.size(), 0u);
    EXPECT_EQ(load({.url = plain.url()}).error.code(), URLError::TooManyRedirects);
}

TEST(URLSessionTests, AnswersPasswordChallenge)
{
    TestServer server([](const Received &request, QTcpSocket &connection) {
        const QString given = request.headers.value(u"Authorization");
        const bool isBasic = request.path == "/basic";
        // Basic needs one exact header value. For Digest the start of the header is enough, so the
        // computed response is not verified here.
        if (isBasic ? given == "Basic dXNlcjpzZWNyZXQ=" : given.startsWith(R"(Digest username="user", realm="rooms")"))
            connection.write(answer(200, "", request.body));
        else if (isBasic)
            connection.write(answer(401, "WWW-Authenticate: Basic realm=\"rooms\"\r\n"));
        else
            connection.write(answer(401, "WWW-Authenticate: Digest realm=\"rooms\", nonce=\"n\", qop=\"auth\"\r\n"));
    });
    QString password;
    QStringList asked;
    URLSessionConfiguration configuration = URLSessionConfiguration::ephemeral();
    // Accepts once and refuses after a failure, so a wrong password leads to two calls, with 0 and
    // then 1 previous failures. password is captured by reference, so a later change applies.
    configuration.answerChallenge = [&](const AuthenticationChallenge &challenge) -> ChallengeAnswer {
        asked << QString("%1 %2 %3").arg(challenge.host, challenge.realm).arg(challenge.previousFailures);
        if (challenge.previousFailures > 0)
            return {ChallengeAnswer::Refuse};
        return {ChallengeAnswer::Accept, "user", password};
    };
    password = "secret";
    const URLRequest basic{.url = server.url("/basic"), .method = "POST", .body = "hello"};
    // The body is sent again with the credentials, and the server echoes it.
    EXPECT_EQ(load(basic, configuration).body, "hello");
    EXPECT_EQ(load({.url = server.url("/digest")}, configuration).response.status, 200);
    password = "wrong";
    EXPECT_EQ(load(basic, configuration).error.code(), URLError::AuthenticationCancelled);
    EXPECT_EQ(asked.last(), "localhost rooms 1");
    // Without a challenge handler the 401 arrives as an ordinary response.
    EXPECT_EQ(load(basic).response.status, 401);
}

TEST(URLSessionTests, UsesSystemTrustUnlessChallengeHandlerOverrides)
{
    const auto handler = [](const Received &, QTcpSocket &connection) { connection.write(answer(200, "")); };
    TestServer good(handler, "localhost"), expired(handler, "expired"), elsewhere(handler, "elsewhere");
    TrustedAuthorities::add(TestCertificates::shared().authority());
    EXPECT_FALSE(load({.url = good.url()}).error);
    EXPECT_EQ(load({.url = expired.url()}).error.code(), URLError::CertificateHasBadDate);
    EXPECT_EQ(load({.url = elsewhere.url()}).error.code(), URLError::CertificateUntrusted);

    std::vector<AuthenticationChallenge> challenges;
    ChallengeAnswer::Kind decision = ChallengeAnswer::Accept;
    URLSessionConfiguration configuration = URLSessionConfiguration::ephemeral();
    configuration.answerChallenge = [&](const AuthenticationChallenge &challenge) -> ChallengeAnswer {
        challenges.push_back(challenge);
        return {decision};
    };
    // Accepting overrides the failed date check, which the handler sees as Ask.
    EXPECT_FALSE(load({.url = expired.url()}, configuration).error);
    EXPECT_EQ(challenges.back().trust, TrustResult::Ask);
    const size_t served = good.requests.size();
    decision = ChallengeAnswer::Refuse;
    // Refusing overrides a certificate that passes, and the request is not sent, as the unchanged
    // count shows.
    EXPECT_EQ(load({.url = good.url()}, configuration).error.code(), URLError::AuthenticationCancelled);
    EXPECT_EQ(challenges.back().trust, TrustResult::Proceed);
    EXPECT_EQ(challenges.back().certificates.value(0).subjectInfo(QSslCertificate::CommonName).value(0), "Test server");
    EXPECT_EQ(challenges.size(), 2u);
    EXPECT_EQ(good.requests.size(), served);
}

TEST(URLSessionTests, TasksMayCompleteWhileTransfersAreStopped)
{
    const DispatchQueue queue("test.delivery");
    // There is nothing to expect here: the test passes if it neither crashes nor hangs. The URL
    // scheme is unsupported, so tasks fail early and complete on queue about when reset() stops
    // the transfers; many rounds vary the timing. kept gives the completion something to release,
    // so releasing it twice or too late can show.
    for (int round = 0; round < 10'000; ++round) {
        const URLSession session;
        for (int i = 0; i < 4; ++i)
            session.dataTask({.url = QUrl("nonsense:1")})->resume(queue, [kept = std::make_shared<int>(i)](auto &&) {});
        Singletons::reset(Singletons::Lifetime::Activity);
    }
}
