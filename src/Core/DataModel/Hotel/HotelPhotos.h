#pragma once

#include "Core/DataModel/Hotel/Hotel.h"

// The first photo of each size is the main one. A property without it gives an empty photo.
const PhotoURL &mainPicture60URL(const Hotel &hotel);
const PhotoURL &mainPictureFullURL(const Hotel &hotel);
const PhotoURL &mainPictureHighResURL(const Hotel &hotel);

// As many points wide, as sharp as the screen can show them.
PhotoURL mainPicture90URL(const Hotel &hotel);
PhotoURL mainPicture150URL(const Hotel &hotel);
PhotoURL mainPicture500URL(const Hotel &hotel);
PhotoURL entrancePicture500URL(const Hotel &hotel);
// The addresses of small photos name their size, as "square60", and those of others can be made from them.
PhotoURL photoURLByReplacingSquareSize(PhotoURL photo, const QString &size);

// What lists show: the main photo or, until there is one, a picture that stands in for it.
QUrl thumbnailURL(const Hotel &hotel);

// For the photos of one size. A photo without identifier or address never becomes the main one.
void setMainPicture(std::vector<PhotoURL> &photos, const PhotoURL &photo);
// Each photo once; that of `mainPhoto`, which came in another size, goes first.
void appendPicture(std::vector<PhotoURL> &photos, const PhotoURL &photo, const PhotoURL &mainPhoto = {});

// The offer whose room the photo shows, or null.
std::shared_ptr<const RZRoomBlock> searchRoomForPhotoURL(const Hotel &hotel, const PhotoURL &photo);
