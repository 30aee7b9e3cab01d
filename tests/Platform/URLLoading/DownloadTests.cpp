/*
 * Runs download tasks against a local server whose 300000-byte file can stop after 100000 bytes,
 * and checks the file that a task leaves, resumes or removes. The test sets mayFinish_ and
 * version_, serve() reads them for each request, and note() stores the outcome together with the
 * file's content. Several tests take the byte count of the temporary folder as the sign of
 * progress or of cleanup, so they rely on nothing else being in it.
 */
#include "Platform/Storage/AppFolders.h"
#include "Platform/Storage/FileWriting.h"
#include "Platform/URLLoading/URLError.h"
#include "TestServer.h"

namespace {

// A file server that stalls halfway until it is allowed to finish.
class DownloadTests : public testing::Test
{
protected:
    // Honors a Range only if If-Range names the current version, and otherwise sends the file from
    // its start with status 200.
    void serve(const Received &request, QTcpSocket &connection)
    {
        const QString range = request.headers.value(u"Range");
        const bool isSame = request.headers.value(u"If-Range") == version_;
        // "bytes=100000-" gives 100000; a missing header gives an empty text and so 0.
        const qsizetype from = isSame ? range.section(u'=', 1).section(u'-', 0, 0).toLongLong() : 0;
        QByteArray head = from > 0 ? "HTTP/1.1 206 X\r\nContent-Range: bytes " + QByteArray::number(from) + "-/\r\n"
                                   : "HTTP/1.1 200 X\r\n";
        head += "Accept-Ranges: bytes\r\nETag: " + version_
            + "\r\nContent-Length: " + QByteArray::number(content_.size() - from) + "\r\n\r\n";
        // The stated length covers the whole rest, so a stalled response leaves the client waiting
        // for more. A count of -1 takes everything from the offset on.
        connection.write(head + content_.mid(from, mayFinish_ ? -1 : 100000));
    }

    QByteArray read(const QString &file)
    {
        QFile opened(file);
        return opened.open(QFile::ReadOnly) ? opened.readAll() : QByteArray();
    }

    // Reads the file within the completion, as it is deleted soon after that returns.
    URLSessionTask::Completion note()
    {
        return [this](const Outcome &outcome) {
            outcome_ = outcome;
            loaded_ = read(outcome.file);
        };
    }

    QByteArray content_ = QByteArray(150000, 'a') + QByteArray(150000, 'b');
    QByteArray version_ = "\"v1\"";
    bool mayFinish_ = true;
    // Declared after the fields that serve() reads, so it is destroyed before them.
    TestServer server_{[this](const Received &request, QTcpSocket &connection) { serve(request, connection); }};
    const URLSession session_{URLSessionConfiguration::ephemeral()};
    std::optional<Outcome> outcome_;
    QByteArray loaded_;
};

} // namespace

TEST_F(DownloadTests, DeletesFileAfterCompletionReturns)
{
    session_.downloadTask({.url = server_.url()})->resume(DispatchQueue::main(), note());
    ASSERT_TRUE(waitFor([&] { return outcome_.has_value(); }));
    EXPECT_EQ(loaded_, content_);
    EXPECT_TRUE(waitFor([&] { return !QFile::exists(outcome_->file); }));
}

TEST_F(DownloadTests, RemovesFilesThatAnEarlierRunLeft)
{
    // A file named like a UUID counts as a leftover download, a file with another kind of name
    // does not.
    const QString left = AppFolders::temporary() + "/0a1b2c3d-0a1b-4c3d-8e5f-0a1b2c3d4e5f",
                  other = AppFolders::temporary() + "/picture.jpg";
    ASSERT_FALSE(replaceFile(left, "half of it"));
    ASSERT_FALSE(replaceFile(other, "a picture"));
    session_.downloadTask({.url = server_.url()})->resume(DispatchQueue::main(), note());
    ASSERT_TRUE(waitFor([&] { return outcome_.has_value(); }));
    EXPECT_FALSE(QFile::exists(left));
    EXPECT_TRUE(QFile::exists(other));
}

TEST_F(DownloadTests, ASuspendedDownloadContinuesWhereItStopped)
{
    mayFinish_ = false;
    const auto task = session_.downloadTask({.url = server_.url()});
    task->resume(DispatchQueue::main(), note());
    ASSERT_TRUE(waitFor([] { return bytesIn(AppFolders::temporary()) == 100000; }));
    task->suspend();
    mayFinish_ = true;
    task->resume();
    ASSERT_TRUE(waitFor([&] { return outcome_.has_value(); }));
    EXPECT_EQ(server_.requests.at(1).headers.value(u"Range"), "bytes=100000-");
    EXPECT_EQ(loaded_, content_);
    EXPECT_TRUE(waitFor([&] { return bytesIn(AppFolders::temporary()) == 0; }));
}

TEST_F(DownloadTests, ResumesFromResumeDataUnlessFileChanged)
{
    // With the same version the server sends the missing part as 206; with a changed one it starts
    // over with 200, and the old 100000 bytes must not remain in the result.
    for (const QByteArray &version : {QByteArray("\"v1\""), QByteArray("\"v2\"")}) {
        outcome_.reset();
        version_ = "\"v1\"";
        mayFinish_ = false;
        const auto task = session_.downloadTask({.url = server_.url()});
        task->resume(DispatchQueue::main(), note());
        ASSERT_TRUE(waitFor([] { return bytesIn(AppFolders::temporary()) == 100000; }));
        std::optional<QByteArray> resumeData;
        task->cancel([&](const QByteArray &data) { resumeData = data; });
        ASSERT_TRUE(waitFor([&] { return resumeData.has_value(); }));
        EXPECT_FALSE(outcome_);
        mayFinish_ = true;
        version_ = version;
        session_.downloadTask(*resumeData)->resume(DispatchQueue::main(), note());
        ASSERT_TRUE(waitFor([&] { return outcome_.has_value(); }));
        EXPECT_EQ(loaded_, content_);
        EXPECT_EQ(outcome_->response.status, version == "\"v1\"" ? 206 : 200);
        EXPECT_TRUE(waitFor([&] { return bytesIn(AppFolders::temporary()) == 0; }));
    }
}

TEST_F(DownloadTests, FailsAndRemovesFileAboveLimit)
{
    session_.downloadTask({.url = server_.url(), .maxResponseSize = content_.size() - 1})
        ->resume(DispatchQueue::main(), note());
    ASSERT_TRUE(waitFor([&] { return outcome_.has_value(); }));
    EXPECT_TRUE(outcome_->error.is(URLError::domain(), URLError::DataLengthExceedsMaximum));
    EXPECT_EQ(bytesIn(AppFolders::temporary()), 0);
}
