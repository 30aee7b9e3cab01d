/*
 * Examines the files in the application's folder in two ways. One test searches them for the
 * secrets and names of a user, before and after signing out. The other removes and damages one
 * file after another and launches the application each time: what a missing file costs is the most
 * that a damaged one may cost. The folder is saved once and put back before each of these trials,
 * while the application isn't running.
 */
#include "Core/Reviews/OnTheGo/RZReviewOnTheGoManager.h"
#include "Core/Tracking/EventLog.h"
#include "Journeys/Storage/FullStoresJourney.h"
#include "Platform/Storage/AppFolders.h"
#include "Platform/Storage/FileWriting.h"

#include <QDirIterator>

#include <filesystem>

namespace {

// Ignores the content, but takes it like the other two kinds of damage, so that the test can go
// through all three in one loop.
QByteArray emptied(const QByteArray &)
{
    return {};
}
QByteArray cutInHalf(const QByteArray &content)
{
    // An odd size is rounded down: of 5 bytes 2 are left, and of a single byte none.
    return content.first(content.size() / 2);
}
QByteArray garbled(const QByteArray &content)
{
    // Has the size of the content, so the size doesn't give the damage away. The fixed seed makes
    // the same garbage in each run, so a failure can be repeated.
    QByteArray garbage(content.size(), Qt::Uninitialized);
    std::minstd_rand random(7);
    std::ranges::generate(garbage, [&] { return char(random()); });
    return garbage;
}

// Keeps a copy of the folder in a temporary one, which is deleted together with this object.
// save() has to come before restore(), which would otherwise leave the folder empty.
class DataFolder
{
public:
    // Relative to the folder. All pictures are read in the same way, so one in each folder is enough.
    static QStringList files()
    {
        const QDir root(AppFolders::root());
        QStringList files;
        QSet<QString> foldersOfPictures;
        for (QDirIterator all(root.path(), QDir::Files | QDir::Hidden, QDirIterator::Subdirectories); all.hasNext();) {
            const QFileInfo file = all.nextFileInfo();
            // Leaves out only further pictures of the same folder. Of a/1.jpg, a/2.jpg and
            // b/3.jpg, one from a and the one from b are listed, and files of other kinds all are.
            if (file.suffix() == "jpg" && foldersOfPictures.contains(file.path()))
                continue;
            if (file.suffix() == "jpg")
                foldersOfPictures << file.path();
            files << root.relativeFilePath(file.filePath());
        }
        return files;
    }

    void save() { copy(AppFolders::root(), saved_.path()); }
    void restore()
    {
        // The folder is emptied first. Otherwise files added by a launch would stay, and the copy
        // would throw at the first file that already exists, as its options don't allow
        // overwriting.
        for (const QFileInfo &entry : QDir(AppFolders::root()).entryInfoList(QDir::AllEntries | QDir::NoDotAndDotDot))
            entry.isDir() ? QDir(entry.filePath()).removeRecursively() : QFile::remove(entry.filePath());
        copy(saved_.path(), AppFolders::root());
    }

private:
    static void copy(const QString &from, const QString &to)
    {
        std::filesystem::copy(from.toStdString(), to.toStdString(), std::filesystem::copy_options::recursive);
    }

    const QTemporaryDir saved_;
};

} // namespace

class StoredFilesTests : public FullStoresJourney
{
protected:
    // The files that contain one of the texts, with that text.
    static QStringList filesWith(const QList<QByteArray> &texts)
    {
        QStringList found;
        for (QDirIterator all(AppFolders::root(), QDir::Files | QDir::Hidden, QDirIterator::Subdirectories);
             all.hasNext();) {
            // next() moves the iterator on, so the names asked for below belong to the file just
            // read.
            const QByteArray content = readFile(all.next());
            if (all.fileName() == "location_cache.db")
                continue; // its cities have the names of people
            for (const QByteArray &text : texts) {
                // Finds a text only where its bytes stand unchanged, so encrypted or compressed
                // content doesn't match.
                if (content.contains(text))
                    found << QDir(AppFolders::root()).relativeFilePath(all.filePath()) + ": " + text;
            }
        }
        return found;
    }

