#pragma once

#include "Core/DataModel/Hotel/Hotel.h"

// The first photo of each size is the main one. Returns an empty photo if there is none.
const PhotoURL &mainPicture60URL(const Hotel &hotel);
const PhotoURL &mainPictureFullURL(const Hotel &hotel);
const PhotoURL &mainPictureHighResURL(const Hotel &hotel);

// The size is in points; the resolution matches the screen scale.
PhotoURL mainPicture90URL(const Hotel &hotel);
PhotoURL mainPicture150URL(const Hotel &hotel);
PhotoURL mainPicture500URL(const Hotel &hotel);
PhotoURL entrancePicture500URL(const Hotel &hotel);
// Thumbnail URLs contain their size, such as "square60", so URLs for other sizes can be derived.
PhotoURL photoURLByReplacingSquareSize(PhotoURL photo, const QString &size);

// The main photo for lists, or a placeholder if there is none yet.
QUrl thumbnailURL(const Hotel &hotel);

// For the photos of one size. A photo without an ID or URL never becomes the main one.
void setMainPicture(std::vector<PhotoURL> &photos, const PhotoURL &photo);
// Skips duplicates. The photo matching `mainPhoto` (another size) goes first.
void appendPicture(std::vector<PhotoURL> &photos, const PhotoURL &photo, const PhotoURL &mainPhoto = {});
void appendPictures(std::vector<PhotoURL> &photos, const std::vector<PhotoURL> &more, const PhotoURL &mainPhoto = {});

// The offer whose room the photo shows, or null.
std::shared_ptr<const RZRoomBlock> searchRoomForPhotoURL(const Hotel &hotel, const PhotoURL &photo);
