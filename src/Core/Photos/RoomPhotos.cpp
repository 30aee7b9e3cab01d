/*
 * Finds the offers of a property that show a given photo, and can narrow the answer to the case
 * where they are all one type of room.
 */
#include "Core/Photos/RoomPhotos.h"

#include "Core/DataModel/Hotel/OfferTerms.h"
#include "Core/DataModel/Search/RZSearchOptions.h"

RZRoomBlocks roomBlocksWithPhotoURL(const Hotel &hotel, const PhotoURL &photo, const RZSearchOptions &search)
{
    const auto isThePhoto = [&](const PhotoURL &each) { return each.isEqualToPhotoURL(photo); };
    RZRoomBlocks rooms;
    for (const auto &room : hotel.rooms()) {
        // Children aren't counted: a search for two adults and a child accepts a room for two.
        const bool suitsSearch = isWanted(*room) && room->maxPersons >= search.guestInfo().adultsCount();
        if (suitsSearch && std::ranges::any_of(room->pictureFullURLs, isThePhoto))
            rooms.push_back(room);
    }
    return rooms;
}

RZRoomBlocks uniqueRoomBlocksWithPhotoURL(const Hotel &hotel, const PhotoURL &photo, const RZSearchOptions &search)
{
    const RZRoomBlocks rooms = roomBlocksWithPhotoURL(hotel, photo, search);
    const auto isOfFirstType = [&](const auto &room) { return room->roomId == rooms.front()->roomId; };
    // Several offers of the same type are all returned. With no offers the test holds without
    // calling front(), and the result is empty.
    return std::ranges::all_of(rooms, isOfFirstType) ? rooms : RZRoomBlocks();
}