    // Launches without a connection, and waits until nothing but the expected data is missing.
    QStringList missingDataAfterLaunch(const QStringList &expected, int milliseconds = 30000)
    {
        goOffline();
        launch();
        driver.wait(0.5);
        // Whatever has happened to the files, the application has to start and show its menu.
        EXPECT_TRUE(driver.sees(button("Menu")));
        const auto hasLoaded = [&] {
            return std::ranges::all_of(missingData(), [&](const QString &name) { return expected.contains(name); });
        };
        // Running out of time isn't judged here. What is still missing then is returned, and the
        // caller decides.
        waitFor(hasLoaded, milliseconds);
        const QStringList missing = missingData();
        // The caller changes files next, which the application must not have in use.
        quit();
        return missing;
    }
};

TEST_F(StoredFilesTests, NoFileNamesUserAfterSigningOut)
{
    const QVariantMap guest{{"pincode", "90517264"}, {"first_name", "Leopoldina"}, {"last_name", "Quintanilha"}};
    // The reservation and the message of the property are on the server before fillStores() signs
    // in, so they are loaded with the rest.
    const QString number =
        control("addReservation", {{"email", "member@example.com"}, {"values", guest}})["bn"].toString();
    control("writeAsProperty", {{"bn", number}, {"text", "The key is under the flowerpot"}});
    fillStores();
    const auto thread = P2GMessageThreadsViewModel::sharedModel().messageThreadViewModelForThreadWithIdentifier(number);
    thread->loadPersistedMessagesIfNeeded();
    thread->refreshMessages();
    driver.waitUntil([&] { return thread->count() > 0 && !thread->isLoadingPersistedMessages(); });
    // What can't be sent is stored until it can.
    for (const char *calls : {"*message*", "mobile.reviewsOnTheGo", "mobile.skrell"})
        injectFault({{"fault", "status"}, {"amount", 500}, {"calls", calls}});
    thread->queueMessageForSending(std::make_shared<P2GLocalMessage>("We arrive at midnight"));
    driver.waitUntil([&] { return !thread->isSendingMessages(); });
    RZReviewOnTheGoManager::sharedInstance().queueReview("checkin_rating", "good", number);
    EventLog::skrell("stay_rated", {{"bn", number}});
    OfflineMapStore::muteOfflineMapForResvana(*store().storedResvanaWithIdentifier(number));

    // Read before signing out, after which there is no user left to ask. The numbers of the stays
    // are collected here for the same reason.
    const QByteArray token = account().authToken().toUtf8(), name = account().userProfile()->lastName.toUtf8();
    QList<QByteArray> secrets{"90517264", token, "flowerpot", "arrive at midnight"};
    for (const auto &stay : store().resvanas())
        secrets << stay->resvana_id.toUtf8();
    const QList<QByteArray> names{"Leopoldina", "Quintanilha", name};
    driver.wait(2);
    // The PIN and the messages may not be readable even now. The token, the names and the numbers
    // are only looked for after signing out.
    EXPECT_EQ(filesWith({"90517264", "flowerpot", "arrive at midnight"}), QStringList()) << "while signed in";
    account().logout();
    driver.waitUntil([] { return AccountStorage::secret("resilent_logout_auth_token") == QString(); });
    driver.wait(2);
    EXPECT_EQ(filesWith(secrets + names), QStringList());
    // The second search is for what the application writes while it quits.
    quit();
    EXPECT_EQ(filesWith(secrets + names), QStringList()) << "after the end of the application";
}

TEST_F(StoredFilesTests, DamagedFileLosesNoMoreThanMissingOne)
{
    fillStores();
    quit();
    DataFolder folder;
    folder.save();
    // Tries the undamaged folder first. What is missing even then can't be blamed on a file, and
    // it is expected in the trials below.
    const QStringList notStored = missingDataAfterLaunch({"unsaved profile changes", "password"});
    ASSERT_LE(notStored.size(), 2) << qPrintable(notStored.join(", "));
    for (const QString &name : DataFolder::files()) {
        SCOPED_TRACE(qPrintable(name));
        const QString file = AppFolders::root() + u'/' + name;
        // The launch before may have changed or replaced files, so each trial begins with the
        // saved ones.
        folder.restore();
        const QByteArray content = readFile(file);
        QFile::remove(file);
        // What went with the file would use up the whole time, so this wait is cut to one second.
        const QStringList lost = missingDataAfterLaunch(notStored, 1000);
        for (const auto damage : {emptied, cutInHalf, garbled}) {
            folder.restore();
            EXPECT_EQ(replaceFile(file, damage(content)), Error());
            // If the photos are missing without the file, a garbled one may cost the photos too,
            // but not the guide. Losing less is fine.
            for (const QString &data : missingDataAfterLaunch(lost))
                EXPECT_TRUE(lost.contains(data)) << qPrintable(data) << " is missing";
        }
    }
}
