/*
 * Replays stored inputs line by line through the same checks that the fuzzers use, with archives
 * in base64 because raw bytes could contain line breaks.
 */
#include "Fuzzing/ArchiveExtraction.h"
#include "Fuzzing/ResponseParsing.h"

#include <gtest/gtest.h>

#include <QFile>
#include <QJsonDocument>

// One input per line: valid ones, and fuzzer inputs that increased coverage.
static void replay(const char *corpus, bool (*passes)(const QByteArray &line))
{
    QFile file(QStringLiteral(CORPORA) + corpus);
    ASSERT_TRUE(file.open(QIODevice::ReadOnly));
    int lines = 0;
    for (; !file.atEnd(); ++lines)
        EXPECT_TRUE(passes(file.readLine())) << "line " << lines + 1;
    // An empty corpus would otherwise pass without a single check.
    EXPECT_GT(lines, 0);
}

TEST(ResponseCorpusTests, ParsesEveryResponse)
{
    replay("responses.jsonl",
           [](const QByteArray &line) { return canParseResponse(QJsonDocument::fromJson(line).toVariant()); });
}

TEST(ResponseCorpusTests, ExtractsEveryArchiveSafely)
{
    replay("archives.txt", [](const QByteArray &line) { return canExtractSafely(QByteArray::fromBase64(line)); });
}
