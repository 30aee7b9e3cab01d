/*
 * Checks which stored cookies go out with which URL, and which of them outlast the storage object.
 * The first two tests feed Set-Cookie text straight into a storage through set() and read it back
 * through sentWith(), with a simulated clock where expiry matters. The last one goes through a
 * real session and a local server, to cover the path from a response to the next request.
 */
#include "Platform/Foundation/Calendar.h"
#include "TestServer.h"

namespace {

QStringList sentWith(const CookieStorage &storage, const QString &url)
{
    QStringList cookies;
    for (const QNetworkCookie &cookie : storage.cookiesFor(QUrl(url)))
        cookies << cookie.name() + '=' + cookie.value();
    return cookies;
}

void set(CookieStorage &storage, const QByteArray &cookie, const QString &url)
{
    storage.setCookies(QNetworkCookie::parseCookies(cookie), QUrl(url));
}

} // namespace

TEST(CookieStorageTests, SendsCookiesOnlyToMatchingURLs)
{
    CookieStorage storage;
    set(storage, "wide=1; Domain=.resvana.test", "https://www.resvana.test/");
    set(storage, "own=2", "https://www.resvana.test/");
    set(storage, "deep=3; Path=/json", "https://www.resvana.test/");
    set(storage, "secure=4; Secure; Domain=resvana.test", "https://www.resvana.test/");
    set(storage, "stolen=5; Domain=.elsewhere.test", "https://www.resvana.test/");
    set(storage, "greedy=6; Domain=.com", "https://www.example.com/");

    // The cookie with the longer path comes first. "/json" covers /json/call but not /jsonp, a
    // cookie without Domain stays with the exact host, and those for a foreign domain or a whole
    // top-level domain were refused when set.
    const struct
    {
        QString url;
        QStringList cookies;
    } cases[] = {
        {"https://www.resvana.test/json/call", {"deep=3", "wide=1", "own=2", "secure=4"}},
        {"https://www.resvana.test/jsonp", {"wide=1", "own=2", "secure=4"}},
        {"http://api.resvana.test", {"wide=1"}},
        {"https://notresvana.test/", {}},
        {"https://elsewhere.test/", {}},
        {"https://other.com/", {}},
    };
    for (const auto &[url, cookies] : cases)
        EXPECT_EQ(sentWith(storage, url), cookies) << url.toStdString();
}

TEST(CookieStorageTests, SavesPersistentCookiesInOwnerOnlyFile)
{
    const QTemporaryDir folder;
    const QString file = folder.filePath("cookies");
    const QString url = "https://resvana.test/";
    Calendar::setNow(QDateTime(QDate(2016, 5, 1), QTime(12, 0), Qt::UTC));
    {
        CookieStorage storage(file);
        set(storage, "did=abc; Expires=Wed, 01 Jun 2016 00:00:00 GMT", url);
        set(storage, "session=1", url);
        set(storage, "gone=1; Expires=Wed, 01 Jun 2016 00:00:00 GMT", url);
        set(storage, "gone=; Expires=Thu, 01 Jan 1970 00:00:00 GMT", url);
        // An expiry in the past deletes the stored cookie of that name, so gone is missing.
        EXPECT_EQ(sentWith(storage, url), (QStringList{"did=abc", "session=1"}));
    }
    EXPECT_EQ(QFile::permissions(file) & (QFile::ReadGroup | QFile::ReadOther), QFile::Permissions());
    // A new storage reads the file, which holds no session cookie as that has no expiry date.
    EXPECT_EQ(sentWith(CookieStorage(file), url), QStringList{"did=abc"});
    Calendar::setNow(QDateTime(QDate(2016, 6, 2), QTime(12, 0), Qt::UTC));
    EXPECT_EQ(sentWith(CookieStorage(file), url), QStringList());
}

TEST(CookieStorageTests, SessionsSendAndStoreCookiesUnlessRequestOptsOut)
{
    TestServer server([](const Received &request, QTcpSocket &connection) {
        connection.write(request.path == "/login" ? answer(302, "Location: /\r\nSet-Cookie: a=1\r\nSet-Cookie: b=2\r\n")
                                                  : answer(200, ""));
    });
    const URLSessionConfiguration configuration = URLSessionConfiguration::ephemeral();
    load({.url = server.url("/login")}, configuration);
    load({.url = server.url("/"), .handlesCookies = false}, configuration);
    // Request 0 is the login; request 1 is its redirect to /, which already carries both new
    // cookies.
    EXPECT_EQ(server.requests.at(1).headers.value(u"Cookie"), "a=1; b=2");
    EXPECT_FALSE(server.requests.at(2).headers.contains(u"Cookie"));
}
