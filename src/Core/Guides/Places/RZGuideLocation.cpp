/*
 * Resolves the photo paths of a place to URLs, with downloaded files preferred to the server.
 */
#include "Core/Guides/Places/RZGuideLocation.h"

#include "Core/Guides/Places/GuidePhotos.h"

QUrl RZGuideLocation::headerPhotoURL() const
{
    // Any downloaded photo wins over the first path: if only the second is on the device, that one
    // is the header.
    const QList<QUrl> onDevice = offlineImages();
    return onDevice.isEmpty() ? guidePhotoURL(cityUFI, photoPaths.value(0)) : onDevice.first();
}

QList<QUrl> RZGuideLocation::offlineImages() const
{
    QList<QUrl> photos;
    for (const QString &path : photoPaths) {
        if (const QUrl photo = guidePhotoURL(cityUFI, path); photo.isLocalFile())
            photos += photo;
    }
    return photos;
}

QUrl RZGuideCitySecret::contributorPhotoURL() const
{
    return guidePhotoURL(cityUFI, contributorPhotoPath);
}
