/*
 * Replays stored fuzzing inputs as ordinary tests: replay() passes the lines of a corpus to its
 * reader, which has to return true.
 */
#include "Fuzzing/Readers.h"

#include <gtest/gtest.h>

#include <QFile>

// One input per line: valid ones, and fuzzer inputs that increased coverage or once failed.
static void replay(const char *corpus, bool (*canRead)(const QByteArray &input), bool isEncoded = false)
{
    QFile file(QStringLiteral(CORPORA) + corpus);
    ASSERT_TRUE(file.open(QIODevice::ReadOnly));
    int lines = 0;
    for (; !file.atEnd(); ++lines) {
        const QByteArray line = file.readLine();
        // Plain lines lose their newline, so the last one must end in one too. Base64 carries
        // inputs that may contain newlines themselves.
        EXPECT_TRUE(canRead(isEncoded ? QByteArray::fromBase64(line) : line.chopped(1))) << "line " << lines + 1;
    }
    // An empty corpus would otherwise pass unnoticed.
    EXPECT_GT(lines, 0);
}

TEST(CorpusTests, ParsesEveryResponse)
{
    replay("responses.jsonl", canParseResponse);
}

TEST(CorpusTests, AnswersEveryRequest)
{
    replay("requests.jsonl", canAnswerRequest);
}

TEST(CorpusTests, ReadsEveryText)
{
    replay("texts.txt", canReadText);
}

TEST(CorpusTests, ReadsEveryPage)
{
    replay("pages.txt", canReadPage);
}

TEST(CorpusTests, ReadsEveryFile)
{
    replay("files.txt", canReadFile, true);
}

TEST(CorpusTests, ExtractsEveryArchiveSafely)
{
    replay("archives.txt", canExtractSafely, true);
}
