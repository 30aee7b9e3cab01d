/*
 * Checks a decoder's limit on decoded bytes, over several calls, for gzip and for a body without
 * encoding.
 */
#include "Platform/URLLoading/ContentDecoder.h"

#include "Platform/Foundation/Gzip.h"

#include <gtest/gtest.h>

TEST(ContentDecoderTests, FailsWhenDecodedResponseExceedsLimit)
{
    const QByteArray part(1000, 'x');
    for (const char *encoding : {"gzip", ""}) {
        // The limit is 3000 bytes, so three parts of 1000 fit exactly and the fourth fails.
        ContentDecoder decoder(encoding, 3 * part.size());
        const QByteArray encoded = ContentDecoder::supports(encoding) ? gzipped(part) : part;
        QByteArray decoded;
        for (int i = 0; i < 3; ++i) {
            ASSERT_EQ(decoder.decode(encoded, decoded), std::nullopt);
            ASSERT_EQ(decoded, part);
        }
        EXPECT_EQ(decoder.decode(encoded, decoded), URLError::DataLengthExceedsMaximum) << encoding;
    }
}
