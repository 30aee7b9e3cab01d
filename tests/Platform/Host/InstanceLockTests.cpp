/*
 * Checks that one data folder has one running instance, and that a later start hands its request
 * and activation token to that instance. The locks share one process, so destroying one stands for
 * an instance ending. Requests are sent first and arrive once the event loop runs, while starts
 * that must wait run on a second thread.
 */
#include "Platform/Host/InstanceLock.h"
#include "Platform/Views/BringToFront.h"

#include <gtest/gtest.h>

#include <QCoreApplication>
#include <QDir>
#include <QEventLoop>
#include <QTemporaryDir>
#include <QTimer>

#include <future>

TEST(InstanceLockTests, SecondStartIsRefusedAndNotifiesFirst)
{
    const QTemporaryDir data;
    const QString folder = data.filePath("new"), otherFolder = data.filePath("other");
    {
        InstanceLock first(folder);
        EXPECT_FALSE(first.isAnotherInstanceRunning());
        QEventLoop loop;
        QString received, token;
        first.onSecondStart([&](const QString &request) {
            received = request;
            token = ActivationToken::ofThisProcess();
            loop.quit();
        });
        // Covers all three runs of the loop below: if a message never comes, the run ends with 1
        // instead of hanging the test.
        QTimer::singleShot(10000, &loop, [&] { loop.exit(1); });

        EXPECT_FALSE(InstanceLock(otherFolder).isAnotherInstanceRunning());
        {
            // Gone before the loop runs, so the receiver can get the token only along with the
            // request.
            const ActivationToken ofClick("token");
            EXPECT_TRUE(InstanceLock(folder, "resvana://hotel/7").isAnotherInstanceRunning());
        }
        EXPECT_EQ(loop.exec(), 0);
        EXPECT_EQ(received, "resvana://hotel/7");
        EXPECT_EQ(token, "token");
        EXPECT_TRUE(InstanceLock::sendToRunningInstance(folder, "shortcut_favorites"));
        EXPECT_EQ(loop.exec(), 0);
        EXPECT_EQ(received, "shortcut_favorites");
        EXPECT_EQ(token, "");
        qputenv("DESKTOP_STARTUP_ID", "older token");
        EXPECT_TRUE(InstanceLock::sendToRunningInstance(folder, {}));
        qunsetenv("DESKTOP_STARTUP_ID");
        EXPECT_EQ(loop.exec(), 0);
        EXPECT_EQ(token, "older token");
        EXPECT_TRUE(InstanceLock(folder).isAnotherInstanceRunning());
    }
    EXPECT_FALSE(InstanceLock::sendToRunningInstance(folder, {}));
    EXPECT_FALSE(InstanceLock(folder).isAnotherInstanceRunning());
}

TEST(InstanceLockTests, StartWaitsForInstanceThatIsEnding)
{
    const QTemporaryDir data;
    auto ending = std::make_unique<InstanceLock>(data.path());
    // From here the lock is still held but takes no requests, so a new start can neither hand over
    // its request nor take the lock yet.
    ending->stopReceiving();
    EXPECT_FALSE(InstanceLock::sendToRunningInstance(data.path(), "resvana://hotel/7"));
    auto next = std::async(std::launch::async,
                           [&] { return InstanceLock(data.path(), "resvana://hotel/7").isAnotherInstanceRunning(); });
    EXPECT_EQ(next.wait_for(std::chrono::milliseconds(50)), std::future_status::timeout);
    ending.reset();
    EXPECT_FALSE(next.get());
}

// As a power cut leaves them, which is long ago when the device has started again.
TEST(InstanceLockTests, TakesOverDamagedLockUnlessItIsNew)
{
    const QTemporaryDir data;
    QFile file(data.filePath("instance.lock"));
    // The process id is that of this running test, so looking for a live process alone would take
    // the lock for one in use.
    const QByteArray cutInHostName = QByteArray::number(QCoreApplication::applicationPid()) + "\nresvana\nho";
    for (const QByteArray &content : {QByteArray(), QByteArray(80, '\0'), QByteArray("\x8F\n?"), cutInHostName}) {
        ASSERT_TRUE(file.open(QIODevice::WriteOnly));
        file.write(content);
        // Written out before the time is set, since a write at closing would make the file new
        // again.
        file.flush();
        file.setFileTime(QDateTime::currentDateTime().addSecs(-60), QFileDevice::FileModificationTime);
        file.close();
        EXPECT_FALSE(InstanceLock(data.path()).isAnotherInstanceRunning()) << content.size();
    }
    ASSERT_TRUE(file.open(QIODevice::WriteOnly));
    auto next = std::async(std::launch::async, [&] { return InstanceLock(data.path()).isAnotherInstanceRunning(); });
    EXPECT_EQ(next.wait_for(std::chrono::milliseconds(300)), std::future_status::timeout);
    file.remove();
    EXPECT_FALSE(next.get());
}

TEST(InstanceLockTests, ListensWhereOtherUsersCannotWrite)
{
    const QTemporaryDir data, runtime;
    const QByteArray before = qgetenv("XDG_RUNTIME_DIR");
    qputenv("XDG_RUNTIME_DIR", runtime.path().toUtf8());
    const InstanceLock lock(data.path());
    // On Unix, QDir::System includes sockets, which a plain listing of files leaves out.
    EXPECT_EQ(QDir(runtime.path()).entryList(QDir::System).size(), 1);
    before.isNull() ? qunsetenv("XDG_RUNTIME_DIR") : qputenv("XDG_RUNTIME_DIR", before);
}
