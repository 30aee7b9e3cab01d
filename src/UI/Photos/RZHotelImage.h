/*
 * Adds room offers to a downloadable gallery image. It keeps the photo and the search options but
 * not the hotel, so the offers can be worked out again from whichever Hotel object reports new
 * rooms.
 */
#pragma once

#include "Core/DataModel/Search/RZSearchOptions.h"
#include "Core/Photos/PhotoPair.h"
#include "Core/Photos/RoomPhotos.h"
#include "UI/Photos/RZGURLImage.h"

// A property's photo that knows the offers of the room it shows. "rooms" is observable.
class RZHotelImage : public RZGURLImage
{
public:
    RZHotelImage(const PhotoPair &photo, const Hotel &hotel, std::shared_ptr<const RZSearchOptions> searchOptions);
    const Fields &fields() const override;

    static RZGImages imagesForHotel(const Hotel &hotel, const std::shared_ptr<const RZSearchOptions> &searchOptions);

    const RZRoomBlocks &rooms() const { return rooms_; }
    // Null without offers.
    std::shared_ptr<const RZRoomBlock> cheapestRoom() const;
    const RZSearchOptions &searchOptions() const { return *searchOptions_; }
    bool representSameRoomOfHotelImage(const RZHotelImage &other) const;

private:
    void updateRooms(const Hotel &hotel);

    const PhotoURL photo_;
    // Must not be null, because the constructor already dereferences it to find the rooms.
    const std::shared_ptr<const RZSearchOptions> searchOptions_;
    RZRoomBlocks rooms_;
    Subscription availability_;
};
