/*
 * Checks that replaceFile() leaves either the old or the new content, that failures give the
 * expected error codes and reports, and that AppFolders creates its folders below a chosen root.
 * replaceFile() returns an Error that is false on success, so EXPECT_FALSE expects a write that
 * worked.
 */
#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/Storage/AppFolders.h"
#include "Platform/Storage/FileWriting.h"
#include "Platform/Storage/UnwrittenData.h"
#include "Support/FullDisk.h"

#include <gtest/gtest.h>

#include <QFileInfo>
#include <QTemporaryDir>

#include <csignal>
#include <sys/wait.h>
#include <unistd.h>

TEST(FileWritingTests, ReplaceIsAtomicWhenWriterIsKilled)
{
    const QTemporaryDir folder;
    const QString path = folder.filePath("settings");
    // 3 MiB of one letter and 5 MiB of another: a cut or mixed file equals neither, and the size
    // makes it likely that the kill falls into a write.
    const QByteArray old(3 << 20, 'a'), newer(5 << 20, 'b');
    ASSERT_FALSE(replaceFile(path, old));
    for (int round = 0; round < 10; ++round) {
        const pid_t writer = fork();
        // The child never leaves this loop, so it cannot run the rest of the test or delete the
        // folder it shares with the parent.
        if (writer == 0) {
            for (;;) {
                EXPECT_FALSE(replaceFile(path, newer));
                EXPECT_FALSE(replaceFile(path, old));
            }
        }
        for (int look = 0; look < 20; ++look) {
            const QByteArray content = readFile(path);
            EXPECT_TRUE(content == old || content == newer);
        }
        kill(writer, SIGKILL);
        // Waiting until the child has ended keeps writers of two rounds from overlapping.
        waitpid(writer, nullptr, 0);
        const QByteArray content = readFile(path);
        ASSERT_TRUE(content == old || content == newer);
    }
    // 0x0FF covers Qt's permission bits for group and others, so zero leaves access to the owner
    // alone.
    EXPECT_EQ(QFile::permissions(path) & 0x0FF, 0);
}

TEST(FileWritingTests, FailuresReturnSpecificErrors)
{
    const QTemporaryDir folder;
    EXPECT_EQ(replaceFile(folder.filePath("missing/file"), "x").code(), int(FileError::CannotWrite));
    Error error;
    EXPECT_TRUE(readFile(folder.filePath("none"), &error).isNull());
    EXPECT_EQ(error.code(), int(FileError::NotFound));
    ASSERT_FALSE(replaceFile(folder.filePath("empty"), {}));
    // A null array stands for a failed read, an empty one for an empty file.
    EXPECT_FALSE(readFile(folder.filePath("empty")).isNull());
}

TEST(FileWritingTests, FullDiskKeepsOldContent)
{
    const QTemporaryDir folder;
    const QString path = folder.filePath("settings");
    ASSERT_FALSE(replaceFile(path, "old"));
    {
        const FullDisk full;
        for (const qsizetype size : {3, 3 << 20}) // written when the file is closed, and at once
            EXPECT_EQ(replaceFile(path, QByteArray(size, 'x')).code(), int(FileError::CannotWrite));
    }
    EXPECT_EQ(readFile(path), "old");
}

TEST(FileWritingTests, ReportsFolderThatCannotBeCreated)
{
    int reports = 0;
    const Subscription reported =
        NotificationCenter::observe(DataNotWrittenNotification, [&](const auto &) { ++reports; });
    const QTemporaryDir folder;
    // A folder that is merely missing gives an error but no report. Below, "plain" is a file, so
    // no folder can be created inside it, and that is reported.
    EXPECT_TRUE(replaceFile(folder.filePath("deleted/file"), "x"));
    EXPECT_EQ(reports, 0);
    ASSERT_FALSE(replaceFile(folder.filePath("plain"), "x"));
    EXPECT_TRUE(replaceFile(folder.filePath("plain/below/file"), "x"));
    EXPECT_EQ(reports, 1);
}

TEST(FileWritingTests, CreatesOwnerOnlyFoldersUnderRoot)
{
    const QTemporaryDir scratch;
    AppFolders::setRoot(scratch.filePath("a/b"));
    for (const QString &folder :
         {AppFolders::documents(), AppFolders::applicationSupport(), AppFolders::caches(), AppFolders::temporary()}) {
        EXPECT_TRUE(folder.startsWith(scratch.filePath("a/b/")));
        EXPECT_TRUE(QFileInfo(folder).isDir());
        EXPECT_EQ(QFile::permissions(folder) & 0x0FF, 0);
    }
    EXPECT_TRUE(AppFolders::excludeFromBackup(AppFolders::caches()));
    EXPECT_TRUE(AppFolders::areTemporary());
    // The root is static and outlasts this test, while the scratch folder is deleted on return, so
    // the root must be set back.
    AppFolders::setRoot({});
    EXPECT_TRUE(QFileInfo(AppFolders::resources() + "/Info.plist").exists());
}
