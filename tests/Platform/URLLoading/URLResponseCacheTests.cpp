/*
 * Checks when a session answers from its response cache, when it asks the server again, and what
 * the cache keeps on disk. The server numbers its full responses 1, 2, 3 and so on in their
 * bodies, so the body tells whether a response is new or cached. Time is simulated: later() moves
 * now_ and the calendar forward together, so a response ages without waiting. The last test uses
 * cache objects directly, without a server.
 */
#include "Platform/Foundation/Calendar.h"
#include "Platform/URLLoading/URLError.h"
#include "TestServer.h"

namespace {

class URLResponseCacheTests : public testing::Test
{
protected:
    URLResponseCacheTests()
    {
        Calendar::setNow(now_);
        configuration_.cache = std::make_shared<URLResponseCache>(100000, 1000000, folder_.path());
    }

    QByteArray load(const QString &path, const HTTPHeaders &headers = {},
                    URLRequest::CachePolicy policy = URLRequest::CachePolicy::FollowServer)
    {
        return ::load({.url = server_.url(path), .headers = headers, .cachePolicy = policy}, configuration_).body;
    }

    void later(int seconds) { Calendar::setNow(now_ = now_.addSecs(seconds)); }

    QDateTime now_ = QDateTime(QDate(2016, 5, 1), QTime(12, 0), Qt::UTC);
    QTemporaryDir folder_;
    URLSessionConfiguration configuration_ = URLSessionConfiguration::ephemeral();
    QByteArray headers_;
    int served_ = 0;
    TestServer server_{[this](const Received &request, QTcpSocket &connection) {
        // Answers a conditional request without a body and without a new number.
        if (request.headers.contains(u"If-None-Match"))
            return void(connection.write(answer(304, headers_)));
        connection.write(answer(200, headers_, QByteArray::number(++served_)));
    }};
};

} // namespace

TEST_F(URLResponseCacheTests, ServesCachedResponseWhileFresh)
{
    // The case with Age starts 30 seconds old, so 31 more exceed its 60. Expires less Date gives
    // 3600 seconds, one more than 3599. A response with just a Last-Modified date, here a day
    // back, still counts as fresh after two hours.
    const struct
    {
        QByteArray headers;
        int seconds;
        bool isKept;
    } cases[] = {
        {"Cache-Control: max-age=60\r\n", 59, true},
        {"Cache-Control: max-age=60\r\n", 61, false},
        {"Cache-Control: max-age=60\r\nAge: 30\r\n", 31, false},
        {"Cache-Control: max-age=60, no-store\r\n", 1, false},
        {"Cache-Control: no-cache\r\n", 1, false},
        {"Expires: Sun, 01 May 2016 13:00:00 GMT\r\nDate: Sun, 01 May 2016 12:00:00 GMT\r\n", 3599, true},
        {"Expires: 0\r\n", 1, false},
        {"Last-Modified: Sat, 30 Apr 2016 12:00:00 GMT\r\n", 2 * 3600, true},
        {"Cache-Control: max-age=60\r\nVary: *\r\n", 1, false},
        {"", 1, false},
    };
    for (const auto &[headers, seconds, isKept] : cases) {
        configuration_.cache->removeAll();
        now_ = QDateTime(QDate(2016, 5, 1), QTime(12, 0), Qt::UTC);
        // Assigning now_ alone does not move the calendar.
        later(0);
        headers_ = headers;
        const QByteArray first = load("/");
        later(seconds);
        EXPECT_EQ(load("/") == first, isKept) << headers.toStdString();
    }
}

TEST_F(URLResponseCacheTests, RevalidatesAndReusesStaleResponse)
{
    headers_ = "ETag: \"v1\"\r\nCache-Control: max-age=60\r\n";
    load("/");
    // 100 seconds exceed max-age, so the second request carries the ETag and gets a 304 that keeps
    // the body 1.
    later(100);
    EXPECT_EQ(load("/"), "1");
    EXPECT_EQ(server_.requests.size(), 2u);
    later(50);
    EXPECT_EQ(load("/"), "1"); // revalidation made it fresh
    EXPECT_EQ(server_.requests.size(), 2u);
}

TEST_F(URLResponseCacheTests, HonorsRequestCachePolicy)
{
    using Policy = URLRequest::CachePolicy;
    headers_ = "Cache-Control: max-age=60\r\nVary: Accept-Language\r\n";
    const HTTPHeaders english{{"Accept-Language", "en"}};
    EXPECT_EQ(load("/", english), "1");
    EXPECT_EQ(load("/", {{"Accept-Language", "he"}}), "2");
    // Goes to the server but still replaces the stored response, as the 3 after it shows.
    EXPECT_EQ(load("/", english, Policy::IgnoreCache), "3");
    later(100);
    // Stale for 40 seconds, yet this policy takes it.
    EXPECT_EQ(load("/", english, Policy::CacheElseLoad), "3");
    const URLRequest unknown{.url = server_.url("/new"), .cachePolicy = Policy::CacheOnly};
    EXPECT_EQ(::load(unknown, configuration_).error.code(), URLError::ResourceUnavailable);
    ::load({.url = server_.url("/"), .method = "POST"}, configuration_);
    // The POST was served as 4 and dropped the stored response for its URL, so this load gets 5.
    EXPECT_EQ(load("/", english, Policy::CacheElseLoad), "5");
}

TEST_F(URLResponseCacheTests, DiskCacheSurvivesRestartWithinItsLimit)
{
    headers_ = "Cache-Control: max-age=60\r\n";
    const URLRequest request{.url = QUrl("https://resvana.test/photo")};
    const URLResponse response{request.url, 200, {{"Cache-Control", "max-age=60"}}};
    const auto addressed = [&](int i) { return URLRequest{.url = QUrl(QString("https://resvana.test/%1").arg(i))}; };
    URLResponseCache(0, 100000, folder_.path()).store(request, response, "picture");
    {
        URLResponseCache cache(0, 100000, folder_.path());
        ASSERT_TRUE(cache.responseFor(request));
        EXPECT_EQ(cache.responseFor(request)->body, "picture");
        EXPECT_EQ(cache.responseFor(request)->response, response);
        // 50 bodies of 4000 bytes make 200000, twice the limit, so the oldest ones have to go, but
        // not all of them.
        for (int i = 0; i < 50; ++i)
            cache.store(addressed(i), response, QByteArray(4000, 'x'));
    }
    EXPECT_GT(bytesIn(folder_.path()), 50000);
    EXPECT_LE(bytesIn(folder_.path()), 100000);
    EXPECT_TRUE(URLResponseCache(0, 100000, folder_.path()).responseFor(addressed(49)));
    EXPECT_FALSE(URLResponseCache(0, 100000, folder_.path()).responseFor(addressed(0)));
}
