/*
 * Fixture that gives tests the shared HotelCloud and numbered properties of one city in the test
 * world, ordered by popularity, so that a number stands for the same id each time it is used.
 */
#pragma once

#include "Core/Networking/ServersUnderTest.h"
#include "Core/Stores/Hotels/HotelCloud.h"
#include "Core/Support/Identity/TestAccount.h"
#include "Platform/Foundation/Calendar.h"

class HotelCloudUnderTest : public ServersUnderTest
{
protected:
    static HotelCloud &cloud() { return *HotelCloud::instance(); }

    // A property that the servers know, and that no demonstration account has saved.
    static std::shared_ptr<Hotel> hotel(size_t number, int minutesAgo = 0)
    {
        World &world = servers().world();
        const auto made = std::make_shared<Hotel>();
        // The number must be below the count of properties in that city.
        made->hotel_id = world.city(world.atlas().cities()[5]).byPopularity()[number]->id;
        made->lastViewed = Calendar::now().addSecs(-60 * minutesAgo);
        return made;
    }
    static qint64 id(size_t number) { return hotel(number)->hotel_id; }
};
