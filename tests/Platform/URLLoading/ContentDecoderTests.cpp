#include "Platform/URLLoading/ContentDecoder.h"

#include "Platform/Foundation/Gzip.h"

#include <gtest/gtest.h>

TEST(ContentDecoderTests, FailsWhenInflatedResponseExceedsLimit)
{
    constexpr qsizetype memberSize = 1 << 20;
    const QByteArray member = gzipped(QByteArray(memberSize, 'x'));
    ContentDecoder decoder("gzip");
    QByteArray decoded;
    for (qsizetype size = 0; size < ContentDecoder::maximumInflatedSize; size += memberSize) {
        ASSERT_EQ(decoder.decode(member, decoded), std::nullopt);
        ASSERT_EQ(decoded.size(), memberSize);
    }
    EXPECT_EQ(decoder.decode(member, decoded), URLError::DataLengthExceedsMaximum);
}
