#pragma once

#include "Core/DataModel/Hotel/Hotel.h"

class RZSearchOptions;

// Posted by the property page when at least one offer has loaded. The sender is the hotel.
inline const QString HotelHasRoomsAvailableNotification = QStringLiteral("HotelHasRoomsAvailableNotification");

// The offers that show the photo, match the filters and take all adults of the search.
RZRoomBlocks roomBlocksWithPhotoURL(const Hotel &hotel, const PhotoURL &photo, const RZSearchOptions &search);
// The same, but empty if they belong to more than one type of room.
RZRoomBlocks uniqueRoomBlocksWithPhotoURL(const Hotel &hotel, const PhotoURL &photo, const RZSearchOptions &search);
