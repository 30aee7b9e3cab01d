/*
 * Exercises a disk cache in a temporary folder, with a clock set by the tests and a simulated
 * network state. Work on the folder goes on in the background, so tests call settle() before they
 * check what it holds.
 */
#include "Core/Support/Storage/URLCache.h"

#include "Platform/Foundation/Calendar.h"
#include "Platform/URLLoading/NetworkMonitor.h"

#include <gtest/gtest.h>

#include <QDir>
#include <QTemporaryDir>

#include <thread>

namespace {

class URLCacheTests : public testing::Test
{
protected:
    void SetUp() override
    {
        // Time and network state are static, so a test must not start with what an earlier one
        // left.
        at(0);
        goOnline();
    }

    static QUrl url(const QString &path) { return "https://images.example/" + path; }
    void store(const QString &path, const QByteArray &data)
    {
        cache_.storeData(data, url(path));
        settle();
    }
    // Relies on the callback coming after the writes requested earlier. This thread spins without
    // an event loop, so the callback has to come from another thread. Expired items are removed on
    // the way, which the expiry test uses.
    void settle()
    {
        std::atomic<bool> isDone = false;
        cache_.removeExpiredItems([&] { isDone = true; });
        while (!isDone)
            std::this_thread::yield();
    }
    static void at(qint64 seconds)
    {
        Calendar::setNow(QDateTime(QDate(2027, 5, 12), QTime(12, 0), Qt::UTC).addSecs(seconds));
    }
    static void goOnline() { NetworkMonitor::simulate(NetworkState()); }
    static void goOffline() { NetworkMonitor::simulate(NetworkState{.kind = NetworkKind::None}); }

    // Declared before the cache, so that the folder exists first and is deleted last.
    const QTemporaryDir folder_;
    URLCache cache_{1000, folder_.path()};
};

TEST_F(URLCacheTests, ReturnsDataBeforeAndAfterWrite)
{
    cache_.storeData("picture", url("a.jpg"));
    EXPECT_EQ(cache_.cachedDataForURL(url("a.jpg")), "picture");
    settle();
    EXPECT_EQ(cache_.cachedDataForURL(url("a.jpg")), "picture");
    EXPECT_EQ(URLCache(1000, folder_.path()).cachedDataForURL(url("a.jpg")), "picture") << "another run";

    cache_.removeDataForURL(url("a.jpg"));
    EXPECT_TRUE(cache_.cachedDataForURL(url("a.jpg")).isNull());
    cache_.storeData("newer", url("a.jpg"));
    settle();
    EXPECT_EQ(cache_.cachedDataForURL(url("a.jpg")), "newer");
    cache_.flush();
    EXPECT_TRUE(cache_.cachedDataForURL(url("a.jpg")).isNull());
}

TEST_F(URLCacheTests, KeepsOneEntryPerURL)
{
    // These would share a file if names dropped the slash, case, query or escape. The last is
    // longer than the 255 bytes many file systems allow.
    const QStringList paths{"a/b.jpg", "a_b.jpg", "a/b.jpg?size=2", "A/b.jpg", "a%2Fb.jpg", QString(400, 'x')};
    for (const QString &path : paths)
        store(path, path.toUtf8().left(20));
    for (const QString &path : paths)
        EXPECT_EQ(cache_.cachedDataForURL(url(path)), path.toUtf8().left(20));
    store("", "no path");
    EXPECT_TRUE(cache_.cachedDataForURL(url("")).isNull());
    // The two entries subtracted are "." and "..".
    EXPECT_EQ(QDir(folder_.path()).count() - 2, size_t(paths.size()));
}

TEST_F(URLCacheTests, DataExpireAfterADayWhileOnline)
{
    store("a.jpg", "picture");
    at(86400);
    EXPECT_EQ(cache_.cachedDataForURL(url("a.jpg")), "picture");
    at(86401);
    EXPECT_TRUE(cache_.cachedDataForURL(url("a.jpg")).isNull());
    goOffline();
    // Cleaning up while offline keeps expired data readable; cleaning up online deletes them for
    // good.
    settle();
    EXPECT_EQ(cache_.cachedDataForURL(url("a.jpg")), "picture");
    goOnline();
    settle();
    goOffline();
    EXPECT_TRUE(cache_.cachedDataForURL(url("a.jpg")).isNull()) << "expired while online";
}

TEST_F(URLCacheTests, EvictsOlderHalfWhenFull)
{
    // Nine items take 891 of 1000 bytes and the tenth would make 1091. Items 0 to 3 go, which
    // leaves 495 + 200 = 695.
    for (int i = 0; i < 10; ++i) {
        at(i);
        store(QString("%1.jpg").arg(i), QByteArray(i == 9 ? 200 : 99, 'x'));
    }
    for (int i = 0; i < 10; ++i)
        EXPECT_EQ(cache_.cachedDataForURL(url(QString("%1.jpg").arg(i))).isNull(), i < 4) << i;
}

TEST_F(URLCacheTests, NeverReturnsPartialData)
{
    std::atomic<bool> isDone = false;
    std::thread reader([&] {
        while (!isDone) {
            const QByteArray data = cache_.cachedDataForURL(url("a.jpg"));
            // A version is 500 equal bytes, so a truncated or mixed read can't match.
            EXPECT_TRUE(data.isNull() || data == QByteArray(500, data.front()));
        }
    });
    for (int i = 0; i < 50; ++i)
        store("a.jpg", QByteArray(500, char('a' + i % 26)));
    isDone = true;
    reader.join();
}

} // namespace
