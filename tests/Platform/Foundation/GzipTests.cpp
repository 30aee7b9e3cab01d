/*
 * Checks that gunzipped undoes gzipped for empty, tiny and 200,000-byte input, and gives a false
 * result for truncated, non-gzip or over-limit data.
 */
#include "Platform/Foundation/Gzip.h"

#include <gtest/gtest.h>

TEST(GzipTests, RoundTrips)
{
    for (const QByteArray &bytes : {QByteArray(), QByteArray("{}"), QByteArray(200000, 'a')})
        EXPECT_EQ(gunzipped(gzipped(bytes)), bytes);
}

TEST(GzipTests, RejectsCorruptAndOversizedData)
{
    const QByteArray packed = gzipped(QByteArray(200000, 'a'));
    EXPECT_FALSE(gunzipped(packed.chopped(9)));
    EXPECT_FALSE(gunzipped("{}"));
    EXPECT_FALSE(gunzipped(packed, 100000));
}
