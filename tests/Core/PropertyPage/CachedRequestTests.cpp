#include "Core/Networking/HotelCalls/HotelPageRequests.h"
#include "Core/Networking/ServersUnderTest.h"
#include "Core/PropertyPage/CachedRequest.h"

using CachedRequestTests = ServersUnderTest;

TEST_F(CachedRequestTests, AsksAgainAfterEmptyResponse)
{
    const AtlasPlace &vienna = *servers().world().atlas().matching("vienna", 1).at(0);
    const qint64 hotel = servers().world().city(vienna).byPopularity().front()->id;
    CachedRequest request;
    const auto cards = [&] {
        std::optional<QVariantList> came;
        request.send(creditCardsRequest({hotel}), [&](const QVariant &content, const Error &error) {
            EXPECT_FALSE(error) << qPrintable(error.message());
            came = content.toList();
        });
        EXPECT_TRUE(waitFor([&] { return came.has_value(); }));
        return came.value_or(QVariantList());
    };
    respondWith("resvanas.getCreditcards", "[]");
    EXPECT_EQ(cards(), QVariantList());
    servers().faults().clear();
    const QVariantList loaded = cards();
    EXPECT_FALSE(loaded.isEmpty());
    respondWith("resvanas.getCreditcards", "[]");
    EXPECT_EQ(cards(), loaded);
}
