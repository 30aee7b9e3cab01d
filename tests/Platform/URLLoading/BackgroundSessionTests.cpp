/*
 * Tests transfers that outlive the session object, or even the process, that started them. A
 * background session is known by its identifier: opening another with the same one takes over its
 * tasks and receives results that nobody has collected. TestServer plays the remote side and
 * counts requests, while BackgroundListener logs the callbacks as text. One test runs this same
 * executable as a second process and kills it in the middle of its transfers.
 */
#include "Platform/Storage/AppFolders.h"
#include "TestServer.h"

#include <QProcess>
#include <QTemporaryFile>

namespace {

class BackgroundListener : public Object, public URLSessionDelegate
{
public:
    void taskDidReceiveResponse(URLSessionTask &task, const URLResponse &response) override
    {
        events << QString("%1 %2").arg(task.description()).arg(response.status);
    }
    void taskDidReceiveData(URLSessionTask &, const QByteArray &data) override { events << data; }
    void taskDidFinishDownloading(URLSessionTask &, const QString &file) override
    {
        QFile opened(file);
        EXPECT_TRUE(opened.open(QFile::ReadOnly));
        events << QString("%1 bytes").arg(opened.readAll().size());
    }
    void taskDidComplete(URLSessionTask &task, const Error &error) override
    {
        events << QString("completed %1").arg(error.code());
        identifiers.push_back(task.identifier());
    }
    void sessionDidFinishEvents(const QString &identifier) override { events << identifier + " was delivered"; }

    QStringList events;
    std::vector<qint64> identifiers;
};

URLSession session(const QString &identifier, const std::shared_ptr<BackgroundListener> &listener = {})
{
    // Without a listener the session has no delegate, and its results have to wait for a later
    // session.
    return URLSession(URLSessionConfiguration::background(identifier), listener);
}

} // namespace

TEST(BackgroundSessionTests, DeliversPendingResultsToNextDelegateOnce)
{
    TestServer server([](const Received &request, QTcpSocket &connection) {
        connection.write(answer(200, "", "got " + request.body));
    });
    QTemporaryFile photo;
    // Flushing puts the bytes on disk, because the upload opens the file by name.
    ASSERT_TRUE(photo.open() && photo.write("picture") && photo.flush());
    // The session is a temporary that is gone after this statement; the task must work without it.
    const auto task = session("photos").uploadTask({.url = server.url(), .method = "POST"}, photo.fileName());
    task->setDescription("photo");
    task->resume();
    ASSERT_TRUE(waitFor([&] { return server.requests.size() == 1; }));
    processEventsFor(50);
    // The answer has had time to arrive, but the identifier stays listed until somebody receives
    // the results.
    EXPECT_EQ(URLSession::backgroundIdentifiers(), QStringList{"photos"});

    const auto listener = std::make_shared<BackgroundListener>();
    {
        const URLSession again = session("photos", listener);
        ASSERT_TRUE(waitFor([&] { return listener->events.size() >= 3; }));
        EXPECT_EQ(listener->events, (QStringList{"photo 200", "got picture", "completed 0"}));
    }
    EXPECT_TRUE(waitFor([] { return URLSession::backgroundIdentifiers().isEmpty(); }));
    const URLSession third = session("photos", listener);
    processEventsFor(20);
    // A third session gets nothing: the results were delivered once, and the upload was not sent
    // again.
    EXPECT_EQ(listener->events.size(), 3);
    EXPECT_EQ(server.requests.size(), 1u);
}

TEST(BackgroundSessionTests, TasksWaitForAllowedNetwork)
{
    TestServer server([](const Received &, QTcpSocket &connection) { connection.write(answer(200, "")); });
    const auto listener = std::make_shared<BackgroundListener>();
    URLSessionConfiguration onlyWiFi = URLSessionConfiguration::background("waiting");
    onlyWiFi.allowsCellularAccess = false;
    const URLSession session(onlyWiFi, listener);
    const SimulatedNetwork network({.kind = NetworkKind::None});
    // Starting without a network must make the task wait, not fail. Cellular does not release it
    // either, as this session disallows it, so there is neither an event nor a request until Wi-Fi
    // appears.
    session.dataTask({.url = server.url()})->resume();
    processEventsFor(20);
    NetworkMonitor::simulate(NetworkState{.kind = NetworkKind::Cellular4G});
    processEventsFor(20);
    EXPECT_EQ(listener->events, QStringList());
    EXPECT_EQ(server.requests.size(), 0u);
    NetworkMonitor::simulate(NetworkState{.kind = NetworkKind::WiFi});
    EXPECT_TRUE(waitFor([&] { return listener->events.contains("completed 0"); }));
}

