#pragma once

#include "Core/DataModel/Hotel/PhotoURL.h"
#include "Platform/Foundation/Error.h"

#include <map>

class Hotel;

// The photos of one property. The same index in each list is the same photo.
struct HotelDescriptionPhotosResult
{
    std::vector<PhotoURL> pictureFullURLs;
    std::vector<PhotoURL> picture60URLs;
    std::vector<PhotoURL> pictureHighResURLs;
};

// Skips those that the property has already, and keeps its main photo first.
void appendPhotos(Hotel &hotel, const HotelDescriptionPhotosResult &photos);

using DescriptionPhotosByHotel = std::map<qint64, HotelDescriptionPhotosResult>;
// The result is empty after an error.
using DescriptionPhotosCompletion = std::function<void(const DescriptionPhotosByHotel &, const Error &)>;

// Reads the response's table. `requiredFields` names the columns of the ID, the full size, the thumbnail and the high
// resolution, in this order; if one is missing, the result is empty. Invalid rows are skipped.
DescriptionPhotosByHotel parseDescriptionPhotos(const QVariantMap &data, const QString &urlPrefix,
                                                const QStringList &columns, const QStringList &requiredFields);
