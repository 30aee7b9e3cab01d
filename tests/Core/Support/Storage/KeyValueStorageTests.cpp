/*
 * Checks a key-value storage that keeps domains in memory and saves each as a property list file
 * in one folder. Changes can be read back immediately and reach the disk on synchronize, after
 * every hundred changes, or when the storage goes away. The tests read the files directly, or
 * through a second storage on the same folder, to tell saved data from data in memory. Many cases
 * are about keeping data when a file is damaged, a key is unreadable, a write fails or the process
 * dies.
 */
#include "Core/Support/Storage/KeyValueStorage.h"

#include "Platform/Foundation/ApplicationNotifications.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/Foundation/Singletons.h"
#include "Platform/Storage/FileWriting.h"
#include "Platform/Storage/Keychain.h"
#include "Platform/Storage/PropertyList.h"

#include <gtest/gtest.h>

#include <QCoreApplication>
#include <QDir>
#include <QProcess>
#include <QRandomGenerator>
#include <QTemporaryDir>

#include <csignal>
#include <thread>

namespace {

class KeyValueStorageTests : public testing::Test
{
protected:
    QString fileOf(const QString &domain) const { return folder_.filePath(domain); }
    QVariantMap saved(const QString &domain) const { return PropertyList::readFile(fileOf(domain)).toMap(); }
    // Reads the value as the next launch would.
    QVariant later(const QString &key, const QString &domain) const
    {
        // A new storage shares no memory with storage_, so it sees just what has been saved.
        return KeyValueStorage(folder_.path()).objectForKey(key, domain);
    }
    // Resetting these singletons finishes the background saves, so files can be checked right
    // afterwards.
    static void waitForBackgroundWork() { Singletons::reset(Singletons::Lifetime::Activity); }

