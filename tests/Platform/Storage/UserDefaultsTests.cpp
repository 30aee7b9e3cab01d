/*
 * Checks settings kept in a property list file: fallback values, observers, writes from several
 * threads, retries and the shared instance. Opening a second UserDefaults on the same path plays a
 * restart, and reading the file directly shows what has really reached the disk, which synchronize
 * makes sure of.
 */
#include "Platform/Storage/AppFolders.h"
#include "Platform/Storage/PropertyList.h"
#include "Platform/Storage/UserDefaults.h"

#include <gtest/gtest.h>

#include <QTemporaryDir>

#include <thread>

class UserDefaultsTests : public testing::Test
{
protected:
    std::shared_ptr<UserDefaults> open() { return std::make_shared<UserDefaults>(file_); }
    QVariantMap written() { return PropertyList::readFile(file_).toMap(); }

    QTemporaryDir folder_;
    const QString file_ = folder_.filePath("UserDefaults.plist");
};

TEST_F(UserDefaultsTests, ValuesSurviveARestartAndFallBackToTheRegisteredOnes)
{
    auto defaults = open();
    defaults->registerDefaults({{"use_miles", true}, {"currency", "EUR"}});
    defaults->set("currency", "JPY");
    defaults->set("temperature", 2);
    // Nothing was synchronized, so letting go of the last reference has to save the changes.
    defaults.reset();

    defaults = open();
    EXPECT_EQ(defaults->string("currency"), "JPY");
    EXPECT_EQ(defaults->integer("temperature"), 2);
    // Registered values are neither stored nor counted as contained, so they must be registered
    // again after each start.
    EXPECT_FALSE(defaults->contains("use_miles"));
    defaults->registerDefaults({{"use_miles", true}, {"currency", "EUR"}});
    EXPECT_TRUE(defaults->boolean("use_miles"));
    defaults->remove("currency");
    EXPECT_EQ(defaults->string("currency"), "EUR");
    defaults->synchronize();
    // Currency was removed and use_miles only registered, which leaves the temperature.
    EXPECT_EQ(written(), (QVariantMap{{"temperature", 2}}));
}

TEST_F(UserDefaultsTests, NotifiesOnlyForObservedKey)
{
    auto defaults = open();
    QStringList events;
    auto currency = defaults->observe("currency", [&] { events << defaults->string("currency"); });
    defaults->set("currency", "JPY");
    defaults->set("currency", "JPY");
    defaults->set("other", 1);
    defaults->remove("currency");
    open()->set("currency", "USD");
    // Setting an equal value, another key or the same key through a second instance adds no event.
    // Removal does, and reads as an empty string.
    EXPECT_EQ(events, (QStringList{"JPY", ""}));
}

TEST_F(UserDefaultsTests, ConcurrentWritesAreKeptAndInvalidValuesRejected)
{
    auto defaults = open();
    std::vector<std::thread> threads;
    for (int thread = 0; thread < 8; ++thread) {
        threads.emplace_back([&, thread] {
            for (int i = 0; i < 200; ++i)
                defaults->set(QString("%1.%2").arg(thread).arg(i), i);
        });
    }
    for (std::thread &thread : threads)
        thread.join();
    // The unsupported value must be dropped without spoiling the file, which leaves the 8 * 200 =
    // 1600 numbers.
    defaults->set("wrong", QVariant::fromValue(nullptr));
    defaults->synchronize();
    EXPECT_EQ(written().size(), 1600);
}

TEST_F(UserDefaultsTests, RetriesFailedWrite)
{
    auto defaults = open();
    defaults->set("currency", "JPY");
    defaults->synchronize();
    const QString elsewhere = folder_.path() + "-elsewhere";
    // With the folder moved away the next write fails, and the old file stays intact.
    ASSERT_TRUE(QDir().rename(folder_.path(), elsewhere));
    defaults->set("currency", "USD");
    defaults->synchronize();
    ASSERT_TRUE(QDir().rename(elsewhere, folder_.path()));
    EXPECT_EQ(written()["currency"], "JPY");
    // No value has changed since the failure, so the unsaved one must still be remembered as
    // pending.
    defaults->synchronize();
    EXPECT_EQ(written()["currency"], "USD");
}

TEST_F(UserDefaultsTests, StandardDefaultsFollowDataFolder)
{
    UserDefaults::standard()->set("currency", "JPY");
    AppFolders::setRoot(folder_.path());
    // The shared instance has to be fetched again after each change of root, since it belongs to
    // the current folder.
    EXPECT_FALSE(UserDefaults::standard()->contains("currency"));
    AppFolders::setRoot({});
    EXPECT_EQ(UserDefaults::standard()->string("currency"), "JPY");
}
