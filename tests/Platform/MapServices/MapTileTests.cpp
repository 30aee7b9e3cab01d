/*
 * Checks the tile encoding by a round trip, by cutting the data short at each length and by
 * overwriting random bytes, with sampleTile as the common input.
 */
#include "Platform/MapServices/MapTile.h"

#include <gtest/gtest.h>

#include <random>

// The sample mixes steps in both directions, a negative coordinate, a single point, a missing name
// and names beyond ASCII.
static const MapTile sampleTile{{
    {MapFeature::Park, {{127'400'000, 102'800'000}, {127'400'900, 102'800'010}, {127'400'020, 102'799'000}}},
    {MapFeature::Street, {{-300, 5}, {20, 5}}, "Calçada da Graça"},
    {MapFeature::MetroStation, {{127'401'000, 102'801'000}}, "烏丸"},
}};

TEST(MapTileTests, DecodesWhatWasEncoded)
{
    EXPECT_EQ(MapTile::decode(sampleTile.encoded()).value().features, sampleTile.features);
    EXPECT_TRUE(MapTile::decode(MapTile().encoded()).value().features.empty());
}

TEST(MapTileTests, RejectsTruncatedData)
{
    const QByteArray data = sampleTile.encoded();
    for (qsizetype size = 0; size < data.size(); ++size)
        EXPECT_FALSE(MapTile::decode(data.first(size))) << size;
}

TEST(MapTileTests, CorruptDataGivesNoUnusableFeature)
{
    std::minstd_rand random(1);
    for (int round = 0; round < 20'000; ++round) {
        QByteArray data = sampleTile.encoded();
        // Overwrites one to four bytes. Decoding may fail or succeed, but a feature that does come
        // out needs a known kind and at least one point.
        for (int change = 0; change <= round % 4; ++change)
            data[qsizetype(random() % size_t(data.size()))] = char(random());
        for (const MapFeature &feature : MapTile::decode(data).value_or(MapTile()).features) {
            ASSERT_LT(feature.kind, MapFeature::kindCount);
            ASSERT_FALSE(feature.points.isEmpty());
        }
    }
}
