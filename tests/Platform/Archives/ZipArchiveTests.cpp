/*
 * Writes archives that are built in memory to a temporary folder, has unzipFile extract them into
 * its subfolder "out", and looks at the files, the list or the error that results. An Error is
 * true when something has failed, so EXPECT_FALSE stands for success.
 */
#include "Platform/Archives/ZipArchive.h"
#include "Platform/Storage/FileWriting.h"
#include "Support/FullDisk.h"

#include <gtest/gtest.h>

#include <QDir>
#include <QTemporaryDir>

namespace {

struct ZipArchiveTests : testing::Test
{
    Error extract(const QByteArray &archive)
    {
        EXPECT_FALSE(replaceFile(folder.filePath("in.zip"), archive));
        return unzipFile(folder.filePath("in.zip"), folder.filePath("out"), {.totalSize = 1000, .entries = 3});
    }
    QTemporaryDir folder;
};

} // namespace

TEST_F(ZipArchiveTests, ExtractsNestedFiles)
{
    EXPECT_FALSE(extract(zipped({{"a/", {}}, {"a/b/c..d.txt", "text"}, {"empty", {}}})));
    EXPECT_EQ(readFile(folder.filePath("out/a/b/c..d.txt")), "text");
}

TEST_F(ZipArchiveTests, ListsExtractedFiles)
{
    QStringList files;
    EXPECT_FALSE(replaceFile(folder.filePath("in.zip"), zipped({{"a/", {}}, {"a/b.txt", "text"}, {"c", {}}})));
    EXPECT_FALSE(unzipFile(folder.filePath("in.zip"), folder.filePath("out"), {.totalSize = 10}, &files));
    EXPECT_EQ(files, QStringList({"a/b.txt", "c"}));
}

TEST_F(ZipArchiveTests, RefusesUnsafeOversizedAndCorruptArchives)
{
    QByteArray wrongChecksum = zipped({{"a", "some text"}});
    // A local file header takes 30 bytes and the name "a" one more, so index 33 lies behind both.
    // One flipped bit there is enough.
    wrongChecksum[33] = char(wrongChecksum[33] ^ 1);
    // The first four would all write to "escaped" beside "out", the last of them through a link to
    // "..". Neither file of 600 bytes exceeds the limit of 1000, but their sum of 1200 does, and
    // four entries exceed the limit of three.
    const std::pair<QByteArray, ZipError> cases[] = {
        {zipped({{"../escaped", "x"}}), ZipError::UnsafeEntry},
        {zipped({{"a/../../escaped", "x"}}), ZipError::UnsafeEntry},
        {zipped({{folder.filePath("escaped"), "x"}}), ZipError::UnsafeEntry},
        {zipped({{"link", "..", true}, {"link/escaped", "x"}}), ZipError::UnsafeEntry},
        {zipped({{"a", QByteArray(600, 'x')}, {"b", QByteArray(600, 'x')}}), ZipError::TooLarge},
        {zipped({{"a", {}}, {"b", {}}, {"c", {}}, {"d", {}}}), ZipError::TooLarge},
        {wrongChecksum, ZipError::Corrupt},
        {"not an archive", ZipError::Corrupt},
    };
    for (const auto &[archive, code] : cases) {
        EXPECT_EQ(extract(archive).code(), int(code));
        EXPECT_FALSE(QFile::exists(folder.filePath("escaped")));
    }
}

TEST_F(ZipArchiveTests, ReportsFullDisk)
{
    const QString archive = folder.filePath("in.zip");
    EXPECT_FALSE(replaceFile(archive, zipped({{"a", "text"}})));
    // Created only now, because the archive itself still has to be written.
    const FullDisk full;
    EXPECT_TRUE(unzipFile(archive, folder.filePath("out"), {.totalSize = 1000})
                    .is(fileErrorDomain, int(FileError::CannotWrite)));
}
