/*
 * Provides review tests with a hotel whose review count lies within given bounds, both included.
 * It takes the first match by popularity in the atlas's first city and copies just its ID, name,
 * review count and score. Without a match it throws, which fails the test.
 */
#pragma once

#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/Networking/ServersUnderTest.h"
#include "servers/World/World.h"

// Fixture with access to the reviewed properties of the stand-in world.
class ReviewsUnderTest : public ServersUnderTest
{
protected:
    static std::shared_ptr<Hotel> hotelWithReviews(int least, int most)
    {
        World &world = servers().world();
        for (const WorldProperty *property : world.city(world.atlas().cities().front()).byPopularity()) {
            if (property->reviews < least || property->reviews > most)
                continue;
            auto hotel = std::make_shared<Hotel>();
            hotel->hotel_id = property->id;
            hotel->name = property->name();
            hotel->reviewCount = property->reviews;
            hotel->reviewScore = float(property->score);
            return hotel;
        }
        throw std::runtime_error("The city has no such property");
    }
};
