#include "Fuzzing/ResponseParsing.h"

#include <gtest/gtest.h>

#include <QFile>
#include <QJsonDocument>

// One response per line: valid ones, and fuzzer inputs that increased coverage.
TEST(ResponseCorpusTests, ParsesEveryResponse)
{
    QFile corpus(CORPUS);
    ASSERT_TRUE(corpus.open(QIODevice::ReadOnly));
    int lines = 0;
    for (; !corpus.atEnd(); ++lines)
        EXPECT_TRUE(canParseResponse(QJsonDocument::fromJson(corpus.readLine()).toVariant())) << "line " << lines + 1;
    EXPECT_GT(lines, 0);
}
