/*
 * Checks which empty answers a cached request keeps. Both methods first answer with an empty list.
 * Once the faults are cleared, the empty list of cards is still returned, whereas the rooms are
 * asked for again and arrive.
 */
#include "Core/Networking/HotelCalls/HotelPageRequests.h"
#include "Core/Networking/ServersUnderTest.h"
#include "Core/PropertyPage/CachedRequest.h"
#include "Platform/Foundation/Calendar.h"

using CachedRequestTests = ServersUnderTest;

TEST_F(CachedRequestTests, AsksAgainOnlyForMissingRooms)
{
    const AtlasPlace &vienna = *servers().world().atlas().matching("vienna", 1).at(0);
    Hotel hotel;
    hotel.hotel_id = servers().world().city(vienna).byPopularity().front()->id;
    CachedRequest request;
    const auto load = [&](const auto &config) {
        // Tells an empty list, which is a valid answer here, from no answer yet.
        std::optional<QVariantList> came;
        request.send(config, [&](const QVariant &content, const Error &error) {
            EXPECT_FALSE(error) << qPrintable(error.message());
            came = content.toList();
        });
        EXPECT_TRUE(waitFor([&] { return came.has_value(); }));
        return came.value_or(QVariantList());
    };
    const auto cards = [&] { return load(creditCardsRequest({hotel.hotel_id})); };
    const QDate checkin = Calendar::today().addDays(30);
    // The same dates and hotel each time, so the second call differs from the first only in what
    // was answered before.
    const auto rooms = [&] { return load(requestWithArrivalDate(checkin, checkin.addDays(1), hotel, {})); };
    for (const char *method : {"resvanas.getCreditcards", "resvanas.getBlockAvailability"})
        respondWith(method, "[]");
    EXPECT_EQ(cards(), QVariantList());
    EXPECT_EQ(rooms(), QVariantList());
    servers().faults().clear();
    EXPECT_EQ(cards(), QVariantList());
    EXPECT_FALSE(rooms().isEmpty());
}
