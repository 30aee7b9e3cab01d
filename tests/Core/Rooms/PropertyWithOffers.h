#pragma once

#include "Core/DataModel/Reservation/Resvana.h"
#include "Core/DataModel/Rooms/OffersInTests.h"

// An offer that is named after its ID and matches the filters.
inline RZRoomBlock namedOffer(const char *id, std::initializer_list<double> amounts, int persons = 2)
{
    RZRoomBlock room = offer(id, amounts, persons);
    room.name = room.roomId = id;
    room.matchesFilters = room.isDepositRequired = true;
    return room;
}

// Makes it the property of the reservation in progress.
inline std::shared_ptr<Hotel> chooseProperty(const RZRoomBlocks &rooms)
{
    auto hotel = std::make_shared<Hotel>();
    hotel->hotel_id = 7;
    hotel->name = "Hotel Aurora";
    hotel->currencyCode = euro;
    hotel->setRooms(rooms);
    Resvana::currentResvana()->setHotel(hotel);
    return hotel;
}

inline RZRoomRecommendation &recommend(Hotel &hotel, std::shared_ptr<const RZRoomBlock> room, int adults = 2)
{
    RZRoomRecommendation &recommendation = hotel.loadedRoomRecommendations.emplace_back();
    recommendation.roomBlock = std::move(room);
    recommendation.adultsCount = adults;
    return recommendation;
}
