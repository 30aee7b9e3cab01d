/*
 * Wraps each picture URL of an offer in an image object, in the same order.
 */
#include "UI/Rooms/RoomImages.h"

#include "Core/DataModel/Rooms/RZRoomBlock.h"

std::vector<std::shared_ptr<RZGImage>> imagesForRoomBlock(const RZRoomBlock &room)
{
    std::vector<std::shared_ptr<RZGImage>> images;
    for (const PhotoURL &photo : room.pictureFullURLs)
        images.push_back(std::make_shared<RZGURLImage>(photo.URL));
    return images;
}
