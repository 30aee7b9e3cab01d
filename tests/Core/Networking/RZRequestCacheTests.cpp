/*
 * Stores responses in a temporary folder and reads them back under a clock the test can set. An
 * entry is found by its method and arguments, outlives the cache object because it is kept in a
 * file, and stops being valid after an hour. Each test has its own folder, so file counts are
 * exact.
 */
#include "Core/Networking/RZRequestCache.h"
#include "Kernio/RZKXMLRequestConfig.h"
#include "Platform/Foundation/Calendar.h"

#include <gtest/gtest.h>

#include <QDir>
#include <QTemporaryDir>

namespace {

// Lets a test choose any method name and arguments without a real request class.
class Ask : public RZKXMLRequestConfig
{
public:
    Ask(QString method, const QVariantMap &arguments) : method_(std::move(method)) { setParameters(arguments); }
    QString receiver() const override { return method_; }

private:
    QString method_;
};

} // namespace

TEST(RZRequestCacheTests, KeysByMethodAndArguments)
{
    const QTemporaryDir folder;
    const RZRequestCache cache(folder.path());
    const Ask asked("mobile.a", {{"ids", QVariantList{1, 2}}, {"token", "hidden"}});
    cache.setContent(QVariantList{QVariantMap{{"a", 1}}}, asked);
    EXPECT_EQ(cache.contentForRequest(asked), (QVariantList{QVariantMap{{"a", 1}}}));
    const Ask otherMethod("mobile.b", {{"ids", QVariantList{1, 2}}, {"token", "hidden"}});
    // The order within a list is part of the key, so 2,1 must not find what was stored for 1,2.
    const Ask otherOrder("mobile.a", {{"ids", QVariantList{2, 1}}, {"token", "hidden"}});
    EXPECT_FALSE(cache.contentForRequest(otherMethod).isValid());
    EXPECT_FALSE(cache.contentForRequest(otherOrder).isValid());

    cache.setContent(QVariantMap{{"b", 2}}, asked);
    cache.setContent({}, asked); // null isn't cached
    EXPECT_EQ(cache.contentForRequest(asked), (QVariantMap{{"b", 2}}));
    EXPECT_EQ(RZRequestCache(folder.path()).contentForRequest(asked), (QVariantMap{{"b", 2}})); // simulates a relaunch
    const QFileInfoList files = QDir(folder.path()).entryInfoList(QDir::Files);
    // The second content replaced the first in the same file.
    ASSERT_EQ(files.size(), 1);
    // Neither group nor others may read it, and the token argument must not appear in its bytes.
    EXPECT_EQ(files[0].permissions() & (QFile::ReadGroup | QFile::ReadOther), 0);
    QFile file(files[0].filePath());
    ASSERT_TRUE(file.open(QFile::ReadOnly));
    EXPECT_FALSE(file.readAll().contains("hidden"));
}

TEST(RZRequestCacheTests, ExpiresAfterOneHour)
{
    const QTemporaryDir folder;
    const RZRequestCache cache(folder.path());
    const QDateTime now = Calendar::now();
    const Ask asked("mobile.a", {});
    cache.setContent(QVariantMap{{"a", 1}}, asked);
    // Ten seconds before and after the limit of 3600.
    Calendar::setNow(now.addSecs(3590));
    EXPECT_TRUE(cache.contentForRequest(asked).isValid());
    Calendar::setNow(now.addSecs(3610));
    EXPECT_FALSE(cache.contentForRequest(asked).isValid());
    // Looking up an expired entry also deletes its file.
    EXPECT_TRUE(QDir(folder.path()).isEmpty());
    cache.setContent(QVariantMap{{"a", 1}}, asked);
    // The entry stored at 3610 is now 3610 seconds old. Storing another one must remove it, which
    // leaves one file.
    Calendar::setNow(now.addSecs(7220));
    const Ask other("mobile.a", {{"id", 2}});
    cache.setContent(QVariantMap{{"b", 2}}, other);
    EXPECT_TRUE(cache.contentForRequest(other).isValid());
    EXPECT_EQ(QDir(folder.path()).entryList(QDir::Files).size(), 1);
    Calendar::setNow(now); // the clock was put back
    // The entry is now dated 7220 seconds ahead, and one from the future isn't valid either.
    EXPECT_FALSE(cache.contentForRequest(other).isValid());
}