    // Declared before storage_, which needs its path. Members are destroyed in reverse order, so
    // the folder still exists when the storage goes away.
    const QTemporaryDir folder_;
    Error error_;
    KeyValueStorage storage_{folder_.path()};
};

TEST_F(KeyValueStorageTests, ReadsImmediatelyAndWritesLater)
{
    const QVariantMap place{{"name", "Hôtel"}, {"ids", QVariantList{1, 2.5, true}}};
    storage_.storeObject(place, "place", "Places");
    // Without a domain the value goes to KeyValueStorageSharedDomain.
    storage_.storeObject("text", "shared");
    EXPECT_EQ(storage_.objectForKey("place", "Places"), place);
    EXPECT_FALSE(QFile::exists(fileOf("Places")));
    EXPECT_FALSE(storage_.lastUpdatedDateForDomain("Places").isValid());

    storage_.synchronize();
    EXPECT_EQ(later("place", "Places"), place);
    EXPECT_EQ(later("shared", "KeyValueStorageSharedDomain"), "text");
    EXPECT_TRUE(storage_.lastUpdatedDateForDomain("Places").isValid());
    EXPECT_EQ(QFile::permissions(fileOf("Places")) & (QFile::ReadGroup | QFile::ReadOther), 0);

    // Storing an invalid value removes the key. The domain then has an empty list of keys, whereas
    // a domain that was never used has no list.
    storage_.storeObject({}, "place", "Places");
    EXPECT_FALSE(storage_.objectForKey("place", "Places").isValid());
    EXPECT_EQ(storage_.allKeysFromDomain("Places"), QStringList());
    EXPECT_FALSE(storage_.allKeysFromDomain("Unused"));
}

TEST_F(KeyValueStorageTests, MergesChangesMadeBeforeLoading)
{
    // Written behind the back of storage_, which has not loaded the domain yet. The assertion
    // expects false because an error converts to true. After merging, a keeps 1, b becomes 20 and
    // c is gone.
    ASSERT_FALSE(PropertyList::writeFile(fileOf("Places"), QVariantMap{{"a", 1}, {"b", 2}, {"c", 3}}));
    storage_.storeObject(20, "b", "Places");
    storage_.removeObjectForKey("c", "Places");
    storage_.synchronize();
    EXPECT_EQ(saved("Places"), (QVariantMap{{"a", 1ll}, {"b", 20ll}}));
    EXPECT_EQ(storage_.allKeysFromDomain("Places"), (QStringList{"a", "b"}));
}

TEST_F(KeyValueStorageTests, SavesEveryHundredChanges)
{
    // Makes 99 changes over two domains, one short of a save. The last odd number is 99 and the
    // last even one 98.
    for (int i = 1; i < 100; ++i)
        storage_.storeObject(i, "number", i % 2 ? "Odd" : "Even");
    storage_.storeObject(1, "", "Odd"); // an empty key is ignored
    waitForBackgroundWork();
    EXPECT_TRUE(QDir(folder_.path()).isEmpty());
    // Even the removal of a key that does not exist counts as the hundredth change. The count
    // covers all domains, so both files are written.
    storage_.removeObjectForKey("other", "Odd");
    waitForBackgroundWork();
    EXPECT_EQ(saved("Odd"), (QVariantMap{{"number", 99ll}}));
    EXPECT_EQ(saved("Even"), (QVariantMap{{"number", 98ll}}));
}

TEST_F(KeyValueStorageTests, RetriesFailedWriteOnNextSave)
{
    storage_.storeObject(1, "number", "Places");
    storage_.synchronize();
    // Moving the folder away makes the next write fail.
    const QString elsewhere = folder_.path() + "-elsewhere";
    ASSERT_TRUE(QDir().rename(folder_.path(), elsewhere));
    storage_.storeObject(3, "number", "Places");
    // A memory warning lets the storage drop what it can load again, but a change that is not
    // saved has to stay.
    NotificationCenter::post(UIApplicationDidReceiveMemoryWarningNotification);
    EXPECT_EQ(storage_.objectForKey("number", "Places"), 3) << "memory has the only copy";
    ASSERT_TRUE(QDir().rename(elsewhere, folder_.path()));
    // No new change is made here, so the storage must remember that the earlier one is still
    // unsaved.
    storage_.synchronize();
    EXPECT_EQ(saved("Places"), (QVariantMap{{"number", 3ll}}));
}

TEST_F(KeyValueStorageTests, MovesCorruptFileAside)
{
    // A file that cannot be parsed reads as an empty domain. Its bytes are kept under the name
    // Places.damaged, so the next save does not destroy them.
    ASSERT_FALSE(replaceFile(fileOf("Places"), "no property list"));
    EXPECT_FALSE(storage_.objectForKey("a", "Places").isValid());
    storage_.storeObject(1, "a", "Places");
    storage_.synchronize();
    EXPECT_EQ(saved("Places"), (QVariantMap{{"a", 1ll}}));
    EXPECT_EQ(readFile(fileOf("Places.damaged")), "no property list");
}

TEST_F(KeyValueStorageTests, EncryptsDomainAndKeepsItWhileKeyIsUnreadable)
{
    ASSERT_FALSE(
        PropertyList::writeFile(fileOf("Stays"), QVariantMap{{"3141592653", "good"}})); // by an earlier version
    // The domain still has a plain file. It stays readable, and the next save replaces it with an
    // encrypted one.
    storage_.encryptDomain("Stays");
    EXPECT_EQ(storage_.objectForKey("3141592653", "Stays"), "good");
    storage_.synchronize();
    EXPECT_FALSE(readFile(fileOf("Stays")).contains("3141592653"));
    EXPECT_EQ(later("3141592653", "Stays"), "good");

    const auto setKey = [](const QByteArray &key) {
        EXPECT_FALSE(Keychain::shared()->set("EncryptedDictionary", "key", key));
    };
    const QByteArray key = Keychain::shared()->value("EncryptedDictionary", "key").value();
    setKey("unreadable");
    // Needs a new storage, because storage_ already has the domain in memory.
    KeyValueStorage next(folder_.path());
    EXPECT_FALSE(next.objectForKey("3141592653", "Stays").isValid());
    next.storeObject("poor", "2718281828", "Stays");
    // The file cannot be read now, so writing just the new value would lose the old one. The
    // change must wait, and it must not reach the file as plain text.
    next.synchronize();
    setKey(key);
    // With the key back, the same storage can load the domain and merge the waiting change into
    // it.
    EXPECT_EQ(next.objectForKey("3141592653", "Stays"), "good");
    next.synchronize();
    EXPECT_EQ(later("2718281828", "Stays"), "poor");
    EXPECT_FALSE(readFile(fileOf("Stays")).contains("2718281828"));
}

TEST_F(KeyValueStorageTests, MergesDomainWhoseKeyWasMissing)
{
    const auto setKey = [](const QByteArray &key) {
        EXPECT_FALSE(Keychain::shared()->set("EncryptedDictionary", "key", key));
    };
    const auto store = [&](const char *key, const char *value) {
        // Lives for this call only, and its end saves the value, since nothing calls synchronize.
        KeyValueStorage storage(folder_.path());
        storage.encryptDomain("Stays");
        storage.storeObject(value, key, "Stays");
    };
    store("first", "good");
    store("both", "older");
    const QByteArray key = Keychain::shared()->keys(&error_).value(0);
    // Another key, so the domain written so far cannot be decrypted while the next two values are
    // stored.
    setKey(QByteArray(64, 'a'));
    store("second", "poor");
    store("both", "newer");

    setKey(key);
    // Keeps the second key beside the original one, so that the data written under either can be
    // read.
    EXPECT_FALSE(Keychain::shared()->addKey(QByteArray(64, 'a')));
    store("third", "fair");
    EXPECT_EQ(later("first", "Stays"), "good");
    EXPECT_EQ(later("second", "Stays"), "poor");
    // Both sets have this key, and the value stored later wins.
    EXPECT_EQ(later("both", "Stays"), "newer");
    EXPECT_FALSE(QFile::exists(fileOf("Stays.damaged")));
}

TEST_F(KeyValueStorageTests, NullsBecomeEmptyStringsAfterReload)
{
    const QVariant null = QVariant::fromValue(nullptr);
    storage_.storeObject(QVariantList{null}, "list");
    EXPECT_EQ(storage_.objectForKey("list"), QVariantList{null});
    // Saves and forgets what is in memory, so the next read comes from the file, where a null has
    // become an empty string.
    storage_.reset();
    EXPECT_EQ(storage_.objectForKey("list"), QVariantList{QString("")});
}

TEST_F(KeyValueStorageTests, SavesOtherValuesIfOneIsRefused)
{
    storage_.storeObject("secret", "user", "Places");
    storage_.synchronize();
    // A property list cannot hold this value. It alone is left out, while the removal of user and
    // the new value for latest are still saved.
    storage_.storeObject(QVariant("many").toList(), "rates", "Places"); // a list of QChar
    storage_.storeObject({}, "user", "Places");
    storage_.storeObject("Rome", "latest", "Places");
    storage_.synchronize();
    EXPECT_EQ(saved("Places"), QVariantMap({{"latest", "Rome"}}));
}

TEST_F(KeyValueStorageTests, ClearsDomainsAndTheirDamagedFilesImmediately)
{
    storage_.storeObject(1, "a", "Places");
    storage_.storeObject(1, "a", "Others");
    ASSERT_FALSE(replaceFile(fileOf("Places.damaged"), "Rome"));
    // An empty list clears nothing, so Others keeps its value.
    storage_.clearDomains({});
    storage_.clearDomain("Places");
    EXPECT_EQ(storage_.allKeysFromDomain("Places"), QStringList());
    EXPECT_FALSE(QFile::exists(fileOf("Places.damaged")));
    // Nothing has called synchronize, so the file is there because clearing writes the emptied
    // domain immediately.
    EXPECT_TRUE(QFile::exists(fileOf("Places")));
    EXPECT_EQ(storage_.objectForKey("a", "Others"), 1);
}

TEST_F(KeyValueStorageTests, RejectsDomainNamesThatAreNotPlainFileNames)
{
    // Derived from the name of the temporary folder, so the test can look for a file beside it
    // without meeting another one.
    const QString outside = QDir(folder_.path()).dirName() + "-outside";
    // Each name would lead out of the folder or is no file name at all. Storing, clearing and
    // reading must do nothing with it.
    for (const QString &name : QStringList{"../" + outside, "..", "a/b", "", "/tmp/x"}) {
        storage_.storeObject(1, "a", name);
        storage_.clearDomain(name);
        EXPECT_FALSE(storage_.objectForKey("a", name).isValid());
    }
    EXPECT_TRUE(QDir(folder_.path()).isEmpty());
    EXPECT_FALSE(QFile::exists(QDir::cleanPath(folder_.path() + "/../" + outside)));
}

TEST_F(KeyValueStorageTests, KeepsAllConcurrentWrites)
{
    std::vector<std::thread> threads;
    for (int thread = 0; thread < 4; ++thread) {
        threads.emplace_back([this, thread] {
            for (int i = 0; i < 500; ++i) {
                // Gives each thread its own range, such as 2000 to 2499 for thread 2, so no key is
                // written twice and 4 times 500 makes 2000.
                const QString key = QString::number(thread * 1000 + i);
                storage_.storeObject(i, key, "Places");
                EXPECT_EQ(storage_.objectForKey(key, "Places"), i);
            }
        });
    }
    for (std::thread &thread : threads)
        thread.join();
    storage_.synchronize();
    EXPECT_EQ(saved("Places").size(), 2000);
}

constexpr int entries = 300;
const QStringList domains{"First", "Second", "Third"};

// The child process that the test below kills. It prints each number once it is saved.
TEST(KeyValueStorageChildProcess, DISABLED_StoresIncreasingNumbers)
{
    KeyValueStorage storage(qEnvironmentVariable("STORAGE_FOLDER"));
    // Runs until it is killed. Each round gives all entries of the three domains the same number,
    // repeated 20 times, so a mixture of two rounds within a value would show.
    for (int number = 1;; ++number) {
        for (int entry = 0; entry < entries; ++entry) {
            for (const QString &domain : domains)
                storage.storeObject(QVariantList(20, number), QString::number(entry), domain);
        }
        storage.synchronize();
        std::printf("stored %d\n", number);
        // Output to a pipe is buffered and would be lost with the process.
        std::fflush(stdout);
    }
}

TEST_F(KeyValueStorageTests, FilesStayIntactWhenProcessIsKilled)
{
#if __has_feature(thread_sanitizer)
    GTEST_SKIP() << "Its runtime breaks where a program with threads starts another one";
#endif
    // A fixed seed repeats the same series of delays in each run.
    QRandomGenerator random(20);
    for (int kill = 0; kill < 20; ++kill) {
        SCOPED_TRACE(kill);
        QProcess victim;
        QProcessEnvironment environment = QProcessEnvironment::systemEnvironment();
        environment.insert("STORAGE_FOLDER", folder_.path());
        victim.setProcessEnvironment(environment);
        // Starts this same test program again, limited to the child test, which is disabled in
        // normal runs.
        victim.start(QCoreApplication::applicationFilePath(),
                     {"--gtest_also_run_disabled_tests", "--gtest_filter=KeyValueStorageChildProcess.*"});
        QByteArray said;
        // Waits for the first complete save, so that there is data to check. It gives up if
        // nothing arrives for 10 seconds.
        while (!said.contains("stored") && victim.waitForReadyRead(10000))
            said += victim.readAllStandardOutput();
        // A delay of up to 30 milliseconds lets the kill fall at different points of a save.
        std::this_thread::sleep_for(std::chrono::microseconds(random.bounded(30000)));
        ::kill(pid_t(victim.processId()), SIGKILL);
        victim.waitForFinished();
        said += victim.readAllStandardOutput();

        // Takes the last number printed: the 7 skips the word and its space, so "stored 12" gives
        // 12. Without any output the result is 0 and the next line fails.
        const int stored = said.mid(said.lastIndexOf("stored ") + 7).split('\n').first().toInt();
        ASSERT_GT(stored, 0);
        KeyValueStorage storage(folder_.path());
        for (const QString &domain : domains) {
            EXPECT_EQ(storage.allKeysFromDomain(domain).value_or(QStringList()).size(), entries);
            EXPECT_FALSE(QFile::exists(fileOf(domain + ".damaged")));
            for (int entry = 0; entry < entries; ++entry) {
                const QVariantList numbers = storage.objectForKey(QString::number(entry), domain).toList();
                ASSERT_EQ(numbers, QVariantList(20, numbers.value(0)));
                // The number may be higher than the printed one, since a later save can finish
                // before its line is printed, but it must not be lower.
                ASSERT_GE(numbers.value(0).toInt(), stored);
            }
        }
    }
}

} // namespace
