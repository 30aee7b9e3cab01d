/*
 * Checks how photo lists are kept and how image addresses for other sizes are derived from the 60
 * pixel one. The first entry of a list is the main photo, and the functions for larger sizes start
 * from it. The pixel density of the device is global state, so the expected sizes depend on the
 * last call of setRetina().
 */
#include "Core/DataModel/Hotel/HotelPhotos.h"

#include "Core/DataModel/Rooms/OffersInTests.h"
#include "Platform/Foundation/Device.h"

#include <gtest/gtest.h>

static PhotoURL photo(qint64 id)
{
    return {.ID = id, .URL = QUrl("https://images.test/Square60/" + QString::number(id) + ".jpg")};
}

static std::vector<qint64> idsOf(const std::vector<PhotoURL> &photos)
{
    std::vector<qint64> ids;
    for (const PhotoURL &photo : photos)
        ids.push_back(photo.ID);
    return ids;
}

TEST(HotelPhotosTests, PutsMainPhotoFirstAndSkipsDuplicates)
{
    Hotel hotel;
    // The second 2 is dropped as a duplicate, but both photos with the id 0 stay, since 0 does not
    // identify a photo.
    for (const int id : {1, 2, 3, 2, 0, 0})
        appendPicture(hotel.picture60URLs, photo(id));
    EXPECT_EQ(idsOf(hotel.picture60URLs), (std::vector<qint64>{1, 2, 3, 0, 0}));
    // Photo 3 moves to the front instead of being added again. The next two calls change nothing:
    // one photo has the id 0, the other has no address.
    setMainPicture(hotel.picture60URLs, photo(3));
    setMainPicture(hotel.picture60URLs, photo(0));
    setMainPicture(hotel.picture60URLs, {.ID = 4});
    EXPECT_EQ(idsOf(hotel.picture60URLs), (std::vector<qint64>{3, 1, 2, 0, 0}));
    // The last argument tells which photo is the main one, so 3 leads the full-size list although
    // it is appended last.
    for (const int id : {1, 2, 3})
        appendPicture(hotel.pictureFullURLs, photo(id), mainPicture60URL(hotel));
    EXPECT_EQ(mainPictureFullURL(hotel).ID, 3);
}

TEST(HotelPhotosTests, DerivesSizeVariantsFromURL)
{
    Hotel hotel;
    EXPECT_TRUE(mainPicture90URL(hotel).URL.isEmpty());
    const QUrl placeholder = thumbnailURL(hotel);
    EXPECT_EQ(placeholder.scheme(), "bundle");

    setMainPicture(hotel.picture60URLs, photo(1));
    Device::setRetina(false);
    // The size is replaced whatever its case: the source address has Square60 with a capital
    // letter.
    EXPECT_EQ(mainPicture90URL(hotel).URL, QUrl("https://images.test/square90/1.jpg"));
    Device::setRetina(true);
    EXPECT_EQ(mainPicture90URL(hotel).URL, QUrl("https://images.test/square200/1.jpg"));
    const PhotoURL large = mainPicture500URL(hotel);
    EXPECT_EQ(large.URL, QUrl("https://images.test/max600/1.jpg"));
    // An address that contains max600 has no square size to replace and comes back unchanged.
    EXPECT_EQ(photoURLByReplacingSquareSize(large, "square90"), large);
    EXPECT_NE(thumbnailURL(hotel), placeholder);
}

TEST(HotelPhotosTests, FindsOfferForRoomPhoto)
{
    Hotel hotel;
    hotel.setRooms(offers(offer("123_1_2", {90}), offer("12_7", {80})));
    // A room id has to equal the part of the block id before the first underscore: 12 finds 12_7
    // but not 123_1_2, and 1 finds nothing.
    EXPECT_EQ(searchRoomForPhotoURL(hotel, {.roomId = "12"})->blockId, "12_7");
    EXPECT_FALSE(searchRoomForPhotoURL(hotel, {.roomId = "1"}));
    EXPECT_FALSE(searchRoomForPhotoURL(hotel, {}));
}
