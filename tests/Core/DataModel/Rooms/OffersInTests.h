#pragma once

#include "Core/DataModel/Rooms/RZRoomBlock.h"

inline const CurrencyCode euro("EUR");

inline std::vector<Price> prices(std::initializer_list<double> amounts)
{
    std::vector<Price> prices;
    for (const double amount : amounts)
        prices.push_back({amount, euro});
    return prices;
}

// The amounts are the prices of one room, of two rooms, and so on.
inline RZRoomBlock offer(const char *id, std::initializer_list<double> amounts, int persons = 2)
{
    RZRoomBlock room;
    room.blockId = id;
    room.currencyCode = euro;
    room.incrementalPrice = prices(amounts);
    room.maxPersons = persons;
    return room;
}

template <class... Rooms>
RZRoomBlocks offers(const Rooms &...rooms)
{
    return {std::make_shared<RZRoomBlock>(rooms)...};
}
