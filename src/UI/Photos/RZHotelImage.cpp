/*
 * Connects a hotel's photo with the offers for the room it shows. The constructor works them out
 * at once, and updateRooms() does so again whenever a notification arrives that rooms of the same
 * hotel are available.
 */
#include "UI/Photos/RZHotelImage.h"

#include "Platform/Foundation/Fields.h"
#include "Platform/Foundation/NotificationCenter.h"

RZHotelImage::RZHotelImage(const PhotoPair &photo, const Hotel &hotel,
                           std::shared_ptr<const RZSearchOptions> searchOptions)
    : RZGURLImage(photo.large.URL, photo.small.URL), photo_(photo.large), searchOptions_(std::move(searchOptions))
{
    updateRooms(hotel);
    const auto roomsLoaded = [this, hotelId = hotel.hotel_id](const Notification &notification) {
        // IDs are compared and not addresses, so a different Hotel object for the same property
        // counts too. A notification without a Hotel as its object is ignored.
        const auto *sender = dynamic_cast<const Hotel *>(notification.object.get());
        if (sender && sender->hotel_id == hotelId)
            updateRooms(*sender);
    };
    availability_ = NotificationCenter::observe(HotelHasRoomsAvailableNotification, roomsLoaded);
}

const Fields &RZHotelImage::fields() const
{
    static const Fields table = RZGURLImage::fields().with({observable("rooms")});
    return table;
}

RZGImages RZHotelImage::imagesForHotel(const Hotel &hotel, const std::shared_ptr<const RZSearchOptions> &searchOptions)
{
    RZGImages images;
    for (const PhotoPair &photo : pairPhotos(hotel.pictureFullURLs, hotel.pictureHighResURLs))
        images.push_back(std::make_shared<RZHotelImage>(photo, hotel, searchOptions));
    return images;
}

std::shared_ptr<const RZRoomBlock> RZHotelImage::cheapestRoom() const
{
    const auto isCheaper = [](const auto &a, const auto &b) { return a->compareByPrice(*b) < 0; };
    // std::ranges::min must not get an empty range. Among equally cheap rooms, it returns the
    // first.
    return rooms_.empty() ? nullptr : std::ranges::min(rooms_, isCheaper);
}

bool RZHotelImage::representSameRoomOfHotelImage(const RZHotelImage &other) const
{
    // Compares the room blocks themselves and not the pointers. Two photos without offers don't
    // count as showing the same room.
    const auto room = cheapestRoom(), otherRoom = other.cheapestRoom();
    return room && otherRoom && *room == *otherRoom;
}

void RZHotelImage::updateRooms(const Hotel &hotel)
{
    change("rooms", rooms_, uniqueRoomBlocksWithPhotoURL(hotel, photo_, *searchOptions_));
}