// Starts an upload and a download. The test below kills it while both are running.
TEST(BackgroundSessionTests, DISABLED_EarlierRun)
{
    // Uses the data folder of the test that started this process, so that test can find the
    // unfinished tasks afterwards.
    AppFolders::setRoot(qEnvironmentVariable("TEST_DATA"));
    const URLSession earlier = session("earlier");
    const QUrl server(qEnvironmentVariable("TEST_SERVER"));
    const auto upload = earlier.uploadTask({.url = server.resolved(QUrl("/upload")), .method = "POST"},
                                           qEnvironmentVariable("TEST_PHOTO"));
    upload->setDescription("photo");
    upload->resume();
    const auto download = earlier.downloadTask({.url = server.resolved(QUrl("/guide"))});
    download->setDescription("guide");
    download->resume();
    processEventsFor(60000);
}

TEST(BackgroundSessionTests, TasksResumeAfterApplicationWasKilled)
{
    bool isLater = false;
    // In the first run the upload gets no answer, and the download gets 1000 of the 1500 bytes it
    // was promised, so both stay unfinished. After the restart a request for "bytes=1000-"
    // receives the missing 500. Accept-Ranges and the ETag tell the client that it may continue a
    // partial file.
    TestServer server([&](const Received &request, QTcpSocket &connection) {
        if (request.path == "/upload")
            return void(isLater && connection.write(answer(201, "", request.body)));
        const bool isRest = request.headers.value(u"Range") == "bytes=1000-";
        connection.write((isRest ? "HTTP/1.1 206 X\r\nContent-Range: bytes 1000-1499/1500\r\nContent-Length: 500\r\n"
                                 : "HTTP/1.1 200 X\r\nContent-Length: 1500\r\n")
                         + QByteArray("Accept-Ranges: bytes\r\nETag: \"v1\"\r\n\r\n")
                         + QByteArray(isRest ? 500 : 1000, 'x'));
    });
    QTemporaryFile photo;
    ASSERT_TRUE(photo.open() && photo.write("picture") && photo.flush());
    QUrl url = server.url();
    url.setHost("127.0.0.1"); // Qt starts one request at a time until it knows whether to use IPv4 or IPv6
    // The child process inherits these variables, which is how it learns the server, the photo and
    // the folder.
    qputenv("TEST_SERVER", url.toEncoded());
    qputenv("TEST_PHOTO", photo.fileName().toUtf8());
    qputenv("TEST_DATA", AppFolders::root().toUtf8());
    QProcess earlier;
    // The filter selects the one disabled test, which would be skipped without the second flag.
    earlier.start(QCoreApplication::applicationFilePath(),
                  {"--gtest_filter=*DISABLED_EarlierRun", "--gtest_also_run_disabled_tests"});
    const QString arriving = AppFolders::caches() + "/Downloads";
    // Killing must wait until both requests have arrived and the 1000 bytes are on disk; otherwise
    // there would be no partial file to continue.
    ASSERT_TRUE(waitFor([&] { return server.requests.size() == 2 && bytesIn(arriving) == 1000; }));
    earlier.kill();
    earlier.waitForFinished();

    // Set before the new session starts, so that the repeated upload is answered.
    isLater = true;
    const auto listener = std::make_shared<BackgroundListener>();
    const URLSession again = session("earlier", listener);
    ASSERT_TRUE(waitFor([&] { return listener->events.contains("earlier was delivered"); }));
    // The two tasks may finish in either order, so the events are compared sorted. "guide 206"
    // together with "1500 bytes" shows that the rest was fetched and joined to the first part.
    listener->events.sort();
    EXPECT_EQ(listener->events,
              (QStringList{"1500 bytes", "completed 0", "completed 0", "earlier was delivered", "guide 206",
                           "photo 201", "picture"}));
    const auto next = again.dataTask({.url = server.url("/upload")});
    // Numbering goes on after the restart, so a new task cannot be mistaken for one of the resumed
    // ones.
    EXPECT_GT(next->identifier(), std::ranges::max(listener->identifiers));
}
