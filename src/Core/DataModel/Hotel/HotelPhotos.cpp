/*
 * Picks and orders a hotel's photos. Each size has its own list with the main photo at the front:
 * setMainPicture() and appendPicture() keep that order, and the getters for the main photo rely on
 * it. Thumbnails of other sizes have no list; their URLs are derived from the "square60" one. The
 * getters that return references point into the hotel's lists, so don't keep such a reference
 * while a list changes.
 */
#include "Core/DataModel/Hotel/HotelPhotos.h"

#include "Platform/Foundation/Device.h"

#include <QRegularExpression>

static const PhotoURL &firstOf(const std::vector<PhotoURL> &photos)
{
    return orEmpty(photos.empty() ? nullptr : &photos.front());
}

const PhotoURL &mainPicture60URL(const Hotel &hotel)
{
    return firstOf(hotel.picture60URLs);
}

const PhotoURL &mainPictureFullURL(const Hotel &hotel)
{
    return firstOf(hotel.pictureFullURLs);
}

const PhotoURL &mainPictureHighResURL(const Hotel &hotel)
{
    return firstOf(hotel.pictureHighResURLs);
}

PhotoURL photoURLByReplacingSquareSize(PhotoURL photo, const QString &size)
{
    // Replaces "square" and its digits in any letter case. A URL without that part, such as one
    // with "max300", stays the same, and the copy keeps the ID of the original photo.
    static const QRegularExpression squareSize("square\\d+", QRegularExpression::CaseInsensitiveOption);
    photo.URL = QUrl(photo.URL.toString(QUrl::FullyEncoded).replace(squareSize, size));
    return photo;
}

static PhotoURL resized(const PhotoURL &photo, const char *size, const char *retinaSize)
{
    return photoURLByReplacingSquareSize(photo, Device::isRetina() ? retinaSize : size);
}

PhotoURL mainPicture90URL(const Hotel &hotel)
{
    return resized(mainPicture60URL(hotel), "square90", "square200");
}

PhotoURL mainPicture150URL(const Hotel &hotel)
{
    return resized(mainPicture60URL(hotel), "square150", "max300");
}

PhotoURL mainPicture500URL(const Hotel &hotel)
{
    // Starts from the "square60" URL like the smaller sizes: a plain screen gets "max300", a
    // Retina screen "max600".
    return resized(mainPicture60URL(hotel), "max300", "max600");
}

PhotoURL entrancePicture500URL(const Hotel &hotel)
{
    return resized(hotel.entrancePicture60URL, "max300", "max600");
}

QUrl thumbnailURL(const Hotel &hotel)
{
    static const QUrl placeholder("bundle://placeholderroomsnew2.png");
    const QUrl &url = mainPicture60URL(hotel).URL;
    return url.isEmpty() ? placeholder : url;
}

void setMainPicture(std::vector<PhotoURL> &photos, const PhotoURL &photo)
{
    if (photo.ID == 0 || photo.URL.isEmpty())
        return;
    // Removes an equal photo before the insertion, so promoting a photo that is already listed
    // moves it to the front instead of duplicating it.
    std::erase_if(photos, [&](const PhotoURL &earlier) { return photo.isEqualToPhotoURL(earlier); });
    photos.insert(photos.begin(), photo);
}

void appendPicture(std::vector<PhotoURL> &photos, const PhotoURL &photo, const PhotoURL &mainPhoto)
{
    constexpr size_t mostPhotos = 1000; // each is compared with all earlier ones
    if (photos.size() >= mostPhotos
        || std::ranges::any_of(photos, [&](const PhotoURL &earlier) { return photo.isEqualToPhotoURL(earlier); }))
        return;
    // The counterpart of the main photo goes to the front even if it arrives late; the others keep
    // their order of arrival.
    photos.insert(mainPhoto.isEqualToPhotoURL(photo) ? photos.begin() : photos.end(), photo);
}

std::shared_ptr<const RZRoomBlock> searchRoomForPhotoURL(const Hotel &hotel, const PhotoURL &photo)
{
    if (photo.roomId.isEmpty())
        return nullptr;
    // The part of the block ID before the first underscore is compared with the photo's room:
    // block "123_45_2" belongs to room "123". The first matching offer is returned.
    const auto isShown = [&](const auto &room) { return room->blockId.section('_', 0, 0) == photo.roomId; };
    const auto shown = std::ranges::find_if(hotel.rooms(), isShown);
    return shown == hotel.rooms().end() ? nullptr : *shown;
}

void appendPictures(std::vector<PhotoURL> &photos, const std::vector<PhotoURL> &more, const PhotoURL &mainPhoto)
{
    for (const PhotoURL &photo : more)
        appendPicture(photos, photo, mainPhoto);
}
